/**
 * Defines filter sections and texts for empty lists as shared constants, where the `val` of an
 * option is the code it stands for.
 */
type OptionNames = Readonly<Record<number, string>>;

/** Returns the options of a filter, each with code and name, sorted by code. */
export const optionsOf = (names: OptionNames) =>
  Object.entries(names).map(([code, name]) => ({ name, val: Number(code) }));

export const timeOrderSection = {
  title: '排序',
  preventsDeselect: true,
  options: optionsOf({ 1: '时间倒序', 2: '时间正序' }),
};
export const cardStateSection = { title: '油卡状态', options: optionsOf({ 1: '启用', 2: '停用' }) };
export const cardTypeSection = {
  title: '油卡类型',
  options: [
    { name: '司机油卡', val: 2 },
    { name: '车辆油卡', val: 1 },
  ],
};
/**
 * Written out because `optionsOf` would put code 1 first: JavaScript lists integer keys in
 * ascending order. Here, highest first leads.
 */
export const balanceOrderSection = {
  title: '余额排序',
  options: [
    { name: '由高到低', val: 2 },
    { name: '由低到高', val: 1 },
  ],
};
export const allocationStateSection = { title: '状态', options: optionsOf({ 1: '已拨油', 2: '已收回' }) };

export const noTransactionsText = '您暂时还没有明细噢~';
export const noAllocationsText = '您暂时还没有拨油记录噢~';
