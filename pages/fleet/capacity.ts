/*
 * Formats a vehicle's drivers for a message box and shares the vehicle's page through WeChat.
 */
import { api } from '@/app/api';
import { wechat } from '@/app/host';
import { messageBox, tip } from '@/app/navigation';
import { needed } from '@/app/request';

type Driver = { name?: string; mobile?: string };
/**
 * Missing parts become empty but the brackets stay: a driver with only the name 李 gives '李（）'.
 */
export const driverLine = ({ name, mobile }: Driver) => `${name ?? ''}（${mobile ?? ''}）`;
export const tellDrivers = (drivers: readonly Driver[]) =>
  messageBox({
    title: '全部驾驶员',
    text: drivers.map((driver) => `司机：${driverLine(driver)}`).join('\n'),
    okText: '确定',
  });

/** Sends somebody the page that the platform makes of a vehicle and its drivers. */
export async function shareCapacity(carId: string, plate = '') {
  // The reply's `data` is the link to share, so a failed reply ends here with its message.
  const reply = await needed(api.fleet.shareCapacityInfo<string>({ carId }));
  if (!reply.success) return tip(reply.msg);
  return wechat.shareWebpage({
    webpageUrl: reply.data,
    title: `${plate}运力分享`,
    description: '点击查看车辆相关详细信息（48小时内有效）',
  });
}
