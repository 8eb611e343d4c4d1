import type { EnumValue } from '@/app/utils';

/** An address to which the company has its fuel delivered. */
export type WholesaleAddress = {
  id: string;
  province: string;
  provinceId: string;
  city: string;
  cityId: string;
  district: string;
  districtId: string;
  /** The street address of the location that the user picked on the map. */
  address: string;
  /** The address as the user wrote it. */
  addressAlias: string;
  /** Code 1 marks the default address. */
  isDefault?: EnumValue;
  longitude?: number;
  latitude?: number;
};

/** A deleted address has only its id. */
export type ChangedAddress = WholesaleAddress | { id: string; province?: undefined };

/**
 * Returns the address as the user typed it, if it differs from the street address on the map. Two gates of the same
 * site may differ only in this text.
 */
export const customAddressOf = ({ address, addressAlias }: WholesaleAddress) =>
  addressAlias === address ? undefined : addressAlias;
