import { showProgress } from '@/app/navigation';
import { store } from '@/app/stores';
import { askWechat } from '@/common';

/** Lets WeChat say who the user is; the user store carries the login on from there. */
export async function wechatLogin() {
  const code = await askWechat();
  if (!code) return;
  showProgress('微信登录中...');
  await store.userStore.getUnionID(code);
}
