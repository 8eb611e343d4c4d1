import { useState } from 'react';

import { useChecks } from '../checks';
import { PasswordForm } from '../components/PasswordForm';
import { type CashierViewProps, useCashier } from '../context';
import { hashPassword } from '../password';
import { paths } from '../paths';

/** Unlinks a bank card. The platform checks the password in the same request. */
export function UnboundCheckPassword({ navigateParam: card }: CashierViewProps<'UnboundCheckPassword'>) {
  const { request, viewReplace } = useCashier();
  const { showFailure } = useChecks();
  const [passWord, setPassWord] = useState('');

  async function submit() {
    const reply = await request.post(paths.deleteBankCard, {
      cardNo: card.cardNo,
      channelType: card.channelTypes?.[0]?.channelType?.code,
      md5Password: hashPassword(passWord),
    });
    if (reply.success) return viewReplace('UnboundSuccess');
    void showFailure('密码校验错误', reply, '', '重试').then((isRead) => isRead && setPassWord(''));
  }
  return (
    <PasswordForm
      header="校验密码"
      title="请输入交易密码"
      subtitle="请输入6位数字交易密码"
      fields={[{ placeholder: '输入交易密码', value: passWord, onChange: setPassWord }]}
      hasForgotLink
      buttonLabel="下一步"
      loadingLabel="密码校验中..."
      onSubmit={submit}
    />
  );
}
