import type { ExamplePictureName } from './ExamplePicture';

/** 1 = the tractor, 2 = its trailer. */
export type VehicleKind = 1 | 2;

/**
 * The photos of a vehicle's documents, keyed by the platform's field names. Each entry has an example picture and the
 * number that text recognition uses for this page (0: the platform does not read it).
 */
export const vehicleDocumentInfo = {
  licensefrontPhotoId: ['documentVehicleLicence', 1], // sic
  licenseBackPhotoId: ['documentVehicleLicenceBack', 0],
  licenseSecondFrontPhotoId: ['documentVehicleSecond', 2],
  licenseSecondBackPhotoId: ['documentVehicleSecondBack', 0],
  transportionPhotoFrontId: ['documentTransport', 3], // sic
  transportionPhotoBackId: ['documentTransportBack', 0],
  agentFrontPhotoId: ['documentAgent', 0],
  agentBackPhotoId: ['documentAgentBack', 0],
  insuranceFrontPhoneId: ['documentCommercialPolicy', 0], // sic
  insuranceBackPhoneId: ['documentCompulsoryPolicy', 0],
} as const satisfies Record<string, [ExamplePictureName, number]>;

export type VehicleDocumentField = keyof typeof vehicleDocumentInfo;
/** Vehicle pictures as the platform stores them. The platform may add more fields. */
export type PlatformVehiclePhotos = Partial<Record<VehicleDocumentField, string | null>>;

/**
 * Identifies a photo in a form, such as "licenseSecondFrontPhotoId_1_2": the document page, the vehicle, and the number
 * that text recognition uses for this page.
 */
export type VehiclePhotoKey = `${VehicleDocumentField}_${VehicleKind}_${0 | 1 | 2 | 3}`;
export type VehiclePhotos = Partial<Record<VehiclePhotoKey, string>>;

const documentFields = Object.keys(vehicleDocumentInfo) as VehicleDocumentField[];

export const vehiclePhotoKeyOf = (field: VehicleDocumentField, vehicleKind: VehicleKind): VehiclePhotoKey =>
  `${field}_${vehicleKind}_${vehicleDocumentInfo[field][1]}`;

/** Returns the parameters for text recognition of a photo, or undefined if the platform does not read this page. */
export function recognitionParamsOf(key: string) {
  const [field, trailer, type] = key.split('_');
  return field in vehicleDocumentInfo && type !== '0' ? { trailer, type } : undefined;
}

/** Converts the photos of one vehicle to the format that the platform accepts. A missing photo is an empty string. */
export const toPlatformPhotos = (photos: VehiclePhotos, vehicleKind: VehicleKind) =>
  Object.fromEntries(
    documentFields.map((field) => [field, photos[vehiclePhotoKeyOf(field, vehicleKind)] ?? '']),
  ) as Record<VehicleDocumentField, string>;

/**
 * Converts the platform's photos to form values. If there are several photos of one document page, only the first is
 * used.
 */
export const toFormPhotos = (
  platformPhotos: PlatformVehiclePhotos | null | undefined,
  vehicleKind: VehicleKind,
): VehiclePhotos =>
  Object.fromEntries(
    documentFields.flatMap((field) =>
      platformPhotos?.[field]
        ? [[vehiclePhotoKeyOf(field, vehicleKind), String(platformPhotos[field]).split(',')[0]]]
        : [],
    ),
  );

/** Returns only the pages with a new photo, so the rest of the platform's record stays unchanged. */
export function getNewPhotoFields(
  photos: VehiclePhotos,
  record: PlatformVehiclePhotos | null | undefined,
  vehicleKind: VehicleKind,
) {
  const previousPhotos = toFormPhotos(record, vehicleKind);
  return Object.fromEntries(
    documentFields.flatMap((field) => {
      const key = vehiclePhotoKeyOf(field, vehicleKind);
      return photos[key] && photos[key] !== previousPhotos[key] ? [[field, photos[key]]] : [];
    }),
  );
}
