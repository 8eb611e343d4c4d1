import { lossFieldGroups } from './losses';

const roadFields = [
  'roadId',
  'roadName',
  'standardTime',
  'operateCost',
  'axisNumber',
  'expectedCost',
  'mileage',
  'oilConsumption',
  'roadAddressFromToId',
  'roadAddressFromToDetail',
] as const;
const tripFields = ['expectedCost', 'axisNumber', 'expectedEmptyMileage', 'expectedLoadMileage'] as const;

/** The fields of an order that depend on its places: the route line, the mileage and the cost. */
export const orderRouteFields = [...roadFields, ...tripFields];

/**
 * Groups of order fields that only make sense together, such as a weight and its unit. The first field of each group
 * has a special role: see `mergeChanges`.
 */
export const orderFieldGroups = [
  [
    'custId',
    'custName',
    'custType',
    'businessName',
    'businessMobile',
    'followerVOList',
    'contractNo',
    'contractName',
    'sourceId',
    'sourceCode',
  ],
  roadFields,
  tripFields,
  ['goodsTypeId', 'goodsTypeName'],
  ['packagingTypeId', 'packagingTypeName'],
  ['weightUnit', 'weight'],
  ['freightUnit', 'freightConsignorPer', 'freightCarownerPer', 'freightDriverPer'],
  ['deductibleMode', 'deductibleNum', 'deductibleUnit'],
  ...lossFieldGroups,
] as const;
