import { setTimeout } from 'node:timers';

import dayjs from 'dayjs';

import { type Ledger } from './ledger';
import { type OilBook } from './oilSamples';

/** Enterprise side ("qyyg") or driver side ("qyyh"), on one of the platform's businesses. */
export type Identity = { type: string; platform: string };

export type Person = {
  userId: string;
  wholeMobile: string;
  password: string;
  name: string;
  nickName: string;
  avatarId: string;
  /** "1" is male. */
  sex: string;
  citizenIdNumber: string;
  isRealName: boolean;
  unionId: string;
  /** Driver certification: 0 none, 1 under review, 2 certified, 3 refused. */
  driverState: number;
  /** Whoever has his papers renewed goes on driving. */
  wasCertified?: boolean;
};

export type Enterprise = {
  enterpriseId: string;
  entName: string;
  logo: string;
  auditState: { code: number; name: string };
};

export type Member = Identity & { userId: string; enterpriseId: string; manager: boolean };

export type Application = {
  id: string;
  userId: string;
  enterpriseId: string;
  name: string;
  createTime: string;
  /** 0 pending, 1 agreed, 3 refused. */
  auditState: number;
  auditName: string;
};

export type Message = {
  messageNo: string;
  userId: string;
  /** The business client that shows it: "enterprise", "consignor", "driver" or empty. */
  client: string;
  groupCode: string;
  messageTitle: string;
  messageContent: string;
  createTime: string;
  readTime: string;
  extra: Record<string, string>;
};

export type Car = {
  carId: string;
  carNo: string;
  trailerNo: string;
  enterpriseId: string;
  driverIds: string[];
  /** 1 under review, 2 passed (also when missing), 3 refused. */
  certificationState?: number;
  /** 1 the enterprise's own, 3 its owner works for it. */
  cooperationType?: number;
  contractNo?: string;
  /** Who has signed that contract. */
  contractCustId?: string;
  /** Who has it driven by others. */
  ownerId?: string;
};

/** An application with its papers: 1 under review, 2 passed, 3 refused. */
type Papers = { id: string; userId: string; enterpriseId: string; createTime: string; state: number; reason: string };
export type DriverPapers = Papers & { pictures: Record<string, string> };
export type CarPapers = Papers & { carId: string; carNo: string; trailerCarNo: string; car: Row; trailer: Row | null };

/** Records whose fields are those of the platform's replies; the sandbox itself reads only these few. */
export type Waybill = { transportId: string; transportNo: string; driverId: string; status: number } & Row;
export type Report = { id: string; enterpriseId: string; auditStatus: number; carNo: string } & Row;
export type Row = { [field: string]: unknown };
/** One point of a waybill; `createTime` is empty until the driver has reported it. */
export type Receipt = { id: string; type: number; loadingStatus: number; createTime: string; details: Row[] } & Row;
/** A transport order; `progress` is what of its `weight` still waits for vehicles. */
export type Order = { orderId: string; enterpriseId: string; status: number; weight: number; progress: number } & Row;

/** What was agreed with a customer, and the letters that have changed the freight since, the newest first. */
export type Contract = { id: string; enterpriseId: string; contractNo: string; letters: Row[] } & Row;

/** A cargo source as its publisher sent it, and the vehicles registered for it; the replies are made of it. */
export type Source = {
  id: string;
  enterpriseId: string;
  status: number;
  createTime: string;
  carQuota: number;
  carNums: CarrierRow[];
  registered: { carNo: string; enterpriseId: string }[];
  orderSourceAddressRespons: Row[];
  /** What the companies that have forwarded it pay their drivers. */
  forwards?: Record<string, Row | undefined>;
} & Row;
/** Who may carry a source: 1 everybody, 2 one company with so many vehicles, 3 these vehicles of a company. */
export type CarrierRow = { assignType: number; carQuota: number; cars: string[]; enterpriseId: string } & Row;

export type Session = Identity & { token: string; userId: string };
export type StoredFile = { name: string; type: string; bytes: Buffer };
export type Deal = { userId: string; dealCode: string; versionNum: string };

/** What a new sandbox starts with. */
export type Samples = {
  people: Person[];
  enterprises: Enterprise[];
  members: Member[];
  applications: Application[];
  messages: Message[];
  cars: Car[];
  waybills: Waybill[];
  orders: Order[];
  /** A company's customers, where they load and unload, and its route lines. */
  customers: Row[];
  customerAddresses: Row[];
  roads: Row[];
  contracts: Contract[];
  /** What a company's customers have to be carried. */
  goodsSources: Row[];
  reports: Report[];
  sources: Source[];
  ledger: Ledger;
  /** Fuel cards, their pay codes and write-offs. */
  oil: OilBook;
  /** User ids of the drivers who wait for a waybill, the next one first. */
  dispatchQueue: string[];
  /** What drivers have handed in for themselves and for vehicles, the newest first. */
  driverPapers: DriverPapers[];
  carPapers: CarPapers[];
};

/** Everything one running sandbox knows. What users change stays changed until it stops. */
export type Data = Samples & {
  deals: Deal[];
  feedback: Row[];
  sessions: Session[];
  /** Numbers whose owner has just typed the right SMS code. */
  provenMobiles: Set<string>;
  /** Ids of the quick links in their order, by user and business client. */
  quickLinks: Map<string, string[]>;
  files: Map<string, StoredFile>;
  /** What drivers have reported or still have to, by waybill. */
  receipts: Map<string, Receipt[]>;
  /** Photos of the watermark camera. */
  photos: Row[];
  nextId: () => string;
  /** Does what takes its time at a bank or on a desk; whoever looks afterwards finds it done. */
  later: (milliseconds: number, work: () => void) => void;
  /** Keeps a message and hands it to the open message sockets. */
  push: (message: Omit<Message, 'messageNo' | 'createTime' | 'readTime'>) => void;
};

