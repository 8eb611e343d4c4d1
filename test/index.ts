export { appStart, driverHome } from './identity';
export { paths } from './paths';
export { mockPlatform } from './platform';
export { renderPage } from './show';
