import { useInsertionEffect } from 'react';

/**
 * Enough to read a licence or a receipt. The preview has the same size, which must not be too much for a cheap phone.
 */
const size = { width: { ideal: 1920 }, height: { ideal: 1440 } };

/**
 * Makes browsers return larger pictures from the camera. expo-camera requests no size, so they return 640 × 480 pixels.
 * The size is added to expo-camera's own request, because a second request would make browsers close the camera and
 * open it again, which cheap phones refuse.
 * expo-camera also does not close a camera that opens only after the user has left the page, so this hook does. The
 * hook can be removed when expo-camera closes such cameras and supports `pictureSize` in browsers.
 */
export function useBrowserCamera(isOpen: boolean, isLarge: boolean) {
  // This must run before the effect in which expo-camera requests the camera. A layout effect would run again whenever
  // a covered page is shown again.
  useInsertionEffect(() => {
    const { mediaDevices } = navigator;
    if (!isOpen || !mediaDevices) return;
    const { getUserMedia } = mediaDevices;
    let isLeft = false;
    mediaDevices.getUserMedia = async (wish) => {
      mediaDevices.getUserMedia = getUserMedia;
      const video = isLarge ? { ...(wish?.video as object), ...size } : wish?.video;
      const picture = await mediaDevices.getUserMedia({ ...wish, video });
      if (isLeft) picture.getTracks().forEach((track) => track.stop());
      return picture;
    };
    return () => void (isLeft = true);
  }, [isOpen]);
}
