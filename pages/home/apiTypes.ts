import type { MenuNode } from '@/app/stores';

/** The numbers on a company's home page. */
export type CompanyCounts = {
  /** Cargo sources that the company can grab. */
  waitGetSourceNum?: number;
  /** Waybills in progress. */
  goingWaybillNum?: number;
  /** Freight payments that are due. */
  waitForFreight?: number;
  /** Service fees that are due. */
  payforService?: number; // sic
  /** Cargo sources that the company has published. */
  sourceTotal?: number;
  /** Drivers on the platform who are waiting for goods. */
  platDriverNum?: number;
};
type AvailableServicesRequest = {
  choose: boolean;
  /** The business platform of the user's role. */
  modCode: string;
  /** The user's role. */
  type: string;
  userId?: string;
  clientCode: string;
};
type AvailableServices = { CORE_SERVICE?: MenuNode[] | null; VALUE_SERVICE?: MenuNode[] | null };

declare module '@/app/api/apiTypes' {
  interface Services {
    /** Saves the links on the home page. The one with the highest `sort` comes first. */
    'passport.customizeSysMenu'(links: (MenuNode & { sort: number })[]): Reply;
    'passport.listAppKongSys'(request: AvailableServicesRequest): Reply<AvailableServices>;
    'supply.getStatisticsLogisticsHome'(request?: NoFields): Reply<CompanyCounts>;
  }
}
