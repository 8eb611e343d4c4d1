import { type CashierViewProps, useCashier } from '../context';
import { paths } from '../paths';

import { CardForm } from './CardForm';

/** Adds the first bank card to a payment method. A payer without a transaction password sets one as the last step. */
export function BankCardInformationForSign({ navigateParam }: CashierViewProps<'BankCardInformationForSign'>) {
  const { request, viewReplace, viewReset } = useCashier();

  async function finish() {
    const { data } = await request.get<boolean>(paths.isPayPwd);
    if (data === false) viewReplace('SetTransactionPassword');
    else viewReset('IndividualSigningSuccess');
  }
  return (
    <CardForm
      header="银行卡信息"
      note={`请绑定${navigateParam.name || '持卡人'}本人的银行卡`}
      buttonLabel="同意签约"
      failureTitle="绑卡失败"
      sendCodePath={paths.sendSignCode}
      submitPath={paths.confirmSign}
      sendCodeFields={navigateParam}
      onDone={finish}
    />
  );
}
