import { PayModule, wechat } from '@/app/host';

type Wallet = {
  isAvailable: () => boolean | Promise<boolean>;
  /** The message and the label of its button, shown if this payment method is not available. */
  unavailableMessage: { text: string; buttonText: string };
  /**
   * Opens the app with the data that the platform has prepared. The result of the payment goes to `useExternalPayment`.
   */
  openApp: (paymentData: unknown) => unknown;
};

/**
 * Other apps that complete a payment, keyed by the platform's codes. If an order offers several, the first one in this
 * list is preferred.
 */
export const wallets = {
  WX: {
    isAvailable: () => wechat.isWXAppInstalled(),
    unavailableMessage: { text: '请检查设备是否安装微信', buttonText: '确定' },
    openApp: (paymentData) => wechat.pay(paymentData),
  },
  ZFB: {
    isAvailable: () => Boolean(PayModule.aliPay),
    unavailableMessage: { text: '暂不支持微信支付宝支付', buttonText: '取消' },
    openApp: (paymentData) => PayModule.aliPay?.(paymentData as string),
  },
} satisfies Record<string, Wallet>;

export type WalletCode = keyof typeof wallets;
export const walletCodes = Object.keys(wallets) as WalletCode[];
