import { type Amount, type CodeField, codeOf, type EnumValue } from '@/app/utils';
import { type Waybill, type WaybillAction, waybillStates } from '@/business/waybill';
import { hasAmount } from '@/common';

/** A waybill for a cargo source, as returned in the waybill lists for publishers and carriers. */
export type SharedCargoWaybill = Omit<Waybill, 'transportId' | 'freightUnit'> & {
  id: string;
  enterpriseName?: string;
  enterpriseId?: string;
  createrName?: string;
  /** One of `waybillStateCodes`. */
  appWaybillStatus?: CodeField;
  /** One of `receiptReviewCodes`. */
  receiptState?: CodeField;
  /** The report that is due next: one of `dueReportCodes`. */
  loadingStatus?: number;
  /** How the vehicle belongs to the carrier: see `ownershipLabels`. */
  carCooperationType?: number;
  bizCodes?: string[] | null;
  driverName?: string;
  driverMobile?: string;
  freightDriverPer?: Amount;
  freightUnit?: EnumValue<string> | null;
  amount?: Amount;
  /** 1 = the price includes tax. */
  isTax?: EnumValue | null;
  servicePercentStr?: string | null;
  /** 1 = the publisher, 2 = the carrier. */
  servicefeePayer?: EnumValue | null;
  serviceCost?: Amount;
  /** Identifies the deposit in a refund request. */
  applyId?: string;
};

type SharedCargoWaybillAction = WaybillAction | '退还订金' | '退款详情';

const depositActions: Record<number, SharedCargoWaybillAction | undefined> = { 1: '退还订金', 2: '退款详情' };

/** Returns the possible actions for a waybill. Only publishers refund deposits, and only carriers void waybills. */
export function getSharedCargoWaybillActions(
  { status, deposit, depositStatus }: Pick<SharedCargoWaybill, 'status' | 'deposit' | 'depositStatus'>,
  { canRefund, canVoid }: { canRefund: boolean; canVoid?: boolean },
): SharedCargoWaybillAction[] {
  const nextStep = waybillStates[codeOf(status) ?? -1]?.nextStep;
  const depositAction = canRefund && hasAmount(deposit) ? depositActions[depositStatus?.code ?? -1] : undefined;
  return [depositAction, nextStep && canVoid && ('作废' as const), nextStep && ('运单轨迹' as const), nextStep].filter(
    (action) => !!action,
  );
}

export const formatPayer = (payer?: EnumValue | null) => (payer?.code ? `(${payer.name ?? ''}付)` : '');
