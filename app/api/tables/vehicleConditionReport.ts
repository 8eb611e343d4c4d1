import type { ServiceTable } from '../endpoint';

/** Reports on the condition of vehicles. Companies can require them at fixed intervals, such as every week. */
export const vehicleConditionReport = {
  queryCarByDriverList: 'GET fleet-app-api/api/v1/driver/queryCarByDriverList',
  queryCarListByEnt: 'GET fleet-app-api/api/v1/driver/queryCarListByEnt',
  addVehicleReport: 'POST fleet-app-api/api/v1/driver/addVehicleReport',
  addVehicleReportEnterprise: 'POST fleet-app-api/api/v1/vehicleReport/addVehicleReport',
  pageVehicleReport: 'GET fleet-app-api/api/v1/driver/pageVehicleReport',
  vehicleDetail: 'GET fleet-app-api/api/v1/driver/vehicleDetail',
  vehiclePageVehicleReport: 'GET fleet-app-api/api/v1/vehicleReport/pageVehicleReport',
  vehicleQueryCarListByEnt: 'GET fleet-app-api/api/v1/vehicleReport/queryCarListByEnt',
  vehicleConfigList: 'GET fleet-app-api/api/v1/driver/vehicleConfigList',
  vehicleConfigAllList: 'GET fleet-app-api/api/v1/driver/vehicleConfigAllList',
  configItemList: 'GET fleet-app-api/api/v1/driver/configItemList',
} as const satisfies ServiceTable;
