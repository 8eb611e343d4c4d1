import type { RouteParams } from '@/app/navigation';
import type { Amount, EnumValue } from '@/app/utils';
import type { PlatformStationTransaction, StationWriteOff } from '@/business/oil/apiTypes';
import type { StationFilter } from '@/business/stations/StationListPage';
import type { DateRange } from '@/common';

import type { AllocationOrder, TopUpOrder } from './orders';
import type { PayCard } from './payCards';
import type { PetroChinaAccount, PetroChinaOrder } from './records';
import type { ShellCard, ShellStation } from './shell';
import type { Station } from './stations';
import type { CardTransaction } from './transactions';

/** One of the driver's fuel cards. */
export type CardEntry = {
  /** 1 = for PetroChina stations, 2 = for the platform's own stations. */
  oilCardType?: EnumValue;
  /** 1 = usable. */
  state?: EnumValue;
};
/** One of the PetroChina accounts that the driver can choose from. */
export type AccountOption = {
  userAccountId: string;
  /** 1 = usable, 2 = disabled. */
  state: number;
  /** 1 = vehicle, 2 = driver, 3 = organisation. */
  cardType: number;
  entName?: string;
  carNo?: string;
  cardNo?: string;
  organizationName?: string;
  balanceMoney?: Amount;
};
/** A pay code for PetroChina stations. `serialNo` identifies the fuel purchase that a station charges to it. */
export type PetroChinaCode = { payCode: string; serialNo: string; balanceMoney?: Amount; carNoStr?: string };
/** Whether the service for PetroChina stations works and, if not, when it will. */
export type SystemStatus = { systemState?: boolean; alterMsg?: string };
export type RefuelPermission = {
  /** Whether the driver may refuel now. */
  resultData?: boolean;
  /** When the driver may refuel again. Undefined if they have to wait until next month. */
  canOilTime?: string;
  resultMsg?: string;
};
/** The driver's decision on a payment that a PetroChina station requests. */
type RefuelDecision = {
  serialNo: string;
  payAmount?: Amount;
  /** 1 = pay, 2 = refuse. */
  status: 1 | 2;
};

/** A pay code for the platform's own stations: its text, and the number under which a station charges fuel to it. */
type StationPayCode = { qccode: string; no: string };
/** The state of a pay code for the platform's own stations. */
export type PlatformStationWriteOff = {
  /** 0 = unused, 1 = payment in progress, 2 = no longer valid, 4 = paid, 6 = not enough money on the card. */
  status?: number;
  amount?: Amount;
  transactionId?: string;
};
/** A transaction on the driver's account for the platform's own stations. */
export type AccountTransaction = {
  id: string;
  /** 1 = allocation, 2 = recall, 3 = payment, 4 = refund, 5 and 6 = transfer. */
  businessType?: EnumValue;
  /** 2 = money was taken from the account. */
  state?: EnumValue;
  moneyTotal?: Amount;
  createTime?: string;
  afterBalanceTotal?: Amount;
};
/** The amount that a driver asks a company to allocate to a card. */
type RequestedAllocation = {
  accountCarownerId: string | undefined;
  legalCustId: string | undefined;
  oilPumpAmount: string;
};

/** A fuel purchase at a partner station. */
export type ShellOrder = {
  verificationRecordId: string;
  stationName?: string;
  /** 1 = paid. */
  payStatus?: EnumValue;
  /** 1 = a vehicle's card. The driver reports payments with it as vehicle expenses. */
  cardType?: EnumValue;
  amount?: Amount;
  oilCount?: Amount;
  oilPrice?: Amount;
  orderTime?: string;
};
/** A payment at a partner station. */
type FuelPayment = {
  userAccountId: string;
  stationCode: string;
  stationName?: string;
  tradeOilOrder: {
    amount: string;
    /** The `goodsCode` of the fuel. */
    code: string | undefined;
    goodsPrice: Amount | undefined;
    /** The number of the nozzle. */
    oilGun: string | number;
  };
};
/** A type of transaction, to filter by. */
export type TransactionType = Required<EnumValue>;

/** The driver's position. */
type Position = { latitude?: number; longitude?: number };
/** 1 and 2 = the platform's own stations, 3 = PetroChina stations. */
type StationTypes = { stationTypeList: number[] };

type CardTransactionFilter = {
  /** The card's `accountCarownerId`. */
  id: string | undefined;
  /** The kind of card: `oilCardType` of the page that shows it. */
  type: number;
  /** 1 = payment, 2 = allocation, 3 = distribution, or empty. */
  transactionType?: number | '';
};

