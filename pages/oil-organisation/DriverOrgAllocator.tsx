import { api } from '@/app/api';
import { goBack, remountAndGoTo, type ScreenProps, sendDeviceEvent, tip } from '@/app/navigation';
import { type Person, SelectPersonPage } from '@/business/oil';
import { showAlert } from '@/common';

import { loadUsers } from './services';

/**
 * Lets an organisation's administrator select who uses a card. For an existing card, saves the selection; for a new
 * one, returns it to the form.
 */
export function DriverOrgAllocator({ route }: ScreenProps<'DriverOrgAllocator'>) {
  const { params } = route;
  const card = params.type === 'edit' ? params.item : undefined;
  const enterpriseId = params.type === 'edit' ? params.item.enterpriseId : params.currentEnterprise.enterpriseId;

  async function submit(person?: Person) {
    if (!card) {
      sendDeviceEvent('setOrgPerson', person);
      return goBack();
    }
    const { userAccountId } = card;
    const reply = await api.rebate.orgDistributionCard({ userAccountId, userId: person?.userId });
    if (!reply.success) return showAlert(reply.msg);
    tip('分配成功');
    remountAndGoTo('DirverMechanismCardManager'); // sic
  }
  return (
    <SelectPersonPage
      title="选择使用人"
      placeholder="输入司机名称"
      initialPerson={
        card && { userId: card.authorizeUserId, userName: card.authorizeName, mobile: card.authorizeMobile }
      }
      noSelectionText="请选择使用人"
      note="注：油卡分配给使用人后，使用人可用油卡前往油站加油"
      emptyText="暂无记录~"
      loadPeople={(search) => loadUsers(search, enterpriseId)}
      onSubmit={submit}
    />
  );
}
