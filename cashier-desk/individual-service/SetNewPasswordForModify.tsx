/*
 * Posts the hashes of the old and the new password in one request, so the platform gets both
 * together. Success resets to the success view; after a failure the view goes back once the user
 * has read the dialog.
 */
import { useState } from 'react';

import { useChecks } from '../checks';
import { PasswordForm } from '../components/PasswordForm';
import { type CashierViewProps, useCashier } from '../context';
import { hashPassword } from '../password';
import { paths } from '../paths';

/** Replaces the transaction password. The user has just entered the old one. */
export function SetNewPasswordForModify({ navigateParam: oldPassword }: CashierViewProps<'SetNewPasswordForModify'>) {
  // oldPassword arrives unhashed from CheckOriginalPassword and is hashed in submit. A caller that
  // passed a hash would have it hashed twice.
  const { request, sourceClient, viewGoBack, viewReset } = useCashier();
  const { showFailure } = useChecks();
  const [passWord, setPassWord] = useState('');
  const [secondaryPassWord, setSecondaryPassWord] = useState('');

  async function submit() {
    const reply = await request.post(paths.updateUserPayPwdV2, {
      newPayPwd: hashPassword(passWord),
      oldPayPwd: hashPassword(oldPassword),
      sourceClient,
    });
    if (reply.success) return viewReset('ModifyPasswordSuccess');
    const shownReply = reply.isLost ? { ...reply, msg: '网络异常，密码可能已经修改，请先用新密码试试' } : reply;
    // The view goes back only for a truthy result, so a dialog that ends without being read
    // doesn't move the user.
    void showFailure('密码修改失败', shownReply, undefined, '返回').then((isRead) => isRead && viewGoBack());
  }
  return (
    <PasswordForm
      header="修改交易密码"
      title="设置新交易密码"
      subtitle="请输入6位数字交易密码"
      fields={[
        { placeholder: '请输入新密码', value: passWord, onChange: setPassWord },
        { placeholder: '请再次确认新密码', value: secondaryPassWord, onChange: setSecondaryPassWord },
      ]}
      buttonLabel="确定"
      loadingLabel="正在修改密码..."
      onSubmit={submit}
    />
  );
}
