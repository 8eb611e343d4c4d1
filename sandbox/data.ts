import { setTimeout } from 'node:timers';

import dayjs from 'dayjs';

import { type Ledger } from './ledger';
import { type OilData } from './oilSamples';

/** A user's role on one business platform. `type` is "qyyg" for a company's staff and "qyyh" for drivers. */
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
  /** Driver certification: 0 = none, 1 = under review, 2 = certified, 3 = rejected. */
  certificationState: number;
  /**
   * Whether the driver was certified before. Drivers can continue to drive while their new documents are under review.
   */
  wasCertified?: boolean;
};

export type Enterprise = {
  enterpriseId: string;
  entName: string;
  logo: string;
  auditState: { code: number; name: string };
};

export type Member = Identity & { userId: string; enterpriseId: string; manager: boolean };

export type JoinApplication = {
  id: string;
  userId: string;
  enterpriseId: string;
  name: string;
  createTime: string;
  /** 0 = pending, 1 = approved, 3 = rejected. */
  auditState: number;
  auditName: string;
};

export type Message = {
  messageNo: string;
  userId: string;
  /**
   * The identity that the message is for, as the message service names it: "enterprise", "consignor", "driver" or
   * empty.
   */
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
  /** 1 = under review, 2 = passed (the default), 3 = rejected. */
  certificationState?: number;
  /** 1 = owned by the company, 3 = franchised: owned by a partner who carries cargo for the company. */
  cooperationType?: number;
  contractNo?: string;
  /** The user who signed this contract. */
  contractCustId?: string;
  /** The vehicle owner, if others drive the vehicle for them. */
  ownerId?: string;
};

/** An application with its documents. `state`: 1 = under review, 2 = passed, 3 = rejected. */
type DocumentSubmission = {
  id: string;
  userId: string;
  enterpriseId: string;
  createTime: string;
  state: number;
  reason: string;
};
export type DriverDocuments = DocumentSubmission & { pictures: Record<string, string> };
export type CarDocuments = DocumentSubmission & {
  carId: string;
  carNo: string;
  trailerCarNo: string;
  car: Row;
  trailer: Row | null;
};

/**
 * Records in the format of the platform's replies. The sandbox itself only reads the few fields that are typed here.
 */
export type Waybill = { transportId: string; transportNo: string; driverId: string; status: number } & Row;
export type ExceptionReport = { id: string; enterpriseId: string; auditStatus: number; carNo: string } & Row;
export type Row = { [field: string]: unknown };
/** One loading or unloading point of a waybill. `createTime` is empty until the driver has reported it. */
export type Receipt = { id: string; type: number; loadingStatus: number; createTime: string; details: Row[] } & Row;
/** A transport order. `progress` is the part of its `weight` that still needs vehicles. */
export type Order = { orderId: string; enterpriseId: string; status: number; weight: number; progress: number } & Row;

/** A contract with a customer, and the price adjustment letters that changed its freight price later, newest first. */
export type CustomerContract = { id: string; enterpriseId: string; contractNo: string; letters: Row[] } & Row;

/** A cargo source as its publisher sent it, and the vehicles registered for it. Replies are built from it. */
export type Source = {
  id: string;
  enterpriseId: string;
  status: number;
  createTime: string;
  carQuota: number;
  carNums: CarrierRow[];
  registeredCars: { carNo: string; enterpriseId: string }[];
  orderSourceAddressRespons: Row[];
  /** The freight prices for drivers, by the id of the company that forwarded the source to them. */
  forwardingPrices?: Record<string, Row | undefined>;
} & Row;
/**
 * Who may carry a source. `assignType`: 1 = everybody, 2 = one company with `carQuota` vehicles, 3 = certain vehicles
 * of a company.
 */
export type CarrierRow = { assignType: number; carQuota: number; cars: string[]; enterpriseId: string } & Row;

export type Session = Identity & { token: string; userId: string };
export type StoredFile = { name: string; type: string; bytes: Buffer };
export type AcceptedAgreement = { userId: string; dealCode: string; versionNum: string };

