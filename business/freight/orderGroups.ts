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
 * Groups of order fields that only make sense together. `changesOnto` compares the first field of each group. For
 * example, if the weight units in the form and in the platform's order differ, unit and weight are both taken from the
 * form, or both from the platform's order.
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
