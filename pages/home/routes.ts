import { type AnyParams, lazyScreens, type NoParams } from '@/app/navigation';

import { CommonNetWorkError } from './CommonNetWorkError';
import { FeaturePlaceholderPage } from './FeaturePlaceholderPage';

/** The home pages with tabs. Each role has one. */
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
    /** `reason` is set if the platform refuses a request at startup. Otherwise, there is a problem with the network. */
    CommonNetWorkError: { reason?: string };
    /**
     * `url` is a web address. If `isShowHeader` is false, the web page shows its own header. `isTrusted` is only set if
     * `url` comes from the platform, for example from a menu.
     */
    H5Page: { url?: string; title?: string; isShowHeader?: boolean; hasGoBack?: boolean; isTrusted?: boolean };
    /** `name` is the name of the feature. `type` is "developmentAuthority" if the user has no permission for it. */
    FeaturePlaceholderPage: { type?: string; name?: string; isTab?: boolean };
  }
}

export const routes = {
  // Not lazy, because both pages must also open without a network.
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
