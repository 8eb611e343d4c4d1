/** What a filter lets choose from: code and name. */
export const optionsOf = (names: Readonly<Record<number, string>>) =>
  Object.entries(names).map(([code, name]) => ({ name, val: Number(code) }));

export const timeOrder = { title: '排序', options: optionsOf({ 1: '时间倒序', 2: '时间正序' }) };
export const noDetails = '您暂时还没有明细噢~';
export const noAllocations = '您暂时还没有拨油记录噢~';
