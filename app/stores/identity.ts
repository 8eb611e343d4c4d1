import { api } from '@/app/api';
import { config } from '@/app/config';

import type { Enterprise } from './records';

/** Who the user acts as: a role and the business platform that it works on. */
export type Identity = { role: string; modCode: string };

/** Drivers go by two names, depending on where they chose who they are. */
export const isDriver = (role: string) => role === 'qyyh' || role === 'driver';
/** The identity of every driver. */
export const driver: Identity = { role: 'qyyh', modCode: 'servicedesk' };
const isEnterprise = (role: string) => role === 'qyyg';
/** Whether the platform has menus for a role; asked for those of a role type, it would name another identity. */
export const hasMenus = (role: string) => role === driver.role || isEnterprise(role);

const staffRoles = ['car_manager', 'salesman', 'dispatch', 'supply_platform'];
/** As whom the platform knows a user: it has no role types, and all of a logistics company's people are its staff. */
export function knownAs({ role, modCode }: Identity): Identity {
  if (isDriver(role)) return driver;
  return staffRoles.includes(role) ? { role: 'qyyg', modCode: 'servicedesk' } : { role, modCode };
}

const clients: Record<string, string> = { servicedesk: 'enterprise', cargoOwner: 'consignor' };

/** The name under which the message service knows an identity; partner enterprises have none. */
export function businessClient(identity: Identity) {
  const { role, modCode } = knownAs(identity);
  return isDriver(role) ? 'driver' : isEnterprise(role) ? (clients[modCode] ?? '') : '';
}

const withAuthority = (authCode: string) => (entName: string) =>
  api.user.queryAuthorityCodeEnterprise<Enterprise[]>({ entName, authCode, sysCode: config.terminalCode });

/**
 * The role types, an older vocabulary that is stored in the place of a role: the home of each, where the enterprises
 * come from in which the user may act, and whether the home opens without one.
 */
export const roleTypes = {
  driver: {
    home: 'DriverTab',
    enterprises: (entName: string) => api.user.listDispatchEnterprise<Enterprise[]>({ entName }),
    alone: true,
  },
  car_owner: { home: 'CarOwnerTab', enterprises: null, alone: true },
  goods_owner: { home: 'GoodsOwnerTab', enterprises: null, alone: true },
  car_manager: {
    home: 'CarManagerTab',
    enterprises: (entName: string) => api.user.getLeaderEnterprise<Enterprise[]>({ entName }),
    alone: false,
  },
  salesman: {
    home: 'SalesmanTab',
    enterprises: (entName: string) => api.user.queryBusinessEnterprise<Enterprise[]>({ entName }),
    alone: false,
  },
  dispatch: {
    home: 'CarDispatchMain',
    enterprises: (entName: string) =>
      api.user.queryDispatcherEnterprise<Enterprise[]>({
        entName,
        authCode: 'dispatcher',
        sysCode: config.terminalCode,
      }),
    alone: false,
  },
  supply_platform: { home: 'SupplySharingTab', enterprises: withAuthority(config.authCode), alone: false },
} as const;

export type RoleType = keyof typeof roleTypes;
export const isRoleType = (role: string): role is RoleType => Object.hasOwn(roleTypes, role);

/** The screen where a role begins; without a known role the user chooses one. */
export function homeOf(role: string) {
  if (isRoleType(role)) return roleTypes[role].home;
  if (isDriver(role)) return 'CommonPersonTab';
  return isEnterprise(role) ? 'CommonEnterpriseTab' : 'JoinSelectEntry';
}
