/**
 * The sandbox simulates the platform for development and tests: its services, its files and its message socket.
 *
 * Start it with `npx tsx sandbox/index.ts --port 8700`. Options:
 * - `--dist dist` also serves the built app.
 * - `--delay 2000` delays each reply by two seconds.
 * - `--numbersAsStrings` sends numbers as strings.
 * - `--phone` also accepts requests from other devices.
 *
 * How to write a reply
 *
 * A handler replies to one method of the app's API, and has the same namespace and name. For example, these two reply
 * to `api.user.getUserInfo()` and `api.user.updateHead({ avatarId })`:
 *
 *     export const user = handlersFor('user', {
 *       getUserInfo: ({ caller }) => ({ name: caller.name, avatarId: caller.avatarId }),
 *       updateHead: ({ caller, params }) => void (caller.avatarId = params.avatarId || refuse('请选择头像')),
 *     });
 *
 * - Write the handler in the file for its subject, such as `receipts.ts`. Without a handler, the reply has code 404.
 * - The result of a handler becomes `data` of a successful reply. `refuse('text')` ends the handler, and the reply is a
 *   refusal with this text.
 * - A list that `app/api/tables/lists.ts` defines with an API method, as in `[salesman.pageOrder, 'data.list']`, uses
 *   that method's handler. Any other list needs its own handler, with a name such as
 *   `[routeOf(lists.fleet.listCarOffline)]`. It can be in any namespace.
 * - Reading `caller`, `session` or `enterprise` requires a login. Without one, the reply has code 401.
 * - All handlers share the records of `data.ts`. A new sandbox starts with those of `samples.ts`.
 * - Money moves only through `data.ledger.book`. Records don't store balances; the ledger returns them.
 * - Use `data.runLater` for a step that takes a bank or an employee some time.
 *
 * How to add a subject
 *
 * 1. Write its file, and add what it exports to `allHandlers` below.
 * 2. Add its records to `data.ts`, and its sample records to `samples.ts`.
 * 3. Add its menu entries to `menus.ts`. Their pictures are drawn from names such as "menu_truck_blue", see
 *    `server/pictures.ts`.
 *
 * To send a message to a user, use `POST /sandbox/push` with `mobile`, `title`, `content` and so on, see `push.ts`.
 */
import { createServer } from 'node:http';
import { type AddressInfo } from 'node:net';
import { parseArgs } from 'node:util';

import { basicdata } from './basicdata';
import { carOwner } from './carOwner';
import { carriage } from './carriage';
import { cashier } from './cashier';
import { certificates } from './certification';
import { checks } from './checks';
import { companyLoans } from './companyLoans';
import { contracts } from './contracts';
import { costs } from './costs';
import { customers } from './customers';
import { createData } from './data';
import { devices } from './devices';
import { dispatch } from './dispatch';
import { driverLoans } from './driverLoans';
import { driverWaybills } from './driverWaybills';
import { entOil } from './entOil';
import { entOilRecords } from './entOilRecords';
import { entTransfers } from './entTransfers';
import { factoringApplies } from './factoringApplies';
import { file } from './file';
import { fleet } from './fleet';
import { fleetCosts } from './fleetCosts';
import { fleetDrivers } from './fleetDrivers';
import { type Handlers } from './handlers';
import { home } from './home';
import { insurance } from './insurance';
import { membership } from './membership';
import { message } from './message';
import { monitoring } from './monitoring';
import { oilCards } from './oil';
import { oilRecords } from './oilRecords';
import { organisationCards } from './organisationCards';
import { organisations } from './organisations';
import { ownerRepairCards } from './ownerRepairCards';
import { passport } from './passport';
import { places } from './places';
import { premiumHandlers } from './premiums';
import { publishing } from './publishing';
import { push } from './push';
import { receipts } from './receipts';
import { regions } from './regions';
import { repair } from './repair';
import { repairOrders } from './repairOrders';
import { salesman } from './salesman';
import { salesOrders } from './salesOrders';
import { createSamples } from './samples';
import { createRequestListener, type ServerState } from './server/createRequestListener';
import { createMessageSocket } from './server/socket';
import { settlement } from './settlement';
import { shellEnterprise } from './shellEnterprise';
import { shellOil } from './shellOil';
import { shellRecords } from './shellRecords';
import { signing } from './signing';
import { sources } from './sources';
import { stationCardAccounts } from './stationCardAccounts';
import { statistics } from './statistics';
import { supply } from './supply';
import { trade } from './trade';
import { transport } from './transport';
import { user } from './user';
import { vehicleContracts } from './vehicleContracts';
import { vehicleDocuments } from './vehicleDocuments';
import { vehicles } from './vehicles';
import { waybills } from './waybills';
import { webPages } from './webPages';
import { wholesale } from './wholesale';
import { wholesaleDepot } from './wholesaleDepot';

