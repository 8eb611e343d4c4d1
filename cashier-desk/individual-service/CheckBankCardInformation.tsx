import { type CashierViewProps, useCashier } from '../context';
import { paths } from '../paths';

import { CardForm } from './CardForm';
import { formatCardName } from './cards';

/** A user who has forgotten the transaction password proves here that a linked bank card is theirs. */
export function CheckBankCardInformation({ navigateParam: card }: CashierViewProps<'CheckBankCardInformation'>) {
  const { viewReplace } = useCashier();
  return (
    <CardForm
      header="忘记密码"
      note={`请输入${formatCardName(card)}的完整卡号进行验证`}
      buttonLabel="下一步"
      failureTitle="银行卡校验失败"
      sendCodePath={paths.sendBankCardCode}
      submitPath={paths.checkBankCard}
      onDone={() => viewReplace('SetNewPasswordForForget')}
    />
  );
}
