import { config } from '@/app/config';
import { wechat } from '@/app/host';
import { messageBox, showProgress } from '@/app/navigation';
import { store } from '@/app/stores';

const remind = (text: string) => messageBox({ title: '温馨提醒', text, okText: '确定' });

/** Lets WeChat say who the user is; the user store carries the login on from there. */
export async function wechatLogin() {
  if (!(await wechat.isWXAppInstalled())) return remind('没有安装微信,请先安装微信客户端在进行登录');
  try {
    const { code } = await wechat.sendAuthRequest(config.wechatObj.scope, config.wechatObj.state);
    showProgress('微信登录中...');
    await store.userStore.getUnionID(code);
  } catch {
    remind('登录授权发生错误');
  }
}
