export {
  type AddressKind,
  createAddress,
  type FreightAddress,
  type FreightAddresses,
  regionOf,
  type StoredOrderAddress,
  toNumberedAddresses,
  toPlaceFields,
  withContactFields,
} from './addresses';
export type {
  AxleOption,
  PackagingOptions,
  PackagingType,
  RegionIds,
  RoadEndpoint,
  TransportOrder,
  TransportOrderRow,
} from './apiTypes';
export { CustTypeTag } from './CustTypeTag';
export { CustInfoModal } from './CustInfoModal';
export { type OilStandardFields, validateOilStandard, withRoad } from './oilStandard';
export { OilStandardSection } from './OilStandardSection';
export { formatRoadName, type Road, type RoadFields, toRoadFields, toSelectedRoadFields } from './road';
export {
  confirmOrderCancellation,
  isCancellableOrder,
  isOpenOrder,
  openNewOrder,
  openOrderCopy,
  openOrderEditor,
} from './orderActions';
export { orderFieldGroups } from './orderFieldGroups';
export { validateOrder } from './validateOrder';
export { OrderAddressSection } from './OrderAddressSection';
export { PlaceFields } from './PlaceFields';
export { PlaceLine } from './PlaceLine';
export { TrailerSwitch } from './TrailerSwitch';
export { useRoadSearch } from './useRoadSearch';
export { useTransportOrderForm } from './useTransportOrderForm';
export { useAddressRoadSearch } from './useAddressRoadSearch';
export { useSheets } from './useSheets';
export { usePlacesForm } from './usePlacesForm';
export { useExpectedCost } from './useExpectedCost';
export { formatPriceUnit, getPriceChanges, saveWithUnitCheck } from './prices';
export { FormSheet } from './FormSheet';
export { LossSettingModal } from './LossSettingModal';
export {
  areLossesIgnored,
  formatLossTerms,
  lossFieldGroups,
  lossModeCodes,
  lossModeLabels,
  type LossTerms,
} from './losses';
export { AmountModal } from './AmountModal';
export { CarDemandModal } from './CarDemandModal';
export { type GoodsInfo, GoodsInfoModal } from './GoodsInfoModal';
export { AddAddressRow, AddressBlock } from './AddressBlock';
export { isMoreThanOneDayAgo, selectShippingDate } from './shippingDay';
