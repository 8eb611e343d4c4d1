import { type Code, codeOf, type Waybill, type WaybillAction, waybillStates } from '@/business/waybill';
import { hasAmount } from '@/common';

type Named = { code?: number; name?: string } | null;

/** A waybill for a shared source, as the lists of publishers and carriers give it. */
export type SharedWaybill = Omit<Waybill, 'transportId' | 'freightUnit'> & {
  id: string;
  enterpriseName?: string;
  enterpriseId?: string;
  createrName?: string;
  /** One of `stateCodes`. */
  appWaybillStatus?: Code;
  receiptState?: Code;
  loadingStatus?: number;
  /** Whose vehicle drives. */
  carCooperationType?: number;
  bizCodes?: string[] | null;
  driverName?: string;
  driverMobile?: string;
  freightDriverPer?: number | string | null;
  freightUnit?: { code?: string | number; name?: string } | null;
  amount?: number | string | null;
  isTax?: Named;
  servicePercentStr?: string | null;
  servicefeePayer?: Named;
  serviceCost?: number | string | null;
  /** Names the deposit when it is paid back. */
  applyId?: string;
};

type Deed = WaybillAction | '退还订金' | '退款详情';

const depositDeeds: Record<number, Deed | undefined> = { 1: '退还订金', 2: '退款详情' };

/** What can be done with a waybill: deposits are the publisher's business, voiding is the carrier's. */
export function deedsFor(
  { status, deposit, depositStatus }: Pick<SharedWaybill, 'status' | 'deposit' | 'depositStatus'>,
  { mayRefund, mayVoid }: { mayRefund: boolean; mayVoid?: boolean },
): Deed[] {
  const next = waybillStates[codeOf(status) ?? -1]?.next;
  const ofDeposit = mayRefund && hasAmount(deposit) ? depositDeeds[depositStatus?.code ?? -1] : undefined;
  return [ofDeposit, next && mayVoid && ('作废' as const), next && ('运单轨迹' as const), next].filter(
    (deed) => !!deed,
  );
}

export const payerOf = (payer?: { code?: number | string; name?: string } | null) =>
  payer?.code ? `(${payer.name ?? ''}付)` : '';
