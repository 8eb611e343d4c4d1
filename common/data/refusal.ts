import { messageBox, type MessageBoxProps, tip } from '@/app/navigation';
import type { ServerReply } from '@/app/request';

/** The code of a reply that never came. */
export const lostCode = 0;

/** Without a reply nobody knows whether it was done. */
export const mayHaveSucceeded = ({ success, code }: ServerReply) => success || code === lostCode;

/**
 * Tells why a form was not accepted. Without a reply nobody knows whether it was: who sends it again may pay twice, so this
 * adds the way to the records. Open them by `openAbove`, so that going back leads to what was typed.
 */
export function showFailure(
  { code, msg }: ServerReply,
  seeRecords: () => unknown,
  tell: (text: string) => unknown = tip,
  maybe = '款项可能已经变动',
) {
  if (code !== lostCode) return tell(msg);
  messageBox({
    title: '提示',
    text: `网络异常，暂未收到处理结果，${maybe}。请先核对记录，再决定是否重新提交。`,
    okText: '查看记录',
    cancelText: '知道了',
    okFn: seeRecords,
    // Who taps on at the key that has sent it would close this unread, and send it again.
    isClickBg: false,
  });
}

/** In a box that waits for the user. */
export const showAlert = (text: string, more?: Partial<MessageBoxProps>) =>
  messageBox({ title: '提示', text, okText: '确定', ...more });