/** Money without the dust of binary fractions. */
export const roundToCents = (amount: number) => Math.round(amount * 100) / 100;
/** Weights are told to the kilogram. */
export const tons = (weight: number) => Math.round(weight * 1000) / 1000;
/** An amount of goods in tons, by which trips are weighed, too; what is counted has none. */
export const tonsOf = (amount: unknown, unit: unknown) =>
  Number(amount) * ({ ton: 1, Trip: 1, kg: 0.001 }[String(unit)] ?? 0) || 0;
/** The same goods in another unit; 0 where they can't be converted. */
export const inUnit = (amount: unknown, from: unknown, to: unknown) =>
  from === to ? Number(amount) || 0 : Number((tonsOf(amount, from) / (tonsOf(1, to) || Infinity)).toFixed(6));
/** What a vehicle has taken, in the unit of its price; a full load of 32 tons where that can't be converted. */
export const loadIn = (unit: unknown, { taken, takenUnit }: Row) =>
  (takenUnit !== 'Trip' && inUnit(taken, takenUnit, unit)) || inUnit(32, 'ton', unit) || 32;
/** The freight at a price for each unit of what a waybill carries; a trip is one, whatever it weighs. */
export const freightAt = (price: unknown, { freightUnit, weight }: Row) =>
  roundToCents(Number(price) * (freightUnit === 'Trip' ? 1 : Number(weight)));

/** A vehicle couples and leaves its trailer at places that are known by their ids; new ones have none yet. */
export const withIds = ({ nextId }: Data, places: unknown) =>
  (places as Row[]).map((place) => ({ ...place, id: place.id || nextId() }));

export const now = () => dayjs().format('YYYY-MM-DD HH:mm:ss');
export const ago = (amount: number, unit: 'minute' | 'hour' | 'day' = 'hour') =>
  dayjs().subtract(amount, unit).format('YYYY-MM-DD HH:mm:ss');

/** A book of its own for each sandbox, which `start` makes when it is first asked for. */
export function perSandbox<Book>(start: (data: Data) => Book) {
  const books = new WeakMap<Data, Book>();
  return (data: Data) => {
    const book = books.get(data) ?? start(data);
    books.set(data, book);
    return book;
  };
}

export const personByMobile = (data: Data, mobile?: string) =>
  data.people.find(({ wholeMobile }) => wholeMobile === mobile);

/** The name that the message service has for an identity. */
export function clientOf({ type, platform }: Identity): string {
  if (type === 'qyyh') return 'driver';
  return type === 'qyyg' ? ({ servicedesk: 'enterprise', cargoOwner: 'consignor' }[platform] ?? '') : '';
}

export function newData(samples: Samples, send: (receiver: string, body: unknown) => void, pace = 1): Data {
  let lastId = 900000;
  const nextId = () => String(++lastId);
  const data: Data = {
    ...samples,
    waybills: samples.waybills.map((one) => ({ ...one, taken: one.weight, takenUnit: 'ton' })),
    deals: [],
    feedback: [],
    sessions: [],
    provenMobiles: new Set(),
    quickLinks: new Map(),
    files: new Map(),
    receipts: new Map(),
    photos: [],
    nextId,
    later: (milliseconds, work) => void setTimeout(work, milliseconds * pace).unref(),
    push(message) {
      data.messages.unshift({ ...message, messageNo: nextId(), createTime: now(), readTime: '' });
      const { messageContent: content, extra: extraMap } = message;
      send(message.userId + message.client, { message: { content, extraMap } });
    },
  };
  return data;
}

/** Takes back a driver's papers at which an enterprise still looks; who only had them renewed drives on by the old ones. */
export function withdrawPapers(data: Data, person: Person, enterpriseId?: string) {
  const isWaiting = (papers: DriverPapers) =>
    papers.userId === person.userId && papers.enterpriseId === enterpriseId && papers.state === 1;
  if (person.driverState === 1 && data.driverPapers.some(isWaiting)) person.driverState = person.wasCertified ? 2 : 0;
  data.driverPapers = data.driverPapers.filter((papers) => !isWaiting(papers));
}

/** Ends a membership; a driver also gives back the enterprise's vehicles, and is no longer under review there. */
export function leaveEnterprise(data: Data, person: Person, enterpriseId?: string, type?: string): boolean {
  const { userId } = person;
  const isLeft = (member: Member) =>
    member.userId === userId && member.enterpriseId === enterpriseId && member.type === type;
  if (!data.members.some(isLeft)) return false;
  data.members = data.members.filter((member) => !isLeft(member));
  if (type === 'qyyh') {
    withdrawPapers(data, person, enterpriseId);
    data.dispatchQueue = data.dispatchQueue.filter((id) => id !== userId);
    // What he has not accepted yet is no longer his.
    const isOffered = (one: Waybill) =>
      one.driverId === userId && one.createEnterpriseId === enterpriseId && one.status === 0;
    data.waybills = data.waybills.filter((waybill) => !isOffered(waybill));
  }
  for (const car of data.cars.filter((one) => type === 'qyyh' && one.enterpriseId === enterpriseId)) {
    car.driverIds = car.driverIds.filter((id) => id !== userId);
  }
  return true;
}
