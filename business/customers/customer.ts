import type { FreightAddress } from '../freight/addresses';

/** A colleague of the customer who follows its transports. */
export type Follower = { name?: string; mobile?: string };

/** A cargo owner as a company keeps it among its customers. */
export type Customer = {
  id?: string;
  name?: string;
  /** 1 a person, 2 an enterprise. */
  ownerType?: number | string;
  /** 1 valid, 2 no longer. */
  state?: number | string;
  businessName?: string;
  businessMobile?: string;
  mobile?: string;
  followerVOList?: Follower[] | null;
  cargoOwnerFollowerVOList?: Follower[];
  remarks?: string;
  /** File of the business licence. */
  license?: string;
  invoice?: string;
  taxpayerNum?: string;
  openBrank?: string; // sic
  bankNo?: string;
  address?: string;
  contactMobile?: string;
  createTime?: string;
  updateName?: string;
  updateTime?: string;
};

/** Where a customer has goods loaded or unloaded. */
export type CustomerAddress = FreightAddress & {
  ownerId?: string;
  ownerType?: number | string;
  /** The customer's name; pickers put the whole address there. */
  name?: string;
  /** What the company calls the place. */
  addressName?: string;
  /** 1 valid, 2 no longer. */
  state?: number | string;
  updateName?: string;
  updateTime?: string;
};

/** A place for a form: an address of a customer, or a point of the map, which has a `latitude` and nobody to call. */
export type PickedAddress = CustomerAddress & { latitude?: number };

declare module '@/app/events' {
  interface DeviceEvents {
    custName: Customer;
    /** `type` 1 loads, 2 unloads. Forms of orders are also sent a cargo source so; it alone has a `sourceCode`. */
    sourceAddOrEdit: { item: PickedAddress & { sourceCode?: string }; index?: number; type?: number };
  }
}

export const isValid = ({ state }: { state?: number | string }) => Number(state) === 1;
