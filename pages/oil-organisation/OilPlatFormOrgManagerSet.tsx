import { api } from '@/app/api';
import { remountAndGoTo, type ScreenProps, tip } from '@/app/navigation';
import { type Person, SelectPersonPage } from '@/business/oil';

import { loadAdminCandidates } from './services';

/**
 * Lets the user select an organisation's administrator. Once set, the administrator can be replaced but not removed.
 */
export function OilPlatFormOrgManagerSet({ route }: ScreenProps<'OilPlatFormOrgManagerSet'>) {
  const { organizationId, authorizeUserId, authorizeUserName, authorizeUserMobile } = route.params.orgInfo;

  async function submit(person?: Person) {
    if (!person?.userId) return tip('请选择管理员');
    const reply = await api.fuel.editOrganization({ authorizeUserId: person.userId, organizationId });
    if (reply.success) remountAndGoTo('OilPlatFormOrgManageList');
    else tip(reply.msg);
  }
  return (
    <SelectPersonPage
      title="设置管理员"
      placeholder="输入姓名/手机号搜索"
      selectionLabel="管理员："
      initialPerson={{ userId: authorizeUserId, userName: authorizeUserName, mobile: authorizeUserMobile }}
      noSelectionText="暂未分配"
      note="注: 设置管理员后，管理员可管理机构账户及其所属油卡"
      hidesSubmitWhileSearching
      loadPeople={loadAdminCandidates}
      onSubmit={submit}
    />
  );
}
