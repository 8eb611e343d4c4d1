import { lazyScreens } from '@/app/navigation';

type PaymentOrigin = 'ApplyList' | 'ApplyWaitPay' | 'RequestedPayList' | 'MonthScreen' | 'DriverSourceMain';

declare module '@/app/navigation/routes' {
  interface RouteParams {
    /**
     * `payParam` is the platform's `jumpData`, unchanged. It is only needed if the first view is "Cashier". `subject`
     * identifies what is being paid for, so that `payOnce` can recognise it. For a bill, it starts with two words that
     * say whose bill it is. `payOnce` finds an earlier payment by these two words, because the rest, such as the amount
     * due, may change until the bill is paid.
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