/** The records that a new sandbox starts with. */
export type Samples = {
  people: Person[];
  enterprises: Enterprise[];
  members: Member[];
  joinApplications: JoinApplication[];
  messages: Message[];
  cars: Car[];
  waybills: Waybill[];
  orders: Order[];
  /** A company's customers, the places where they load and unload, and its route lines. */
  customers: Row[];
  customerAddresses: Row[];
  roads: Row[];
  contracts: CustomerContract[];
  /** Cargo that a company's customers want to ship. */
  goodsSources: Row[];
  exceptionReports: ExceptionReport[];
  sources: Source[];
  ledger: Ledger;
  /** Fuel cards, their pay codes and write-offs. */
  oil: OilData;
  /** User ids of the drivers who are waiting for a waybill. The first one is next. */
  queuedDriverIds: string[];
  /** Documents that drivers have submitted for themselves and for vehicles, newest first. */
  driverDocuments: DriverDocuments[];
  carDocuments: CarDocuments[];
};

/** The whole state of a running sandbox. Users' changes are kept until it stops. */
export type Data = Samples & {
  acceptedAgreements: AcceptedAgreement[];
  feedback: Row[];
  sessions: Session[];
  /** Mobile numbers whose owner has just entered the correct SMS code. */
  verifiedMobiles: Set<string>;
  /** Ids of the quick links in order, by user and identity (see `businessClientOf`). */
  quickLinkIds: Map<string, string[]>;
  files: Map<string, StoredFile>;
  /** What drivers have reported or still have to report, by waybill. */
  receipts: Map<string, Receipt[]>;
  /** Photos that were taken with the watermark camera. */
  watermarkPhotos: Row[];
  nextId: () => string;
  /** Runs `task` after a delay, to simulate a bank or an employee who takes a while. Later requests see the result. */
  runLater: (delayMs: number, task: () => void) => void;
  /** Stores a message and sends it to the open message sockets. */
  sendMessage: (message: Omit<Message, 'messageNo' | 'createTime' | 'readTime'>) => void;
};

/** Rounds an amount of money to two decimals, because floating-point results can be slightly off. */
export const roundToCents = (amount: number) => Math.round(amount * 100) / 100;
/** Rounds a quantity to three decimals, so a weight in tons to the kilogram. */
export const roundToThreeDecimals = (weight: number) => Math.round(weight * 1000) / 1000;
/** Converts an amount of goods to tons. Returns 0 if its unit doesn't measure weight. */
export const toTons = (amount: unknown, unit: unknown) =>
  // A waybill with the unit `Trip` has a price per trip, but its weight is in tons.
  Number(amount) * ({ ton: 1, Trip: 1, kg: 0.001 }[String(unit)] ?? 0) || 0;
/** Converts an amount of goods to another unit. Returns 0 if that is impossible. */
export const convertAmount = (amount: unknown, from: unknown, to: unknown) =>
  from === to ? Number(amount) || 0 : Number((toTons(amount, from) / (toTons(1, to) || Infinity)).toFixed(6));
/**
 * Returns the load of a vehicle, in the unit that the price refers to. If the load can't be converted to this unit,
 * assumes a full load of 32 tons.
 */
export const convertLoad = (unit: unknown, { vehicleLoad, vehicleLoadUnit }: Row) =>
  (vehicleLoadUnit !== 'Trip' && convertAmount(vehicleLoad, vehicleLoadUnit, unit)) ||
  convertAmount(32, 'ton', unit) ||
  32;
/** Returns the freight of a waybill for a price per unit. A trip is one unit, no matter how much it weighs. */
export const calculateFreight = (price: unknown, { freightUnit, weight }: Row) =>
  roundToCents(Number(price) * (freightUnit === 'Trip' ? 1 : Number(weight)));

/** Gives new places an id, because the app refers by id to the places where a trailer is coupled or dropped. */
export const withPlaceIds = ({ nextId }: Data, places: unknown) =>
  (places as Row[]).map((place) => ({ ...place, id: place.id || nextId() }));

export const now = () => dayjs().format('YYYY-MM-DD HH:mm:ss');
/**
 * Returns a time in the past. Times that are given in hours or days are up to 25 minutes earlier. Otherwise, the times
 * in a list of sample records would all have the same minutes and seconds.
 */
