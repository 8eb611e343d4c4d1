import { useState } from 'react';

import { useChecks } from '../checks';
import { PasswordForm } from '../components/PasswordForm';
import { useCashier } from '../context';
import { hashPassword } from '../password';
import { paths } from '../paths';

/** Sets the first transaction password. */
export function SetTransactionPassword() {
  const { request, sourceClient, viewReset } = useCashier();
  const { showFailure } = useChecks();
  const [password, setPassword] = useState('');
  const [repeatedPassword, setRepeatedPassword] = useState('');

  async function submit() {
    const query = `payPwd=${hashPassword(password)}&sourceClient=${encodeURIComponent(sourceClient)}`;
    const reply = await request.post(`${paths.setNewPayPwd}?${query}`);
    if (reply.success) viewReset('IndividualSigningSuccess');
    else void showFailure('绑卡失败', reply);
  }
  return (
    <PasswordForm
      header="设置交易密码"
      title="输入新交易密码"
      subtitle="请输入6位数交易密码"
      fields={[
        { placeholder: '请输入新密码', value: password, onChange: setPassword },
        { placeholder: '请再次确认密码', value: repeatedPassword, onChange: setRepeatedPassword },
      ]}
      buttonLabel="确定"
      onSubmit={submit}
    />
  );
}
