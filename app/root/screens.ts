/*
 * Merges the route tables of the page folders into one object, from route name to screen. The rest
 * of the app finds a page by looking up its name here: the router events read a screen's
 * `idParams` from it, and the menu test checks that menu entries lead to names in it. A folder's
 * pages can only be reached by name if its table is both imported and spread below.
 */
import type { Screen, ScreenTable } from '@/app/navigation';
import { routes as account } from '@/pages/account/routes';
import { routes as carOwner } from '@/pages/car-owner/routes';
import { routes as cashier } from '@/pages/cashier/routes';
import { routes as certification } from '@/pages/certification/routes';
import { routes as contract } from '@/pages/contract/routes';
import { routes as demo } from '@/pages/demo/routes';
import { routes as dispatch } from '@/pages/dispatch/routes';
import { routes as driverHome } from '@/pages/driver-home/routes';
import { routes as driverSource } from '@/pages/driver-source/routes';
import { routes as driverWaybill } from '@/pages/driver-waybill/routes';
import { routes as expense } from '@/pages/expense/routes';
import { routes as factoring } from '@/pages/factoring/routes';
import { routes as fleet } from '@/pages/fleet/routes';
import { routes as home } from '@/pages/home/routes';
import { routes as insurance } from '@/pages/insurance/routes';
import { routes as lendiva } from '@/pages/lendiva/routes';
import { routes as login } from '@/pages/login/routes';
import { routes as membership } from '@/pages/membership/routes';
import { routes as message } from '@/pages/message/routes';
import { routes as mine } from '@/pages/mine/routes';
import { routes as monitor } from '@/pages/monitor/routes';
import { routes as oilDriver } from '@/pages/oil-driver/routes';
import { routes as oilEnterprise } from '@/pages/oil-enterprise/routes';
import { routes as oilOrganisation } from '@/pages/oil-organisation/routes';
import { routes as oilShell } from '@/pages/oil-shell/routes';
import { routes as oilStation } from '@/pages/oil-station/routes';
import { routes as repair } from '@/pages/repair/routes';
import { routes as salesman } from '@/pages/salesman/routes';
import { routes as salesmanOrder } from '@/pages/salesman-order/routes';
import { routes as supplyCarriage } from '@/pages/supply-carriage/routes';
import { routes as supplyLive } from '@/pages/supply-live/routes';
import { routes as supplyRelease } from '@/pages/supply-release/routes';
import { routes as supplySettlement } from '@/pages/supply-settlement/routes';
import { routes as supplySource } from '@/pages/supply-source/routes';
import { routes as trade } from '@/pages/trade/routes';
import { routes as vehicleCheck } from '@/pages/vehicle-check/routes';
import { routes as vehicleStatistics } from '@/pages/vehicle-statistics/routes';
import { routes as waybill } from '@/pages/waybill/routes';
import { routes as wholesale } from '@/pages/wholesale/routes';

/**
 * The order of the spreads matters if two folders use the same route name: the later one wins and
 * the earlier screen is silently lost. A name in both `dispatch` and `login`, for example, would
 * open the page of `login`, and `demo` at the end would override all the others. The spreads copy
 * the entries once, when the module loads, so a later change to a folder's own table does not show
 * up here. A change to the exported object does reach every importer, which is how a test can
 * replace a screen before it renders the navigator.
 */
const screenTable: ScreenTable = {
  ...dispatch,
  ...login,
  ...membership,
  ...account,
  ...certification,
  ...cashier,
  ...carOwner,
  ...home,
  ...driverHome,
  ...driverSource,
  ...driverWaybill,
  ...supplySource,
  ...supplyRelease,
  ...supplyLive,
  ...supplyCarriage,
  ...supplySettlement,
  ...message,
  ...mine,
  ...waybill,
  ...salesman,
  ...salesmanOrder,
  ...contract,
  ...factoring,
  ...insurance,
  ...fleet,
  ...monitor,
  ...vehicleStatistics,
  ...oilDriver,
  ...oilEnterprise,
  ...oilOrganisation,
  ...oilShell,
  ...oilStation,
  ...repair,
  ...trade,
  ...wholesale,
  ...expense,
  ...lendiva,
  ...vehicleCheck,
  ...demo,
};

/** Every route of the app, in one flat table. */
export const screens: Record<string, Screen> = screenTable;
