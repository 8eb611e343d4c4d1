/**
 * The sandbox stands in for the platform: `npx tsx sandbox/index.ts --port 8700 [--dist dist] [--delay 2000] [--texts] [--phone]`.
 *
 * - Files such as `receipts.ts` answer methods of the app's namespaces by name:
 *   `answers('user', { updateHead: ({ me, params }) => { me.avatarId = params.avatarId ?? ''; } })`.
 *   What lists ask stands there as `[routeOf(lists.fleet.listCarOffline)]`.
 * - What an answer returns becomes `data` of a successful reply; `refuse('text')` makes a failure reply.
 * - Reading `me`, `session` or `enterprise` demands a login; without one the reply has code 401.
 * - All answers share the records of `data.ts`; a new sandbox starts with those of `samples.ts`.
 * - Money moves by `data.ledger.book` alone, and what somebody holds is asked of the ledger: no record keeps a balance.
 *   What takes its time at a bank or on a desk is done by `data.later`.
 * - To add an area: write its file, list it under `namespaces` below, add its records and samples, and its menu entries
 *   to `menus.ts`; their pictures are drawn from names (`server/pictures.ts`).
 * - `POST /sandbox/push` with `mobile`, `title`, `content` ... sends somebody a message (see `push.ts`).
 */
import { createServer } from 'node:http';
import { type AddressInfo } from 'node:net';
import { parseArgs } from 'node:util';

import { type Answers } from './answers';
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
import { newData } from './data';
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
import { home } from './home';
import { insurance } from './insurance';
import { membership } from './membership';
import { message } from './message';
import { monitoring } from './monitoring';
import { oilCards } from './oil';
import { oilRecords } from './oilRecords';
import { organisationCards } from './organisationCards';
import { organisations } from './organisations';
import { ownOil } from './ownOil';
import { ownRepair } from './ownRepair';
import { passport } from './passport';
import { places } from './places';
import { premiumAnswers } from './premiums';
import { publishing } from './publishing';
import { push } from './push';
import { receipts } from './receipts';
import { regions } from './regions';
import { repair } from './repair';
import { repairOrders } from './repairOrders';
import { salesman } from './salesman';
import { salesOrders } from './salesOrders';
import { samples } from './samples';
import { respond, type Service } from './server/respond';
import { messageSocket } from './server/socket';
import { settlement } from './settlement';
import { shellEnterprise } from './shellEnterprise';
import { shellOil } from './shellOil';
import { shellRecords } from './shellRecords';
import { signing } from './signing';
import { sources } from './sources';
import { statistics } from './statistics';
import { supply } from './supply';
import { trade } from './trade';
import { transport } from './transport';
import { user } from './user';
import { vehicleContracts } from './vehicleContracts';
import { vehiclePapers } from './vehiclePapers';
import { vehicles } from './vehicles';
import { waybills } from './waybills';
import { webPages } from './webPages';
import { wholesale } from './wholesale';
import { wholesaleDepot } from './wholesaleDepot';

/** Tells every app that starts where the platform's services are: here, under the name by which it came. */
const version: Answers = {
  'POST setting/versionConfig/getVersionConfig': ({ origin }) => `${origin}/`,
};

const namespaces = [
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
  vehiclePapers,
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
  ownOil,
  shellEnterprise,
  shellRecords,
  shellOil,
  repair,
  repairOrders,
  ownRepair,
  trade,
  cashier,
  driverLoans,
  companyLoans,
  premiumAnswers,
  signing,
  wholesale,
  wholesaleDepot,
  push,
  webPages,
  version,
];

export type Sandbox = {
  url: string;
  /** From now on each reply comes so many milliseconds late, as on the road. */
  delay: (milliseconds: number) => void;
  close: () => Promise<void>;
};
type Options = {
  port?: number;
  dist?: string;
  delay?: number;
  /** How long banks and desks take for their part, as a share of the usual time. */
  pace?: number;
  /** Each number comes as a text, as many platforms send them. */
  texts?: boolean;
  /** Lets other machines in, too. */
  phone?: boolean;
};

/** Starts a sandbox with records of its own; port 0 takes any free one. */
export async function startSandbox({ port = 0, dist, delay = 0, pace, texts, phone }: Options = {}): Promise<Sandbox> {
  // As gateways do: of a connection that was idle for less than ten seconds, Android believes that it still stands.
  const server = createServer({ keepAliveTimeout: 75_000 });
  const socket = messageSocket(server);
  const data = newData(samples(), socket.send, pace);
  const service: Service = { data, answers: Object.assign({}, ...namespaces), dist, delay, texts };
  server.on('request', respond(service));
  const host = phone ? undefined : 'localhost';
  await new Promise<void>((resolve, reject) => server.once('error', reject).listen({ port, host }, resolve));

  return {
    url: `http://localhost:${(server.address() as AddressInfo).port}`,
    delay: (milliseconds) => void (service.delay = milliseconds),
    close: () =>
      new Promise((resolve) => {
        socket.close();
        server.close(() => resolve());
        server.closeAllConnections();
      }),
  };
}

if (require.main === module) {
  const text = { type: 'string', default: '0' } as const;
  const { values } = parseArgs({
    options: {
      port: text,
      delay: text,
      dist: { type: 'string' },
      texts: { type: 'boolean' },
      phone: { type: 'boolean' },
    },
  });
  startSandbox({ ...values, port: Number(values.port), delay: Number(values.delay) }).then(
    ({ url }) => console.log(`The sandbox answers at ${url}`),
    (error: Error) => {
      console.error(`The sandbox cannot start: ${error.message}`);
      process.exitCode = 1;
    },
  );
}
