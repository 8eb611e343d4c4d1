/*
 * Connects the generic person picker to the services for one sub-card. Search text goes through
 * loadPeople to queryUserList, and the submitted person goes through assign to distributionCard.
 * If that succeeds, the page sends the reload event, shows a tip and goes back; if not, an alert
 * appears and the page stays open.
 */
import { observer } from 'mobx-react-lite';

import type { Services } from '@/app/api/apiTypes';
import { goBack, sendDeviceEvent, tip } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { showAlert } from '@/common';

import { isVehicleCard, type OilSubCard, plateOrCardNumberOf } from './records';
import { type Person, SelectPersonPage } from './SelectPersonPage';

type SelectHolderPageProps = {
  userAccountId?: string;
  card: OilSubCard;
  services: {
    queryUserList: Services['energy.queryUserList'];
    distributionCard: Services['energy.distributionCard'];
  };
};

/** Lets the user choose who may pay with a sub-card, and then reloads the list of cards. */
export const SelectHolderPage = observer(function SelectHolderPage({
  userAccountId,
  card,
  services,
}: SelectHolderPageProps) {
  const { enterpriseId } = useStore().userStore.enterpriseInfo;

  async function loadPeople(nameOrMobile: string) {
    const reply = await services.queryUserList({ pageSize: 10000, pageNo: 1, nameOrMobile, enterpriseId });
    // The picker takes a plain array, so the list is unwrapped from the paged reply. Success
    // without a result becomes an empty list, while a failed reply keeps its other fields.
    return reply.success ? { ...reply, data: reply.data?.result ?? [] } : { ...reply, data: undefined };
  }
  async function assign(person?: Person) {
    const reply = await services.distributionCard({ userAccountId, userId: person?.userId });
    if (!reply.success) return showAlert(reply.msg);
    // If the user removed the selection, person is undefined and so is the event's payload;
    // otherwise it is a one-element array.
    sendDeviceEvent('refreshOilCardList', person && [person]);
    tip('分配成功');
    goBack();
  }
  return (
    <SelectPersonPage
      title="分配使用人"
      placeholder="输入司机名称"
      initialPerson={{ userName: card.authorizeName, mobile: card.authorizeMobile, userId: card.authorizeUserId }}
      noSelectionText="请选择使用人"
      subject={`${isVehicleCard(card) ? '车辆油卡' : '司机油卡'} ${plateOrCardNumberOf(card)}`}
      note="注：油卡分配给使用人后，使用人可用油卡前往油站加油"
      loadPeople={loadPeople}
      onSubmit={assign}
    />
  );
});
