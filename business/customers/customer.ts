import type { FreightAddress } from '../freight/addresses';

/** A contact at the customer who keeps track of the shipments. */
export type ShipmentContact = { name?: string; mobile?: string };

/** A cargo owner, as stored in a company's list of customers. */
export type Customer = {
  id?: string;
  name?: string;
  /** 1 = a person, 2 = a company. Empty if the type is unknown. */
  ownerType?: number | '';
  /** 1 = active, 2 = no longer active. */
  state?: number;
  businessName?: string;
  businessMobile?: string;
  mobile?: string;
  followerVOList?: ShipmentContact[] | null;
  cargoOwnerFollowerVOList?: ShipmentContact[];
  remarks?: string;
  /** File id of the business licence. */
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

/** A place where a customer's goods are loaded or unloaded. */
export type CustomerAddress = FreightAddress & {
  ownerId?: string;
  ownerType?: number | '';
  /** The customer's name. In the result of a picker, this is the full address. */
  name?: string;
  /** The logistics company's own name for the place, such as 合作社冷库. */
  addressName?: string;
  /** 1 = active, 2 = no longer active. */
  state?: number;
  updateName?: string;
  updateTime?: string;
};

/**
 * A place that was selected for a form: an address of a customer, or a point on the map, which has a `latitude` but no
 * contact.
 */
export type SelectedAddress = CustomerAddress & { latitude?: number };

declare module '@/app/events' {
  interface DeviceEvents {
    custName: Customer;
    /**
     * `type`: 1 = loading, 2 = unloading. This event also passes cargo sources to order forms; only a cargo source has
     * a `sourceCode`.
     */
    sourceAddOrEdit: { item: SelectedAddress & { sourceCode?: string }; index?: number; type?: number };
  }
}

export const isActive = ({ state }: { state?: number }) => Number(state) === 1;
