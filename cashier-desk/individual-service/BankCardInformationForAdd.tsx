/*
 * Sets up the shared card form for a further card. The channel type code from the navigation
 * parameter goes out with the request for the code, not with the one that confirms it.
 */
import { type CashierViewProps, useCashier } from '../context';
import { paths } from '../paths';

import { CardForm } from './CardForm';

/** Adds another bank card to a payment method. */
export function BankCardInformationForAdd({ navigateParam }: CashierViewProps<'BankCardInformationForAdd'>) {
  const { viewReset } = useCashier();
  return (
    <CardForm
      header="填写银行卡信息"
      note="请绑定持卡人本人的银行卡"
      buttonLabel="下一步"
      failureTitle="绑卡失败"
      sendCodePath={paths.sendSignCode}
      submitPath={paths.confirmSign}
      sendCodeFields={{ channelTypeCode: navigateParam }}
      onDone={() => viewReset('AddBankCardSuccess')}
    />
  );
}
