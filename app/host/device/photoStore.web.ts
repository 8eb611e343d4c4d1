import type { WatermarkPhotoRecord } from '../unsentWatermarkPhotos';

import { createBlobUrl, loadBlob } from './blobs';

/** The photos of this tab. Their paths are URLs that no other tab can use. */
let ownPhotos: WatermarkPhotoRecord[] = [];

const openCache = () => caches.open('host.waterPhotos');
const keyOf = (imageId: string) => `${location.origin}/water/${imageId}`;

/** Key in the cache → function that ends this tab's reservation. */
const releaseFunctions = new Map<string, () => void>();

/**
 * Reserves a photo for this tab, so that no other tab uploads it, too. The browser ends the reservation when the tab is
 * reloaded or closed. Returns false if the photo is already reserved.
 */
const reserve = (key: string) =>
  new Promise<boolean>((resolve, reject) => {
    const reservation = navigator.locks.request(key, { ifAvailable: true }, (lock) => {
      resolve(Boolean(lock));
      return lock && new Promise<void>((release) => releaseFunctions.set(key, release));
    });
    reservation.catch(reject);
  });

/** Adds the photos of tabs that were reloaded or closed before they could upload them. */
async function takeOverPhotos() {
  const cache = await openCache();
  for (const { url } of await cache.keys()) {
    if (!(await reserve(url))) continue;
    const cachedPhoto = await cache.match(url);
    // Its tab may just have uploaded it.
    if (!cachedPhoto) continue;
    const photo = JSON.parse(decodeURIComponent(cachedPhoto.headers.get('record')!)) as WatermarkPhotoRecord;
    ownPhotos = [...ownPhotos, { ...photo, filePath: createBlobUrl(await cachedPhoto.blob()) }];
  }
}

async function storePhoto(photo: WatermarkPhotoRecord) {
  const cache = await openCache();
  const key = keyOf(photo.imageId);
  await reserve(key);
  const headers = { record: encodeURIComponent(JSON.stringify(photo)) };
  await cache.put(key, new Response(await loadBlob(photo.filePath), { headers }));
}

async function deletePhoto({ imageId }: WatermarkPhotoRecord) {
  const cache = await openCache();
  await cache.delete(keyOf(imageId));
  releaseFunctions.get(keyOf(imageId))?.();
}

/**
 * Stores watermark photos in the browser's cache storage. If it is full or not available, as in some private windows,
 * the photos are kept until the tab is reloaded or closed.
 */
export const photoStore = {
  async read() {
    await takeOverPhotos().catch(() => undefined);
    return ownPhotos;
  },
  async write(photos: WatermarkPhotoRecord[]) {
    const addedPhotos = photos.filter((photo) => !ownPhotos.includes(photo));
    const removedPhotos = ownPhotos.filter((photo) => !photos.includes(photo));
    ownPhotos = photos;
    await Promise.all([...addedPhotos.map(storePhoto), ...removedPhotos.map(deletePhoto)]).catch(() => undefined);
  },
  copyPhoto: async (path: string, _imageId: string) => path,
  urlOf: (path: string) => path,
  /**
   * Does nothing, because the camera may still be about to show the picture. The browser deletes it when the tab is
   * reloaded or closed.
   */
  remove: (_path: string) => {},
};
