import { api } from '@/app/api';
import { _ } from '@/app/utils';
import { SortableCardList } from '@/business/cards';
import { useServerData } from '@/common';

/** Lets the driver decide which of their cards is used first at the platform's own stations. */
export const CardPriorityList = () => (
  <SortableCardList
    result={useServerData(api.oil.listDriverCard, {})}
    saveSortOrder={api.energy.updateDriverCardSort}
    keyOf={({ id }) => id}
    nameOf={({ legalName }) => legalName}
    balanceOf={({ ownerBalance }) => `可用加油额度: ¥${_.formatPrice(ownerBalance ?? '')}`}
    emptyText="您暂时还没有油卡噢~"
  />
);
