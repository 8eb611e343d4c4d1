import { api } from '@/app/api';
import { sendDeviceEvent, showMessageBox, tip } from '@/app/navigation';
import { mayHaveSucceeded, withProgress } from '@/common';
import { createActionGuard } from '@/common/buttons/useGuardedPress';

async function sendPaymentRequest(payCode: string, verificationRecordId: string) {
  const reply = await withProgress('核销中...', () =>
    api.repair.scanOrder({ verificationRecordId, qrContent: payCode.trim() }),
  );
  // If no reply arrived, the reloaded list shows whether the driver has been asked to pay.
  if (mayHaveSucceeded(reply)) sendDeviceEvent('refrashRepairList', verificationRecordId);
  if (reply.success) tip('扫码成功，请等待司机确认付款');
  else if (reply.isLost) tip(reply.msg);
  else showMessageBox({ title: '核销失败', text: reply.msg, okText: '确定', isClickBg: false });
}

// A scanner may report the same code several times.
const runUnlessBusy = createActionGuard();
/** Asks the driver whose code was scanned to pay for a repair. */
export const requestRepairPayment = (payCode: string, verificationRecordId: string) =>
  runUnlessBusy(() => sendPaymentRequest(payCode, verificationRecordId));
