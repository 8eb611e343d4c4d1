/*
 * Turns a table of endpoint and row-path pairs into typed sources for list pages. At run time each
 * pair is parsed once, when the module loads, into a plain object with a URL, a verb and a row
 * path. At compile time the same group and entry names, joined by a dot, look up the row type and
 * the parameters in `ListServices` and `ListParams`. The two halves meet only in the cast on
 * `lists`, so they have to stay in step by hand. The import from `../index` is type-only and is
 * erased, so loading this module does not pull in `api` through it.
 */
import type { ListParams, ListServices } from '../apiTypes';
import { type Endpoint, type ListSource, parseEndpoint } from '../endpoint';
import type { IsOverloaded } from '../index';

import { allianceOrder } from './allianceOrder';
import { consignment } from './consignment';
import { dispatch } from './dispatch';
import { energy } from './energy';
import { expense } from './expense';
import { fleet } from './fleet';
import { fuel } from './fuel';
import { lendivaDriverTable, lendivaTable } from './lendiva';
import { logisticsInsuranceApi } from './logisticsInsuranceApi';
import { oil } from './oil';
import { order } from './order';
import { rebate } from './rebate';
import { repair } from './repair';
import { salesman } from './salesman';
import { supply } from './supply';
import { truck } from './truck';
import { user } from './user';
import { vehicleConditionReport } from './vehicleConditionReport';
import { wholesale } from './wholesale';

/**
 * Changes the method of a service to POST. Some lists call a service with POST, even though `api` calls it with GET.
 */
const withPost = (endpoint: Endpoint): Endpoint => `POST ${parseEndpoint(endpoint).path}`;

/**
 * A service, and the path to the rows in its reply. "assumed URL" marks a URL that still has to be confirmed: see
 * app/api/README.md.
 */
type ListEndpoint = readonly [endpoint: Endpoint, dataPropsName: string];

/**
 * Both keys of an entry matter: group and name together form the key that must be declared in
 * `ListServices`, so renaming either one means renaming the declaration too. The second element
 * follows the shape of the reply: `data` where `data` is itself the array, as for
 * `fleet.companyCars`, and a longer path where the rows are nested, as in
 * `data.transportCapacity.result`. It is typed as a plain string, so the compiler cannot compare
 * it with the reply. `satisfies` checks that each entry is a pair but, unlike a type annotation,
 * keeps the literal group and entry names, which `Lists` needs.
 */
