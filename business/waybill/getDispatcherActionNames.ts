import { codeOf } from '@/app/utils';

import { isShortHaulWaybill, waybillStateCodes, waybillStates, waybillTypeBadges, waybillTypeCodes } from './codes';
import type { WaybillAction } from './getAllWaybillActions';
import type { Waybill } from './waybill';

/** Returns what a dispatcher can do with a waybill, in the order of the buttons. "更多" contains "改单" and "作废". */
export function getDispatcherActionNames(
  { status, waybillType = 0 }: Pick<Waybill, 'status' | 'waybillType'>,
  canChangeFreight: boolean,
): (WaybillAction | '更多')[] {
  const state = codeOf(status) ?? -1;
  const nextStep = waybillStates[state]?.nextStep;
  if (!nextStep || !waybillTypeBadges[waybillType]) return [];
  if (isShortHaulWaybill({ waybillType })) return [nextStep];
  if (waybillType !== waybillTypeCodes.ordinary) return ['作废', '运单轨迹', nextStep];
  if (state < waybillStateCodes.delivered)
    return canChangeFreight ? ['更多', '改运费', '运单轨迹', nextStep] : ['改单', '作废', '运单轨迹', nextStep];
  return canChangeFreight ? ['改运费', '作废', '运单轨迹', nextStep] : ['作废', '运单轨迹', nextStep];
}
