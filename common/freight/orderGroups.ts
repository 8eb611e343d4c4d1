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
  ['roadId', 'roadName', 'standardTime', 'operateCost', 'axisNumber', 'expectedCost'],
  ['goodsTypeId', 'goodsTypeName'],
  ['packagingTypeId', 'packagingTypeName'],
  ['weightUnit', 'weight'],
  ['freightUnit', 'freightConsignorPer', 'freightCarownerPer', 'freightDriverPer'],
  ['deductibleMode', 'deductibleNum', 'deductibleUnit'],
  ['lossesUnit', 'lossesAmount'],
] as const;
