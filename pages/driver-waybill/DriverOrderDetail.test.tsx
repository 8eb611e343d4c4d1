/*
 * Checks that the waybill page shows the same texts whether the platform sends a unit as a bare
 * code or as an object with code and name. Both cases share one set of assertions.
 */
import { screen } from '@testing-library/react';

import { mockPlatform, paths, renderPage } from '@/test';

import { DriverOrderDetail } from './DriverOrderDetail';

test.each([
  ['only codes', { goodsName: '水泥', weightUnit: 'ton', freightUnit: 'ton' }],
  [
    'codes with names, as companies get them',
    { goodsTypeName: '水泥', weightUnit: { code: 'ton', name: '吨' }, freightUnit: { code: 'ton', name: '吨' } },
  ],
])('shows the goods and the payment to the driver if the waybill contains %s', async (_, fields) => {
  const waybill = { transportId: '7', status: 3, waybillType: 1, packageName: '袋装', weight: 32, netWeight: 31.5 };
  const payment = {
    freightDriverPer: 118,
    totalFeightFee: 3717,
    oilCardAmount: 30,
    oilCardAmountType: 1,
    deposit: 200,
  };
  // The unit list lets the page turn the bare code `ton` into 吨.
  mockPlatform({
    [paths.supply.unitList]: { data: [{ code: 'ton', name: '吨' }] },
    [paths.supply.getTransportDetaill]: { data: { ...waybill, ...payment, ...fields } },
  });
  renderPage(DriverOrderDetail, { transportId: '7' });
  await screen.findByText('水泥 | 袋装 | 32吨');
  await screen.findByText('单价：118元/吨 x 重量：31.5吨');
  // The query matches the element's own text, 3717, while `textContent` also includes the nested
  // 元.
  expect(screen.getByText('3717').textContent).toBe('3717元');
  expect(screen.getByText(/^含油卡/).textContent).toBe('含油卡: ¥30');
  screen.getByText('200元');
});
