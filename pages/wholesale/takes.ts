import type { RecordDetails } from '@/business/oil';

import { type Coded, figure, placeOf, type SaleOrder, tons } from './sales';

type Value = string | number | null;
/** A part of an order's fuel that was picked up from a depot. */
export type TakeOut = Pick<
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
  appState?: Coded;
  /** Only decides which picture the detail page shows. */
  state?: { code: number } | null;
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
  businessType?: { code: number } | null;
  businessDetailVO?: {
    detailVOList?: RecordDetails['rebateCycles'];
    proof?: string | null;
    backReason?: string;
    updateTime?: Value;
    updateUserName?: Value;
    remark?: string;
  } | null;
};

/** Masks an ID card number, so that nobody who sees the screen can use it. */
export const masked = (idCard: string | undefined, head: number, stars: number) =>
  idCard ? `${idCard.slice(0, head)}${'*'.repeat(stars)}${idCard.slice(-4)}` : '';

const rebate = 6;
const takenBack = 3;

/** Returns the details that only some business types have, such as the settlement periods of a rebate. */
export function businessParts({ businessType, businessDetailVO }: Pick<TakeOut, 'businessType' | 'businessDetailVO'>) {
  const code = businessType?.code;
  const business = businessDetailVO ?? {};
  if (code === rebate) {
    return {
      rebateCycles: business.detailVOList,
      footerRows: [
        ['操作时间:', business.updateTime],
        ['操作人:', business.updateUserName],
      ],
      reasons: [['备注:', business.remark]],
    } satisfies Partial<RecordDetails>;
  }
  if (code !== 2 && code !== takenBack) return {};
  return {
    proof: business.proof ?? '',
    reasons: [code === takenBack && (['收回理由:', business.backReason] as const)],
  } satisfies Partial<RecordDetails>;
}

export const takeView = (take: TakeOut): RecordDetails => ({
  icon:
    take.state?.code === 5
      ? 'orderCancelCircle'
      : [1, 2].includes(take.state?.code ?? 0)
        ? 'iconOilSuccessGreen'
        : 'iconSuccessGreen',
  state: take.appState?.name ?? '--',
  amount: figure(take.takeMoney),
  caption: '订单金额 (元)',
  stats: [
    ['油库', take.depotName ?? '--'],
    ['提油数量', tons(take.takeCount)],
  ],
  rows: [
    ['客户经理', take.managerName],
    ['联系电话', take.managerMobile],
    ['提油企业', take.entName],
    ['品牌', take.brandName],
    ['油库', take.depotName],
    ['油品', take.oilType?.name],
    ['油品售价', `¥${take.salePrice ?? '--'}/吨`],
    ['期望送达时间', take.deliveryTime],
    ['配送方式', take.takeType?.name],
    ['配送地址', placeOf(take)],
    ['车牌号', take.carNo],
    ['司机姓名', take.driverName],
    ['司机手机号', take.driverMobile],
    ['司机身份证号', masked(take.idCard, 4, 7)],
    ['备注', take.remark],
    ['创建人', take.createUserName],
    ['创建时间', take.createTime],
  ],
  ...businessParts(take),
});

export type TakeForm = { takeCount: string; takeTime: string; carId?: string };

/**
 * Returns a message about missing data in a pickup request. The platform checks how much can be picked up at once and
 * in total.
 */
export function takeFault({ takeCount, takeTime, carId }: TakeForm, order: Pick<SaleOrder, 'takeType'>) {
  if (!takeCount) return '请输入提油量';
  if (!(Number(takeCount) > 0)) return '请输入正确的提油量';
  if (!takeTime) return '请选择期望到期时间';
  if (!carId && needsCar(order)) return '请选择提油车辆';
}
export const needsCar = ({ takeType }: Pick<SaleOrder, 'takeType'>) => takeType?.code !== 1;

/** Returns the pickup request in the platform's format, with the data of its order. */
export const takeBody = ({ takeCount, takeTime, carId }: TakeForm, remark: string, order: SaleOrder) => ({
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
