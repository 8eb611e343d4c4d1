import { lazyScreens } from '@/app/navigation';

type PaymentOrigin = 'ApplyList' | 'ApplyWaitPay' | 'RequestedPayList' | 'MonthScreen' | 'DriverSourceMain';

declare module '@/app/navigation/routes' {
  interface RouteParams {
    /**
     * `payParam` is the platform's `jumpData`, untouched; another first view than "Cashier" needs none. `subject` is what is
     * paid for, by which `payOnce` knows it again; of a bill behind its second blank what may change until it is paid.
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
