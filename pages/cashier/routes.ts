import { lazyScreens } from '@/app/navigation';

type PaymentOrigin = 'ApplyList' | 'ApplyWaitPay' | 'RequestedPayList' | 'MonthScreen' | 'DriverSourceMain';

declare module '@/app/navigation/routes' {
  interface RouteParams {
    FactoringCashier: {
      /** The platform's `jumpData`, unchanged. Needed if the first view is "Cashier" or "PaySuccess". */
      payParam?: { businessOrderNo?: string };
      routerForm?: PaymentOrigin;
      initialViewName?: string;
      /**
       * Identifies what is being paid for, so that `payOnce` recognises an earlier payment for the same thing. This is
       * the number of an order or, for a driver's bills, the ids of the driver and the company, the month and the
       * amount due, such as "U1 E1 2026-12 300". While the result of an earlier payment is unknown, `payOnce` compares
       * only the first two words, because the amount due may have grown.
       */
      subject?: string;
    };
  }
}

export const routes = lazyScreens(() => import('./screens'), {
  FactoringCashier: { about: ['payParam.businessOrderNo'] },
});
