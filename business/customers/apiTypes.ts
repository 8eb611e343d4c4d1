import type { Customer, CustomerAddress } from './customer';

type PageOwnerAddressParams = {
  name?: string;
  state?: string | number;
  type?: string;
  ownerId?: string;
  ownerType?: number;
};
type PageOwnerParams = {
  name: string;
  userId?: string;
  time1?: string;
  time2?: string;
  ownerType?: string | number;
  state?: string | number;
};

type StoredCustomer = Customer & { id: string; name: string };
type StoredAddress = CustomerAddress & { id: string };

export type CustomerQuery = {
  pageNo: number;
  pageSize: number;
  /** The customer's name, or a part of it. */
  name?: string;
  /** Finds only the customers of this salesman. */
  userId?: string;
  enterpriseId?: string;
  /** The period in which the customers were added. */
  time1?: string;
  time2?: string;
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
    'salesman.pageOwner'(params: PageOwnerParams): StoredCustomer[];
    'salesman.pageOwnerAddress'(params: PageOwnerAddressParams): StoredAddress[];
  }
}
