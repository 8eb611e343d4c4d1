import { PayModule, wechat } from '@/app/host';

type Wallet = {
  isThere: () => boolean | Promise<boolean>;
  /** What is said where it is not there, and the key under that. */
  missing: { text: string; button: string };
  /** Opens it with what the platform has prepared; how the payment ends, it tells `useHandOver`. */
  pay: (prepared: unknown) => unknown;
};

/** Other apps that complete a payment, by the platform's codes; the first one that an order offers is chosen first. */
export const wallets = {
  WX: {
    isThere: () => wechat.isWXAppInstalled(),
    missing: { text: '请检查设备是否安装微信', button: '确定' },
    pay: (prepared) => wechat.pay(prepared),
  },
  ZFB: {
    isThere: () => Boolean(PayModule.aliPay),
    missing: { text: '暂不支持微信支付宝支付', button: '取消' },
    pay: (prepared) => PayModule.aliPay?.(prepared as string),
  },
} satisfies Record<string, Wallet>;

export type WalletCode = keyof typeof wallets;
export const walletCodes = Object.keys(wallets) as WalletCode[];
