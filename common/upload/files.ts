import { config } from '@/app/config';

/** A file of a record: its ID in the file service, and the path on the phone if it was just picked. */
export type AttachedFile = { fileId: string; path?: string };

/**
 * How a record stores the IDs of its files: usually as a comma-separated string, sometimes as a list. A single ID can
 * be a number.
 */
export type StoredFileIds = string | number | readonly string[] | null;
/** Returns the IDs as a list. An empty string means no file. */
export const toFileIds = (ids?: StoredFileIds) => `${ids ?? ''}`.split(',').filter(Boolean);
export const toAttachedFiles = (ids?: string | number | null): AttachedFile[] =>
  toFileIds(ids).map((fileId) => ({ fileId }));
export const joinFileIds = (files: readonly { fileId: string }[]) => files.map(({ fileId }) => fileId).join(',');

const resizeParam = '&x-oss-process=image/resize,';
/**
 * Returns the URL of a file. If a height in pixels is passed, this is the URL of a thumbnail, which loads fast even on
 * the road.
 */
export const fileUrlOf = (fileId: string, height?: number) =>
  config.fileUrl + fileId + (height ? `${resizeParam}h_${height}` : '');
/** Returns the URL of a thumbnail with this width in pixels. */
export const thumbnailUrlOf = (fileId: string, width: number) => `${fileUrlOf(fileId)}${resizeParam}w_${width}`;
