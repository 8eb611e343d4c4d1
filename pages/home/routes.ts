import { type AnyParams, lazyScreens, type NoParams } from '@/app/navigation';

import { CommonNetWorkError } from './CommonNetWorkError';
import { FeaturePlaceholderPage } from './FeaturePlaceholderPage';

/** The homes with tabs; each role has one. */
export type TabHomeName =
  | 'DriverTab'
  | 'CommonPersonTab'
  | 'CommonEnterpriseTab'
  | 'GoodsOwnerTab'
  | 'CarManagerTab'
  | 'SalesmanTab'
  | 'CarOwnerTab'
  | 'SupplySharingTab'
  | 'CarDispatchMain';

declare module '@/app/navigation/routes' {
  interface RouteParams extends Record<TabHomeName, AnyParams> {
    CommonMainEnterprise: NoParams;
    CommonMainEnterpriseYW: NoParams;
    ApplicationCenter: NoParams;
    /** `reason` is that of a platform which refuses the start; else the network is to blame. */
    CommonNetWorkError: { reason?: string };
    /** A web address; without a header the page draws its own. `isOwn`: the platform has named it as one of its own. */
    H5Page: { url?: string; title?: string; isShowHeader?: boolean; hasGoBack?: boolean; isOwn?: boolean };
    /** `name` is the feature's, "developmentAuthority" tells a user who may not use it. */
    FeaturePlaceholderPage: { type?: string; name?: string; isTab?: boolean };
  }
}

export const routes = {
  // Both must show without the network.
  CommonNetWorkError,
  FeaturePlaceholderPage,
  ...lazyScreens(() => import('./screens'), {
    DriverTab: {},
    CommonPersonTab: {},
    CommonEnterpriseTab: {},
    GoodsOwnerTab: {},
    CarManagerTab: {},
    SalesmanTab: {},
    CarOwnerTab: {},
    SupplySharingTab: {},
    CarDispatchMain: {},
    CommonMainEnterprise: {},
    CommonMainEnterpriseYW: {},
    ApplicationCenter: {},
    H5Page: {},
  }),
};
