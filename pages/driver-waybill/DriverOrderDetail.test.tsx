import { screen } from '@testing-library/react';

import { mockPlatform, paths, renderPage } from '@/test';

import { DriverOrderDetail } from './DriverOrderDetail';

test.each([
  ['only codes', { goodsName: '水泥', weightUnit: 'ton', freightUnit: 'ton' }],
  [
    'codes with names, as companies get them',
    { goodsTypeName: '水泥', weightUnit: { code: 'ton', name: '吨' }, freightUnit: { code: 'ton', name: '吨' } },
  ],
])('shows the goods and both units to the driver if the waybill contains %s', async (_, fields) => {
  const waybill = { transportId: '7', status: 3, waybillType: 1, packageName: '袋装', weight: 32, netWeight: 31.5 };
  mockPlatform({
    [paths.supply.unitList]: { data: [{ code: 'ton', name: '吨' }] },
    [paths.supply.getTransportDetaill]: { data: { ...waybill, freightDriverPer: 118, ...fields } },
  });
  renderPage(DriverOrderDetail, { transportId: '7' });
  await screen.findByText('水泥 | 袋装 | 32吨');
  await screen.findByText('单价：118元/吨 x 重量：31.5吨');
});
