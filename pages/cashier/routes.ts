import { lazyScreens } from '@/app/navigation';

type PaymentOrigin = 'ApplyList' | 'ApplyWaitPay' | 'RequestedPayList' | 'MonthScreen' | 'DriverSourceMain';

declare module '@/app/navigation/routes' {
  interface RouteParams {
    /**
     * `payParam` is the platform's `jumpData`, unchanged. It is only needed if the first view is "Cashier". `subject`
     * identifies what is paid for, so that `payOnce` recognises it. For a bill, the part after the second space may
     * change until the bill is paid.
     */
    FactoringCashier: {
      payParam?: { businessOrderNo?: string };
      routerForm?: PaymentOrigin;
      initialViewName?: string;
      subject?: string;
    };
  }
}

export const routes = lazyScreens(() => import('./screens'), {
  FactoringCashier: { about: ['payParam.businessOrderNo'] },
});