export function ago(amount: number, unit: 'minute' | 'hour' | 'day' = 'hour') {
  const hours = { minute: 0, hour: amount, day: amount * 24 }[unit];
  const extraSeconds = hours > 0 ? Math.round(hours * 397) % 1500 : 0;
  return dayjs().subtract(amount, unit).subtract(extraSeconds, 'second').format('YYYY-MM-DD HH:mm:ss');
}

/** Returns a function that returns a sandbox's records on one subject. `createRecords` creates them on first use. */
export function perSandbox<Records>(createRecords: (data: Data) => Records) {
  const recordsBySandbox = new WeakMap<Data, Records>();
  return (data: Data) => {
    const records = recordsBySandbox.get(data) ?? createRecords(data);
    recordsBySandbox.set(data, records);
    return records;
  };
}

export const findPersonByMobile = (data: Data, mobile?: string) =>
  data.people.find(({ wholeMobile }) => wholeMobile === mobile);

/** Returns the name that the message service uses for an identity. */
export function businessClientOf({ type, platform }: Identity): string {
  if (type === 'qyyh') return 'driver';
  return type === 'qyyg' ? ({ servicedesk: 'enterprise', cargoOwner: 'consignor' }[platform] ?? '') : '';
}

export function createData(
  samples: Samples,
  send: (receiver: string, body: unknown) => void,
  durationFactor = 1,
): Data {
  let lastId = 900000;
  const nextId = () => String(++lastId);
  const data: Data = {
    ...samples,
    waybills: samples.waybills.map((waybill) => ({ ...waybill, vehicleLoad: waybill.weight, vehicleLoadUnit: 'ton' })),
    acceptedAgreements: [],
    feedback: [],
    sessions: [],
    verifiedMobiles: new Set(),
    quickLinkIds: new Map(),
    files: new Map(),
    receipts: new Map(),
    watermarkPhotos: [],
    nextId,
    runLater: (delayMs, task) => void setTimeout(task, delayMs * durationFactor).unref(),
    sendMessage(message) {
      data.messages.unshift({ ...message, messageNo: nextId(), createTime: now(), readTime: '' });
      const { messageContent: content, extra: extraMap } = message;
      send(message.userId + message.client, { message: { content, extraMap } });
    },
  };
  return data;
}

/** Withdraws a driver's documents that a company is still reviewing. */
export function withdrawDriverDocuments(data: Data, person: Person, enterpriseId?: string) {
  const shouldWithdraw = (documents: DriverDocuments) =>
    documents.userId === person.userId && documents.enterpriseId === enterpriseId && documents.state === 1;
  // Drivers who were only renewing their documents can continue to drive with the old ones.
  if (person.certificationState === 1 && data.driverDocuments.some(shouldWithdraw))
    person.certificationState = person.wasCertified ? 2 : 0;
  data.driverDocuments = data.driverDocuments.filter((documents) => !shouldWithdraw(documents));
}

/** Ends a membership. A driver also gives back the company's vehicles, and is no longer under review there. */
export function leaveEnterprise(data: Data, person: Person, enterpriseId?: string, type?: string): boolean {
  const { userId } = person;
  const isLeavingMember = (member: Member) =>
    member.userId === userId && member.enterpriseId === enterpriseId && member.type === type;
  if (!data.members.some(isLeavingMember)) return false;
  data.members = data.members.filter((member) => !isLeavingMember(member));
  if (type === 'qyyh') {
    withdrawDriverDocuments(data, person, enterpriseId);
    data.queuedDriverIds = data.queuedDriverIds.filter((id) => id !== userId);
    // Take back the waybills that the driver hasn't accepted yet.
    const isOffered = (waybill: Waybill) =>
      waybill.driverId === userId && waybill.createEnterpriseId === enterpriseId && waybill.status === 0;
    data.waybills = data.waybills.filter((waybill) => !isOffered(waybill));
  }
  for (const car of data.cars.filter((other) => type === 'qyyh' && other.enterpriseId === enterpriseId)) {
    car.driverIds = car.driverIds.filter((id) => id !== userId);
  }
  return true;
}
