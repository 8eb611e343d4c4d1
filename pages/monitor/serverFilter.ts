export type ServerParam = 'openLocation' | 'carState' | 'type' | 'operationRela';
export type Choice = { name: string; val: number | '' };
/** The selected option of each group. A group without a selected option does not filter the list. */
export type Choices = Partial<Record<ServerParam, Choice>>;

const all: Choice = { name: '全部', val: '' };
const opened: Choice = { name: '已开通', val: 1 };
const operated: Choice = { name: '运营', val: 1 };

/** The groups of the filter, in display order. */
export const groups: readonly { title: string; param: ServerParam; options: readonly Choice[] }[] = [
  { title: '是否开通服务', param: 'openLocation', options: [all, opened, { name: '未开通', val: 2 }] },
  { title: '车辆状态', param: 'carState', options: [all, { name: '行驶中', val: 1 }, { name: '停驶', val: 0 }] },
  { title: '车辆类型', param: 'type', options: [all, { name: '牵引车', val: 1 }, { name: '整车', val: 3 }] },
  { title: '运营状态', param: 'operationRela', options: [all, operated, { name: '停运', val: 2 }] },
];

export const firstChoices: Choices = { openLocation: opened, operationRela: operated };

/** Converts the selected options into the parameters of the request. */
export const askedBy = (choices: Choices) =>
  Object.fromEntries(groups.map(({ param }) => [param, choices[param]?.val ?? null]));
