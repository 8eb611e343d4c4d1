import type { ServerReply } from '@/app/utils/reply';

import { type PayerInfo, useCashier } from './context';
import { paths } from './paths';

/** The checks that several views make before they continue, and the dialogs that report a failure. */
export function useChecks() {
  const { request, dialog, viewGoBack, viewReplace } = useCashier();

  /** Shows a dialog with one button. Resolves to true when the user has read it. */
  const showMessage = (title: string, message: string | undefined, confirmButtonText = '确认') =>
    dialog.open({ title, message, confirmButtonText, showCancelButton: false });

  /**
   * Shows why a request was refused. If no reply arrived, the request may have succeeded anyway, so the dialog does not
   * call it a failure.
   */
  const showFailure = (
    title: string,
    { msg, isLost }: ServerReply,
    fallbackMessage = '未知错误',
    confirmButtonText?: string,
  ) => showMessage(isLost ? '请求异常' : title, msg || fallbackMessage, confirmButtonText);

  /** Whether the user has a transaction password. If not, asks whether they want to set one. */
  async function ensurePasswordExists(onAccept: () => void, onDismiss = () => {}) {
    const reply = await request.get<boolean>(paths.isPayPwd);
    if (reply.isLost) {
      // Without a reply, it is not known whether the user has a password, so the app must not offer to set one.
      void showFailure('请求异常', reply).then((isRead) => isRead && onDismiss());
      return false;
    }
    if (reply.data === true) return true;
    // The platform may refuse this request because the user has no password, so offer to set one even then.
    const message = (!reply.success && reply.msg) || '您还没设置密码暂不能进行相关操作';
    void dialog.open({ message, confirmButtonText: '设置交易密码' }).then((isConfirmed) => {
      if (isConfirmed) onAccept();
      else if (isConfirmed === false) onDismiss();
    });
    return false;
  }
  /** Checks that the user has a password, for views that can't be used without one. */
  const ensurePasswordExistsOrLeave = () =>
    ensurePasswordExists(
      () => viewReplace('SetTransactionPassword'),
      () => viewGoBack(),
    );

  /** Returns the user's real name and ID card number. Users who have not verified their identity are asked to do so. */
  async function loadPayerInfo(failureTitle: string, fallbackMessage: string): Promise<PayerInfo | undefined> {
    const reply = await request.get<PayerInfo>(paths.queryCustInfoByUserId);
    if (reply.success && reply.data) return reply.data;
    // If a successful reply contains no data, its message would not help the user.
    const msg = reply.success ? undefined : reply.msg;
    if (reply.isLost) void showMessage(failureTitle, reply.msg, '返回').then(() => viewGoBack());
    else
      void showMessage(failureTitle, msg || fallbackMessage, '去实名').then(
        (isConfirmed) => isConfirmed && viewGoBack('real_name_un_auth'),
      );
  }
  return { showMessage, showFailure, ensurePasswordExists, ensurePasswordExistsOrLeave, loadPayerInfo };
}