const listEndpoints = {
  /** Contracts of companies, customers and drivers. */
  contract: {
    pageFindMyContracts: ['GET contract-api/api/v1/contract/pageFindMyContracts', 'data.records'],
    listDepartmentEnableList: [salesman.listDepartmentEnableList, 'data'],
    pageLogistics: [salesman.pageLogistics, 'data.records'],
    pageContract: ['GET contract-gateway-app/api/v1/transport/pageContract', 'data.list'],
    queryAdjustPriceList: ['GET contract-gateway-app/api/v1/transport/queryAdjustPriceList', 'data'],
  },
  /** Fuel accounts at the platform's own stations, and the services for station staff. */
  energy: {
    findGvrOilRecord: [oil.findGvrOilRecord, 'data.records'],
    getPumpDetail: [oil.getPumpDetail, 'data.records'],
    pageEntAccountChangeOut: ['POST energy-app-api/api/v1/entAccount/pageEntAccountChangeOut', 'data.pageInfo.list'], // assumed URL
    pageOwnerAuthorization: [oil.pageOwnerAuthorization, 'data.records'],
    pageSite: [oil.pageSite, 'data.records'],
    pageTransaction: [oil.pageTransaction, 'data.records'],
    pageTransactionByEntIdNew: ['POST energy-app-api/api/v1/Verification/pageTransactionByEntIdNew', 'data.list'],
    pageTransactionRecord: ['POST energy-app-api/api/v1/ent/account/pageTransactionRecord', 'data.pageInfo.list'],
    pageVerification: ['POST energy-app-api/api/v1/ent/verification/pageVerification', 'data.pageInfo.list'], // assumed URL
    pageVerificationDetail: ['GET energy-app-api/api/v1/Verification/pageVerificationDetail', 'data.records'],
    pumpOilManage: ['POST energy-app-api/api/v1/ent/pumpOil/pumpOilManage', 'data.pageInfo.list'],
    queryAccountList: [energy.queryAccountList, 'data.list'],
  },
  expense: {
    pageAlreadyVerifyRecord: [expense.pageAlreadyVerifyRecord, 'data.page.records'],
    pageCostOilRecord: [supply.pageCostOilRecord, 'data.page.records'],
    pageCostVerifyRecord: [expense.pageCostVerifyRecord, 'data.page.list'],
    pageVerifyRecord: [supply.pageVerifyRecord, 'data.page.list'],
    queryInfoByCarNo: [expense.queryInfoByCarNo, 'data'],
    queryListDriver: [expense.queryListDriver, 'data'],
  },
  /** Insurance premiums that are financed by factoring, and the bills for them. */
  factoring: {
    allEnterprise: [logisticsInsuranceApi.allEnterprise, 'data'],
    appPageCustomerBill: ['GET financial-agency-api/agency/customerBill/appPageCustomerBill', 'data.list'],
    appPageTradeTransaction: [logisticsInsuranceApi.appPageTradeTransaction, 'data.pageInfo.list'],
    historyDetail: ['GET financial-agency-api/agency/customerBill/historyDetail', 'data.list'],
    pageApplyRecord: [logisticsInsuranceApi.pageApplyRecord, 'data.list'],
    pageBeSignContract: ['GET contract-platform-enterprise-api/financial/v1/contract/pageBeSignContract', 'data.list'],
    pagePolicy: ['GET insurance-business-api/api/v1/common/insurance/apply/pagePolicy', 'data.list'],
    queryBillDetailThisTime: ['GET financial-agency-api/agency/customerBill/queryBillDetailThisTime', 'data.list'],
    queryPaymentApplyNos: [logisticsInsuranceApi.queryPaymentApplyNos, 'data.list'],
    queryToBePayApply: ['GET insurance-business-api/api/v1/common/insurance/apply/queryToBePayApply', 'data.list'],
  },
  fleet: {
    getAllCarManagementInfo: [fleet.getAllCarManagementInfo, 'data.list'],
    getCarWaybill: ['GET fleet-app-api/api/v1/carManager/getCarWaybill', 'data.list'],
    getEnterpriseCarList: [fleet.getEnterpriseCarList, 'data'],
    getFleetCarWaybill: ['POST fleet-app-api/api/v1/entCarManage/getCarWaybill', 'data.list'],
    getNotBindTrailer: ['GET fleet-app-api/api/v1/carManager/getNotBindTrailer', 'data.list'],
    getPersonalVo: [fleet.getPersonalVo, 'data'],
    listCarExpire: ['GET fleet-app-api/api/v1/entCarManage/listCarExpire', 'data.list'],
    listCarOffline: ['GET fleet-app-api/api/v1/entCarManage/listCarOffline', 'data.list'],
    pageArchivesCarAut: ['GET fleet-app-api/api/v1/carAudit/pageArchivesCarAut', 'data.list'],
    pageArchivesCarEquipment: ['POST fleet-app-api/api/v1/car/equipment/pageArchivesCarEquipment', 'data.list'],
    pageDriverAuditing: ['POST fleet-app-api/api/v1/driverEnt/pageDriverAuditing', 'data.list'],
    pageEntCarTrans: ['POST fleet-app-api/api/v1/carManager/pageEntCarTrans', 'data.pageInfo.list'],
    pageEntOrFleetCar: ['POST fleet-app-api/api/v1/carManager/pageEntOrFleetCar', 'data.pageInfo.list'],
    pageEntOrFleetDriver: ['GET fleet-app-api/api/v1/driverManage/pageEntOrFleetDriver', 'data.list'],
    pageFleetCarStatics: ['POST fleet-app-api/api/v1/carStatistics/pageFleetCarStatics', 'data.list'],
    pageParkingByCarNo: ['GET fleet-app-api/api/v1/monitor/pageParkingByCarNo', 'data.list'],
    /** The company's vehicles, to select one of them. Drivers have their own service for this. */
    companyCarsForDriver: [vehicleConditionReport.queryCarListByEnt, 'data'],
    companyCars: [vehicleConditionReport.vehicleQueryCarListByEnt, 'data'],
    checksOfDriver: [withPost(vehicleConditionReport.pageVehicleReport), 'data.list'],
    companyChecks: [withPost(vehicleConditionReport.vehiclePageVehicleReport), 'data.list'],
  },
  /** PetroChina fuel accounts. */
  fuel: {
    distributionManage: ['POST fuel-app-api/api/v1/userDistribution/distributionManage', 'data.pageInfo.list'],
    pageCarAccount: ['GET fuel-app-api/api/v1/userAccount/pageCarAccount', 'data.pageInfo.list'],
    pageDriverAccount: ['GET fuel-app-api/api/v1/userAccount/pageDriverAccount', 'data.pageInfo.list'],
    pageEntAccountChangeOut: ['POST fuel-app-api/api/v1/entAccount/pageEntAccountChangeOut', 'data.pageInfo.list'], // assumed URL
    pageOilStation: [rebate.pageOilStation, 'data.list'],
    pageRechargeRecord: ['POST fuel-app-api/api/v1/entRecharge/pageRechargeRecord', 'data.pageInfo.list'],
    pageTransfer: ['POST fuel-app-api/api/v1/entTransfer/pageTransfer', 'data.pageInfo.list'], // assumed URL
    pageVerification: ['POST fuel-app-api/api/v1/verification/pageVerification', 'data.pageInfo.list'], // assumed URL
    queryNotRealUserList: [fuel.queryNotRealUserList, 'data.result'],
    queryUserAccountChange: ['POST fuel-app-api/api/v1/userAccount/queryUserAccountChange', 'data.list'],
  },
  insurance: {
    pageApply: ['GET agency-business-api/api/v1/app/insurance/pageApply', 'data.list'],
    // The platform's names for these two services are the opposite of what the services return.
    applicationsToQuote: ['GET agency-business-api/api/v1/app/insurance/companyPageQuotedApply', 'data.list'],
    quotationsDone: ['GET agency-business-api/api/v1/app/insurance/companyPageNotQuoted', 'data.list'],
    applicationsToInsure: ['GET agency-business-api/api/v1/app/insurance/companyPageInsuranceTakeList', 'data.list'],
    insuredApplications: ['GET agency-business-api/api/v1/app/insurance/companyPageInsuranceTakeRecord', 'data.list'],
  },
  /** Loans of companies and drivers. */
  lendiva: {
    pageDriverApplyList: [lendivaTable.pageDriverApplyList, 'data.list'],
    pageLendivaApplyRepay: [lendivaTable.pageLendivaApplyRepay, 'data.list'],
    pageMyLendivaApply: [lendivaDriverTable.pageMyLendivaApply, 'data.list'],
    queryDriverCurrentBeRepayBillList: [lendivaDriverTable.queryDriverCurrentBeRepayBillList, 'data.list'],
    queryDriverPayedBillList: [lendivaDriverTable.queryDriverPayedBillList, 'data.list'],
    queryLogisticsBillList: [lendivaTable.queryLogisticsBillList, 'data.pageInfo.list'],
  },
  message: {
    pageTodo: ['GET user-app-api/api/v1/todo/pageTodo', 'data.list'],
    queryMessageList: ['GET message-platform-api/api/v1/message/platform/queryMessageList', 'data.list'],
  },
  /** Fuel accounts of a company's organisations. */
  organisation: {
    distributionManage: [rebate.distributionManage, 'data.pageInfo.list'],
    pageOrganization: ['GET fuel-app-api/api/v1/organization/pageOrganization', 'data.list'],
    pageOrganizationAccountChange: [
      'POST fuel-app-api/api/v1/organization/pageOrganizationAccountChange',
      'data.pageInfo.list',
    ], // assumed URL
    pageUserAccount: ['GET fuel-app-api/api/v1/organizationUserAccount/pageUserAccount', 'data.list'],
    pageVerification: ['POST fuel-app-api/api/v1/organizationVerification/pageVerification', 'data.pageInfo.list'], // assumed URL
    queryUserAccountChange: ['GET fuel-app-api/api/v1/organizationUserAccount/queryUserAccountChange', 'data.list'],
  },
  repair: {
    alreadyVerification: [
      'POST repair-app-api//api/v1/repair/alreadyVerification',
      'data.verificationRecordListVOS.list',
    ], // sic
    pageDriverTransaction: [repair.pageDriverTransaction, 'data.records'],
    pageOilEmpower: [repair.pageOilEmpower, 'data.records'],
    pageOwnerAuthorization: [repair.pageOwnerAuthorization, 'data.records'],
    pageTransaction: [repair.pageTransaction, 'data.records'],
    queryStation: [repair.queryStation, 'data'],
    queryUserAccountChange: [withPost(repair.queryUserAccountChange), 'data.list'],
    waitVerification: ['POST repair-app-api/api/v1/repair/waitVerification', 'data.verificationRecordListVOS.list'],
  },
  /** A salesman's customers and routes, and a company's orders. */
  salesman: {
    pageGoodsSource: [salesman.pageGoodsSource, 'data.list'],
    pageOrder: [salesman.pageOrder, 'data.list'],
    pageOwner: [salesman.pageOwner, 'data.list'],
    pageOwnerAddress: [salesman.pageOwnerAddress, 'data.list'],
    pageRoad: [salesman.pageRoad, 'data.records'],
  },
  shell: {
    distributionManage: ['POST energy-oil-app/api/v1/userDistribution/distributionManage', 'data.pageInfo.list'],
    pageCarAccount: [energy.pageCarAccount, 'data.pageInfo.list'],
    pageDriverAccount: [energy.pageDriverAccount, 'data.pageInfo.list'],
    pageDriverVerification: [
      'POST energy-oil-core/api/v1/verification/pageVerification',
      'data.verificationRecordListVOS.list',
    ], // assumed URL
    pageEntAccountChangeOut: ['POST energy-oil-app/api/v1/entAccount/pageEntAccountChangeOut', 'data.pageInfo.list'],
    pageOilStation: ['POST energy-oil-core/api/v1/station/pageOilStation', 'data.list'],
    pageRechargeRecord: ['GET energy-oil-app/api/v1/bossAccount/pageRechargeRecord', 'data.bossRechargeVOList.list'],
    pageTransfer: ['POST energy-oil-app/api/v1/entTransfer/pageTransfer', 'data.pageInfo.list'], // assumed URL
    pageVerification: [
      'POST energy-oil-app/api/v1/verification/pageVerification',
      'data.verificationRecordListVOS.list',
    ],
    queryUserAccountChange: ['POST energy-oil-app/api/v1/userAccount/queryUserAccountChange', 'data.list'],
  },
  /** Cargo sources, waybills, and payments for them. */
  supply: {
    pageCarOwnerWaybillDriver: [supply.pageCarOwnerWaybillDriver, 'data.list'],
    pageCyOrderSource: ['GET supply-app-api/api/v1/orderSource/pageCyOrderSource', 'data.list'],
    pageDriverWaybill: ['GET supply-app-api/api/v1/supply/driver/pageDriverWaybill', 'data.pageInfo.list'],
    pageReport: ['GET supply-app-api/api/v1/waybillAbnormalReport/pageReport', 'data.list'],
    pageSourceOrderWaybill: ['POST supply-app-api/api/v1/orderSource/pageSourceOrderWaybill', 'data.list'], // assumed URL
    pageSourceOrderWaybillByPublishEnterprise: [
      'POST supply-app-api/api/v1/orderSource/pageSourceOrderWaybillByPublishEnterprise',
      'data.pageInfo.list',
    ],
    pageMineAndEnterpriseWaybillSource: [supply.pageMineAndEnterpriseWaybillSource, 'data.list'],
    pageRecommendList: [dispatch.immediateSendCar, 'data.lisr'], // sic
    pageTransportCapacityListNew: [supply.pageTransportCapacityListNew, 'data.transportCapacity.result'],
    pageTransportCapacityAndStatistics: [
      'GET supply-app-api/api/v1/legal/waybill/pageTransportCapacityAndStatistics',
      'data.data.result',
    ],
    pageWayBillAndStatisticsAll: [
      'POST supply-app-api/api/v1/legal/waybill/pageWayBillAndStatisticsAll',
      'data.pageInfo.list',
    ],
    pageWaybillFreightBill: ['POST supply-app-api/api/v1/settlement/pageWaybillFreightBill', 'data.list.list'], // assumed URL
    pageWaybillServiceBill: ['POST supply-app-api/api/v1/settlement/pageWaybillServiceBill', 'data.list.list'],
    pageWaybillSource: ['POST supply-app-api/api/v1/orderSource/pageWaybillSource', 'data.list'],
    queryWaybillFreight: [
      'GET supply-app-api/api/v1/legal/contractOrder/queryWaybillFreight',
      'data.waybillAppVOList.list',
    ],
    queryWaybillService: [
      'GET supply-app-api/api/v1/legal/contractOrder/queryWaybillService',
      'data.waybillAppVOList.list',
    ],
    sourceHall: ['POST supply-app-api/api/v1/source/sourceHall', 'data.list'],
    userLogined: [user.userLogined, 'data'],
    waybillsOfFreightBill: ['GET supply-app-api/api/v1/orderSource/pageWaybillCostById', 'data.list.list'],
    waybillsOfServiceBill: ['GET supply-app-api/api/v1/settlement/pageWaybillCostById', 'data.list.list'],
  },
  trade: {
    getAllianceOrders: [allianceOrder.getAllianceOrders, 'data.result'],
    getGoodsCar: [truck.getGoodsCar, 'data.list'],
    orderPage: [order.orderPage, 'data.result'],
    pageConsignment: [consignment.pageConsignment, 'data.list'],
    pageShopInfo: ['GET market-app-api/api/v1/shopInfo/pageShopInfo', 'data.list'], // assumed URL
  },
  /** Watermark photos that were taken earlier: the driver's own, and those of a vehicle. */
  watermarkPhotos: {
    ofCar: ['GET fleet-app-api/api/v1/costVerifyRecord/pageDriverPictureInfo', 'data.list'],
    ofDriver: ['GET supply-app-api/api/v1/driverPictureInfo/pageDriverPictureInfo', 'data.list'],
  },
  /** Fuel sold by the ton. */
  wholesale: {
    contractList: [wholesale.contractList, 'data'],
    listTransportDriver: ['GET wholesale-app-api/api/v1/transportDriver/listTransportDriver', 'data'],
    pageCustomerAddress: ['GET wholesale-app-api/api/v1/customerAddress/pageCustomerAddress', 'data.list'],
    pageInquiry: ['GET wholesale-app-api/api/v1/inquiry/pageInquiry', 'data.list'], // assumed URL
    pageSale: ['GET wholesale-app-api/api/v1/sale/pageSale', 'data.list'],
    pageTake: ['GET wholesale-app-api/api/v1/take/pageTake', 'data.list'],
  },
} as const satisfies Record<string, Record<string, ListEndpoint>>;

