export { createAnnexItems, showMissingItems, toReportItems } from './annexes';
export { AnnexFields } from './AnnexFields';
export { ExampleTile } from './ExampleTile';
export { FieldTitle } from './FieldTitle';
export { NumberField } from './NumberField';
export { PlaceHeader } from './PlaceHeader';
export {
  addFiles,
  type AnnexItem,
  configCodeOf,
  hasVouchers,
  isVideoItem,
  itemTypeOf,
  needsWeights,
  placeTypeOf,
  type ReceiptCard,
  type ReceiptGuide,
  type ReceiptRecord,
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
  isCountedGoods,
  netWeightLabelOf,
  validateWeights,
  weightUnitOf,
  withZeroTare,
} from './weights';
