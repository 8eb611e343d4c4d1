import { fireEvent, screen } from '@testing-library/react';

import { platform, show } from '@/test';

import { SupplySharingSourceTransportTrajectory } from './SupplySharingSourceTransportTrajectory';

const [fleet, supply] = ['fleet-app-api/api/v1/', 'supply-app-api/api/v1/'];

test('a vehicle that could not be loaded is asked for again, and its waybill is followed', async () => {
  let vehicle: object = { success: false, msg: '系统繁忙' };
  const { asked } = platform({
    [`${fleet}getSourceCarManagementDetail`]: () => vehicle,
    [`${supply}getWaybillAddress`]: { data: [] },
    [`${supply}getOrderSourceTrajectoryByTransId`]: { data: { trajectoryInfo: [] } },
    [`${fleet}getTransportStatusById`]: { data: { transportStatus: { code: 2, name: '已装货' } } },
    [`${fleet}getDeviceInfoByCarAndTrailer`]: { data: { deviceStatus: 2 } },
  });
  const { tips } = show(SupplySharingSourceTransportTrajectory, { carNo: '云AD5821', enterpriseId: 'E1' });
  const again = await screen.findByText('重新加载');
  expect(tips).toEqual(['系统繁忙']);

  const newestWaybillOnTransitVO = { waybillTransportId: '7', carId: 'C1', status: 2 };
  vehicle = { data: { carNo: '云AD5821', carTypes: { code: 1 }, trailerId: 'T1', newestWaybillOnTransitVO } };
  fireEvent.click(again);
  await screen.findByText('已装货');
  expect(asked).toContainEqual([`${fleet}getDeviceInfoByCarAndTrailer`, { carId: 'C1', trailerId: 'T1' }]);
  fireEvent.click(screen.getByText('视频监控'));
  expect(tips.at(-1)).toBe('无设备信息');
});
