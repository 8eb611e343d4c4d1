import { codeOf } from '../data/codeOf';

import type { Waybill } from './waybill';

export type DispatcherAction =
  '更多' | '改单' | '改运费' | '作废' | '运单轨迹' | '装货报备' | '卸货报备' | '审核回单' | '查看回单';

/** What a dispatcher can do with a waybill, in the order of the buttons; "更多" stands for "改单" and "作废". */
export function dispatcherActions(
  { status, waybillType = 0 }: Pick<Waybill, 'status' | 'waybillType'>,
  mayChangeFreight: boolean,
): DispatcherAction[] {
  const state = codeOf(status) ?? -1;
  if (![0, 1, 2, 3, 4].includes(state) || ![1, 2, 3, 4].includes(waybillType)) return [];

  const isOnTheWay = state < 3;
  const report = state === 2 ? '卸货报备' : '装货报备';
  const last = isOnTheWay ? report : state === 3 ? '审核回单' : '查看回单';
  if (waybillType === 2) return [last];
  if (waybillType !== 1) return ['作废', '运单轨迹', last];
  if (isOnTheWay) return mayChangeFreight ? ['更多', '改运费', '运单轨迹', last] : ['改单', '作废', '运单轨迹', last];
  return mayChangeFreight ? ['改运费', '作废', '运单轨迹', last] : ['作废', '运单轨迹', last];
}
