/** A place to which the enterprise has its oil brought. */
export type WholesaleAddress = {
  id: string;
  province: string;
  provinceId: string;
  city: string;
  cityId: string;
  district: string;
  districtId: string;
  /** The street of the place on the map. */
  address: string;
  /** The address as the user wrote it. */
  addressAlias: string;
  /** 1 is the default one. */
  isDefault?: { code: number };
  longitude?: number;
  latitude?: number;
};

/** One that was deleted has only its id. */
export type ChangedAddress = WholesaleAddress | { id: string; province?: undefined };

/** What the user wrote, where it says more than the street on the map: two gates of one site differ in it alone. */
export const wordingOf = ({ address, addressAlias }: WholesaleAddress) =>
  addressAlias === address ? undefined : addressAlias;
