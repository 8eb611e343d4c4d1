export { platform } from './platform';
export { show } from './show';
