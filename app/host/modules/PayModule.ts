/**
 * Payment with another app. `aliPay` exists only in builds with the payment SDK, and the payment page checks whether it
 * does.
 */
export const PayModule: { aliPay?: (paymentData: string) => void } = {};
