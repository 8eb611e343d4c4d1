import { _, type EnumValue } from '@/app/utils';
import { isPlate, normalizePlateOrVin } from '@/common/plate/plateRule';

import type { SavedCar } from './apiTypes';

/** A vehicle that picks up fuel from the depots, with its driver. */
export type WholesaleCar = {
  id: string;
  carNo: string;
  tonnage?: EnumValue<number | string> | null;
  compartment?: EnumValue<number | string> | null;
  isPump?: EnumValue<number | string> | null;
  driverName?: string;
  driverMobile?: string;
  idCard?: string;
};
export type CarForm = Omit<WholesaleCar, 'id'> & { id?: string };

export const pumpOptions = [
  { val: '1', name: '带泵' },
  { val: '2', name: '不带泵' },
];

/**
 * Returns the form with the plate number and the ID card number as printed on the documents, no matter how they were
 * typed.
 */
export const normalizeCar = (form: CarForm): CarForm => ({
  ...form,
  carNo: normalizePlateOrVin(form.carNo),
  idCard: form.idCard?.trim().toUpperCase(),
});

/** Returns a message about the first missing or invalid field. */
export function validateCar({ carNo, tonnage, compartment, isPump, driverName, driverMobile, idCard }: CarForm) {
  if (!carNo) return '请输入车牌号';
  if (!isPlate(carNo)) return '车牌号不正确';
  if (!tonnage) return '请选择吨位';
  if (!compartment) return '请选择仓数';
  if (!isPump) return '请选择是否带泵';
  if (!driverName?.trim()) return '请输入司机姓名';
  if (!_.checkMobile(driverMobile ?? '')) return '请输入正确的司机手机号';
  if (!/^\d{17}[\dX]$/.test(idCard ?? '')) return '请输入正确的司机身份证号';
}

export const toCarRequest = ({ tonnage, compartment, isPump, ...fields }: CarForm): SavedCar => ({
  ...fields,
  id: fields.id ?? '',
  tonnage: tonnage?.code,
  compartment: compartment?.code,
  isPump: isPump?.code,
});
