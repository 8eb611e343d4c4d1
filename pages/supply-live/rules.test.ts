/*
 * Checks which waybill decides the status text of a vehicle.
 */
import { stateNameOf } from './vehicle';

test('if the page shows no waybill, the status of the vehicle comes from its last waybill', () => {
  const vehicle = { carNo: '云AD5821', carLastWaybillVO: { status: 2 } };
  expect(stateNameOf(vehicle)).toBe('运输中');
  expect(stateNameOf({ ...vehicle, carLastWaybillVO: { status: 4 } })).toBe('未装货');
  // The given id matches the current waybill, so its status 1 decides.
  expect(stateNameOf({ ...vehicle, newestWaybillOnTransitVO: { waybillTransportId: '1', status: 1 } }, '1')).toBe(
    '待装货',
  );
});
