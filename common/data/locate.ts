import { type CurrentPosition, MapModule } from '@/app/host';
import { hidesErrorTip, tip } from '@/app/navigation';

/**
 * Where the phone is; nothing, and a notice, without the name of the city or whatever else the screen needs. On a poor
 * network names take their time: a screen that needs only the point says so.
 */
export async function locate(needed: keyof CurrentPosition = 'city', purpose?: 'point') {
  const position = await MapModule.getCurrentPosition(purpose);
  if (position[needed]) return position;
  if (!hidesErrorTip()) tip('获取地理位置信息失败');
}
