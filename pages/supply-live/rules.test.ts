import { rangeProblem } from './timeRange';
import { stateOf, videoOf } from './vehicle';

test.each([
  ['开始时间和结束时间必填', '2026-12-20 08:00', ''],
  ['只能查看今天之前的数据', '2026-12-24 08:00', '2026-12-20 08:00'],
  ['开始时间要小于结束时间', '2026-12-22 08:00', '2026-12-20 08:00'],
  ['请查看近30天的数据', '2026-11-20 08:00', '2026-11-21 08:00'],
  ['只能查看3天的数据', '2026-12-19 08:00', '2026-12-22 08:01'],
  ['', '2026-12-19 08:00', '2026-12-22 08:00'],
  ['', '2026-12-22 08:00', '2026-12-22 08:00'],
  ['', '2026-12-23 08:00', '2026-12-24 08:00'],
])('a track can be narrowed to three days of the last thirty: %s', (problem, start, end) => {
  expect(rangeProblem(start, end, new Date('2026-12-23T12:00:00'))).toBe(problem);
});

test.each([
  [{ problem: '无设备信息' }, undefined],
  [{ problem: '无设备信息' }, { deviceStatus: 2, tractorEquId: 'a' }],
  [{ problem: '设备已离线' }, { deviceStatus: 0, tractorEquId: 'a' }],
  [{ ids: 'a' }, { deviceStatus: 1, tractorEquId: 'a', tractorDeviceStatus: 1, trailerEquId: 'b' }],
  [
    { ids: 'a,b' },
    { deviceStatus: 1, tractorEquId: 'a', tractorDeviceStatus: 1, trailerEquId: 'b', trailerDeviceStatus: 1 },
  ],
])('the cameras that can be watched: %o', (video, device) => {
  expect(videoOf(device)).toEqual(video);
});

test('without a waybill to follow, the last one says whether the vehicle is loaded', () => {
  const vehicle = { carNo: '云AD5821', carLastWaybillVO: { status: 2 } };
  expect(stateOf(vehicle)).toBe('运输中');
  expect(stateOf({ ...vehicle, carLastWaybillVO: { status: 4 } })).toBe('未装货');
  expect(stateOf({ ...vehicle, newestWaybillOnTransitVO: { waybillTransportId: '1', status: 1 } }, '1')).toBe('待装货');
});
