import { api } from '@/app/api';
import { showMessageBox } from '@/app/navigation';
import type { CodeStatus } from '@/business/paycode';

import type { PlatformStationWriteOff } from './apiTypes';

export async function fetchPlatformStationWriteOff(pumpOilNo: string) {
  const reply = await api.oil.getVerificationResult({ pumpOilNo });
  if (reply.success) return reply.data ?? null;
  return reply.isLost ? undefined : null;
}

type OutcomeHandlers = { onSuccessMessageClose: () => unknown; onFailureMessageClose?: () => unknown };

/**
 * Returns the new state of a pay code. If the result of its payment is known, shows the result and returns
 * `statusAfterResult`: `replace` if the page then needs another code, otherwise `ended`.
 */
export function handlePlatformStationWriteOff(
  { status, amount }: PlatformStationWriteOff,
  statusAfterResult: CodeStatus,
  handlers: OutcomeHandlers,
): CodeStatus {
  if (status === 1) return 'pending';
  if (status === 2) return 'replace';
  if (status === 4) {
    showMessageBox({
      title: '核销成功',
      text: `¥${amount ?? ''}`,
      okText: '确定',
      isClickBg: false,
      okFn: handlers.onSuccessMessageClose,
    });
    return statusAfterResult;
  }
  if (status !== 6) return 'open';
  showMessageBox({
    title: '账户余额不足',
    text: '您当前油卡账户余额不足。如有疑问，请联系车主或物流公司充值',
    okText: '我知道了',
    isClickBg: false,
    okFn: handlers.onFailureMessageClose,
  });
  return statusAfterResult;
}
