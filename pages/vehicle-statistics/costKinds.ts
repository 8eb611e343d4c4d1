/**
 * The kinds of cost that a trip can have, in the order of their tabs. `layout` determines how their records are shown.
 */
export const costKinds = [
  { name: '油费', code: 'oilCost', layout: 'fuel' },
  { name: '尿素', code: 'ureaCost', layout: 'fuel' },
  { name: '过路费', code: 'road', layout: 'toll' },
  { name: '维修费', code: 'repairCost', layout: 'expense' },
  { name: '其他费用', code: 'otherCost', layout: 'expense' },
  { name: '司机工资', code: 'gongzi', layout: 'wages' }, // sic
] as const;
export type CostLayout = (typeof costKinds)[number]['layout'];