/**
 * When the app starts, it requests the address of the platform's services here. The reply is the address that the app
 * used to reach the sandbox.
 */
const versionHandlers: Handlers = {
  'POST setting/versionConfig/getVersionConfig': ({ origin }) => `${origin}/`,
};

const allHandlers = [
  user,
  membership,
  home,
  supply,
  salesman,
  file,
  message,
  basicdata,
  passport,
  fleet,
  fleetDrivers,
  vehicles,
  vehicleDocuments,
  devices,
  certificates,
  carOwner,
  vehicleContracts,
  regions,
  customers,
  contracts,
  dispatch,
  salesOrders,
  waybills,
  driverWaybills,
  receipts,
  costs,
  checks,
  sources,
  places,
  publishing,
  transport,
  monitoring,
  fleetCosts,
  carriage,
  statistics,
  settlement,
  oilCards,
  oilRecords,
  entOil,
  insurance,
  factoringApplies,
  entOilRecords,
  entTransfers,
  organisations,
  organisationCards,
  stationCardAccounts,
  shellEnterprise,
  shellRecords,
  shellOil,
  repair,
  repairOrders,
  ownerRepairCards,
  trade,
  cashier,
  driverLoans,
  companyLoans,
  premiumHandlers,
  signing,
  wholesale,
  wholesaleDepot,
  push,
  webPages,
  versionHandlers,
];

export type Sandbox = {
  url: string;
  /** Delays all further replies by this many milliseconds, to simulate a poor connection. */
  setDelay: (milliseconds: number) => void;
  close: () => Promise<void>;
};
type Options = {
  port?: number;
  dist?: string;
  delayMs?: number;
  /** Multiplies the time that simulated banks and employees take: 0.5 makes them twice as fast. */
  durationFactor?: number;
  /** Sends each number as a string, as many platforms do. */
  numbersAsStrings?: boolean;
  /** Also accepts requests from other devices. */
  phone?: boolean;
};

/** Starts a sandbox with its own records. Port 0 picks any free port. */
export async function startSandbox({
  port = 0,
  dist,
  delayMs = 0,
  durationFactor,
  numbersAsStrings,
  phone,
}: Options = {}): Promise<Sandbox> {
  // Keep idle connections open. For up to ten seconds, Android reuses them without checking whether they are still
  // open.
  const server = createServer({ keepAliveTimeout: 75_000 });
  const socket = createMessageSocket(server);
  const data = createData(createSamples(), socket.send, durationFactor);
  const state: ServerState = { data, handlers: Object.assign({}, ...allHandlers), dist, delayMs, numbersAsStrings };
  server.on('request', createRequestListener(state));
  const host = phone ? undefined : 'localhost';
  await new Promise<void>((resolve, reject) => server.once('error', reject).listen({ port, host }, resolve));

  return {
    url: `http://localhost:${(server.address() as AddressInfo).port}`,
    setDelay: (milliseconds) => void (state.delayMs = milliseconds),
    close: () =>
      new Promise((resolve) => {
        socket.close();
        server.close(() => resolve());
        server.closeAllConnections();
      }),
  };
}

if (require.main === module) {
  const numberOption = { type: 'string', default: '0' } as const;
  const { values } = parseArgs({
    options: {
      port: numberOption,
      delay: numberOption,
      dist: { type: 'string' },
      numbersAsStrings: { type: 'boolean' },
      phone: { type: 'boolean' },
    },
  });
  startSandbox({ ...values, port: Number(values.port), delayMs: Number(values.delay) }).then(
    ({ url }) => console.log(`The sandbox is running at ${url}`),
    (error: Error) => {
      console.error(`The sandbox could not start: ${error.message}`);
      process.exitCode = 1;
    },
  );
}
