export { appStart, driverHome } from './identity';
export { paths } from './paths';
export { platform } from './platform';
export { show } from './show';
