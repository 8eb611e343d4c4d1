/** Payment by app: `aliPay` is there only in builds with the payment SDK, and the cashier looks for it. */
export const PayModule: { aliPay?: (resultData: string) => void } = {};
