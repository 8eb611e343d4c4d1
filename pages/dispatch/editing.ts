import type { FreightAddress, RoadMatch } from '@/common/freight';

import type { Order } from './orders';

/** An order on the form on which it is changed. */
export type OrderForm = Order &
  Partial<RoadMatch> & {
    loadAddress: FreightAddress[];
    unLoadAddress: FreightAddress[];
    axisNumber?: number | string;
    /** "-" while there is no estimate. */
    expectedCost?: number | string;
  };

const hasNoPlace = (addresses: FreightAddress[]) => addresses.some(({ province }) => !province);

/** What is missing before an order can be saved, the first thing first. */
export function missingInOrder(order: OrderForm) {
  const needsVehicles = order.orderMode === 1;
  const hasVehicles = order.vehicleType?.length && order.vehicleLength?.length;
  const hasGoods = order.goodsTypeName && order.packagingTypeName && order.consignorType;
  const needsLossUnit = order.deductibleMode !== 3 && order.lossesAmount;
  const checks = [
    [hasNoPlace(order.loadAddress), '装货地址不能为空'],
    [hasNoPlace(order.unLoadAddress), '卸货地址不能为空'],
    [needsVehicles && !hasVehicles, '请选择完整的用车需求'],
    [!hasGoods, '请选择完整的货物信息'],
    [!order.orderStartTime, '请选择发货开始时间'],
    [!order.orderEndTime, '请选择发货结束始间'], // sic
    [!order.weight, '发货量不能为空'],
    [!order.weightUnit, '发货量单位不能为空'],
    [!order.freightConsignorPer, '运费 (货主) 不能为空'],
    [!order.deductibleMode, '损耗费不能为空'],
    [needsLossUnit && !order.lossesUnit, '损耗单位不能为空'],
    [!order.freightCarownerPer, '运费（车主）不能为空'],
  ] as const;
  return checks.find(([isMissing]) => isMissing)?.[1] ?? '';
}
