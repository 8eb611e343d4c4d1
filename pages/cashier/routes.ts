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
       * Identifies what is being paid for, such as the number of an order, so that `payOnce` can recognise it. For a
       * bill, it is several words, for example "U1 E1 2026-12 300". The first two say whose bill it is: here, the
       * driver's and the company's ids. `payOnce` finds an earlier payment by these two words, because the rest, such
       * as the amount due, may change until the bill is paid.
       */
      subject?: string;
    };
  }
}

export const routes = lazyScreens(() => import('./screens'), {
  FactoringCashier: { about: ['payParam.businessOrderNo'] },
});
