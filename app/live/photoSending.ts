import dayjs from 'dayjs';

import { api } from '@/app/api';
import type { WatermarkPhotoRequest } from '@/app/api/apiTypes';
import { DataModule, type WatermarkPhotoRecord, withTimeout } from '@/app/host';
import { runDetached } from '@/app/navigation';
import { uploadImage } from '@/app/request';
import { getCurrentUserId } from '@/app/storage';

/** A photo that the phone could not store has no `imageId`. */
export type WatermarkPhoto = Omit<WatermarkPhotoRecord, 'imageId'> & { imageId?: string };

/** Converts a photo's time from Unix seconds to the format that the platform expects. */
export const formatPhotoTime = (seconds: string | number) =>
  dayjs.unix(Number.parseInt(String(seconds), 10)).format('YYYY-MM-DD HH:mm:ss');

const isOwnPhoto = ({ userId }: WatermarkPhoto) => userId === getCurrentUserId();

/**
 * Returns the user's watermark photos that are stored on the phone. Photos of other users wait until those users log
 * in.
 */
export async function loadOwnStoredPhotos() {
  const json = await new Promise<string>((resolve, reject) =>
    Promise.resolve(DataModule.getAllWater(resolve)).catch(reject),
  );
  return ((JSON.parse(json) as WatermarkPhotoRecord[] | null) ?? []).filter(isOwnPhoto);
}

/**
 * Path on the phone → id of the uploaded file. If the platform refuses the photo's record, only the record is sent
 * again.
 */
const fileIdsByPath = new Map<string, string>();

async function uploadFile({ filePath }: WatermarkPhoto) {
  const uploadedId = fileIdsByPath.get(filePath);
  if (uploadedId) return uploadedId;
  const reply = await uploadImage('upload?dirName=waterImages', filePath);
  if (!reply.success) return;
  fileIdsByPath.set(filePath, reply.data.localId);
  return reply.data.localId;
}

async function sendOwnPhoto(photo: WatermarkPhoto) {
  if (!isOwnPhoto(photo)) return;
  const pictureId = await uploadFile(photo);
  // Another user may have logged in during the upload.
  if (!pictureId || !isOwnPhoto(photo)) return;
  const { lat, lng, time, address, carNum } = photo;
  const fields: WatermarkPhotoRequest = {
    lat,
    lgt: lng,
    pictureId,
    uploadTime: formatPhotoTime(time),
    address,
    carNo: carNum,
  };
  const reply = await api.supply.addDriverPictureInfo(fields);
  if (!reply.success) return;
  // The photo is safe on the platform, even if the phone fails to remove it from its list.
  const json = JSON.stringify([{ ...photo, status: 'success' }]);
  await DataModule.uploadWaterSuccess(json).catch(() => {});
  return pictureId;
}

/**
 * Limits parallel uploads of photos, because on a poor network many uploads at once would all take too long. Use the
 * returned function for each upload: `await waitForNextSlot(sendPhoto(photo))` waits until the next upload may start.
 */
export function createUploadLimiter() {
  const activeUploads = new Set<Promise<unknown>>();
  return async function waitForNextSlot(upload: Promise<unknown>) {
    const trackedUpload = upload.finally(() => activeUploads.delete(trackedUpload));
    activeUploads.add(trackedUpload);
    // If this upload hangs, the next one starts after 15 seconds.
    await withTimeout(15_000, () => trackedUpload).catch(() => {});
    // Never run more than two uploads at once.
    if (activeUploads.size > 1) await Promise.race(activeUploads);
  };
}

/** Uploads that are in progress or have succeeded, by path. */
const uploadsByPath = new Map<string, Promise<string | undefined>>();

/**
 * Sends a photo to the platform, and then removes it from the phone. Resolves with the file id, or with undefined if
 * the photo could not be sent. Several calls for the same photo share one upload.
 */
export function sendPhoto(photo: WatermarkPhoto): Promise<string | undefined> {
  const { filePath } = photo;
  const existingUpload = uploadsByPath.get(filePath);
  // The upload in progress may have lost its connection, and the phone may be online again by now. So if that upload
  // fails, try once more.
  if (existingUpload) return existingUpload.then((fileId) => fileId ?? sendPhoto(photo));
  // The upload continues even if the user leaves the page.
  const upload = runDetached(() => sendOwnPhoto(photo))
    .catch(() => undefined)
    .then((fileId) => {
      if (!fileId) uploadsByPath.delete(filePath);
      return fileId;
    });
  uploadsByPath.set(filePath, upload);
  return upload;
}
