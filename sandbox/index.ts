/**
 * The sandbox simulates the platform for development and tests: its services, its files and its message socket.
 *
 * Start it with `npx tsx sandbox/index.ts --port 8700`. Options:
 * - `--dist dist` also serves the built app.
 * - `--delay 2000` delays each reply by two seconds.
 * - `--numbersAsStrings` sends numbers as strings.
 *
 * If it is restarted on the same `--port`, users stay logged in, but all their changes are lost.
 *
 * How to write a reply
 *
 * A handler replies to one method of the app's API, and has the same namespace and name. For example, these two reply
 * to `api.user.getUserInfo()` and `api.user.updateHead({ avatarId })`:
 *
 *     export const userHandlers = handlersFor('user', {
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
 * - Money moves only through `data.ledger.addTransaction`. Records don't store balances; the ledger returns them.
 * - Use `data.runLater` for a step that takes a bank or an employee some time.
 *
 * How to add a subject
 *
 * 1. Write its file, and add what it exports to `handlerTables` below.
 * 2. Add its records to `data.ts`, and its sample records to `samples.ts`.
 * 3. Add its menu entries to `menus.ts`. Their pictures are drawn from names such as "menu_truck_blue", see
 *    `server/pictures.ts`.
 *
 * To send a message to a user, use `POST /sandbox/push` with `mobile`, `title`, `content` and so on, see `push.ts`.
 */
import { createServer } from 'node:http';
import { type AddressInfo } from 'node:net';
import { join } from 'node:path';
import { parseArgs } from 'node:util';

import { basicdataHandlers } from './basicdata';
import { carOwnerHandlers } from './carOwner';
import { carriageHandlers } from './carriage';
import { cashierHandlers } from './cashier';
import { certificationHandlers } from './certification';
import { vehicleCheckHandlers } from './checks';
import { companyLoanHandlers } from './companyLoans';
import { customerContractHandlers } from './contracts';
import { costHandlers } from './costs';
import { customerHandlers } from './customers';
import { createData } from './data';
import { deviceHandlers } from './devices';
import { dispatchHandlers } from './dispatch';
import { driverLoanHandlers } from './driverLoans';
import { driverWaybillHandlers } from './driverWaybills';
import { entOilHandlers } from './entOil';
import { entOilRecordHandlers } from './entOilRecords';
import { entTransferHandlers } from './entTransfers';
import { factoringApplicationHandlers } from './factoringApplications';
import { fileHandlers } from './file';
import { fleetHandlers } from './fleet';
import { fleetCostHandlers } from './fleetCosts';
import { fleetDriverHandlers } from './fleetDrivers';
import { type Handlers } from './handlers';
import { homeHandlers } from './home';
import { insuranceHandlers } from './insurance';
import { membershipHandlers } from './membership';
import { messageHandlers } from './message';
import { monitoringHandlers } from './monitoring';
import { oilCardHandlers } from './oil';
import { oilRecordHandlers } from './oilRecords';
import { organisationCardHandlers } from './organisationCards';
import { organisationHandlers } from './organisations';
import { ownerRepairCardHandlers } from './ownerRepairCards';
import { passportHandlers } from './passport';
import { placeHandlers } from './places';
import { premiumHandlers } from './premiums';
import { publishingHandlers } from './publishing';
import { pushHandlers } from './push';
import { receiptHandlers } from './receipts';
import { regionHandlers } from './regions';
import { repairHandlers } from './repair';
import { repairOrderHandlers } from './repairOrders';
import { salesmanHandlers } from './salesman';
import { salesOrderHandlers } from './salesOrders';
import { createSamples } from './samples';
import { createRequestListener, type ServerState } from './server/createRequestListener';
import { restoreSessions } from './server/restoreSessions';
import { createMessageServer } from './server/socket';
import { settlementHandlers } from './settlement';
import { shellEnterpriseHandlers } from './shellEnterprise';
import { shellOilHandlers } from './shellOil';
import { shellRecordHandlers } from './shellRecords';
import { signingHandlers } from './signing';
import { sourceHandlers } from './sources';
import { stationCardAccountHandlers } from './stationCardAccounts';
import { statisticsHandlers } from './statistics';
import { supplyHandlers } from './supply';
import { tradeHandlers } from './trade';
import { transportHandlers } from './transport';
import { userHandlers } from './user';
import { vehicleContractHandlers } from './vehicleContracts';
import { vehicleDocumentHandlers } from './vehicleDocuments';
import { vehicleHandlers } from './vehicles';
import { waybillHandlers } from './waybills';
import { webPageHandlers } from './webPages';
import { wholesaleHandlers } from './wholesale';
import { wholesaleDepotHandlers } from './wholesaleDepot';

