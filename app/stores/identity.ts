import { api } from '@/app/api';
import { config } from '@/app/config';

/** The capacity in which the user acts: a role, and the business platform that the role belongs to. */
export type Identity = { role: string; modCode: string };

/** Drivers have two role names, depending on where they chose their identity. */
export const isDriver = (role: string) => role === 'qyyh' || role === 'driver';
export const driverIdentity: Identity = { role: 'qyyh', modCode: 'servicedesk' };
export const isEnterprise = (role: string) => role === 'qyyg';
/** Whether the platform has menus for a role. For a role type, it would return the menus of another identity. */
export const hasOwnMenus = (role: string) => role === driverIdentity.role || isEnterprise(role);

const staffRoleTypes = ['car_manager', 'salesman', 'dispatch', 'supply_platform'];
/**
 * Returns the identity that the platform uses for a user. The platform has no role types, and treats everybody in a
 * logistics company as its staff.
 */
export function toPlatformIdentity({ role, modCode }: Identity): Identity {
  if (isDriver(role)) return driverIdentity;
  return staffRoleTypes.includes(role) ? { role: 'qyyg', modCode: 'servicedesk' } : { role, modCode };
}

const clientNames: Record<string, string> = { servicedesk: 'enterprise', cargoOwner: 'consignor' };

/** Returns the name that the message service uses for an identity. Partner companies have no such name. */
export function getBusinessClient(identity: Identity) {
  const { role, modCode } = toPlatformIdentity(identity);
  return isDriver(role) ? 'driver' : isEnterprise(role) ? (clientNames[modCode] ?? '') : '';
}

const createEnterpriseLoader = (authCode: string) => (entName: string) =>
  api.user.queryAuthorityCodeEnterprise({ entName, authCode, sysCode: config.terminalCode });

/**
 * The role types: an older set of role names. The app may store one of them instead of a role. `loadEnterprises`
 * requests the companies that the user can act for. `worksWithoutEnterprise` means that the home page opens even if the
 * user has no company.
 */
export const roleTypes = {
  driver: {
    home: 'DriverTab',
    loadEnterprises: (entName: string) => api.user.listDispatchEnterprise({ entName }),
    worksWithoutEnterprise: true,
  },
  car_owner: { home: 'CarOwnerTab', loadEnterprises: null, worksWithoutEnterprise: true },
  goods_owner: { home: 'GoodsOwnerTab', loadEnterprises: null, worksWithoutEnterprise: true },
  car_manager: {
    home: 'CarManagerTab',
    loadEnterprises: (entName: string) => api.user.getLeaderEnterprise({ entName }),
    worksWithoutEnterprise: false,
  },
  salesman: {
    home: 'SalesmanTab',
    loadEnterprises: (entName: string) => api.user.queryBusinessEnterprise({ entName }),
    worksWithoutEnterprise: false,
  },
  dispatch: {
    home: 'CarDispatchMain',
    loadEnterprises: (entName: string) =>
      api.user.queryDispatcherEnterprise({
        entName,
        authCode: 'dispatcher',
        sysCode: config.terminalCode,
      }),
    worksWithoutEnterprise: false,
  },
  supply_platform: {
    home: 'SupplySharingTab',
    loadEnterprises: createEnterpriseLoader(config.authCode),
    worksWithoutEnterprise: false,
  },
} as const;

export type RoleType = keyof typeof roleTypes;
export const isRoleType = (role: string): role is RoleType => Object.hasOwn(roleTypes, role);

/** Returns the home page of a role. Without a known role, this is the page where the user chooses one. */
export function homeRouteOf(role: string) {
  if (isRoleType(role)) return roleTypes[role].home;
  if (isDriver(role)) return 'CommonPersonTab';
  return isEnterprise(role) ? 'CommonEnterpriseTab' : 'JoinSelectEntry';
}
