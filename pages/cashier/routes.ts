import { lazyScreen } from '@/app/navigation';

type PaymentOrigin = 'ApplyList' | 'ApplyWaitPay' | 'RequestedPayList' | 'MonthScreen' | 'DriverSourceMain';

declare module '@/app/navigation/routes' {
  interface RouteParams {
    /** `payParam` is the platform's `jumpData`, untouched; another first view than "Cashier" needs none. */
    FactoringCashier: { payParam?: object; routerForm?: PaymentOrigin; initialViewName?: string };
  }
}

export const routes = {
  FactoringCashier: lazyScreen(() => import('./screens'), 'FactoringCashier'),
};
