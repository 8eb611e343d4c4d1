/*
 * Checks the rules of the driver's home page as plain functions, without rendering anything. The
 * first tests cover the priority of the work states and the merging of vehicle reviews that feeds
 * them; the others cover the actions on a waybill and the conversion of minutes to hours.
 */
import { getHomeActions, minutesToHours } from './getHomeActions';
import { combineAuditStatuses, type DriverState, workStateOf } from './workState';

/**
 * Meets every requirement, so that whatever state a test gets comes from the fields it adds.
 */
const readyDriver: DriverState = {
  isLoading: false,
  tokenId: 'T1',
  membership: 'member',
  isRealName: true,
  hasLoadFailed: false,
};

/**
 * The states in reverse order: `workStateOf` checks the last row first. Each test sets the fields of its own row and of
 * all rows above it, and expects the state of its own row.
 */
const statesInReverse: [string, Partial<DriverState>][] = [
  ['unknown', { hasLoadFailed: true }],
  ['queued', { dispatchStatus: 1 }],
  ['vehicleRefused', { carAuditStatus: 3 }],
  ['vehicleInReview', { carAuditStatus: 1 }],
  ['noVehicle', { carAuditStatus: 4 }],
  ['driverUncertified', { applyStatus: 2 }],
  ['driverRefused', { applyStatus: 3 }],
  ['driverInReview', { applyStatus: 1 }],
  ['nameUnverified', { isRealName: false }],
  ['noEnterprise', { membership: 'none', applyStatus: null }],
  ['applicationNotLoaded', { applicationLoadState: 'failed' }],
  ['menusNotLoaded', { enterpriseLoadState: 'failed' }],
  ['loggedOut', { tokenId: '' }],
  ['loading', { isLoading: true }],
];

test.each(statesInReverse.map(([state], index) => [state, index] as const))(
  'the state "%s" takes priority over all states that are checked later',
  (state, index) => {
    // Later rows overwrite earlier ones. For `driverRefused` the `applyStatus` 2 of the row above
    // becomes 3, while `carAuditStatus` stays 4 and must be outranked. The copy keeps
    // `Object.assign` from changing `readyDriver` for the following tests.
    const driver = Object.assign(
      { ...readyDriver },
      ...statesInReverse.slice(0, index + 1).map(([, fields]) => fields),
    );
    expect(workStateOf(driver)).toBe(state);
  },
);

// The second case is the exception to the order above: without a membership the result would be
// `noEnterprise`, but a rejected application must still be shown.
test('drivers who meet all requirements can ask to be dispatched; drivers whose certification was rejected see the rejection', () => {
  expect(workStateOf({ ...readyDriver, dispatchStatus: 2 })).toBe('idle');
  // The company that the driver wants to join has rejected their certification.
  expect(workStateOf({ ...readyDriver, membership: 'none', applyStatus: 3 })).toBe('driverRefused');
});

// The results are the `carAuditStatus` values used above: 4 leads to `noVehicle`, 1 to
// `vehicleInReview` and 3 to `vehicleRefused`. `undefined` holds the driver back in no way, so one
// approved vehicle is enough.
test.each([
  ['no vehicle', [], 4],
  ['one approved among others', [3, 1, 2], undefined],
  ['one under review among rejected ones', [3, 1], 1],
  ['only rejected ones', [3, 3], 3],
  ['one with an unknown state', [3, undefined], undefined],
])("combines the review states of the driver's vehicles: %s", (_, states, expected) => {
  expect(combineAuditStatuses(states.map((certificationState) => ({ certificationState })))).toBe(expected);
});

// The number after the fields is the driver's answer: 1 still has to accept, 2 has accepted. A
// container waybill can be cancelled at loading status 5 and 6 but no longer at 7. The expected
// arrays are compared in order, so they also fix the order of the buttons.
test.each([
  ['from a cargo source, not accepted yet', { waybillType: 3, status: 0, loadingStatus: 1 }, 1, ['accept']],
  ['for an order, not accepted yet', { waybillType: 1, status: 0, loadingStatus: 1 }, 1, []],
  ['from a cargo source, before loading', { waybillType: 3, status: 1, loadingStatus: 1 }, 2, ['cancel', 'report']],
  ['from a cargo source, loaded', { waybillType: 3, status: 2, loadingStatus: 2 }, 2, ['report']],
  ['container, pick-up report due (提箱)', { waybillType: 4, status: 1, loadingStatus: 5 }, 2, ['cancel', 'report']],
  ['container, take-over report due (接箱)', { waybillType: 4, status: 1, loadingStatus: 6 }, 2, ['cancel', 'report']],
  ['container, return report due (回箱)', { waybillType: 4, status: 2, loadingStatus: 7 }, 2, ['report']],
  ['for an order, in transit', { waybillType: 1, status: 2, loadingStatus: 2 }, 2, ['reportException', 'report']],
  ['for an order, delivered', { waybillType: 1, status: 3, loadingStatus: 0 }, 2, ['showExceptions']],
  ['from a cargo source, unknown if accepted', { waybillType: 3, status: 1, loadingStatus: 1 }, undefined, []],
])('offers the possible actions for a waybill: %s', (_, fields, code, actions) => {
  expect(getHomeActions({ transportId: 'W1', ...fields, driverStatus: code ? { code } : null })).toEqual(actions);
});

// 100 minutes are 1.67 hours, which shows the rounding to one decimal. Numeric strings count as
// numbers, but an empty string must not become 0 hours.
test.each([
  ['360', 6],
  [100, 1.7],
  ['', undefined],
  [undefined, undefined],
])('converts the cool-down after a cancellation to hours if it is known (minutes: %j)', (minutes, hours) =>
  expect(minutesToHours(minutes)).toBe(hours),
);
