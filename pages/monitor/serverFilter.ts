export type FilterParam = 'openLocation' | 'carState' | 'type' | 'operationRela';
export type ParamOption = { name: string; val: number | '' };
/** The selected option of each group. A group without a selected option does not filter the list. */
export type VehicleFilterSelection = Partial<Record<FilterParam, ParamOption>>;

const allOption: ParamOption = { name: '全部', val: '' };
const activeServiceOption: ParamOption = { name: '已开通', val: 1 };
const operatingOption: ParamOption = { name: '运营', val: 1 };

/** The groups of the filter, in display order. */
export const filterGroups: readonly { title: string; param: FilterParam; options: readonly ParamOption[] }[] = [
  {
    title: '是否开通服务',
    param: 'openLocation',
    options: [allOption, activeServiceOption, { name: '未开通', val: 2 }],
  },
  { title: '车辆状态', param: 'carState', options: [allOption, { name: '行驶中', val: 1 }, { name: '停驶', val: 0 }] },
  { title: '车辆类型', param: 'type', options: [allOption, { name: '牵引车', val: 1 }, { name: '整车', val: 3 }] },
  { title: '运营状态', param: 'operationRela', options: [allOption, operatingOption, { name: '停运', val: 2 }] },
];

export const initialSelection: VehicleFilterSelection = {
  openLocation: activeServiceOption,
  operationRela: operatingOption,
};

/** Converts the selected options into the parameters of the request. */
export const toRequestParams = (selection: VehicleFilterSelection) =>
  Object.fromEntries(filterGroups.map(({ param }) => [param, selection[param]?.val ?? null])) as Record<
    FilterParam,
    number | '' | null
  >;
