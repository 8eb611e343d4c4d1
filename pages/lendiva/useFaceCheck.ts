import { faceOptions, PushFaceViewControllerModule, useNativeEventEmitter } from '@/app/host';
import { goTo, tip } from '@/app/navigation';
import { isRedirected } from '@/app/utils/isReply';
import { lendivaDriverApi } from '@/business/loan';
import { withProgress } from '@/common';

/**
 * Gives what opens the phone's look at the driver's face; the platform compares the picture, and the outcome has a page
 * of its own. A phone that cannot do it says so itself.
 */
export function useFaceCheck(userId?: string) {
  useNativeEventEmitter('FaceCheckHelper', async (imageBase64) => {
    if (!userId) return;
    const reply = await withProgress('正在进行人脸识别...', () => lendivaDriverApi.ocrFace({ imageBase64, userId }));
    // Without a reply, or if the user has to log in or be certified first, nothing is known about the face.
    if (!reply.success && (!reply.code || isRedirected(reply))) return;
    if (!reply.success) tip(reply.msg);
    goTo('FaceAuthenticationResultScreen', { result: reply.success ? 'success' : 'failure', userId });
  });
  return () => PushFaceViewControllerModule.openPushFaceViewController(faceOptions);
}
