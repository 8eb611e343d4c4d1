import { regionFields } from '@/common';

/** A place where the goods of an order or a waybill are loaded or unloaded. */
export type FreightAddress = {
  id?: string;
  /** An `AddressKind`. */
  type?: number | '';
  /** Position among all addresses, starting at 1, loading places first. */
  sort?: number | '';
  addressId?: string;
  addressAlias?: string;
  /** The name of a place that was selected on the map or from the customer's addresses. */
  AddressName?: string;
  addressDetails?: string;
  province?: string;
  provinceId?: string;
  city?: string;
  cityId?: string;
  district?: string;
  districtId?: string;
  lat?: number | string;
  lgt?: number | string;
  linkMan?: string;
  linkMobile?: string;
  /** Whole hours, such as "08:00". */
  loadingStartTime?: string;
  loadingEndTime?: string;
  /** What happens to the trailer here: 1 = nothing, 2 = it is coupled, 3 = it is dropped. */
  operation?: number;
};

/** A place of a stored order. Its contact can be in `linkMan` and `linkMobile`, or in `name` and `mobile`. */
export type StoredOrderAddress = FreightAddress & { name?: string; mobile?: string };

/** Puts the contact into `linkMan` and `linkMobile`, the only names that the forms and the platform accept. */
export const withContactFields = (place: StoredOrderAddress): FreightAddress => ({
  ...place,
  linkMan: place.linkMan ?? place.name,
  linkMobile: place.linkMobile ?? place.mobile,
});

declare module '@/app/events' {
  interface DeviceEvents {
    /** `detail` contains the place for a salesman's order, and `address` contains the place for a cargo source. */
    setAddress: { detail?: FreightAddress; address?: FreightAddress; index?: number; type?: number };
  }
}

export type FreightAddresses = { loadAddress: FreightAddress[]; unLoadAddress: FreightAddress[] };
/** 1 = loading, 2 = unloading. */
export type AddressKind = 1 | 2;

export const addressListKeyOf = (kind: AddressKind) => (kind === 1 ? 'loadAddress' : 'unLoadAddress');

const placeFields = [...regionFields, 'addressAlias', 'addressDetails', 'addressId', 'lat', 'lgt'] as const;

/**
 * The fields that an address takes from a selected place. They replace all fields of the previous place; contact and
 * hours stay unchanged.
 */
export const toPlaceFields = (place: FreightAddress): FreightAddress =>
  Object.fromEntries(placeFields.map((field) => [field, place[field] ?? '']));

export const createAddress = (type: AddressKind): FreightAddress => ({
  ...Object.fromEntries(placeFields.map((field) => [field, ''])),
  id: '',
  linkMan: '',
  linkMobile: '',
  loadingStartTime: '',
  loadingEndTime: '',
  sort: '',
  type,
});

export const regionOf = ({ province, city, district }: FreightAddress) => [province, city, district].join('');

/** Changes one address of a list and leaves the others as they are. */
export const withAddressFields = <Lists extends FreightAddresses>(
  lists: Lists,
  kind: AddressKind,
  index: number,
  fields: FreightAddress,
): Lists => ({
  ...lists,
  [addressListKeyOf(kind)]: lists[addressListKeyOf(kind)].map((address, otherIndex) =>
    otherIndex === index ? { ...address, ...fields } : address,
  ),
});

export type HourField = 'loadingStartTime' | 'loadingEndTime';

/** Returns why an hour can't be selected, or an empty string if it can: a range must not start after its end. */
export function validateHour(address: FreightAddress, field: HourField, hour: string) {
  const { loadingStartTime: start, loadingEndTime: end } = address;
  if (field === 'loadingStartTime') return end && end.slice(0, 2) < hour.slice(0, 2) ? '开始时间不能大于结束时间' : '';
  return start && start.slice(0, 2) > hour.slice(0, 2) ? '结束时间不能小于开始时间' : '';
}

/** Numbers the addresses before they are saved: first the loading places, then the unloading places. */
export const toNumberedAddresses = ({ loadAddress, unLoadAddress }: FreightAddresses): FreightAddresses => ({
  loadAddress: loadAddress.map((address, index): FreightAddress => ({ ...address, type: 1, sort: index + 1 })),
  unLoadAddress: unLoadAddress.map((address, index): FreightAddress => ({
    ...address,
    type: 2,
    sort: loadAddress.length + index + 1,
  })),
});
