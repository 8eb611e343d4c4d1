import type { WaterPhotoRecord } from '../waterPhotos';

let kept: WaterPhotoRecord[] = [];

/** A browser keeps the photos only until the user leaves the page, because their URLs expire at that point. */
export const photoStore = {
  read: async () => kept,
  async write(photos: WaterPhotoRecord[]) {
    kept = photos;
  },
  takeIn: async (path: string, _imageId: string) => path,
  addressOf: (path: string) => path,
  /**
   * Does nothing, because the camera may still be about to show the picture. Like other files, it stays until the user
   * leaves the page.
   */
  remove: (_path: string) => {},
};
