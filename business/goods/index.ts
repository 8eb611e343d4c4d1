export { GoodsTypePicker } from './GoodsTypePicker';
export { GoodsTypeSearch } from './GoodsTypeSearch';
export { type GoodsType, useGoodsSearch } from './useGoodsSearch';
