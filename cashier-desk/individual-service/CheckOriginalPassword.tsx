import { useState } from 'react';

import { useEffectOnce } from '@/app/host';

import { useChecks } from '../checks';
import { PasswordForm } from '../components/PasswordForm';
import { useCashier } from '../context';
import { hashPassword } from '../password';
import { paths } from '../paths';

/** Asks for the current transaction password before the user changes it. */
export function CheckOriginalPassword() {
  const { request, viewNavigate } = useCashier();
  const { ensurePasswordExistsOrLeave, showMessage, showFailure } = useChecks();
  const [passWord, setPassWord] = useState('');
  useEffectOnce(() => {
    void ensurePasswordExistsOrLeave();
  });

  async function submit() {
    const params = { payPwd: hashPassword(passWord) };
    const reply = await request.get<boolean>(paths.checkPayPwd, { params });
    if (reply.data === true) return viewNavigate('SetNewPasswordForModify', passWord);
    // The message "操作成功" only says that the check itself was done, so it is not shown as the reason.
    const hasNoReason = reply.success && reply.msg?.includes('成功');
    const dialogPromise = hasNoReason
      ? showMessage('密码校验错误', '', '重试')
      : showFailure('密码校验错误', reply, '密码校验错误', '重试');
    void dialogPromise.then((isRead) => isRead && setPassWord(''));
  }
  return (
    <PasswordForm
      header="校验密码"
      title="请输入原交易密码"
      subtitle="请输入原6位数字交易密码"
      fields={[{ placeholder: '请输入密码', value: passWord, onChange: setPassWord }]}
      buttonLabel="下一步"
      onSubmit={submit}
    />
  );
}
