/*
 * Has the platform check the hashed password and opens the card form only if it is right. The
 * channel type code in the navigation parameter isn't used here, only passed on to that form.
 */
import { useState } from 'react';

import { createRefusal } from '@/app/utils/reply';

import { useChecks } from '../checks';
import { PasswordForm } from '../components/PasswordForm';
import { type CashierViewProps, useCashier } from '../context';
import { hashPassword } from '../password';
import { paths } from '../paths';

/** Asks for the transaction password before the user adds another card. */
export function CheckPasswordForAddBankCard({ navigateParam }: CashierViewProps<'CheckPasswordForAddBankCard'>) {
  const { request, viewNavigate } = useCashier();
  const { showFailure } = useChecks();
  const [passWord, setPassWord] = useState('');

  async function submit() {
    const params = { payPwd: hashPassword(passWord) };
    const reply = await request.get<boolean>(paths.checkPayPwd, { params });
    // The test is on data, not on success, because a check that was carried out can still reject
    // the password. Only a lost reply reaches the dialog as it is; for any other failure the
    // platform's own message is dropped.
    if (reply.data === true) viewNavigate('BankCardInformationForAdd', navigateParam);
    else void showFailure('密码校验失败', reply.isLost ? reply : createRefusal(''), '请输入正确密码', '确定');
  }
  return (
    <PasswordForm
      header="校验密码"
      title="请输入交易密码"
      subtitle="请输入6位数字交易密码"
      fields={[{ placeholder: '请输入密码', value: passWord, onChange: setPassWord }]}
      hasForgotLink
      buttonLabel="下一步"
      onSubmit={submit}
    />
  );
}
