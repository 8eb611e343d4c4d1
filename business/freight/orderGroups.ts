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

/** What an order has for its places: the route line, the miles and their cost. */
export const wayOfOrder = [...line, ...run];

/** Fields of an order that mean something only together, the deciding one first: see `changesOnto`. */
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
