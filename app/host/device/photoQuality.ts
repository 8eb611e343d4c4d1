/**
 * JPEG quality of pictures, from 0 to 1: high enough for readable licences and receipts, but low enough for fast
 * uploads on the road.
 */
export const photoQuality = {
  /** For pictures from the photo library or from the phone's own camera app. */
  imported: 0.7,
  /** For pictures that were taken with the app's own cameras, including watermark photos. */
  captured: 0.8,
};

/** Maximum length of the longer side of pictures from the app's own cameras, in pixels. */
export const maxCapturedSidePx = 2560;

/**
 * Maximum length of the shorter side of chosen pictures, in pixels. Limiting the longer side would make long
 * screenshots unreadable.
 */
export const maxShortSidePx = 1500;
