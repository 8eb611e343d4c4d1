/*
 * Defines the sections of the filter panels for sources and orders, and converts what the user
 * selected into request parameters. Both lists share the date, place and goods sections, and
 * `toSharedParams` converts the fields that have the same parameter names in both requests. The
 * places are converted separately, because each request names them differently.
 */
import type { ListParams } from '@/app/api/apiTypes';
import { loadGoodsTypeOptions } from '@/business/goods';
import { type DateRange, toDateTimeRange } from '@/common';

const creationDateSection = { title: '创建日期', ranges: ['昨天', '近3天', '近7天', '近15天'] } as const;
/**
 * The title of `from` covers both places, so the title of `to` is empty.
 */
const placeAndGoodsSections = {
  from: { title: '装卸货地址', placeholder: '装货地' },
  to: { title: '', placeholder: '卸货地' },
  goods: { title: '货物种类', options: loadGoodsTypeOptions },
} as const;

/** The options of the quick filter for a source's status. */
export const sourceStatusOptions = [
  { key: 0, label: '全部状态', value: '' },
  { key: 1, label: '已确认', value: 1 },
  { key: 2, label: '未确认', value: 2 },
];

/**
 * The panel omits 全部状态, the first quick option, and so offers only the values 1 and 2.
 */
export const sourceFilterSections = {
  creationDates: creationDateSection,
  status: {
    title: '货源状态',
    options: sourceStatusOptions.slice(1).map(({ label, value }) => ({ name: label, val: value })),
  },
  ...placeAndGoodsSections,
} as const;

export const orderFilterSections = {
  creationDates: creationDateSection,
  status: {
    title: '订单状态',
    options: [
      { name: '待调度', val: 0 },
      { name: '已调度', val: 1 },
      { name: '已取消', val: 2 },
      { name: '进行中', val: 4 },
    ],
  },
  orderMode: {
    title: '是否甩挂',
    options: [
      { name: '甩挂', val: 2 },
      { name: '不甩挂', val: 1 },
    ],
  },
  ...placeAndGoodsSections,
} as const;

type OptionValue = string | number;
type ListFilter = { creationDates: DateRange; status?: OptionValue; from: string; to: string; goods?: OptionValue };

/**
 * The defaults replace only `undefined`. The order status 0 (待调度) is therefore sent as 0, and must
 * not be turned into an empty text with `||`. An empty start or end of the period becomes null.
 */
const toSharedParams = ({ creationDates, status = '', goods = '' }: ListFilter) => {
  const { startTime, endTime } = toDateTimeRange(creationDates);
  return { status, goodsTypeName: goods, time1: startTime || null, time2: endTime || null };
};

/** Returns the filter for a list of sources in the platform's format. */
export const toSourceParams = (
  appSource: string,
  filter: ListFilter,
): Omit<ListParams<'salesman.pageGoodsSource'>, 'enterpriseId'> => ({
  appSource,
  ownerName: '',
  ownerMobile: '',
  sourceCode: '',
  startAddress: filter.from,
  endAddress: filter.to,
  ...toSharedParams(filter),
});

/** Returns the filter for a list of orders in the platform's format. */
export const toOrderParams = (
  appname: string,
  filter: ListFilter & { orderMode?: OptionValue },
): ListParams<'salesman.pageOrder'> => ({
  appname,
  orderMode: filter.orderMode ?? '',
  loadAddress: filter.from,
  unLoadAddress: filter.to,
  ...toSharedParams(filter),
});