/**
 * Takes the row type from what a declared service returns: a service declared as `(params: P) =>
 * Car[]` gives `Car`. The `never[]` arguments let a function with any parameter list match,
 * because only the result matters here, and `readonly` accepts both mutable and readonly arrays. A
 * service that returns something other than an array, such as a single object or a promise of an
 * array, gives `never`, so its list has no usable row type. With overloads, TypeScript infers from
 * the last signature alone, which is why `SourceOf` tests for overloads before it uses this type.
 */
type RowOf<Service> = Service extends (...args: never[]) => readonly (infer Row)[] ? Row : never;
/**
 * Chooses one of three results for a key such as `fleet.pageEntOrFleetCar`. A key that
 * `ListServices` lacks gives the last object type, and a key with overloads gives the first one,
 * because merged interfaces turn two declarations of the same method into overloads. Otherwise the
 * result is a `ListSource` with the row and parameter types of that key. The outer test has to
 * come first, since `ListServices[Key]` is a valid lookup only once `Key` is known to be one of
 * its keys. The error objects do not fail here: they show up where a page uses the list as a
 * `ListSource`, with the message visible in the type.
 */
type SourceOf<Key extends string> = Key extends keyof ListServices
  ? IsOverloaded<ListServices[Key]> extends true
    ? { error: 'Two files declare this list. Delete one of the declarations' }
    : ListSource<RowOf<ListServices[Key]>, ListParams<Key>>
  : { error: 'Declare this list in an apiTypes.ts' };
