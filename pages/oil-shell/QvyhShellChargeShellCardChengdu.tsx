import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { type CardTab, plateOrCardNumberOf, SelectCardsPage } from '@/business/oil';

const tabs: [CardTab] = [{ name: '油卡', code: 1, placeholder: '输入姓名/手机号/车牌号' }];

/** Loads the enabled cards of the Shell account for Chengdu. */
async function loadCards(_: number, appCarKeyWord: string) {
  const fields = { appCarKeyWord, entAccountType: 1, state: 1, orderByType: 1, pageSize: 100000, pageNo: 1 };
  const reply = await api.energy.pageCarAccount(fields);
  return reply.success ? { ...reply, data: reply.data?.pageInfo?.list ?? [] } : { ...reply, data: undefined };
}

/** Lets the user select the cards for an allocation from the Shell account for Chengdu. */
export const QvyhShellChargeShellCardChengdu = ({ route }: ScreenProps<'QvyhShellChargeShellCardChengdu'>) => (
  <SelectCardsPage
    cardList={route.params.cardList}
    formRoute="QvyhShellEntOilTransfer"
    tabs={tabs}
    loadCards={loadCards}
    nameOf={(card) => card.carNo || plateOrCardNumberOf(card)}
  />
);
