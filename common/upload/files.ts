import { config } from '@/app/config';

/** A file of a record: its id at the file service, and of one just picked also where it lies on the phone. */
export type AttachedFile = { fileId: string; path?: string };

/** What a record keeps of its files: some have a list, most one text, joined by commas. A single id can be a number. */
export type KeptFiles = string | number | readonly string[] | null;
/** An empty text means no file. */
export const fileIds = (ids?: KeptFiles) => `${ids ?? ''}`.split(',').filter(Boolean);
export const filesOf = (ids?: string | number | null): AttachedFile[] => fileIds(ids).map((fileId) => ({ fileId }));
export const joinFiles = (files: readonly { fileId: string }[]) => files.map(({ fileId }) => fileId).join(',');

const resized = '&x-oss-process=image/resize,';
/** Where a file can be seen; with a height in pixels as a thumbnail, which loads fast on the road. */
export const fileUrlOf = (fileId: string, height?: number) =>
  config.fileUrl + fileId + (height ? `${resized}h_${height}` : '');
/** A thumbnail of so many pixels in width. */
export const narrowAddress = (fileId: string, width: number) => `${fileUrlOf(fileId)}${resized}w_${width}`;