/**
 * Mirrors `listEndpoints` level by level, so a new entry there appears here without further edits,
 * but it still needs its declaration in `ListServices`. For the group `fleet` and the name
 * `companyCars`, the key passed on is `fleet.companyCars`. The group prefix keeps equal names
 * apart: `pageVerification` exists in `energy`, `fuel`, `organisation` and `shell`, and each of
 * them can have its own rows and parameters. `Name & string` is needed because the compiler does
 * not take a nested `keyof` to be strings only, and a template literal type does not accept
 * symbols.
 */
type Lists = {
  readonly [Group in keyof typeof listEndpoints]: {
    readonly [Name in keyof (typeof listEndpoints)[Group]]: SourceOf<`${Group}.${Name & string}`>;
  };
};

/**
 * Splits the endpoint with `parseEndpoint` and passes on only the verb and the path; the row path
 * goes through unchanged. For example, `fleet.pageEntCarTrans` becomes an object whose `url` is
 * the path ending in `carManager/pageEntCarTrans`, whose `methods` is the verb POST, and whose
 * `dataPropsName` is `data.pageInfo.list`. Entries made by `withPost` are parsed a second time
 * here, so that function has to return a complete endpoint and not just a path. The result is a
 * `ListSource` without specific row or parameter types, which `Lists` adds later. The property
 * names must stay as they are, because pages spread the object into the list view as props.
 */
