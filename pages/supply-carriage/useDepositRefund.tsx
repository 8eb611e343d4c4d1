import { useState } from 'react';

import { api } from '@/app/api';
import { showMessageBox, tip } from '@/app/navigation';
import { requireData } from '@/app/request';
import { showFailure, withProgress } from '@/common';

import type { RefundDetail } from './apiTypes';
import { DepositRefundDetail } from './parts/DepositRefundDetail';
import type { SharedCargoWaybill } from './sharedCargoWaybill';

/** Refunds a driver's deposit after the user confirms, and shows the details of a refund. */
export function useDepositRefund(reload: () => unknown) {
  const [detail, setDetail] = useState<RefundDetail>();

  async function sendRefund({ applyId }: SharedCargoWaybill) {
    const reply = await withProgress('退款中...', () => api.supply.depositRefund({ applyId }));
    if (reply.success) tip('退款成功');
    else showFailure(reply, reload, tip, '订金可能已经退还');
  }
  const confirmRefund = (waybill: SharedCargoWaybill) =>
    showMessageBox({
      title: '提示',
      text: '确定退款？',
      okText: '确定',
      cancelText: '取消',
      isClickBg: false,
      okFn: () => sendRefund(waybill),
    });
  async function showRefund({ id: transportId }: SharedCargoWaybill) {
    const reply = await requireData(api.supply.queryDepositBackDetail({ transportId }));
    if (reply.success) setDetail(reply.data);
    else tip(reply.msg);
  }

  const sheet = detail ? (
    <DepositRefundDetail refundDetail={detail} changeVisible={() => setDetail(undefined)} />
  ) : null;
  return { confirmRefund, showRefund, sheet };
}
