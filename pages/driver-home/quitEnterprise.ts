import { api } from '@/app/api';
import { endProgress, showMessageBox, showProgress } from '@/app/navigation';
import { store } from '@/app/stores';

/** Leaves the current company, and then opens the home page with the menus still available to the driver. */
export async function quitEnterprise() {
  const { userStore, authorityStore } = store;
  showProgress('正在退出中...');
  const { enterpriseId } = userStore.enterpriseInfo;
  const reply = await userStore.awaitLeaveRequest(api.fleet.quitEnterprise({ enterpriseId }));
  if (!reply.success) {
    endProgress();
    return showMessageBox({
      title: '提示',
      text: reply.msg,
      okText: '确定',
      okFn: authorityStore.reloadMenusAndEnterprise,
    });
  }
  // Remove the company and its menus first, so that they don't remain if the next request fails.
  userStore.setEnterpriseInfo();
  authorityStore.removeMenusAndPermissions();
  await userStore.switchEnterprise({});
}
