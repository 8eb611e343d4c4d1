import { store } from '@/app/stores';
import { lendivaDriverApi } from '@/business/loan';

import type { OverdueFlag } from './apiTypes';

/** Requests what the driver owes now, and stores this month's amount for all of the driver's loan pages. */
export async function loadDriverBill(enterpriseId: string) {
  const { userId } = store.userStore.userBaseInfo;
  const reply = await lendivaDriverApi.queryDriverBeRepayBill({ enterpriseId });
  // Another user may have logged in since the request was sent, and must not see this driver's amount.
  const isSameUser = store.userStore.userBaseInfo.userId === userId;
  if (reply.success && isSameUser) store.lendivaStore.changeCurrentMonthBeRepayAmount(reply.data?.currentBeRepayAmount);
  return reply;
}

/** Returns the progress of the instalments, from 0 for the first to 1 for the last. */
export function calculateProgress(currentPeriod: number | undefined, totalPeriod: number | undefined) {
  const progress = ((currentPeriod ?? 1) - 1) / ((totalPeriod ?? 1) - 1);
  return Number.isFinite(progress) ? Math.min(1, Math.max(0, Math.round(progress * 10) / 10)) : 0;
}

export const isOverdue = (overdueFlag?: OverdueFlag) =>
  Boolean(overdueFlag) && (overdueFlag as { code: string }).code === 'Y';
