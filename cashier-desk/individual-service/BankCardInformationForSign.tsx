import { useCashier, type ViewProps } from '../context';

import { CardForm } from './CardForm';
import { signPaths } from './cards';

/** The first card of a channel; a payer without a transaction password sets one as the last step. */
export function BankCardInformationForSign({ navigateParam }: ViewProps<'BankCardInformationForSign'>) {
  const { request, viewNavigate, viewReset } = useCashier();

  async function finish() {
    const { data } = await request.get<boolean>('/user-app-api/api/v1/customer/isPayPwd');
    if (data === false) viewNavigate('SetTransactionPassword');
    else viewReset('IndividualSigningSuccess');
  }
  return (
    <CardForm
      header="银行卡信息"
      note={`请绑定${navigateParam.name || '持卡人'}本人的银行卡`}
      button="同意签约"
      failure="绑卡失败"
      paths={signPaths}
      about={navigateParam}
      onDone={finish}
    />
  );
}
