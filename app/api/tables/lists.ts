import { addressOf, type Line, listOf, type ListSource, type Table } from '../line';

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

/** A service that answers a list by POST, and by GET who asks it alone. */
const byPost = (line: Line): Line => `POST ${addressOf(line).path}`;

const lines = {
  /** Contracts of companies, customers and drivers. */
  contract: {
    pageFindMyContracts: 'GET contract-api/api/v1/contract/pageFindMyContracts',
    listDepartmentEnableList: salesman.listDepartmentEnableList,
    pageLogistics: salesman.pageLogistics,
    pageContract: 'GET contract-gateway-app/api/v1/transport/pageContract',
    queryAdjustPriceList: 'GET contract-gateway-app/api/v1/transport/queryAdjustPriceList',
  },
  /** Fuel accounts at the platform's own stations, and the stations' side. */
  energy: {
    findGvrOilRecord: oil.findGvrOilRecord,
    getPumpDetail: oil.getPumpDetail,
    pageEntAccountChangeOut: 'POST energy-app-api/api/v1/entAccount/pageEntAccountChangeOut', // derived
    pageOwnerAuthorization: oil.pageOwnerAuthorization,
    pageSite: oil.pageSite,
    pageTransaction: oil.pageTransaction,
    pageTransactionByEntIdNew: 'POST energy-app-api/api/v1/Verification/pageTransactionByEntIdNew',
    pageTransactionRecord: 'POST energy-app-api/api/v1/ent/account/pageTransactionRecord',
    pageVerification: 'POST energy-app-api/api/v1/ent/verification/pageVerification', // derived
    pageVerificationDetail: 'GET energy-app-api/api/v1/Verification/pageVerificationDetail',
    pumpOilManage: 'POST energy-app-api/api/v1/ent/pumpOil/pumpOilManage',
    queryAccountList: energy.queryAccountList,
  },
  /** What drivers spent, and its review. */
  expense: {
    pageAlreadyVerifyRecord: expense.pageAlreadyVerifyRecord,
    pageCostOilRecord: supply.pageCostOilRecord,
    pageCostVerifyRecord: expense.pageCostVerifyRecord,
    pageVerifyRecord: supply.pageVerifyRecord,
    queryInfoByCarNo: expense.queryInfoByCarNo,
    queryListDriver: expense.queryListDriver,
  },
  /** Premiums paid by factoring, and the bills for them. */
  factoring: {
    allEnterprise: logisticsInsuranceApi.allEnterprise,
    appPageCustomerBill: 'GET financial-agency-api/agency/customerBill/appPageCustomerBill',
    appPageTradeTransaction: logisticsInsuranceApi.appPageTradeTransaction,
    historyDetail: 'GET financial-agency-api/agency/customerBill/historyDetail',
    pageApplyRecord: logisticsInsuranceApi.pageApplyRecord,
    pageBeSignContract: 'GET contract-platform-enterprise-api/financial/v1/contract/pageBeSignContract',
    pagePolicy: 'GET insurance-business-api/api/v1/common/insurance/apply/pagePolicy',
    queryBillDetailThisTime: 'GET financial-agency-api/agency/customerBill/queryBillDetailThisTime',
    queryPaymentApplyNos: logisticsInsuranceApi.queryPaymentApplyNos,
    queryToBePayApply: 'GET insurance-business-api/api/v1/common/insurance/apply/queryToBePayApply',
  },
  /** Vehicles, drivers and devices. */
  fleet: {
    getAllCarManagementInfo: fleet.getAllCarManagementInfo,
    getCarWaybill: 'GET fleet-app-api/api/v1/carManager/getCarWaybill',
    getEnterpriseCarList: fleet.getEnterpriseCarList,
    getFleetCarWaybill: 'POST fleet-app-api/api/v1/entCarManage/getCarWaybill',
    getNotBindTrailer: 'GET fleet-app-api/api/v1/carManager/getNotBindTrailer',
    getPersonalVo: fleet.getPersonalVo,
    listCarExpire: 'GET fleet-app-api/api/v1/entCarManage/listCarExpire',
    listCarOffline: 'GET fleet-app-api/api/v1/entCarManage/listCarOffline',
    pageArchivesCarAut: 'GET fleet-app-api/api/v1/carAudit/pageArchivesCarAut',
    pageArchivesCarEquipment: 'POST fleet-app-api/api/v1/car/equipment/pageArchivesCarEquipment',
    pageDriverAuditing: 'POST fleet-app-api/api/v1/driverEnt/pageDriverAuditing',
    pageEntCarTrans: 'POST fleet-app-api/api/v1/carManager/pageEntCarTrans',
    pageEntOrFleetCar: 'POST fleet-app-api/api/v1/carManager/pageEntOrFleetCar',
    pageEntOrFleetDriver: 'GET fleet-app-api/api/v1/driverManage/pageEntOrFleetDriver',
    pageFleetCarStatics: 'POST fleet-app-api/api/v1/carStatistics/pageFleetCarStatics',
    pageParkingByCarNo: 'GET fleet-app-api/api/v1/monitor/pageParkingByCarNo',
    /** What a driver may pick for his check, and what a reviewer may. */
    carsOfDriver: vehicleConditionReport.queryCarListByEnt,
    carsOfReviewer: vehicleConditionReport.vehicleQueryCarListByEnt,
    checksOfDriver: byPost(vehicleConditionReport.pageVehicleReport),
    checksOfReviewer: byPost(vehicleConditionReport.vehiclePageVehicleReport),
  },
  /** Fuel accounts at PetroChina, also those of organisations below a company. */
  fuel: {
    distributionManage: 'POST fuel-app-api/api/v1/userDistribution/distributionManage',
    pageCarAccount: 'GET fuel-app-api/api/v1/userAccount/pageCarAccount',
    pageDriverAccount: 'GET fuel-app-api/api/v1/userAccount/pageDriverAccount',
    pageEntAccountChangeOut: 'POST fuel-app-api/api/v1/entAccount/pageEntAccountChangeOut', // derived
    pageOilStation: rebate.pageOilStation,
    pageRechargeRecord: 'POST fuel-app-api/api/v1/entRecharge/pageRechargeRecord',
    pageTransfer: 'POST fuel-app-api/api/v1/entTransfer/pageTransfer', // derived
    pageVerification: 'POST fuel-app-api/api/v1/verification/pageVerification', // derived
    queryNotRealUserList: fuel.queryNotRealUserList,
    queryUserAccountChange: 'POST fuel-app-api/api/v1/userAccount/queryUserAccountChange',
  },
  insurance: {
    pageApply: 'GET agency-business-api/api/v1/app/insurance/pageApply',
    // The platform's names of these two say the opposite of what it answers.
    quotationsWaiting: 'GET agency-business-api/api/v1/app/insurance/companyPageQuotedApply',
    quotationsDone: 'GET agency-business-api/api/v1/app/insurance/companyPageNotQuoted',
    applicationsWaiting: 'GET agency-business-api/api/v1/app/insurance/companyPageInsuranceTakeList',
    applicationsDone: 'GET agency-business-api/api/v1/app/insurance/companyPageInsuranceTakeRecord',
  },
  /** Loans of companies and drivers. */
  lendiva: {
    pageDriverApplyList: lendivaTable.pageDriverApplyList,
    pageLendivaApplyRepay: lendivaTable.pageLendivaApplyRepay,
    pageMyLendivaApply: lendivaDriverTable.pageMyLendivaApply,
    queryDriverCurrentBeRepayBillList: lendivaDriverTable.queryDriverCurrentBeRepayBillList,
    queryDriverPayedBillList: lendivaDriverTable.queryDriverPayedBillList,
    queryLogisticsBillList: lendivaTable.queryLogisticsBillList,
  },
  message: {
    pageTodo: 'GET user-app-api/api/v1/todo/pageTodo',
    queryMessageList: 'GET message-platform-api/api/v1/message/platform/queryMessageList',
  },
  /** Fuel accounts of organisations below a company. */
  organisation: {
    distributionManage: rebate.distributionManage,
    pageOrganization: 'GET fuel-app-api/api/v1/organization/pageOrganization',
    pageOrganizationAccountChange: 'POST fuel-app-api/api/v1/organization/pageOrganizationAccountChange', // derived
    pageUserAccount: 'GET fuel-app-api/api/v1/organizationUserAccount/pageUserAccount',
    pageVerification: 'POST fuel-app-api/api/v1/organizationVerification/pageVerification', // derived
    queryUserAccountChange: 'GET fuel-app-api/api/v1/organizationUserAccount/queryUserAccountChange',
  },
  repair: {
    alreadyVerification: 'POST repair-app-api//api/v1/repair/alreadyVerification', // sic
    pageDriverTransaction: repair.pageDriverTransaction,
    pageOilEmpower: repair.pageOilEmpower,
    pageOwnerAuthorization: repair.pageOwnerAuthorization,
    pageTransaction: repair.pageTransaction,
    queryStation: repair.queryStation,
    queryUserAccountChange: byPost(repair.queryUserAccountChange),
    waitVerification: 'POST repair-app-api/api/v1/repair/waitVerification',
  },
  /** A salesman's customers and routes, and the orders of a company. */
  salesman: {
    pageGoodsSource: salesman.pageGoodsSource,
    pageOrder: salesman.pageOrder,
    pageOwner: salesman.pageOwner,
    pageOwnerAddress: salesman.pageOwnerAddress,
    pageRoad: salesman.pageRoad,
  },
  /** Fuel accounts at Shell. */
  shell: {
    distributionManage: 'POST energy-oil-app/api/v1/userDistribution/distributionManage',
    pageCarAccount: energy.pageCarAccount,
    pageDriverAccount: energy.pageDriverAccount,
    pageDriverVerification: 'POST energy-oil-core/api/v1/verification/pageVerification', // derived
    pageEntAccountChangeOut: 'POST energy-oil-app/api/v1/entAccount/pageEntAccountChangeOut',
    pageOilStation: 'POST energy-oil-core/api/v1/station/pageOilStation',
    pageRechargeRecord: 'GET energy-oil-app/api/v1/bossAccount/pageRechargeRecord',
    pageTransfer: 'POST energy-oil-app/api/v1/entTransfer/pageTransfer', // derived
    pageVerification: 'POST energy-oil-app/api/v1/verification/pageVerification',
    queryUserAccountChange: 'POST energy-oil-app/api/v1/userAccount/queryUserAccountChange',
  },
  /** Cargo that is shared out, waybills, and what is paid for them. */
  supply: {
    pageCarOwnerWaybillDriver: supply.pageCarOwnerWaybillDriver,
    pageCyOrderSource: 'GET supply-app-api/api/v1/orderSource/pageCyOrderSource',
    pageDriverWaybill: 'GET supply-app-api/api/v1/supply/driver/pageDriverWaybill',
    pageReport: 'GET supply-app-api/api/v1/waybillAbnormalReport/pageReport',
    pageSourceOrderWaybill: 'POST supply-app-api/api/v1/orderSource/pageSourceOrderWaybill', // derived
    pageSourceOrderWaybillByPublishEnterprise:
      'POST supply-app-api/api/v1/orderSource/pageSourceOrderWaybillByPublishEnterprise',
    pageMineAndEnterpriseWaybillSource: supply.pageMineAndEnterpriseWaybillSource,
    pageRecommendList: dispatch.immediateSendCar,
    pageTransportCapacityListNew: supply.pageTransportCapacityListNew,
    pageTransportCapacityAndStatistics: 'GET supply-app-api/api/v1/legal/waybill/pageTransportCapacityAndStatistics',
    pageWayBillAndStatisticsAll: 'POST supply-app-api/api/v1/legal/waybill/pageWayBillAndStatisticsAll',
    pageWaybillFreightBill: 'POST supply-app-api/api/v1/settlement/pageWaybillFreightBill', // derived
    pageWaybillServiceBill: 'POST supply-app-api/api/v1/settlement/pageWaybillServiceBill',
    pageWaybillSource: 'POST supply-app-api/api/v1/orderSource/pageWaybillSource',
    queryWaybillFreight: 'GET supply-app-api/api/v1/legal/contractOrder/queryWaybillFreight',
    queryWaybillService: 'GET supply-app-api/api/v1/legal/contractOrder/queryWaybillService',
    sourceHall: 'POST supply-app-api/api/v1/source/sourceHall',
    userLogined: user.userLogined,
    waybillsOfFreightBill: 'GET supply-app-api/api/v1/orderSource/pageWaybillCostById',
    waybillsOfServiceBill: 'GET supply-app-api/api/v1/settlement/pageWaybillCostById',
  },
  trade: {
    getAllianceOrders: allianceOrder.getAllianceOrders,
    getGoodsCar: truck.getGoodsCar,
    orderPage: order.orderPage,
    pageConsignment: consignment.pageConsignment,
    pageShopInfo: 'GET market-app-api/api/v1/shopInfo/pageShopInfo', // derived
  },
  /** Earlier photos of the watermark camera: the driver's own, and those of one vehicle. */
  waterPhotos: {
    ofCar: 'GET fleet-app-api/api/v1/costVerifyRecord/pageDriverPictureInfo',
    ofDriver: 'GET supply-app-api/api/v1/driverPictureInfo/pageDriverPictureInfo',
  },
  /** Fuel by the ton. */
  wholesale: {
    contractList: wholesale.contractList,
    listTransportDriver: 'GET wholesale-app-api/api/v1/transportDriver/listTransportDriver',
    pageCustomerAddress: 'GET wholesale-app-api/api/v1/customerAddress/pageCustomerAddress',
    pageInquiry: 'GET wholesale-app-api/api/v1/inquiry/pageInquiry', // derived
    pageSale: 'GET wholesale-app-api/api/v1/sale/pageSale',
    pageTake: 'GET wholesale-app-api/api/v1/take/pageTake',
  },
} as const satisfies Record<string, Table>;

type Lists = { readonly [Group in keyof typeof lines]: { readonly [Name in keyof (typeof lines)[Group]]: ListSource } };

const sourcesOf = (table: Table) =>
  Object.fromEntries(Object.entries(table).map(([name, line]) => [name, listOf(line)]));

/**
 * What the lists of screens ask: `<QVListView {...lists.fleet.pageEntOrFleetCar} … />`. They only read. Apart from the
 * tables that make up `api`, for the first screen needs none of them.
 */
export const lists = Object.fromEntries(
  Object.entries(lines).map(([group, table]) => [group, sourcesOf(table)]),
) as unknown as Lists;
