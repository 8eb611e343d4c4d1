/*
 * Checks the rules for pickups, amounts and vehicles as plain function calls, without rendering a
 * page or contacting the platform. The fixtures are complete and valid, and each case changes only
 * the part it is about.
 */
import { businessDetailsOf, toPickupRequest, validatePickup } from './pickups';
import { calculateAmount, type SaleOrder } from './sales';
import { type CarForm, normalizeCar, validateCar } from './vehicles';

/**
 * Code 3 needs a vehicle and code 1 doesn't, so the two orders cover both outcomes of `needsCar`.
 */
const order = { takeType: { code: 3, name: '自提' } };
const deliveryOrder = { ...order, takeType: { code: 1, name: '平台配送' } };
const form = { takeCount: '12.5', takeTime: '2026-12-24 08:00:00', carId: '1' };

test.each([
  ['more fuel than is left, which is up to the platform to reject', { ...form, takeCount: '36' }, order, undefined],
  ['no quantity', { ...form, takeCount: '0.' }, order, '请输入正确的提油量'],
  ['no vehicle', { ...form, carId: undefined }, order, '请选择提油车辆'],
  ['no vehicle, if the platform delivers the fuel', { ...form, carId: undefined }, deliveryOrder, undefined],
])('returns the right message, if any, for a pickup with %s', (_, pickup, pickupOrder, message) =>
  expect(validatePickup(pickup, pickupOrder)).toBe(message),
);

test('submits a pickup with the data of its order, without rounding errors', () => {
  // In floating point, 30.3 - 10.1 gives 20.200000000000003. Rounding to thousandths turns that
  // into the expected 20.2.
  const saleOrder = { ...deliveryOrder, id: '7', saleNo: 'CG7', saleCount: 30.3, takedStock: 10.1 } as SaleOrder;
  const body = toPickupRequest(form, '', saleOrder);
  expect(body).toMatchObject({ businessId: '7', businessNo: 'CG7', canTakeCount: 20.2, takeCount: '12.5' });
  // The platform delivers the fuel, so the pickup has no vehicle.
  expect(body.transportDriverId).toBeUndefined();
  expect(calculateAmount(7180.1, '2.3')).toBe(16514.23);
  // The exact product is 63000.315, so this case pins down that half a cent rounds up.
  expect(calculateAmount(6000.03, '10.5')).toBe(63000.32);
});

test.each([
  [undefined, {}],
  [2, { proof: '', notes: [false] }],
  [3, { proof: '', notes: [['收回理由:', '油品有误']] }],
  [
    6,
    {
      rebateCycles: undefined,
      footerRows: [
        ['操作时间:', undefined],
        ['操作人:', undefined],
      ],
      notes: [['备注:', undefined]],
    },
  ],
])('shows the right additional details for an order or a pickup whose `businessType` is %s', (code, details) => {
  const businessType = code === undefined ? undefined : { code };
  // Code 3 alone gets details; the others pass null to cover the fallbacks, such as an empty
  // `proof` for code 2.
  const businessDetailVO = code === 3 ? { backReason: '油品有误' } : null;
  expect(businessDetailsOf({ businessType, businessDetailVO })).toEqual(details);
});

test('requires a valid plate number and a driver with a valid ID card number', () => {
  const entry = { code: 1, name: '' };
  const car: CarForm = {
    carNo: '云A6D218',
    tonnage: entry,
    compartment: entry,
    isPump: entry,
    driverName: '赵国强',
    driverMobile: '13887120456',
    idCard: '53011119850412661X',
  };
  expect(validateCar(car)).toBeUndefined();
  expect(validateCar({ ...car, idCard: '5301111985' })).toBe('请输入正确的司机身份证号');
  expect(validateCar({ ...car, carNo: 'A6D218' })).toBe('车牌号不正确');
  // Stray spaces and lower-case letters in both fields must be normalized to the values in `car`.
  expect(normalizeCar({ ...car, carNo: ' 云a6d218', idCard: '53011119850412661x ' })).toEqual(car);
});
