import { type CurrentPosition, MapModule } from '@/app/host';
import { hidesErrorTip, tip } from '@/app/navigation';

/**
 * Returns the phone's position. If it lacks the field that the page needs, by default the city, shows a toast and
 * returns undefined.
 *
 * On a poor network, loading a place name can take a long time: a page that needs only the coordinates passes 'point'.
 */
export async function locate(needed: keyof CurrentPosition = 'city', purpose?: 'point') {
  const position = await MapModule.getCurrentPosition(purpose);
  if (position[needed]) return position;
  if (!hidesErrorTip()) tip('获取地理位置信息失败');
}
