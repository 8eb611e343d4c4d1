export { GoodsTypePicker } from './GoodsTypePicker';
export { GoodsTypeSearch } from './GoodsTypeSearch';
export { loadGoodsTypeOptions } from './loadGoodsTypeOptions';
export { type GoodsType, useGoodsSearch } from './useGoodsSearch';
