import type { Customer, CustomerAddress } from './customer';

type StoredCustomer = Customer & { id: string; name: string };
type StoredAddress = CustomerAddress & { id: string };

export type CustomerQuery = CustomerFilter & { pageNo: number; pageSize: number };
type CustomerFilter = {
  /** The customer's name or mobile number, or a part of it. */
  name?: string;
  /** Finds only the customers of this salesman. */
  userId?: string;
  enterpriseId?: string;
  /** The period in which the customers were added. */
  time1?: string;
  time2?: string;
  /** 1 = a person, 2 = a company. */
  ownerType?: string | number;
  /** 1 = valid, 2 = invalid. */
  state?: string | number;
};

type AddressFilter = {
  /** Only the addresses of this customer. */
  ownerId?: string;
  /** 1 = the customer is a person, 2 = a company. */
  ownerType?: number;
  /** The customer's name or mobile number. */
  name?: string;
  /** 1 = valid, 2 = invalid. */
  state?: string | number;
  /** Always empty. Probably the same codes as for `salesman.getOwnerAddressByType`. */
  type?: string;
};

declare module '@/app/api/apiTypes' {
  interface Services {
    /** Without an `id`, adds a new customer. */
    'salesman.addOrUpdateOwner'(request: Customer): Reply;
    /** Also changes addresses: those with an `id`. */
    'salesman.addOwnerAddress'(request: CustomerAddress[]): Reply;
    'salesman.deleteOwnerAddress'(request: { id: string }): Reply;
    'salesman.getOwner'(request: { id?: string }): Reply<StoredCustomer>;
    'salesman.getOwnerAddress'(request: { id?: string }): Reply<StoredAddress>;
    /** `type`: 1 = loading, 2 = unloading. */
    'salesman.getOwnerAddressByType'(request: {
      ownerId?: string;
      type?: number;
      name?: string;
    }): Reply<StoredAddress[]>;
    'salesman.pageOwner'(request: CustomerQuery): Reply<{ list?: StoredCustomer[] }>;
  }
  interface ListServices {
    'salesman.pageOwner'(params: CustomerFilter): StoredCustomer[];
    'salesman.pageOwnerAddress'(params: AddressFilter): StoredAddress[];
  }
}
