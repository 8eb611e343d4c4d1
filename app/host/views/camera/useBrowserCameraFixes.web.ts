import { useInsertionEffect } from 'react';

/**
 * Large enough to read a licence or a receipt, but small enough for cheap phones, because the live preview has this
 * size, too.
 */
const idealSize = { width: { ideal: 1920 }, height: { ideal: 1440 } };

/**
 * Does two things that expo-camera doesn't do in browsers:
 * - requests larger pictures than 640 × 480 pixels
 * - closes a camera that opens only after the user has left the page
 *
 * Remove this hook when expo-camera closes such cameras and supports `pictureSize` in browsers.
 */
export function useBrowserCameraFixes(hasCameraView: boolean, needsLargePhotos: boolean) {
  // This must run before the effect in which expo-camera requests the camera. A layout effect would run again whenever
  // a covered page is shown again.
  useInsertionEffect(() => {
    const { mediaDevices } = navigator;
    if (!hasCameraView || !mediaDevices) return;
    const { getUserMedia } = mediaDevices;
    let isClosed = false;
    // Change expo-camera's own request. A second request would make browsers close the camera and open it again, which
    // cheap phones refuse.
    mediaDevices.getUserMedia = async (constraints) => {
      mediaDevices.getUserMedia = getUserMedia;
      const video = needsLargePhotos ? { ...(constraints?.video as object), ...idealSize } : constraints?.video;
      const stream = await mediaDevices.getUserMedia({ ...constraints, video });
      if (isClosed) stream.getTracks().forEach((track) => track.stop());
      return stream;
    };
    return () => void (isClosed = true);
  }, [hasCameraView]);
}
