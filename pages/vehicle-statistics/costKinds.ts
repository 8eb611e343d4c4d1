/**
 * The kinds of cost that a trip can have, in the order of their tabs. `form` determines how their records are shown.
 */
export const costKinds = [
  { name: '油费', code: 'oilCost', form: 'fuel' },
  { name: '尿素', code: 'ureaCost', form: 'fuel' },
  { name: '过路费', code: 'road', form: 'toll' },
  { name: '维修费', code: 'repairCost', form: 'expense' },
  { name: '其他费用', code: 'otherCost', form: 'expense' },
  { name: '司机工资', code: 'gongzi', form: 'wages' }, // sic
] as const;
export type CostForm = (typeof costKinds)[number]['form'];
