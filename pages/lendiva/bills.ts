import { store } from '@/app/stores';
import { lendivaDriverApi } from '@/business/loan';

/** What a driver owes; amounts are texts such as "0.00". */
export type DriverBill = {
  currentBeRepayAmount?: string;
  canPayAmount?: string;
  descriptionForCurrent?: string;
  hasOverdue?: '' | { code: string } | null;
  allBeRepayAmount?: string;
  allBeRepayPrincipalAmount?: string;
  allBeRepayInterestAmount?: string;
};

/** Asks what the driver owes now; this month's amount is known to all his loan screens from then on. */
export async function askDriverBill(enterpriseId: string) {
  const { userId } = store.userStore.userBaseInfo;
  const reply = await lendivaDriverApi.queryDriverBeRepayBill<DriverBill | null>({ enterpriseId });
  // Somebody else may have logged in meanwhile.
  const isHis = store.userStore.userBaseInfo.userId === userId;
  if (reply.success && isHis) store.lendivaStore.changeCurrentMonthBeRepayAmount(reply.data?.currentBeRepayAmount);
  return reply;
}

/** How far the instalments have got, from 0 for the first to 1 for the last. */
export function progressOf(currentPeriod: number | undefined, totalPeriod: number | undefined) {
  const share = ((currentPeriod ?? 1) - 1) / ((totalPeriod ?? 1) - 1);
  return Number.isFinite(share) ? Math.min(1, Math.max(0, Math.round(share * 10) / 10)) : 0;
}

export const isOverdue = (mark?: '' | { code: string } | null) =>
  Boolean(mark) && (mark as { code: string }).code === 'Y';
