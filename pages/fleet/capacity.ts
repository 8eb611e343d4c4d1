import { api } from '@/app/api';
import { wechat } from '@/app/host';
import { goTo, messageBox, tip } from '@/app/navigation';
import { needed } from '@/app/request';

type Driver = { name?: string; mobile?: string };
export const driverLine = ({ name, mobile }: Driver) => `${name ?? ''}（${mobile ?? ''}）`;
export const tellDrivers = (drivers: readonly Driver[]) =>
  messageBox({
    title: '全部驾驶员',
    text: drivers.map((driver) => `司机：${driverLine(driver)}`).join('\n'),
    okText: '确定',
  });

/** Sends somebody the page that the platform makes of a vehicle and its drivers. */
export async function shareCapacity(carId: string, plate = '') {
  const reply = await needed(api.fleet.shareCapacityInfo<string>({ carId }));
  if (!reply.success) return tip(reply.msg);
  return wechat.shareWebpage({
    webpageUrl: reply.data,
    title: `${plate}运力分享`,
    description: '点击查看车辆相关详细信息（48小时内有效）',
  });
}

/** Opens the page of a vehicle's cameras; without its address nothing opens. */
export async function openVideoPage(fields: Record<string, string | number | undefined>) {
  const reply = await api.user.getConfigValue<{ keys?: string } | null>({ code: 'carVideoUrl' });
  if (!reply.success || !reply.data?.keys) return;
  const query = Object.entries(fields).map(([name, value]) => `${name}=${encodeURIComponent(value ?? '')}`);
  goTo('H5Page', { url: `${reply.data.keys}?${query.join('&')}`, isShowHeader: false });
}
