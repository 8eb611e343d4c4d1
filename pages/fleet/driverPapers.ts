import { api } from '@/app/api';
import type { DriverPhotos } from '@/business/certificates';
import { toRecordReply } from '@/common';

type PaperIds = Omit<DriverPhotos, 'faceImgId'> & {
  identityCardPhotoFrontId?: string;
  identityCardPhotoBackId?: string;
};
export type PaperKey = keyof PaperIds;

/**
 * A driver's documents as the platform returns them. `licence`, `qua` and `identityStatus` are 1 if the document has
 * expired.
 */
export type StoredPapers = PaperIds & { licence?: number; qua?: number; identityStatus?: number };
/** The same documents, as pages pass them to each other. */
export type DriverPapers = Omit<StoredPapers, 'identityStatus'> & {
  driverId: string;
  isOutDateDriverLicence?: boolean;
  isOutDateQualification?: boolean;
  identityStatus?: boolean;
};

export const loadPapers = (driverId: string) =>
  toRecordReply(api.fleet.getDriverPic<StoredPapers | null>({ driverId }));

export const papersWithMarks = (papers: StoredPapers, driverId: string): DriverPapers => ({
  ...papers,
  driverId,
  isOutDateDriverLicence: papers.licence === 1,
  isOutDateQualification: papers.qua === 1,
  identityStatus: papers.identityStatus === 1,
});

const paperKeys: PaperKey[] = [
  'driverLicencePhotoFrontId',
  'frontPhotoId',
  'qualificationPhotoFrontId',
  'qualificationPhotoBackId',
  'identityCardPhotoFrontId',
  'identityCardPhotoBackId',
];
/** Returns only the six file ids. */
export const idsOf = (papers: PaperIds) =>
  Object.fromEntries(paperKeys.map((key) => [key, papers[key] ?? ''])) as Record<PaperKey, string>;
