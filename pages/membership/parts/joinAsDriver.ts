import { api } from '@/app/api';
import { showMessageBox } from '@/app/navigation';
import { driverIdentity, type Enterprise, store } from '@/app/stores';

/** Adds the user to a company as a driver, and shows the result. Returns whether it succeeded. */
export async function joinAsDriver(enterprise: Enterprise) {
  const { userStore } = store;
  const reply = await api.user.registerEnterpriseUser({ enterpriseId: enterprise.enterpriseId });
  if (reply.success) {
    userStore.setDriverEnterprise(enterprise);
    showMessageBox({
      title: '温馨提醒',
      text: '成功加入该企业，点击返回首页',
      okText: '确定',
      isClickBg: false,
      okFn: () => userStore.goToRoleApp({ ...driverIdentity, choose: true }),
    });
  } else {
    // If no reply arrived, the user may have joined the company anyway. `reloadMembership` reloads the user's company.
    showMessageBox({
      title: '提示',
      text: reply.msg,
      okText: '确定',
      isClickBg: false,
      okFn: userStore.reloadMembership,
    });
  }
  return reply.success;
}
