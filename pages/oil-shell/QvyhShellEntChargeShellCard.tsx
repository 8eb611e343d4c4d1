/*
 * Offers driver and vehicle cards on two tabs and hands the selection to the allocation form.
 */
import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { type CardTab, SelectCardsPage } from '@/business/oil';

/**
 * The codes match those of the tabs in the card list: 2 for drivers, 1 for vehicles.
 */
const tabs: [CardTab, CardTab] = [
  { name: '司机油卡', code: 2, placeholder: '输入姓名/手机号/卡号' },
  { name: '车辆油卡', code: 1, placeholder: '输入姓名/手机号/车牌号' },
];

async function loadCards(selectType: number, authorizeUserOrCardNo: string) {
  const fields = { authorizeUserOrCardNo, pageSize: 100000, pageNo: 1, selectType };
  const reply = await api.energy.queryDriverUnionUserListOil(fields);
  // A success without a list gives an empty array; a failure keeps the reply's other fields.
  return reply.success ? { ...reply, data: reply.data?.list ?? [] } : { ...reply, data: undefined };
}

/** Lets the user select the cards that receive money from the company's Shell account in one allocation. */
export const QvyhShellEntChargeShellCard = ({ route }: ScreenProps<'QvyhShellEntChargeShellCard'>) => (
  <SelectCardsPage
    cardList={route.params.cardList}
    formRoute="QvyhShellEntOilTransfer"
    tabs={tabs}
    loadCards={loadCards}
  />
);
