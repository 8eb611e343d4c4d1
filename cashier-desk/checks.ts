import { type Customer, useCashier } from './context';
import { paths } from './paths';
import type { Reply } from './request';

/** What several views ask before they go on, and how they tell a failure. */
export function useChecks() {
  const { request, dialog, viewGoBack, viewReplace } = useCashier();

  /** A box with one button; resolves with true when it was read. */
  const tell = (title: string, message: string | undefined, confirmButtonText = '确认') =>
    dialog.open({ title, message, confirmButtonText, showCancelButton: false });

  /** Tells why something was refused. What got no reply may have been done all the same, so it is not called a failure. */
  const tellWhy = (title: string, { msg, isLost }: Reply, fallback = '未知错误', button?: string) =>
    tell(isLost ? '请求异常' : title, msg || fallback, button);

  /** Whether the user has a transaction password; who has none is asked whether he wants to set one. */
  async function hasPassword(onWanted: () => void, onRefused = () => {}) {
    const reply = await request.get<boolean>(paths.isPayPwd);
    if (reply.isLost) {
      // Nobody knows whether he has one.
      void tellWhy('请求异常', reply).then((isRead) => isRead && onRefused());
      return false;
    }
    if (reply.data === true) return true;
    // A refusal may mean just that he has none.
    const message = (!reply.success && reply.msg) || '您还没设置密码暂不能进行相关操作';
    void dialog.open({ message, confirmButtonText: '设置交易密码' }).then((answer) => {
      if (answer) onWanted();
      else if (answer === false) onRefused();
    });
    return false;
  }
  /** For views that nobody enters without a password. */
  const passwordGate = () =>
    hasPassword(
      () => viewReplace('SetTransactionPassword'),
      () => viewGoBack(),
    );

  /** The user's real name and identity card; who has proved neither is led there. */
  async function customer(title: string, fallback: string): Promise<Customer | undefined> {
    const reply = await request.get<Customer>(paths.queryCustInfoByUserId);
    if (reply.success && reply.data) return reply.data;
    // A success without data says nothing that he could read.
    const msg = reply.success ? undefined : reply.msg;
    if (reply.isLost) void tell(title, reply.msg, '返回').then(() => viewGoBack());
    else void tell(title, msg || fallback, '去实名').then((isRead) => isRead && viewGoBack('real_name_un_auth'));
  }
  return { tell, tellWhy, hasPassword, passwordGate, customer };
}
