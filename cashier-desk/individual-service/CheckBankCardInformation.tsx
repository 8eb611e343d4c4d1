import { useCashier, type ViewProps } from '../context';

import { CardForm } from './CardForm';
import { cardName } from './cards';

const service = '/user-app-api/api/v1/payPwdManage/';
const paths = { send: `${service}sendBankCardCode`, confirm: `${service}checkBankCard` };

/** Who has forgotten his transaction password shows that a signed card is his. */
export function CheckBankCardInformation({ navigateParam: card }: ViewProps<'CheckBankCardInformation'>) {
  const { viewReplace } = useCashier();
  return (
    <CardForm
      header="忘记密码"
      note={`请输入${cardName(card)}的完整卡号进行验证`}
      button="下一步"
      failure="银行卡校验失败"
      paths={paths}
      onDone={() => viewReplace('SetNewPasswordForForget')}
    />
  );
}
