export { ApplicationCenter } from './ApplicationCenter';
export { CommonMainEnterprise } from './CommonMainEnterprise';
export { CommonMainEnterpriseYW } from './CommonMainEnterpriseYW';
export { H5Page } from './H5Page';
export { TabHome } from './TabHome';
