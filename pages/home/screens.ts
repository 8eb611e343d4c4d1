export { ApplicationCenter } from './ApplicationCenter';
export { CommonMainEnterprise } from './CommonMainEnterprise';
export { CommonMainEnterpriseYW } from './CommonMainEnterpriseYW';
export { H5Page } from './H5Page';
export {
  TabHome as CarDispatchMain,
  TabHome as CarManagerTab,
  TabHome as CarOwnerTab,
  TabHome as CommonEnterpriseTab,
  TabHome as CommonPersonTab,
  TabHome as DriverTab,
  TabHome as GoodsOwnerTab,
  TabHome as SalesmanTab,
  TabHome as SupplySharingTab,
} from './TabHome';
