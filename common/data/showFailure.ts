import { type MessageBoxProps, showMessageBox, tip } from '@/app/navigation';
import type { ServerReply } from '@/app/request';

/** Whether a change was made, or may have been made because no reply arrived. */
export const mayHaveSucceeded = ({ success, isLost }: ServerReply) => success || isLost;

/** Shows a toast with the result of a change: the given text, or the reason why the change failed. */
export const showResult = ({ success, msg }: ServerReply, successText: string) => tip(success ? successText : msg);

/**
 * Shows why a form was not accepted. If no reply arrived, it may have been accepted after all, so a dialog offers to
 * open the records. Open them with `pushPage`, so that the user can return to the filled-in form.
 */
export function showFailure(
  { isLost, msg }: ServerReply,
  openRecords: () => unknown,
  showReason: (text: string) => unknown = tip,
  possibleEffect = '余额可能已经变动',
) {
  if (!isLost) return showReason(msg);
  showMessageBox({
    title: '提示',
    text: `网络异常，暂未收到处理结果，${possibleEffect}。请先核对记录，再决定是否重新提交。`,
    okText: '查看记录',
    cancelText: '知道了',
    okFn: openRecords,
    // Users who keep tapping the submit button must not close this dialog without reading it.
    isClickBg: false,
  });
}

/** Shows text in a dialog that stays open until the user closes it. */
export const showAlert = (text: string, options?: Partial<MessageBoxProps>) =>
  showMessageBox({ title: '提示', text, okText: '确定', ...options });
