import type { WaterPhotoRecord } from '../waterPhotos';

let kept: WaterPhotoRecord[] = [];

/** A browser keeps the photos for this visit, as long as their addresses hold. */
export const photoStore = {
  read: async () => kept,
  async write(photos: WaterPhotoRecord[]) {
    kept = photos;
  },
  takeIn: async (path: string, _imageId: string) => path,
  addressOf: (path: string) => path,
  /** The camera may still be about to show the picture: it stays until the page is left, as other files do. */
  remove: (_path: string) => {},
};
