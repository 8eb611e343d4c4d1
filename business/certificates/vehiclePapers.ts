import type { ExamplePage } from './ExamplePicture';

/** 1 = the tractor, 2 = its trailer. */
export type Vehicle = 1 | 2;

/**
 * The photos of a vehicle's documents, keyed by the platform's field names. Each entry has an example picture and the
 * number that text recognition uses for this page (0: the platform does not read it).
 */
export const vehiclePages = {
  licensefrontPhotoId: ['paperVehicleLicence', 1], // sic
  licenseBackPhotoId: ['paperVehicleLicenceBack', 0],
  licenseSecondFrontPhotoId: ['paperVehicleSecond', 2],
  licenseSecondBackPhotoId: ['paperVehicleSecondBack', 0],
  transportionPhotoFrontId: ['paperTransport', 3], // sic
  transportionPhotoBackId: ['paperTransportBack', 0],
  agentFrontPhotoId: ['paperAgent', 0],
  agentBackPhotoId: ['paperAgentBack', 0],
  insuranceFrontPhoneId: ['paperCommercialPolicy', 0], // sic
  insuranceBackPhoneId: ['paperCompulsoryPolicy', 0],
} as const satisfies Record<string, [ExamplePage, number]>;

export type VehiclePaperPage = keyof typeof vehiclePages;
/** Vehicle pictures as the platform stores them. The platform may add more fields. */
export type VehiclePictures = Partial<Record<VehiclePaperPage, string | null>>;

/**
 * Identifies a photo in a form, such as "licenseSecondFrontPhotoId_1_2": the document page, the vehicle, and the number
 * that text recognition uses for this page.
 */
export type VehiclePhotoKey = `${VehiclePaperPage}_${Vehicle}_${0 | 1 | 2 | 3}`;
export type VehiclePhotos = Partial<Record<VehiclePhotoKey, string>>;

const pages = Object.keys(vehiclePages) as VehiclePaperPage[];

export const vehicleKey = (page: VehiclePaperPage, vehicle: Vehicle): VehiclePhotoKey =>
  `${page}_${vehicle}_${vehiclePages[page][1]}`;

/** Returns the parameters for text recognition of a photo, or undefined if the platform does not read this page. */
export function recognitionOf(key: string) {
  const [page, trailer, type] = key.split('_');
  return page in vehiclePages && type !== '0' ? { trailer, type } : undefined;
}

/** Converts the photos of one vehicle to the format that the platform accepts. A missing photo is an empty string. */
export const picturesOf = (photos: VehiclePhotos, vehicle: Vehicle) =>
  Object.fromEntries(pages.map((page) => [page, photos[vehicleKey(page, vehicle)] ?? ''])) as Record<
    VehiclePaperPage,
    string
  >;

/**
 * Converts the platform's photos to form values. If there are several photos of one document page, only the first is
 * used.
 */
export const photosOf = (pictures: VehiclePictures | null | undefined, vehicle: Vehicle): VehiclePhotos =>
  Object.fromEntries(
    pages.flatMap((page) =>
      pictures?.[page] ? [[vehicleKey(page, vehicle), String(pictures[page]).split(',')[0]]] : [],
    ),
  );

/** Returns only the pages with a new photo, so the rest of the platform's record stays unchanged. */
export function renewedPages(photos: VehiclePhotos, record: VehiclePictures | null | undefined, vehicle: Vehicle) {
  const before = photosOf(record, vehicle);
  return Object.fromEntries(
    pages.flatMap((page) => {
      const key = vehicleKey(page, vehicle);
      return photos[key] && photos[key] !== before[key] ? [[page, photos[key]]] : [];
    }),
  );
}
