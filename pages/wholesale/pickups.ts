import type { EnumValue } from '@/app/utils';
import type { RecordDetails } from '@/business/oil';

import type { PickupRequest } from './apiTypes';
import { formatAddress, formatAmount, formatTons, type SaleOrder } from './sales';

type FieldValue = string | number | null;
/** A part of an order's fuel that was picked up from a depot. */
export type Pickup = Pick<
  SaleOrder,
  | 'id'
  | 'createTime'
  | 'brandName'
  | 'oilType'
  | 'depotName'
  | 'salePrice'
  | 'takeType'
  | 'managerName'
  | 'managerMobile'
  | 'province'
  | 'city'
  | 'district'
  | 'address'
> & {
  /** See `pickupStateOptions`. */
  appState?: EnumValue;
  /** Only decides which picture the detail page shows. */
  state?: EnumValue | null;
  takeCount?: number;
  takeMoney?: number;
  entName?: string;
  deliveryTime?: string;
  carNo?: string;
  driverName?: string;
  driverMobile?: string;
  idCard?: string;
  remark?: string;
  createUserName?: string;
  businessType?: EnumValue | null;
  businessDetailVO?: {
    detailVOList?: RecordDetails['rebateCycles'];
    proof?: string | null;
    backReason?: string;
    updateTime?: FieldValue;
    updateUserName?: FieldValue;
    remark?: string;
  } | null;
};

/** Masks an ID card number, so that nobody who sees the screen can use it. */
export const maskIdCard = (idCard: string | undefined, visiblePrefixLength: number, starCount: number) =>
  idCard ? `${idCard.slice(0, visiblePrefixLength)}${'*'.repeat(starCount)}${idCard.slice(-4)}` : '';

const rebateCode = 6;
const recalledCode = 3;

/** Returns the details that only some business types have, such as the settlement periods of a rebate. */
export function businessDetailsOf({
  businessType,
  businessDetailVO,
}: Pick<Pickup, 'businessType' | 'businessDetailVO'>) {
  const code = businessType?.code;
  const details = businessDetailVO ?? {};
  if (code === rebateCode) {
    return {
      rebateCycles: details.detailVOList,
      footerRows: [
        ['操作时间:', details.updateTime],
        ['操作人:', details.updateUserName],
      ],
      notes: [['备注:', details.remark]],
    } satisfies Partial<RecordDetails>;
  }
  if (code !== 2 && code !== recalledCode) return {};
  return {
    proof: details.proof ?? '',
    notes: [code === recalledCode && (['收回理由:', details.backReason] as const)],
  } satisfies Partial<RecordDetails>;
}

export const toPickupDetails = (pickup: Pickup): RecordDetails => ({
  icon:
    pickup.state?.code === 5
      ? 'orderCancelCircle'
      : [1, 2].includes(pickup.state?.code ?? 0)
        ? 'iconOilSuccessGreen'
        : 'iconSuccessGreen',
  state: pickup.appState?.name ?? '--',
  amount: formatAmount(pickup.takeMoney),
  caption: '订单金额 (元)',
  stats: [
    ['油库', pickup.depotName ?? '--'],
    ['提油数量', formatTons(pickup.takeCount)],
  ],
  rows: [
    ['客户经理', pickup.managerName],
    ['联系电话', pickup.managerMobile],
    ['提油企业', pickup.entName],
    ['品牌', pickup.brandName],
    ['油库', pickup.depotName],
    ['油品', pickup.oilType?.name],
    ['油品售价', `¥${pickup.salePrice ?? '--'}/吨`],
    ['期望送达时间', pickup.deliveryTime],
    ['配送方式', pickup.takeType?.name],
    ['配送地址', formatAddress(pickup)],
    ['车牌号', pickup.carNo],
    ['司机姓名', pickup.driverName],
    ['司机手机号', pickup.driverMobile],
    ['司机身份证号', maskIdCard(pickup.idCard, 4, 7)],
    ['备注', pickup.remark],
    ['创建人', pickup.createUserName],
    ['创建时间', pickup.createTime],
  ],
  ...businessDetailsOf(pickup),
});

export type PickupFields = { takeCount: string; takeTime: string; carId?: string };

/**
 * Returns a message about missing data in a pickup request. The platform checks how much can be picked up at once and
 * in total.
 */
export function validatePickup({ takeCount, takeTime, carId }: PickupFields, order: Pick<SaleOrder, 'takeType'>) {
  if (!takeCount) return '请输入提油量';
  if (!(Number(takeCount) > 0)) return '请输入正确的提油量';
  if (!takeTime) return '请选择期望到期时间';
  if (!carId && needsCar(order)) return '请选择提油车辆';
}
export const needsCar = ({ takeType }: Pick<SaleOrder, 'takeType'>) => takeType?.code !== 1;

/** Returns the pickup request in the platform's format, with the data of its order. */
export const toPickupRequest = (
  { takeCount, takeTime, carId }: PickupFields,
  remark: string,
  order: SaleOrder,
): PickupRequest => ({
  deliveryTime: takeTime,
  takeCount,
  address: order.address,
  businessId: order.id,
  businessNo: order.saleNo,
  canTakeCount: Math.round(((order.saleCount ?? 0) - (order.takedStock ?? 0)) * 1000) / 1000,
  city: order.city,
  cityId: order.cityId,
  district: order.district,
  districtId: order.districtId,
  province: order.province,
  provinceId: order.provinceId,
  customerId: order.customerId,
  remark,
  saleCount: order.saleCount,
  salePrice: order.salePrice,
  takeType: order.takeType,
  transportDriverId: needsCar(order) ? carId : undefined,
  managerId: order.managerId,
  brandId: order.brandId,
  oilType: order.oilType,
});
