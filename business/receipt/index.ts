export { createAnnexItems, toReportItems, warnIfItemsMissing } from './annexes';
export { AnnexFields } from './AnnexFields';
export { ExampleTile } from './ExampleTile';
export { FieldTitle } from './FieldTitle';
export { NumberField } from './NumberField';
export { PlaceHeader } from './PlaceHeader';
export {
  type AnnexItem,
  cardFieldsWith,
  configCodeOf,
  isCargoSourceReport,
  isVideoItem,
  itemTypeOf,
  mergeFileIds,
  needsWeights,
  placeTypeOf,
  type ReceiptCardData,
  type ReceiptRecord,
  type ReceiptRequirements,
  toStoredItems,
} from './records';
export { toAnnexRows } from './toAnnexRows';
export { useAnnexItems } from './useAnnexItems';
export { useCorrections } from './useCorrections';
export { VoucherField } from './VoucherField';
export { WeightFields } from './WeightFields';
export {
  calculateNetWeight,
  getMissingFileMessages,
  isUnweighedGoods,
  netWeightLabelOf,
  validateWeights,
  weightUnitNameOf,
  withoutTypedZeroTare,
  withZeroTareIfUnweighed,
} from './weights';
