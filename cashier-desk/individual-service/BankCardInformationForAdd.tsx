import { useCashier, type ViewProps } from '../context';

import { CardForm } from './CardForm';
import { signPaths } from './cards';

/** A further card of a channel. */
export function BankCardInformationForAdd({ navigateParam }: ViewProps<'BankCardInformationForAdd'>) {
  const { viewReset } = useCashier();
  return (
    <CardForm
      header="填写银行卡信息"
      note="请绑定持卡人本人的银行卡"
      button="下一步"
      failure="绑卡失败"
      paths={signPaths}
      about={{ channelTypeCode: navigateParam }}
      onDone={() => viewReset('AddBankCardSuccess')}
    />
  );
}
