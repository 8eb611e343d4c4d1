import { api } from '@/app/api';
import { endProgress, messageBox, showProgress } from '@/app/navigation';
import { store } from '@/app/stores';

/** Leaves the present enterprise and goes on with what the platform has for the driver without it. */
export async function quitEnterprise() {
  const { userStore, authorityStore } = store;
  showProgress('正在退出中...');
  // Without a reply, or when he gives up waiting, he may have left it all the same: the menus bring the one that he has.
  userStore.setEnterpriseInfo({ ...userStore.enterpriseInfo, mayHaveLeft: true });
  const reply = await api.fleet.quitEnterprise({ enterpriseId: userStore.enterpriseInfo.enterpriseId });
  if (!reply.success) {
    endProgress();
    if (reply.code) userStore.setEnterpriseInfo({ ...userStore.enterpriseInfo, mayHaveLeft: undefined });
    return messageBox({ title: '提示', text: reply.msg, okText: '确定', okFn: authorityStore.reloadMenus });
  }
  // Should the next request fail, nothing of the enterprise may be left.
  userStore.setEnterpriseInfo();
  authorityStore.dropMenus();
  await userStore.switchEnterprise({});
}
