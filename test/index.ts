export { appStart, driverHome } from './identity';
export { platform } from './platform';
export { show } from './show';
