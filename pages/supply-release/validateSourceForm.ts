import { isMoreThanOneDayAgo } from '@/business/freight';

import { exceedsTotal } from './carriers';
import type { SourceForm } from './sourceForm';

const isBlank = (value: unknown) => value === undefined || value === null || value === '';

const markMissingRegions = (places: SourceForm['installAddressList']) =>
  places.map((place) => (Boolean(place.isErr) === !place.city ? place : { ...place, isErr: !place.city }));
/** Returns all places. Those without a region are marked as incomplete. */
export const markPlacesWithoutRegion = ({ installAddressList, offAddressList }: SourceForm) => ({
  installAddressList: markMissingRegions(installAddressList),
  offAddressList: markMissingRegions(offAddressList),
});

function validatePlaces({ installAddressList, offAddressList, ...form }: SourceForm) {
  const isComplete = (place: SourceForm['installAddressList'][number]) =>
    place.city && place.addressDetails && place.loadingStartTime && place.loadingEndTime;
  if (!installAddressList.every(isComplete)) return '装货地址和时间信息必填';
  if (!offAddressList.every(({ city }) => city)) return '卸货地址信息不完整';
  if (!form.isOpenElectronicFence) return '';
  if (isBlank(form.electronicFenceRadius)) return '请设置围栏半径';
  const radius = Number(form.electronicFenceRadius);
  if (!(radius >= 5)) return '围栏半径不能小于5公里';
  return radius > 20000 ? '围栏半径不能大于20000公里' : '';
}

function validateVehicles({ truckLengthRequests, truckTypeRequests, carQuota }: SourceForm) {
  if (!truckLengthRequests.length || !truckTypeRequests.length) return '车型车长不完整';
  if (isBlank(carQuota)) return '请填写总需车辆数';
  return Number(carQuota) === 0 ? '总需车辆数不能为 0' : '';
}

function validateDays({ orderStartTime: firstDay, orderEndTime: lastDay }: SourceForm) {
  if (!firstDay) return '装货开始时间不能为空';
  if (!lastDay) return '装货结束时间不能为空';
  if (firstDay > lastDay) return reversedDaysMessage;
  // The form may have been open since yesterday, so the loading days may have passed.
  return isMoreThanOneDayAgo(`${lastDay}T00:00:00`) ? '装货结束时间已过，请重新选择' : '';
}
export const reversedDaysMessage = '装货开始时间应小于装货结束时间';

/** The type of fuel card payment that is a percentage of the freight, not a fixed amount. */
const percentageType = 2;

function validateTerms(form: SourceForm, canTakeDeposit: boolean) {
  if (form.sourceType !== 1) return '';
  if (!form.isWeighing) return '请选择是否填写装卸货重量';
  if (canTakeDeposit && form.isDeposit && isBlank(form.deposit)) return '请填写订金金额';
  if (!form.isOilCard) return '';
  if (isBlank(form.oilCardAmount)) return '请填写油卡金额';
  return form.oilCardAmountType[0] === percentageType && Number(form.oilCardAmount) > 100 ? '油卡比例不能大于100%' : '';
}

function validateGoods({ weight, goodsTypeName, packagingTypeName, ...form }: SourceForm) {
  if (!Number(weight) || !goodsTypeName || !packagingTypeName) return '货物信息不完整';
  if (packagingTypeName.length > 10) return '包装方式请输入10个字以内';
  return form.pricingType === 1 && !Number(form.freightConsignorPer) ? '请填写运费' : '';
}

/** Without units, the quantity and the price of a source are meaningless. */
const validateUnits = ({ weightUnit, freightUnit }: SourceForm) =>
  weightUnit && freightUnit ? '' : '货物单位正在加载，请稍候';

const validateCarriers = ({ carNums, carQuota }: SourceForm) =>
  carNums.some((carrier) => exceedsTotal(carrier, Number(carQuota)))
    ? '总需车数小于某一指定承运方的可承运上限或可承运车辆，请调整指定承运方配置'
    : '';

export type SectionName = 'places' | 'goods' | 'vehicles' | 'terms';
type FormError = { text: string; section: SectionName; showsDialog?: boolean; lacksUnits?: boolean };

/**
 * Returns the first problem that prevents the source from being saved. `showsDialog`: show it in a dialog instead of a
 * toast. `lacksUnits`: the units have not loaded yet.
 */
export function validateSourceForm(form: SourceForm, canTakeDeposit = false): FormError | undefined {
  const checkResults: FormError[] = [
    { section: 'places', text: validatePlaces(form) },
    { section: 'vehicles', text: validateVehicles(form) },
    { section: 'vehicles', text: validateCarriers(form), showsDialog: true },
    { section: 'goods', text: validateGoods(form) },
    { section: 'goods', text: validateUnits(form), lacksUnits: true },
    { section: 'goods', text: validateDays(form) },
    { section: 'terms', text: validateTerms(form, canTakeDeposit) },
  ];
  return checkResults.find(({ text }) => text);
}

export const formatSignedUpMessage = (count: number) => `该货源已有${count}辆车报名，不能再编辑`;
