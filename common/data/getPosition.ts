import { type CurrentPosition, MapModule } from '@/app/host';
import { hidesErrorTip, tip } from '@/app/navigation';

/**
 * Returns the phone's position. If it lacks the `requiredField`, shows a toast and returns undefined. Pages that
 * need only the coordinates pass 'point', because loading a place name can take a long time.
 */
export async function getPosition(requiredField: keyof CurrentPosition = 'city', purpose?: 'point') {
  const position = await MapModule.getCurrentPosition(purpose);
  if (position[requiredField]) return position;
  if (!hidesErrorTip()) tip('获取地理位置信息失败');
}
