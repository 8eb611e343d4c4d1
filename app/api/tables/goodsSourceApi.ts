import type { ServiceTable } from '../endpoint';

import { salesman } from './salesman';

/**
 * Cargo sources, and lookup tables for them, such as the types of cargo and trucks. More services for cargo sources are
 * in `supply`.
 */
export const goodsSourceApi = {
  fetchSupplyType: 'GET supply-api/api/v1/supply/pageSupplyType',
  fetchTruckTypes: 'GET supply-api/api/v1/owner/getTruckTypes',
  fetchTruckLengths: 'GET supply-api/api/v1/owner/getTruckLengths',
  fetchRemarks: 'GET supply-api/api/v1/owner/getRemarks',
  fetchSupplyTypes: 'GET supply-api/api/v1/owner/getSupplyTypes',
  fetchPackagingTypes: 'GET supply-api/api/v1/owner/getPackagingTypes',
  fetchPublishSupply: 'POST supply-api/api/v1/owner/publishSupply',
  fetchSupplyDetails: 'GET supply-api/api/v1/owner/supplyDetails',
  allGoods: 'GET supply-api/api/v1/supply/dict/allGoods',
  allPackageType: 'GET supply-api/api/v1/supply/dict/allPackageType',
  findPackageTypeByGoodsTypeId: 'GET supply-api/api/v1/supply/dict/findPackageTypeByGoodsTypeId/{goodsTypeId}',
  fetchUnitList: salesman.unitList,
  allTransportType: 'GET supply-api/api/v1/supply/dict/allTransportType',
  createGoodsSource: 'POST supply-api/api/v1/consignor/goodsSource/createGoodsSource',
  updateGoodsSource: 'POST supply-api/api/v1/consignor/goodsSource/updateGoodsSource',
  findBySourceId: 'GET supply-api/api/v1/consignor/goodsSource/findBySourceId/{sourceId}',
  getTruckType: 'GET supply-api/api/v1/consignor/goodsSource/getTruckType',
} as const satisfies ServiceTable;