declare module '@/app/api/apiTypes' {
  interface Services {
    'energy.chooseCard'(request: { userAccountId: string }): Reply;
    'energy.DriverQueryTransactionDetail'(request: { id: string }): Reply<PlatformStationTransaction>;
    'energy.getBusinessTypeList'(): Reply<TransactionType[]>;
    'energy.payOrder'(request: FuelPayment): Reply;
    'energy.qccodeByEnterpriseId'(enterpriseId: string): Reply<StationPayCode>;
    'energy.queryBalanceTotal'(): Reply<{ balanceTotal?: Amount }>;
    'energy.queryCardTotal'(): Reply<Amount>;
    'energy.queryCurrentOilCardInfo'(): Reply<ShellCard>;
    'energy.queryEnableCard'(): Reply<ShellCard[]>;
    'energy.queryUserAccountList'(request?: NoFields): Reply<ShellCard[]>;
    'energy.singleStation'(request: Position & { stationCode: string }): Reply<Pick<ShellStation, 'oilPriceList'>>;
    /** Accepts all cards. `sort` is the position in which each is charged, starting with 0. */
    'energy.updateDriverCardSort'(request: (PayCard & { sort: number })[]): Reply;
    'fleet.getOilCostType'(request?: NoFields): Reply<{ costTypeId?: string; typeName?: string }>;
    'fuel.chooseCard'(request: { userAccountId: string }): Reply;
    'fuel.queryCurrentOilCardInfo'(request?: NoFields): Reply<PetroChinaAccount>;
    /** Asks a company to allocate money to the driver's card. */
    'oil.allotApply'(request: RequestedAllocation): Reply<{ id?: string }>;
    'oil.getAgreementOilCard'(request: { pageNo: number; pageSize: number }): Reply<{ records?: PayCard[] }>;
    'oil.getFictitiousCardQrCode'(request: { id: string }): Reply<StationPayCode>;
    'oil.getPumpDetailById'(request: { id: string }): Reply<AllocationOrder>;
    'oil.getVerificationDetail'(request: { pumpOilNo: string }): Reply<StationWriteOff>;
    /** `pumpOilNo` is the `no` of a pay code. */
    'oil.getVerificationResult'(request: { pumpOilNo: string }): Reply<PlatformStationWriteOff>;
    'oil.listDriverCard'(request?: NoFields): Reply<PayCard[]>;
    'oil.qccodeForAgreement'(request: { id: string }): Reply<StationPayCode>;
    'oil.resetCar'(request: { pumpOilNo: string; carNo: string }): Reply;
    'order.closeOrderApp'(request: { orderNo: string }): Reply;
    'order.orderDetail'(request: { orderNo: string }): Reply<TopUpOrder>;
    'rebate.applyOpenEntAccount'(request: { applyRemark: string }): Reply;
    'rebate.entAccountIsOpen'(): Reply<boolean>;
    'rebate.pageOilStation'(
      request: Required<Position> & StationTypes & { pageSize: number; pageNo: number },
    ): Reply<{ list?: Station[] }>;
    'rebate.payConfirm'(request: RefuelDecision): Reply;
    'rebate.queryCanOilStatus'(request: { userAccountId: string }): Reply<RefuelPermission>;
    'rebate.queryCodeAndBalance'(userAccountId: string): Reply<PetroChinaCode>;
    'rebate.queryLatelyOilStation'(request: Position & StationTypes): Reply<Station>;
    'rebate.queryLoadingOrder'(): Reply<PetroChinaOrder>;
    'rebate.queryOilCardList'(): Reply<CardEntry[]>;
    'rebate.querySystemNormal'(): Reply<SystemStatus>;
    'rebate.queryUserAccountList'(): Reply<AccountOption[]>;
    'rebate.verificationResult'(serialNo: string): Reply<PetroChinaOrder>;
    'tradeGoodsApi.featchOrderConfirmPay'(request: {
      orderNo: string;
      allianceMemId?: string;
    }): Reply<{ jumpData: RouteParams['FactoringCashier']['payParam'] }>;
  }
  interface ListServices {
    /** `status`: 0 = all orders, 1 = waiting for the allocation, 2 = allocated. */
    'energy.getPumpDetail'(params: { status: number }): AllocationOrder[];
    'energy.pageTransaction'(params: CardTransactionFilter): CardTransaction[];
    /** For the codes, see `businessType` of `AccountTransaction`. */
    'energy.pageTransactionByEntIdNew'(params: DateRange & { businessTypeList?: number[] }): AccountTransaction[];
    'fuel.pageOilStation'(params: Partial<StationFilter> & StationTypes): Station[];
    'shell.pageDriverVerification'(params: DateRange): ShellOrder[];
    /** `orderByType`: 1 = nearest first, 2 = cheapest first. */
    'shell.pageOilStation'(params: Partial<StationFilter> & { orderByType?: number }): ShellStation[];
    /** `status`: one of `topUpStateCodes`, or -1 for all orders. */
    'trade.orderPage'(params: { status: number }): TopUpOrder[];
  }
}
