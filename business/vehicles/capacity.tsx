/*
 * Lists drivers in a message box and shares web pages through WeChat. `shareVehicle` starts the
 * request for a page's URL and gives the pending reply to `shareWebPage`, which waits for it
 * before it shares the page or shows the server's message.
 */
import { StyleSheet } from 'react-native';

import { api } from '@/app/api';
import { wechat } from '@/app/host';
import { showMessageBox, tip } from '@/app/navigation';
import { requireData, type ServerReply } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';

type Driver = { name?: string; mobile?: string };
/**
 * Missing parts become empty text, so a driver without a mobile number is shown as the name
 * followed by "（）".
 */
export const formatDriver = ({ name, mobile }: Driver) => `${name ?? ''}（${mobile ?? ''}）`;
export const showDrivers = (drivers: readonly Driver[]) =>
  showMessageBox({
    title: '全部驾驶员',
    content: <Text style={styles.drivers}>{drivers.map((driver) => `司机：${formatDriver(driver)}`).join('\n')}</Text>,
    okText: '确定',
  });

/** Shares a web page that the platform creates for this purpose. */
export async function shareWebPage(replyPromise: Promise<ServerReply<string>>, title: string, description: string) {
  const reply = await requireData(replyPromise);
  if (!reply.success) return tip(reply.msg);
  return wechat.shareWebpage({ webpageUrl: reply.data, title, description });
}

/** Shares a web page about a vehicle and its drivers. */
export const shareVehicle = (carId: string, plate = '') =>
  shareWebPage(api.fleet.shareCapacityInfo({ carId }), `${plate}运力分享`, '点击查看车辆相关详细信息（48小时内有效）');

const styles = StyleSheet.create({
  drivers: { fontSize: px2dp(28), lineHeight: px2dp(44), color: Colors.text5 },
});