/**
 * When the app starts, it requests the address of the platform's services here. The reply is the address that the app
 * used to reach the sandbox.
 */
const configHandlers: Handlers = {
  'POST setting/versionConfig/getVersionConfig': ({ sandboxUrl }) => `${sandboxUrl}/`,
};

const handlerTables = [
  userHandlers,
  membershipHandlers,
  homeHandlers,
  supplyHandlers,
  salesmanHandlers,
  fileHandlers,
  messageHandlers,
  basicdataHandlers,
  passportHandlers,
  fleetHandlers,
  fleetDriverHandlers,
  vehicleHandlers,
  vehicleDocumentHandlers,
  deviceHandlers,
  certificationHandlers,
  carOwnerHandlers,
  vehicleContractHandlers,
  regionHandlers,
  customerHandlers,
  customerContractHandlers,
  dispatchHandlers,
  salesOrderHandlers,
  waybillHandlers,
  driverWaybillHandlers,
  receiptHandlers,
  costHandlers,
  vehicleCheckHandlers,
  sourceHandlers,
  placeHandlers,
  publishingHandlers,
  transportHandlers,
  monitoringHandlers,
  fleetCostHandlers,
  carriageHandlers,
  statisticsHandlers,
  settlementHandlers,
  oilCardHandlers,
  oilRecordHandlers,
  entOilHandlers,
  insuranceHandlers,
  factoringApplicationHandlers,
  entOilRecordHandlers,
  entTransferHandlers,
  organisationHandlers,
  organisationCardHandlers,
  stationCardAccountHandlers,
  shellEnterpriseHandlers,
  shellRecordHandlers,
  shellOilHandlers,
  repairHandlers,
  repairOrderHandlers,
  ownerRepairCardHandlers,
  tradeHandlers,
  cashierHandlers,
  driverLoanHandlers,
  companyLoanHandlers,
  premiumHandlers,
  signingHandlers,
  wholesaleHandlers,
  wholesaleDepotHandlers,
  pushHandlers,
  webPageHandlers,
  configHandlers,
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
  /** The path of a file that keeps the sessions for the next sandbox. */
  sessionsPath?: string;
};

/** Starts a sandbox with its own records. Port 0 picks any free port. */
export async function startSandbox({
  port = 0,
  dist,
  delayMs = 0,
  durationFactor,
  numbersAsStrings,
  sessionsPath,
}: Options = {}): Promise<Sandbox> {
  // Keep idle connections open. If one is closed while a browser sends a request, the browser sends it again, even if it
  // is a change.
  const server = createServer({ keepAliveTimeout: 75_000 });
  const messageServer = createMessageServer(server);
  const data = createData(createSamples(), messageServer.send, durationFactor);
  const state: ServerState = { data, handlers: Object.assign({}, ...handlerTables), dist, delayMs, numbersAsStrings };
  server.on('request', createRequestListener(state));
  if (sessionsPath) {
    const saveSessions = restoreSessions(data, sessionsPath);
    server.on('request', (_, response) => response.on('close', saveSessions));
  }
  // Not `localhost`: in a container without IPv6, Node.js would listen on ::1, but send requests to 127.0.0.1.
  const host = '127.0.0.1';
  await new Promise<void>((resolve, reject) => server.once('error', reject).listen({ port, host }, resolve));

  return {
    url: `http://${host}:${(server.address() as AddressInfo).port}`,
    setDelay: (milliseconds) => void (state.delayMs = milliseconds),
    close: () =>
      new Promise((resolve) => {
        messageServer.close();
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
    },
  });
  const port = Number(values.port);
  // `npm start` restarts the sandbox after each change in its code. Tests use port 0, and must not share sessions.
  const sessionsPath = port ? join(__dirname, `../.cache/sandbox-sessions-${port}.json`) : undefined;
  startSandbox({ ...values, port, delayMs: Number(values.delay), sessionsPath }).then(
    ({ url }) => console.log(`The sandbox is running at ${url}`),
    (error: Error) => {
      console.error(`The sandbox could not start: ${error.message}`);
      process.exitCode = 1;
    },
  );
}
