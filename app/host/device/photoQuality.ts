/**
 * How good pictures are kept, from 0 to 1: enough to read a licence or a receipt, for a fraction of the time to upload on
 * the road.
 */
export const photoQuality = {
  /** From the album, or by the phone's own camera app. */
  chosen: 0.7,
  /** By the cameras of this app, those with a watermark included. */
  taken: 0.8,
};

/** The longer side of what these cameras take, in pixels. */
export const longest = 2560;

/** The shorter side of what is chosen, at most: by the longer one, nobody could read a long screenshot any more. */
export const shorter = 1500;
