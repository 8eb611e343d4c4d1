export { freshAnnexes, sentAnnexes, tellMissing } from './annexes';
export { AnnexFields } from './AnnexFields';
export { ExampleTile } from './ExampleTile';
export { FieldTitle } from './FieldTitle';
export { FigureField } from './FigureField';
export { PointHead } from './PointHead';
export {
  type AnnexItem,
  configCodeOf,
  isVideo,
  kindOf,
  needsWeights,
  pointOf,
  type ReceiptCard,
  type ReceiptGuide,
  type ReceiptRecord,
  storedItems,
  takesVouchers,
  withFiles,
} from './records';
export { annexRows } from './annexRows';
export { useAnnexes } from './useAnnexes';
export { useCorrections } from './useCorrections';
export { VoucherField } from './VoucherField';
export { WeightFields } from './WeightFields';
export { isCounted, missingFiles, netNameOf, netOf, weightProblem, weightUnitOf, withTare } from './weights';
