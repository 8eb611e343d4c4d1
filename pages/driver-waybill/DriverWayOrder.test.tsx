import { fireEvent, screen, waitFor } from '@testing-library/react';

import { addressOf } from '@/app/api/line';
import { tables } from '@/app/api/tables';
import { platform, show } from '@/test';

import { DriverWayOrder } from './DriverWayOrder';

const { supply } = tables;
const path = (line: string) => addressOf(line as never).path;
const list = 'supply-app-api/api/v1/supply/driver/pageDriverWaybill';

const waybill = { transportId: '7', transportNo: 'YD7', status: 1, waybillType: 3, loadingStatus: 1, carNo: '云A1' };

test('the list narrows by state and filter; a waybill opens its report only with the guide to it', async () => {
  // His company has reported the loading meanwhile.
  const guideData = { id: 'G1', loadingStatus: 2 };
  const guides: object[] = [{ success: false, msg: '运单已作废' }, { data: guideData }];
  const { asked } = platform({
    [path(supply.unitList)]: { data: [] },
    [list]: { data: { total: 12, waitLoading: 5, pageInfo: { list: [waybill] } } },
    [path(supply.getUploadTick)]: () => guides.shift()!,
  });
  const { tips, went } = show(DriverWayOrder);
  fireEvent.click(await screen.findByText('装货报备'));
  await waitFor(() => expect(tips).toEqual(['运单已作废']));
  fireEvent.click(screen.getByText('装货报备'));
  const data = { ...waybill, loadingStatus: 2 };
  const params = { routerFrom: 'DriverWayOrder', data, transportNo: 'YD7', guideData };
  await waitFor(() => expect(went).toEqual([['goToNext', { routeName: 'ReceiptUpload', ...params }]]));

  screen.getByText('12');
  fireEvent.click(screen.getByText('运输中'));
  fireEvent.click(screen.getByText('搜索'));
  fireEvent.click(await screen.findByText('重置'));
  fireEvent.click(screen.getByText('已拒绝'));
  fireEvent.click(screen.getByText('确定'));
  const wanted = { status: 2, startTime: '', endTime: '', receiptState: 3, carNo: '' };
  await waitFor(() => expect(asked.at(-1)).toEqual([list, expect.objectContaining(wanted)]));
});
