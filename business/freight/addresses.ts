import { regionFields } from '@/common';

/** Where an order or a waybill loads or unloads. */
export type FreightAddress = {
  id?: string;
  /** 1 loading, 2 unloading. */
  type?: number | '';
  /** Place among all addresses, loading ones first, from 1. */
  sort?: number | '';
  addressId?: string;
  addressAlias?: string;
  /** The name of a place that was picked on the map or from the customer's addresses. */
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
  /** Whole hours, "08:00". */
  loadingStartTime?: string;
  loadingEndTime?: string;
  /** 1 nothing, 2 the trailer is coupled here, 3 it is dropped here. */
  operation?: number;
};

/** A place of a stored order may name its contact in either of two ways. */
export type OrderPoint = FreightAddress & { name?: string; mobile?: string };

/** The forms and the platform take the contact by these names only. */
export const withLinkMan = (place: OrderPoint): FreightAddress => ({
  ...place,
  linkMan: place.linkMan ?? place.name,
  linkMobile: place.linkMobile ?? place.mobile,
});

declare module '@/app/events' {
  interface DeviceEvents {
    /** Forms of a salesman get the place as `detail`, those of a publisher as `address`. */
    setAddress: { detail?: FreightAddress; address?: FreightAddress; index?: number; type?: number };
  }
}

export type FreightAddresses = { loadAddress: FreightAddress[]; unLoadAddress: FreightAddress[] };
export type AddressKind = 1 | 2;

export const listOf = (kind: AddressKind) => (kind === 1 ? 'loadAddress' : 'unLoadAddress');

const placeFields = [...regionFields, 'addressAlias', 'addressDetails', 'addressId', 'lat', 'lgt'] as const;

/** What an address takes over from a chosen place, of the former one nothing; contact and hours stay as they are. */
export const placeOf = (place: FreightAddress): FreightAddress =>
  Object.fromEntries(placeFields.map((field) => [field, place[field] ?? '']));

export const newAddress = (type: AddressKind): FreightAddress => ({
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
export const withAddress = <Lists extends FreightAddresses>(
  lists: Lists,
  kind: AddressKind,
  position: number,
  change: FreightAddress,
): Lists => ({
  ...lists,
  [listOf(kind)]: lists[listOf(kind)].map((address, index) =>
    index === position ? { ...address, ...change } : address,
  ),
});

export type HourField = 'loadingStartTime' | 'loadingEndTime';

/** Why an hour cannot be taken, if so: a range never starts after its end. */
export function hourClash(address: FreightAddress, field: HourField, hour: string) {
  const { loadingStartTime: start, loadingEndTime: end } = address;
  if (field === 'loadingStartTime') return end && end.slice(0, 2) < hour.slice(0, 2) ? '开始时间不能大于结束时间' : '';
  return start && start.slice(0, 2) > hour.slice(0, 2) ? '结束时间不能小于开始时间' : '';
}

/** The addresses as they are saved: numbered through, loading ones first. */
export const numbered = ({ loadAddress, unLoadAddress }: FreightAddresses): FreightAddresses => ({
  loadAddress: loadAddress.map((address, index) => ({ ...address, type: 1, sort: index + 1 })),
  unLoadAddress: unLoadAddress.map((address, index) => ({ ...address, type: 2, sort: loadAddress.length + index + 1 })),
});
