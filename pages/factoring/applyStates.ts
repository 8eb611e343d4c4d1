import { Colors } from '@/app/theme';
import type { EnumValue } from '@/app/utils';
import type { PictureName } from '@/images';

type StateCode = string | number | undefined;
export type Operation = 'reapply' | 'edit' | 'requote' | 'pay' | 'review' | 'cancel';

const actionsByStateCode: Partial<Record<string, { text: string; operation: Operation }>> = {
  TO_BE_QUOTATION: { text: '修改申请单', operation: 'edit' },
  CANCEL: { text: '重新申请', operation: 'reapply' },
  1: { text: '审核', operation: 'review' },
  2: { text: '取消申请', operation: 'cancel' },
  9: { text: '重新询价', operation: 'requote' },
  13: { text: '去支付', operation: 'pay' },
};

/** Returns the action that the list offers for an application in this state. */
export const offeredActionOf = (code: StateCode) => actionsByStateCode[String(code)];

/** The preset ranges of the time filters. */
export const dayRanges = ['昨天', '近三天', '近七天', '近15天'];
/** The states that the list can be filtered by. The platform has more. */
export const filterableStateNames = ['待报价', '待投保', '保理处理中', '已取消'];
/** The states that the list shows if the user has selected none. */
export const defaultStatesParam = 'TO_BE_INSURED,CANCEL,AGENCY_PROCESSING,TO_BE_QUOTATION';

export function stateColorOf(code: StateCode) {
  if (code === 'CANCEL') return Colors.text3;
  return typeof code === 'string' ? Colors.warning4 : '#A1A1A3';
}

export function applyStateIconOf(state?: EnumValue<string | number>): PictureName {
  if (state?.code === 'CANCEL') return 'base-icon-x-circle';
  return state?.code === 'AGENCY_REJECT' || state?.code === 4 ? 'refuseRed' : 'iconWaitYellow';
}