function toListSource([endpoint, dataPropsName]: ListEndpoint): ListSource {
  const { verb, path } = parseEndpoint(endpoint);
  return { url: path, methods: verb, dataPropsName };
}
/**
 * Converts one group and keeps its entry names, so `{ companyCars: [endpoint, 'data'] }` becomes
 * `{ companyCars: { url, methods, dataPropsName: 'data' } }`. An empty group would give an empty
 * object. `Object.fromEntries` returns a type with plain string keys, so the literal names are
 * lost to the compiler at this point, and the final cast to `Lists` through `unknown` brings them
 * back. That cast is not checked: if this function renamed, dropped or nested entries differently,
 * the code would still compile and pages would get `undefined` at run time. Change the mapping
 * here and the mapped type `Lists` together.
 */
const toListSources = (table: Record<string, ListEndpoint>) =>
  Object.fromEntries(Object.entries(table).map(([name, listEndpoint]) => [name, toListSource(listEndpoint)]));

/**
 * The services for list pages, used as `<QVListView {...lists.fleet.pageEntOrFleetCar} … />`. None of them changes
 * data. They are not in `api`, so that the app can start without loading them.
 */
export const lists = Object.fromEntries(
  Object.entries(listEndpoints).map(([group, table]) => [group, toListSources(table)]),
) as unknown as Lists;
