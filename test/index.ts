export { appStartReplies, driverSessionReplies } from './startReplies';
export { paths } from './paths';
export { mockPlatform } from './mockPlatform';
export { renderPage } from './renderPage';
