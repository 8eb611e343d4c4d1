import dayjs from 'dayjs';

import type { EnumValue } from '@/app/utils';

type Valuation = { entName?: string; money?: number | string };
/**
 * A truck for sale, as the platform returns it. `state`: 1 = waiting for a valuation, 2 = valued, 3 = taken off the
 * list, 4 = ended.
 */
export type UsedTruck = {
  id: string;
  state?: EnumValue;
  createTime?: string | null;
  validDays?: number;
  reason?: { name: string } | null;
  brandName?: string | null;
  seriesName?: string | null;
  yearName?: string | null;
  licensingTime?: string | null;
  mileage?: string | number | null;
  headPicture?: string | null;
  bodyPicture?: string | null;
  mileagePicture?: string | null;
  list?: Valuation[] | null;
  createUserMobile?: string;
};

/** An entry in one of the platform's dictionaries. */
export type DictEntry = { code: number | string; name: string };

/** The values of `fromType`: whether the user is selling or buying trucks. */
export const sellerType = 1;
export const buyerType = 2;

export const isForSale = ({ state }: UsedTruck) => state?.code === 1 || state?.code === 2;
/** A company can value a truck only once. In `list`, it sees only its own valuation. */
export const canSubmitValuation = (truck: UsedTruck) => isForSale(truck) && truck.list?.length === 0;

/** Returns the valuations with an amount, the highest first. */
export const getSortedValuations = (list?: Valuation[] | null) =>
  (list ?? []).filter(({ money }) => money !== undefined).sort((a, b) => Number(b.money) - Number(a.money));

export const formatTime = (time?: string | null, pattern = 'YYYY-MM-DD HH:mm') =>
  time ? dayjs(time).format(pattern) : '';
