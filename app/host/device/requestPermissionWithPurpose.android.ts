import requirements from '@/native/requirements';

import { createQueue } from '../createQueue';
import { showPurpose } from '../dialogs/showPurpose';

import { type Permission, type PermissionPromise } from './permissions';

const { iosPermissionTexts } = requirements;
const purposes: Record<Permission, string> = {
  相机: iosPermissionTexts.NSCameraUsageDescription,
  麦克风: iosPermissionTexts.NSMicrophoneUsageDescription,
  定位: iosPermissionTexts.NSLocationWhenInUseUsageDescription,
  相册: iosPermissionTexts.NSPhotoLibraryAddUsageDescription,
};

/** Milliseconds after which the text is visible. */
const renderDelayMs = 300;
/** Milliseconds after which the text disappears even without a reply. */
const maxVisibleMs = 3000;

const delay = (milliseconds: number) => new Promise<void>((resolve) => setTimeout(resolve, milliseconds));
const enqueue = createQueue();

/**
 * Requests a permission, and shows what it is for until the user has answered. Android's own dialog doesn't say that,
 * and China's app stores require it.
 */
export async function requestPermissionWithPurpose(
  permission: Permission,
  getStatus: () => PermissionPromise,
  request: () => PermissionPromise,
): PermissionPromise {
  const { reply } = await enqueue(async () => {
    // The user may have granted the permission while this request was waiting for another one.
    const currentStatus = await getStatus();
    if (currentStatus.granted) return { reply: currentStatus };
    const hide = showPurpose(`${permission}权限${purposes[permission]}`);
    // While Android's dialog is open, the app is paused and can't draw, so the text has to be visible before.
    const reply = delay(renderDelayMs).then(request);
    // If a web page requests a permission at the same time, there may never be a reply. The text must not cover the app
    // forever. The time limit can't hide it too early, because Android also pauses timers while its dialog is open.
    await Promise.race([reply, delay(maxVisibleMs)]).catch(() => undefined);
    hide();
    // Return an object, because the next request must not wait for a reply that never arrives.
    return { reply };
  });
  return reply;
}
