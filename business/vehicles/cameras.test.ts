/*
 * Checks which joined ids or which error message `findOnlineCameraIds` returns for various device
 * statuses.
 */
import { findOnlineCameraIds } from './cameras';

test.each([
  ['an unknown vehicle', { errorMessage: '无设备信息' }, undefined],
  ['no camera', { errorMessage: '无设备信息' }, { deviceStatus: 2 }],
  ['offline', { errorMessage: '设备已离线' }, { deviceStatus: 0 }],
  ['only the tractor is online', { joinedIds: 'a' }, { tractorDeviceStatus: 1 }],
  ['only the trailer is online', { joinedIds: 'b' }, { tractorDeviceStatus: 0, trailerDeviceStatus: 1 }],
  ['both are online', { joinedIds: 'a,b' }, { tractorDeviceStatus: 1, trailerDeviceStatus: 1 }],
])('finds the cameras that can be watched: %s', (_, result, fields) => {
  // `fields` overrides the defaults of an online vehicle with cameras "a" and "b". If it is
  // undefined, the function receives undefined instead of a vehicle.
  expect(findOnlineCameraIds(fields && { deviceStatus: 1, tractorEquId: 'a', trailerEquId: 'b', ...fields })).toEqual(
    result,
  );
});
