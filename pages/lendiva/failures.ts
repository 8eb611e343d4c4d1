import { settings } from '@/app/config';
import { closeMessageBox, goTo, showMessageBox, tip } from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import { _ } from '@/app/utils';

const callHotline = () =>
  settings.loanPhone ? _.callPhone(settings.loanPhone) : tip('本应用尚未配置客服电话，请联系您的业务经理');

/**
 * Shows why the loan service refused a loan application, and offers help: the hotline or, if the available credit is
 * too low, the bills. If no reply arrived, only shows a toast.
 */
export function showFailureWithHelp({ isLost, msg }: ServerReply, showsRecordsButton = false) {
  if (isLost) return tip(msg);
  const text = msg || '提交失败！';
  const isCreditTooLow = text.includes('额度不足');
  const helpButton = isCreditTooLow
    ? showsRecordsButton && { okText: '查看账单', okFn: () => goTo('LendivaApplyRecord') }
    : { okText: '拨打客服电话', okFn: callHotline };
  showMessageBox({
    title: '提示',
    text,
    isClickBg: false,
    ...(helpButton ? { ...helpButton, cancelText: '确定', cancelFn: closeMessageBox } : { okText: '确定' }),
  });
}

/** Shows the reason for a failure. A refusal opens a dialog, because the user has to read it before continuing. */
export function showFailureReason({ isLost, msg }: ServerReply, fallback: string) {
  if (isLost) return tip(msg);
  showMessageBox({ title: '提示', text: msg || fallback, okText: '确定', isClickBg: false });
}
