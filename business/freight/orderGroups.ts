const line = [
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
const run = ['expectedCost', 'axisNumber', 'expectedEmptyMileage', 'expectedLoadMileage'] as const;

/** The fields of an order that depend on its places: the route line, the mileage and the cost. */
export const wayOfOrder = [...line, ...run];

/**
 * Groups of order fields that only make sense together, such as a weight and its unit. If the first field of a group,
 * here the unit, differs between the form and the platform's order, `changesOnto` takes the whole group from one of
 * them instead of mixing both.
 */
export const orderGroups = [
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
  line,
  run,
  ['goodsTypeId', 'goodsTypeName'],
  ['packagingTypeId', 'packagingTypeName'],
  ['weightUnit', 'weight'],
  ['freightUnit', 'freightConsignorPer', 'freightCarownerPer', 'freightDriverPer'],
  ['deductibleMode', 'deductibleNum', 'deductibleUnit'],
  ['lossesUnit', 'lossesAmount'],
] as const;
