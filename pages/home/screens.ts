export { H5Page } from './H5Page';
export { TabHome } from './TabHome';
