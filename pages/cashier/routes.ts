import { lazyScreen } from '@/app/navigation';

type PaymentOrigin = 'ApplyList' | 'ApplyWaitPay' | 'RequestedPayList' | 'MonthScreen' | 'DriverSourceMain';

declare module '@/app/navigation/routes' {
  interface RouteParams {
    /**
     * `payParam` is the platform's `jumpData`, untouched; another first view than "Cashier" needs none. `subject` is what is
     * paid for, by which the opener asks `mayBePaid` before it lets anybody pay again.
     */
    FactoringCashier: {
      payParam?: { businessOrderNo?: string };
      routerForm?: PaymentOrigin;
      initialViewName?: string;
      subject?: string;
    };
  }
}

export const routes = {
  FactoringCashier: lazyScreen(() => import('./screens'), 'FactoringCashier', ['payParam.businessOrderNo']),
};
