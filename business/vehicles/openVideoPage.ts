import { api } from '@/app/api';
import { goTo, tip } from '@/app/navigation';
import { requireData } from '@/app/request';

/** Opens the web page that shows a vehicle's cameras. The platform provides the URL. */
export async function openVideoPage(queryParams: Record<string, string | number | undefined>) {
  const reply = await requireData(api.user.getConfigValue({ code: 'carVideoUrl' }));
  if (!reply.success) return tip(reply.msg);
  if (!reply.data.keys) return tip('暂时无法查看视频');
  // The page expects several cameras as "11,12", and the device type as JSON. It may not decode commas and colons.
  const encodeValue = (value?: string | number) =>
    encodeURIComponent(value ?? '')
      .replaceAll('%2C', ',')
      .replaceAll('%3A', ':');
  const query = Object.entries(queryParams).map(([name, value]) => `${name}=${encodeValue(value)}`);
  goTo('H5Page', { url: `${reply.data.keys}?${query.join('&')}`, isShowHeader: false, isTrusted: true });
}
