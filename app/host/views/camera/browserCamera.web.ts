import { useInsertionEffect } from 'react';

/** Enough to read a licence or a receipt; the camera shows all that it sees at this size, which a cheap phone has to bear. */
const size = { width: { ideal: 1920 }, height: { ideal: 1440 } };

/**
 * The package asks browsers for no size, and they give 640 × 480 pixels. Asked for another one later, they close the camera
 * and open it again, which cheap phones refuse: so it is added to the package's own question. Nor does the package close a
 * camera that opens only after the page was left. This can go once it does, and heeds `pictureSize` in browsers.
 */
export function useBrowserCamera(isOpen: boolean, isLarge: boolean) {
  // The camera asks in an effect, which comes later. One of layout would come again with each covered page that returns.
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
