import { api } from '@/app/api';
import { messageBox } from '@/app/navigation';
import { store } from '@/app/stores';
import type { Enterprise } from '@/business/enterprise/EnterpriseRow';

/** Makes the user a driver of an enterprise, and tells him what has come of it; gives whether he is one now. */
export async function joinAsDriver(enterprise: Enterprise) {
  const { userStore } = store;
  const reply = await api.user.registerEnterpriseUser({ enterpriseId: enterprise.enterpriseId });
  if (reply.success) {
    userStore.applyTo(enterprise);
    messageBox({
      title: '温馨提醒',
      text: '成功加入该企业，点击返回首页',
      okText: '确定',
      isClickBg: false,
      okFn: () => userStore.goToRoleApp({ role: 'qyyh', modCode: 'servicedesk', choose: true }),
    });
  } else {
    // Without a reply he may be one all the same: the menus bring the enterprise that he has, or his application does.
    messageBox({ title: '提示', text: reply.msg, okText: '确定', isClickBg: false, okFn: userStore.renewStanding });
  }
  return reply.success;
}
