import { PayModule, wechat } from '@/app/host';

type Wallet = {
  isThere: () => boolean | Promise<boolean>;
  /** The message and the label of its button, shown if this payment method is not available. */
  missing: { text: string; button: string };
  /** Opens the app with the data that the platform has prepared. The result of the payment goes to `useHandOver`. */
  pay: (prepared: unknown) => unknown;
};

/**
 * Other apps that complete a payment, keyed by the platform's codes. If an order offers several, the first one in this
 * list is preferred.
 */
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
