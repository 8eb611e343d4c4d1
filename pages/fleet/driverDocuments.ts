import { api } from '@/app/api';
import { recordFrom } from '@/common';

type DocumentFileIds = {
  driverLicencePhotoFrontId?: string;
  /** The second page of the driving licence. */
  frontPhotoId?: string;
  qualificationPhotoFrontId?: string;
  qualificationPhotoBackId?: string;
  identityCardPhotoFrontId?: string;
  identityCardPhotoBackId?: string;
};
export type DriverDocumentKey = keyof DocumentFileIds;

/**
 * A driver's documents as the platform returns them. `licence`, `qua` and `identityStatus` are 1 if the document has
 * expired.
 */
export type StoredDocuments = DocumentFileIds & { licence?: number; qua?: number; identityStatus?: number };
/** The same documents, as pages pass them to each other. */
export type DriverDocumentParams = Omit<StoredDocuments, 'identityStatus'> & {
  driverId: string;
  isOutDateDriverLicence?: boolean;
  isOutDateQualification?: boolean;
  identityStatus?: boolean;
};

export const loadDriverDocuments = (driverId: string) => recordFrom(api.fleet.getDriverPic)({ driverId });

export const toDriverDocumentParams = (documents: StoredDocuments, driverId: string): DriverDocumentParams => ({
  ...documents,
  driverId,
  isOutDateDriverLicence: documents.licence === 1,
  isOutDateQualification: documents.qua === 1,
  identityStatus: documents.identityStatus === 1,
});

const documentKeys: DriverDocumentKey[] = [
  'driverLicencePhotoFrontId',
  'frontPhotoId',
  'qualificationPhotoFrontId',
  'qualificationPhotoBackId',
  'identityCardPhotoFrontId',
  'identityCardPhotoBackId',
];
/** Returns only the six file ids. */
export const getFileIdsByKey = (documents: DocumentFileIds) =>
  Object.fromEntries(documentKeys.map((key) => [key, documents[key] ?? ''])) as Record<DriverDocumentKey, string>;
