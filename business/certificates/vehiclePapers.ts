import type { ExamplePage } from './ExamplePicture';

/** 1 is the tractor, 2 its trailer. */
export type Vehicle = 1 | 2;

/**
 * The photos of a vehicle's papers by the names under which the platform takes them, each with its example and the
 * number by which text recognition knows the page (0: it reads nothing there).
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
/** Vehicle pictures as the platform keeps them; it may add fields of its own. */
export type VehiclePictures = Partial<Record<VehiclePaperPage, string | null>>;

/** One photo of a form: page, vehicle, and the page's number for the recognition. */
export type VehiclePhotoKey = `${VehiclePaperPage}_${Vehicle}_${0 | 1 | 2 | 3}`;
export type VehiclePhotos = Partial<Record<VehiclePhotoKey, string>>;

const pages = Object.keys(vehiclePages) as VehiclePaperPage[];

export const vehicleKey = (page: VehiclePaperPage, vehicle: Vehicle): VehiclePhotoKey =>
  `${page}_${vehicle}_${vehiclePages[page][1]}`;

/** What text recognition has to know of a photo; nothing for a page that it does not read. */
export function recognitionOf(key: string) {
  const [page, trailer, type] = key.split('_');
  return page in vehiclePages && type !== '0' ? { trailer, type } : undefined;
}

/** The photos of one vehicle as the platform takes them; a missing one is an empty text. */
export const picturesOf = (photos: VehiclePhotos, vehicle: Vehicle) =>
  Object.fromEntries(pages.map((page) => [page, photos[vehicleKey(page, vehicle)] ?? ''])) as Record<
    VehiclePaperPage,
    string
  >;

/** The photos of a form from those that the platform has; of several for one page the first. */
export const photosOf = (pictures: VehiclePictures | null | undefined, vehicle: Vehicle): VehiclePhotos =>
  Object.fromEntries(
    pages.flatMap((page) =>
      pictures?.[page] ? [[vehicleKey(page, vehicle), String(pictures[page]).split(',')[0]]] : [],
    ),
  );

/** The pages with a new photo in place of the record's; all else in it stays as the platform has it. */
export function renewedPages(photos: VehiclePhotos, record: VehiclePictures | null | undefined, vehicle: Vehicle) {
  const before = photosOf(record, vehicle);
  return Object.fromEntries(
    pages.flatMap((page) => {
      const key = vehicleKey(page, vehicle);
      return photos[key] && photos[key] !== before[key] ? [[page, photos[key]]] : [];
    }),
  );
}
