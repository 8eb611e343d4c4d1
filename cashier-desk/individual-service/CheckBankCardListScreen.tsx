import { px2dp } from '@/app/theme';
import { Picture } from '@/images';

import { useCashier } from '../context';

import { BankCardsPage } from './BankCardsPage';

/** Lets a user who has forgotten the password select the bank card that verifies their identity. */
export function CheckBankCardListScreen() {
  const { viewNavigate } = useCashier();
  return (
    <BankCardsPage
      header="选择验证的银行卡"
      onSelect={(card) => viewNavigate('CheckBankCardInformation', card)}
      renderRight={() => <Picture name="iconRightGray02" size={px2dp(28)} />}
    />
  );
}
