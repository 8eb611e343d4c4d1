import { showProgress } from '@/app/navigation';
import { store } from '@/app/stores';
import { requestWechatCode } from '@/common';

/** Asks WeChat who the user is, and passes WeChat's code to the user store, which completes the login. */
export async function wechatLogin() {
  const code = await requestWechatCode();
  if (!code) return;
  showProgress('微信登录中...');
  await store.userStore.getUnionID(code);
}
