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
       * What is being paid for: an order number or, for a driver's bills, a text such as "U1 E1 2026-12 300" (driver,
       * company, month, amount due). `payOnce` uses it to recognise an earlier payment for the same thing.
       */
      subject?: string;
    };
  }
}

export const routes = lazyScreens(() => import('./screens'), {
  FactoringCashier: { idParams: ['payParam.businessOrderNo'] },
});
