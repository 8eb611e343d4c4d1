/*
 * Takes the new password in two fields and posts its hash together with the source client; the old
 * password is not part of the request. Success resets to the success view, while a failure opens a
 * dialog and keeps the form with its entries.
 */
import { useState } from 'react';

import { useChecks } from '../checks';
import { PasswordForm } from '../components/PasswordForm';
import { useCashier } from '../context';
import { hashPassword } from '../password';
import { paths } from '../paths';

/** The last step for a user who has forgotten the transaction password: setting a new one. */
export function SetNewPasswordForForget() {
  const { request, sourceClient, viewReset } = useCashier();
  const { showFailure } = useChecks();
  const [newPassWord, setNewPassWord] = useState('');
  const [secondaryPassWord, setSecondaryPassWord] = useState('');

  async function submit() {
    const reply = await request.post(paths.updateUserPayPwdForForget, {
      payPwd: hashPassword(newPassWord),
      sourceClient,
    });
    if (reply.success) return viewReset('ModifyPasswordSuccessForForget');
    // Without a reply, the new password may already be in force, so the user is told to try it
    // first. msg comes after the spread so that it overrides the reply's own message.
    const shownReply = reply.isLost ? { ...reply, msg: '网络异常，密码可能已经修改，请先用新密码试试' } : reply;
    void showFailure('用户信息校验失败', shownReply, undefined, '确定');
  }
  return (
    <PasswordForm
      header="设置交易密码"
      title="输入新交易密码"
      subtitle="请输入6位数字交易密码"
      fields={[
        { placeholder: '输入新密码', value: newPassWord, onChange: setNewPassWord },
        { placeholder: '请再次确认密码', value: secondaryPassWord, onChange: setSecondaryPassWord },
      ]}
      buttonLabel="确定"
      onSubmit={submit}
    />
  );
}
