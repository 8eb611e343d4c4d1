import type { ShareRecord } from './ShareRecordCard';

/** A driver with whom a card can be shared. */
export type Driver = { mobile?: string; name?: string; carNo?: string; custId?: string };

/** Lets a driver pay with somebody else's card. */
export type ShareCardRequest = {
  /** The card's account. */
  accountCarownerId?: string;
  /** The driver, as `oil.getDriverByPhone` returns them. */
  driverCustId?: string;
  carNo?: string;
  /** Both times are "YYYY-MM-DD HH:mm:ss". */
  empowerStartTime: string;
  empowerEndTime: string;
  /** Whether the number of payments is limited, and to how many. `empowerNum` is empty if there is no limit. */
  isLimit: 'Y' | 'N';
  empowerNum: string;
  /** Whether the total amount is limited, and to how many yuan. `authBalance` is empty if there is no limit. */
  isQuota: 'Y' | 'N';
  authBalance: string;
};

/** The card's `accountCarownerId`. */
export type CardAccountReference = { id: string | undefined };

declare module '@/app/api/apiTypes' {
  /** The services in `oil` share fuel cards, those in `repair` share repair cards. */
  interface Services {
    'oil.getDriverByPhone'(request: { phone: string; legalCustId?: string }): Reply<Driver>;
    'oil.ownerAuthorization'(request: ShareCardRequest): Reply;
    /** Revokes a share. `id` is that of its `ShareRecord`. */
    'oil.recycling'(request: { id: string }): Reply;
    'repair.ownerAuthorization'(request: ShareCardRequest): Reply;
    'repair.recycling'(request: { id: string }): Reply;
  }
  interface ListServices {
    'energy.pageOwnerAuthorization'(params: CardAccountReference): ShareRecord[];
    'repair.pageOwnerAuthorization'(params: CardAccountReference): ShareRecord[];
  }
}
