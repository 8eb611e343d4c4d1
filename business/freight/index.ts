export {
  type AddressKind,
  type FreightAddress,
  type FreightAddresses,
  newAddress,
  numbered,
  type OrderPoint,
  placeOf,
  regionOf,
  withLinkMan,
} from './addresses';
export { CustTypeTag } from './CustTypeTag';
export { CustInfoModal } from './CustInfoModal';
export { missingOil, type OilChoice, withRoad } from './oilStandard';
export { OilStandardSection } from './OilStandardSection';
export { lineName, lineOf, pickedLine, type Road, type RouteLine } from './road';
export { orderGroups } from './orderGroups';
export { orderLacks } from './orderLacks';
export { OrderAddressSection } from './OrderAddressSection';
export { PlaceFields } from './PlaceFields';
export { TrailerSwitch } from './TrailerSwitch';
export { useMatching } from './useMatching';
export { useOrder } from './useOrder';
export { useRoadMatch } from './useRoadMatch';
export { useSheets } from './useSheets';
export { useWay } from './useWay';
export { useExpectedCost } from './useExpectedCost';
export { savePriced, withPrice } from './prices';
export { FormSheet } from './FormSheet';
export { LossSettingModal } from './LossSettingModal';
export { lossGroups, type LossTerms, lossText, lossWords } from './losses';
export { AmountModal } from './AmountModal';
export { CarDemandModal } from './CarDemandModal';
export { type GoodsInfo, GoodsInfoModal } from './GoodsInfoModal';
export { AddAddressRow, AddressBlock } from './AddressBlock';
export { isPast, pickShippingDay } from './shippingDay';
