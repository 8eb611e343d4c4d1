import { useEffect, useInsertionEffect, useRef } from 'react';

/** Enough to read a licence or a receipt; the camera shows all that it sees at this size, which a cheap phone has to bear. */
const size = { width: { ideal: 1920 }, height: { ideal: 1440 } };

function enlarge() {
  const { mediaDevices } = navigator;
  if (!mediaDevices) return () => {};
  const { getUserMedia } = mediaDevices;
  mediaDevices.getUserMedia = (wish) =>
    getUserMedia.call(mediaDevices, { ...wish, video: { ...(wish?.video as object), ...size } });
  return () => void (mediaDevices.getUserMedia = getUserMedia);
}

/**
 * The package asks browsers for no size, and they give 640 × 480 pixels. Asked for another one later, they close the camera
 * and open it again, which cheap phones refuse: so it is added to the package's own question. This can go once the package
 * heeds `pictureSize` in browsers.
 */
export function useLargePicture(isOpening: boolean) {
  const undo = useRef(() => {});
  // An effect of layout would come again each time a covered page is back in front.
  useInsertionEffect(() => {
    if (isOpening) undo.current = enlarge();
  }, [isOpening]);
  // The camera below has asked by now: its effects come between these two.
  useEffect(() => undo.current(), [isOpening]);
}
