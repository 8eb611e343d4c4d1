export * from './icons';
export { ListView } from './list/ListView';
export { Loading, NoMore } from './list/pieces';
