import { findOnlineCameraIds, stateNameOf } from './vehicle';

test.each([
  [{ errorMessage: '无设备信息' }, undefined],
  [{ errorMessage: '无设备信息' }, { deviceStatus: 2, tractorEquId: 'a' }],
  [{ errorMessage: '设备已离线' }, { deviceStatus: 0, tractorEquId: 'a' }],
  [{ joinedIds: 'a' }, { deviceStatus: 1, tractorEquId: 'a', tractorDeviceStatus: 1, trailerEquId: 'b' }],
  [
    { joinedIds: 'a,b' },
    { deviceStatus: 1, tractorEquId: 'a', tractorDeviceStatus: 1, trailerEquId: 'b', trailerDeviceStatus: 1 },
  ],
])('returns the cameras that can be watched, or why there are none: %o', (cameraResult, device) => {
  expect(findOnlineCameraIds(device)).toEqual(cameraResult);
});

test('if the page shows no waybill, the status of the vehicle comes from its last waybill', () => {
  const vehicle = { carNo: '云AD5821', carLastWaybillVO: { status: 2 } };
  expect(stateNameOf(vehicle)).toBe('运输中');
  expect(stateNameOf({ ...vehicle, carLastWaybillVO: { status: 4 } })).toBe('未装货');
  expect(stateNameOf({ ...vehicle, newestWaybillOnTransitVO: { waybillTransportId: '1', status: 1 } }, '1')).toBe(
    '待装货',
  );
});
