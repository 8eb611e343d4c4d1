import type { FreightAddresses } from './addresses';
import type { TransportOrder } from './apiTypes';
import { areLossesIgnored } from './losses';

type FieldCheck = readonly [isMissing: unknown, tip: string];

type FormChecks = {
  loadingPlace: FieldCheck;
  /** The required details of the goods. */
  requiredGoodsDetails: unknown[];
  /** Checks what the carrier is paid. */
  price: FieldCheck;
};

/**
 * Returns a message about the first missing detail of a transport order, or an empty string if the order can be sent.
 * Each form adds some checks of its own.
 */
export function validateOrder(order: TransportOrder & FreightAddresses, formChecks: FormChecks) {
  const hasVehicleRequirements = order.vehicleType?.length && order.vehicleLength?.length;
  const needsLossUnit = !areLossesIgnored(order) && order.lossesAmount;
  const checks: FieldCheck[] = [
    formChecks.loadingPlace,
    [order.unLoadAddress.some(({ province }) => !province), '卸货地址不能为空'],
    [Number(order.orderMode) === 1 && !hasVehicleRequirements, '请选择完整的用车需求'],
    [!formChecks.requiredGoodsDetails.every(Boolean), '请选择完整的货物信息'],
    [!order.orderStartTime, '请选择发货开始时间'],
    [!order.orderEndTime, '请选择发货结束始间'], // sic
    [!order.weight, '发货量不能为空'],
    [!order.weightUnit, '发货量单位不能为空'],
    [!order.freightConsignorPer, '运费 (货主) 不能为空'],
    [!order.deductibleMode, '损耗费不能为空'],
    [needsLossUnit && !order.lossesUnit, '损耗单位不能为空'],
    formChecks.price,
  ];
  return checks.find(([isMissing]) => isMissing)?.[1] ?? '';
}
