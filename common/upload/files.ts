import { config } from '@/app/config';

/** A file of a record: its ID in the file service, and the path on the phone if it was just picked. */
export type AttachedFile = { fileId: string; path?: string };

/**
 * How a record stores the IDs of its files: usually as a comma-separated string, sometimes as a list. A single ID can
 * be a number.
 */
export type KeptFiles = string | number | readonly string[] | null;
/** Returns the IDs as a list. An empty string means no file. */
export const fileIds = (ids?: KeptFiles) => `${ids ?? ''}`.split(',').filter(Boolean);
export const filesOf = (ids?: string | number | null): AttachedFile[] => fileIds(ids).map((fileId) => ({ fileId }));
export const joinFiles = (files: readonly { fileId: string }[]) => files.map(({ fileId }) => fileId).join(',');

const resized = '&x-oss-process=image/resize,';
/**
 * Returns the URL of a file. If a height in pixels is passed, this is the URL of a thumbnail, which loads fast even on
 * the road.
 */
export const fileUrlOf = (fileId: string, height?: number) =>
  config.fileUrl + fileId + (height ? `${resized}h_${height}` : '');
/** Returns the URL of a thumbnail with this width in pixels. */
export const narrowAddress = (fileId: string, width: number) => `${fileUrlOf(fileId)}${resized}w_${width}`;
