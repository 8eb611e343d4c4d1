import { faceOptions, PushFaceViewControllerModule, useNativeEventEmitter } from '@/app/host';
import { goTo, tip } from '@/app/navigation';
import { requiresLoginOrCertification } from '@/app/utils/isPlatformReply';
import { lendivaDriverApi } from '@/business/loan';
import { withProgress } from '@/common';

/**
 * Returns a function that starts the phone's face check. The platform then checks the picture, and a separate page
 * shows the result. If the phone does not support the check, the user sees a toast.
 */
export function useFaceCheck(userId?: string) {
  useNativeEventEmitter('FaceCheckHelper', async (imageBase64) => {
    if (!userId) return;
    const reply = await withProgress('正在进行人脸识别...', () => lendivaDriverApi.ocrFace({ imageBase64, userId }));
    // Without a reply, or if the user has to log in or get certified first, the result of the check is unknown, so the
    // result page does not open.
    if (!reply.success && (reply.isLost || requiresLoginOrCertification(reply))) return;
    if (!reply.success) tip(reply.msg);
    goTo('FaceAuthenticationResultScreen', { result: reply.success ? 'success' : 'failure', userId });
  });
  return () => PushFaceViewControllerModule.openPushFaceViewController(faceOptions);
}
