import type { WaterPhotoRecord } from '../waterPhotos';

let kept: WaterPhotoRecord[] = [];

/** Keeps the photos only until the browser tab is reloaded or closed, because their URLs expire at that point. */
export const photoStore = {
  read: async () => kept,
  async write(photos: WaterPhotoRecord[]) {
    kept = photos;
  },
  takeIn: async (path: string, _imageId: string) => path,
  addressOf: (path: string) => path,
  /**
   * Does nothing, because the camera may still be about to show the picture. The browser deletes it when the tab is
   * reloaded or closed.
   */
  remove: (_path: string) => {},
};
