/*
 * Supplies the texts, date periods and chart options for a customer's shipment statistics. A
 * status selects the labels, a period option gives the number of days to go back, and a measure
 * names the row field that the two chart functions plot. Nothing is loaded here; the rows are
 * passed in by the caller.
 */
import dayjs from 'dayjs';

import { px2dp } from '@/app/theme';

import type { GoodsStatistics } from './apiTypes';

/**
 * Which of a customer's shipments are counted: '' = all, 1 = those that have arrived, 2 = those that are still on the
 * road.
 */
export type StatisticsKind = '' | 1 | 2;
export type OwnerStatisticsFilter = { ownerId: string; status: StatisticsKind; startTime: string; endTime: string };

/**
 * The two arguments differ for shipped goods, whose titles start with 已发货 but whose figures read
 * 发货总车数.
 */
const createLabels = (name: string, prefix: string) => ({
  cardTitle: `${name}统计`,
  pageTitle: `${name}统计详情`,
  tripsLabel: `${prefix}总车数`,
  weightLabel: `${prefix}总货量(吨)`,
});
const labelsByStatus = {
  shipped: { ...createLabels('已发货', '发货'), background: 'statisticsBgBlue', totalsDescription: '已发货车数和货量' },
  arrived: {
    ...createLabels('已送达', '已送达'),
    background: 'statisticsBgGreen',
    totalsDescription: '已送达车数和货量',
  },
  inTransit: {
    ...createLabels('在途中', '在途中'),
    background: 'statisticsBgOrange',
    totalsDescription: '在途车数和货量',
  },
} as const;

/**
 * `Number` lets a status that arrives as the text '1' match too. '' becomes 0 and ends, like every
 * other value, at the labels for all shipments.
 */
export const getStatisticsLabels = (status: StatisticsKind) =>
  Number(status) === 1
    ? labelsByStatus.arrived
    : Number(status) === 2
      ? labelsByStatus.inTransit
      : labelsByStatus.shipped;

/** What is counted: 1 = vehicles, 2 = tons. */
export type MeasureCode = 1 | 2;
/**
 * `field` must name a numeric field of the statistics rows. `as const` keeps the literal types
 * that the chart functions require.
 */
export const measures = [
  { code: 1, name: '按车数', columnTitle: '车数', field: 'trip' },
  { code: 2, name: '按发货量', columnTitle: '货量', field: 'weight' },
] as const;

/**
 * Both ends are days without a time and both belong to the period: going back 7 days covers eight
 * calendar days, including today.
 */
export type Period = { startTime: string; endTime: string };
const dateFormat = 'YYYY-MM-DD';

/** Returns the period that starts `days` days ago and ends today. */
export const getPastPeriod = (days: number): Period => ({
  startTime: dayjs().subtract(days, 'day').format(dateFormat),
  endTime: dayjs().format(dateFormat),
});
/**
 * The custom period has 0 days, which `getPastPeriod` would turn into today only.
 */
export const periodOptions = [
  { code: 1, name: '近1周', days: 7 },
  { code: 2, name: '近2周', days: 14 },
  { code: 3, name: '近1月', days: 30 },
  { code: 4, name: '自定义', days: 0 },
];

export const formatLongDate = (date: string) => (date ? dayjs(date).format('YYYY年MM月DD日') : '-');

/** Whether the row combines all goods that have no row of their own. */
export const isOtherGoods = ({ goodsName }: GoodsStatistics) => goodsName === '其他';

const borderRadius = px2dp(10);

/**
 * The two radii make a ring. A slice's name is hidden until the slice is emphasized and then
 * appears in the hole. The center is left of the middle to leave room for the legend, which starts
 * at 60%.
 */
export function toPieChartOption(rows: GoodsStatistics[], field: 'trip' | 'weight') {
  return {
    tooltip: { trigger: 'item' },
    legend: { type: 'scroll', orient: 'vertical', top: '10%', left: '60%', itemGap: 4 },
    series: [
      {
        type: 'pie',
        radius: ['40%', '60%'],
        center: ['32%', '40%'],
        avoidLabelOverlap: false,
        itemStyle: { borderRadius, borderColor: '#fff', borderWidth: px2dp(2) },
        label: { show: false, position: 'center' },
        emphasis: { label: { show: true, fontSize: px2dp(40), fontWeight: 'bold' } },
        labelLine: { show: false },
        data: rows.map((row) => ({ name: row.goodsName, value: row[field] })),
      },
    ],
  };
}

/**
 * Names and values come from the same rows in the same order, which is what matches each bar to
 * its label. Vehicles are whole, so the axis steps for trips are at least 1, while weights may
 * have fractional steps.
 */
export const toBarChartOption = (rows: GoodsStatistics[], field: 'trip' | 'weight') => ({
  tooltip: { trigger: 'axis', axisPointer: { type: 'shadow' } },
  grid: { top: 24, bottom: 32 },
  xAxis: {
    type: 'category',
    data: rows.map(({ goodsName }) => goodsName),
    // Only a few names fit horizontally, so rotate them if there are more than three.
    axisLabel: { interval: 0, hideOverlap: true, rotate: rows.length > 3 ? 45 : 0 },
  },
  yAxis: { type: 'value', minInterval: field === 'trip' ? 1 : 0 },
  series: [{ type: 'bar', data: rows.map((row) => row[field]) }],
});
