import { settings } from '@/app/config';
import { closeMessageBox, goTo, messageBox, tip } from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import { _ } from '@/app/utils';

const callHotline = () =>
  settings.loanPhone ? _.callPhone(settings.loanPhone) : tip('本应用尚未配置客服电话，请联系您的业务经理');

/**
 * Shows why the loan service refused a loan application, and offers help: the hotline or, if the available credit is
 * too low, the bills.
 */
export function tellWithHelp({ code, msg }: Pick<ServerReply, 'code' | 'msg'>, leadsToRecords = false) {
  if (!code) return tip(msg);
  const text = msg || '提交失败！';
  const isShort = text.includes('额度不足');
  const help = isShort
    ? leadsToRecords && { okText: '查看账单', okFn: () => goTo('LendivaApplyRecord') }
    : { okText: '拨打客服电话', okFn: callHotline };
  messageBox({
    title: '提示',
    text,
    isClickBg: false,
    ...(help ? { ...help, cancelText: '确定', cancelFn: closeMessageBox } : { okText: '确定' }),
  });
}

/** Shows the reason for a refusal in a dialog, because the user has to read it before continuing. */
export function tellWhyRefused({ code, msg }: Pick<ServerReply, 'code' | 'msg'>, otherwise: string) {
  if (!code) return tip(msg);
  messageBox({ title: '提示', text: msg || otherwise, okText: '确定', isClickBg: false });
}
