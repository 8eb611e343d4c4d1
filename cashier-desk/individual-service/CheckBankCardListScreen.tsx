import { px2dp } from '@/app/theme';
import { Picture } from '@/images';

import { useCashier } from '../context';

import { BankCardRows } from './BankCardRows';

/** Lets the user select the card that proves who they are when they reset a forgotten password. */
export function CheckBankCardListScreen() {
  const { viewNavigate } = useCashier();
  return (
    <BankCardRows
      header="选择验证的银行卡"
      onChoose={(card) => viewNavigate('CheckBankCardInformation', card)}
      renderRight={() => <Picture name="iconRightGray02" size={px2dp(28)} />}
    />
  );
}
