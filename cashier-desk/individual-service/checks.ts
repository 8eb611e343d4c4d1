import { type Customer, useCashier } from '../context';

/** What several account views ask before they go on. */
export function useAccountChecks() {
  const { request, dialog, viewGoBack, viewReplace } = useCashier();

  /** Whether the user has a transaction password; who has none is asked to set one. */
  async function passwordGate() {
    const reply = await request.get<boolean>('/user-app-api/api/v1/customer/isPayPwd');
    if (reply.data === true) return true;
    if (reply.isLost) {
      await dialog.open({ message: reply.msg, confirmButtonText: '返回', showCancelButton: false });
      viewGoBack();
      return false;
    }
    const answer = await dialog.open({
      message: '您还没设置密码暂不能进行相关操作',
      confirmButtonText: '设置交易密码',
    });
    if (answer) viewReplace('SetTransactionPassword');
    if (answer === false) viewGoBack();
    return false;
  }

  /** The user's real name and identity card; who has proved neither is led there. */
  async function customer(title: string, fallback: string): Promise<Customer | undefined> {
    const reply = await request.get<Customer>('/user-app-api/api/v1/customer/queryCustInfoByUserId');
    if (reply.success) return reply.data ?? {};
    const message = reply.msg || fallback;
    if (reply.isLost) {
      await dialog.open({ title, message, confirmButtonText: '返回', showCancelButton: false });
      viewGoBack();
    } else if (await dialog.open({ title, message, confirmButtonText: '去实名', showCancelButton: false })) {
      viewGoBack('real_name_un_auth');
    }
  }

  /** Tells a failure with one button; resolves when it was read. */
  const tell = (title: string, message: string | undefined, confirmButtonText = '确认') =>
    dialog.open({ title, message, confirmButtonText, showCancelButton: false });

  return { passwordGate, customer, tell };
}
