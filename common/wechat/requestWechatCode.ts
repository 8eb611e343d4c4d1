import { config } from '@/app/config';
import { wechat } from '@/app/host';
import { showMessageBox } from '@/app/navigation';

const showError = (text: string) => showMessageBox({ title: '温馨提醒', text, okText: '确定' });

/**
 * Asks WeChat to identify the user, and returns the authorisation code. If WeChat is not installed or refuses, shows a
 * message and returns undefined.
 */
export async function requestWechatCode() {
  if (!(await wechat.isWXAppInstalled())) {
    showError('没有安装微信,请先安装微信客户端在进行登录');
    return undefined;
  }
  try {
    return (await wechat.sendAuthRequest(config.wechatObj.scope, config.wechatObj.state)).code;
  } catch {
    showError('登录授权发生错误');
    return undefined;
  }
}
