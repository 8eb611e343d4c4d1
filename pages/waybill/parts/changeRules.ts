import { type FreightAddresses, type OilStandardFields, validateOilStandard } from '@/business/freight';
import { isDropAndHook } from '@/business/waybill';

/** The fields of a waybill that a dispatcher can change. */
export type EditableWaybill = FreightAddresses &
  OilStandardFields & {
    orderMode?: number;
    trailerCarNo?: string;
    remark?: string;
  };

/** Whether a trailer is coupled at one of the loading places. */
const couplesTrailer = (waybill: EditableWaybill) =>
  isDropAndHook(waybill) && waybill.loadAddress.some(({ operation }) => operation === 2);

/** Returns an error message for the first missing field, or an empty string if the change can be saved. */
export function validateChange(waybill: EditableWaybill) {
  const { loadAddress, unLoadAddress, trailerCarNo } = waybill;
  const needsHours = isDropAndHook(waybill);
  const areLoadingPlacesComplete = loadAddress.every(
    ({ province, loadingStartTime, loadingEndTime }) =>
      province && (!needsHours || (loadingStartTime && loadingEndTime)),
  );
  if (!areLoadingPlacesComplete) return '请填写完整的装货信息';
  if (couplesTrailer(waybill) && !trailerCarNo) return '挂车模式下，请选择挂车车牌';
  if (!unLoadAddress.every(({ province }) => province)) return '请填写完整的卸货信息';
  return validateOilStandard(waybill);
}
