import { type CurrentPosition, MapModule } from '@/app/host';
import { hidesErrorTip, tip } from '@/app/navigation';

/**
 * Returns the phone's position. If it lacks the field that the page needs, by default the city, shows a toast and
 * returns undefined.
 *
 * Loading a place name can take a long time on a poor network, so pages that need only the coordinates pass 'point'.
 */
export async function locate(needed: keyof CurrentPosition = 'city', purpose?: 'point') {
  const position = await MapModule.getCurrentPosition(purpose);
  if (position[needed]) return position;
  if (!hidesErrorTip()) tip('获取地理位置信息失败');
}
