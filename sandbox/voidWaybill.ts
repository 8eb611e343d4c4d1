import { type Data, roundToThreeDecimals, type Waybill } from './data';
import { closeBill } from './payments';

/** Voids a waybill. Its order or source then needs another vehicle, and its deposit can no longer be paid. */
export function voidWaybill(data: Data, waybill: Waybill) {
  waybill.status = 5;
  closeBill(data, waybill.transportNo);
  const order = data.orders.find(({ orderNo }) => orderNo === waybill.orderNo);
  // Orders that were cancelled or have ended stay as they are.
  if (order && [0, 1, 4].includes(order.status)) {
    const remainingWaybills = data.waybills.filter(({ orderNo, status }) => orderNo === order.orderNo && status !== 5);
    const undispatchedWeight = remainingWaybills.reduce(
      (weight, { vehicleLoad }) => weight - Number(vehicleLoad),
      order.weight,
    );
    order.progress = Math.max(0, roundToThreeDecimals(undispatchedWeight));
    order.status = order.progress < order.weight ? 4 : 0;
  }
  const source = data.sources.find(({ id }) => id === waybill.sourceId);
  const index = source?.registeredCars.findIndex(({ carNo }) => carNo === waybill.carNo) ?? -1;
  if (index >= 0) source?.registeredCars.splice(index, 1);
}
