/*
 * Follows an exception report from the form through the list to the details page, with mocks for
 * the platform and the host app. The page tests render with `renderPage` and check the toasts,
 * navigations and changes that the helpers record. The last test renders just the input part, to
 * try out its video viewer.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { lists } from '@/app/api/tables/lists';
import { mockHost } from '@/app/host';
import { msg } from '@/app/navigation';
import { mockPlatform, paths, renderPage } from '@/test';

import { DriverExceptionReport } from './DriverExceptionReport';
import { DriverExceptionReportDetail } from './DriverExceptionReportDetail';
import { DriverExceptionReportRecord } from './DriverExceptionReportRecord';
import { ExceptionDetailsInput } from './parts/ExceptionDetailsInput';

const { supply } = paths;
const data = { transportId: '7', transportNo: 'YD7' };

test('sends an exception report, and keeps the input if the platform refuses', async () => {
  mockHost({
    DataModule: { selectDate: async () => '2026-12-23 08:05:00' },
    MapModule: {
      getCurrentPosition: async () => ({ city: '昆明市', latitude: 25, longitude: 102, addressDetail: '服务区' }),
    },
  });
  // Each submission takes the first reply that is left: the first one is refused, the second
  // accepted.
  const replies: object[] = [{ success: false, msg: '系统繁忙' }, {}];
  const { changes } = mockPlatform({
    [supply.listAbnormalType]: { data: [{ id: '9', abnormalType: '车辆故障' }] },
    [supply.waybillAbnormalReport]: () => replies.shift()!,
  });
  const { toasts, navigations } = renderPage(DriverExceptionReport, { data });
  // Lets the work started on mounting settle, such as loading the types and asking for the
  // position.
  await act(async () => {});

  fireEvent.click(screen.getByText('请选择类型'));
  fireEvent.click(await screen.findByText('车辆故障'));
  fireEvent.click(screen.getByText('确定'));
  // The picker answers through a promise, so the async `act` waits until the chosen time is in the
  // form's state.
  await act(async () => fireEvent.click(screen.getByText('请选择发生时间')));
  fireEvent.change(screen.getByPlaceholderText('请输入事故原因'), { target: { value: '爆胎' } });
  await act(async () => fireEvent.click(screen.getByText('添加图片')));
  // The photos arrive through a message, not as a result of the click above.
  await act(async () => msg.emit('WaterCameraFile', [{ pictureId: 'p1' }, { pictureId: 'p2' }]));

  fireEvent.click(screen.getByText('提交'));
  await waitFor(() => expect(toasts).toEqual(['系统繁忙']));
  // Nothing is entered again, so this attempt can succeed only if the refusal left the input in
  // place.
  fireEvent.click(screen.getByText('提交'));
  const recordsParams = { routeName: 'DriverExceptionReportRecord', data };
  await waitFor(() => expect(navigations.at(-1)).toEqual(['closeAndGoTo', recordsParams]));
  // Checks the last change, because the refused attempt may be recorded too. Latitude and
  // longitude are sent as `lat` and `lgt`, and the photos as bare ids.
  expect(changes.at(-1)?.[1]).toMatchObject({
    ...data,
    abnormalId: '9',
    abnormalTime: '2026-12-23 08:05:00',
    reason: '爆胎',
    pictures: ['p1', 'p2'],
    videos: [],
    city: '昆明市',
    lat: 25,
    lgt: 102,
    addressDetails: '服务区',
  });
});

// The latitude is 25 on opening, 26 on a return to the untouched form, and 27 on a return after a
// reason was typed. The second replaces the first, the third is ignored, so the report must carry
// 26.
test('reports the place where the driver started to fill in the form, even if they finish it somewhere else', async () => {
  let latitude = 25;
  mockHost({
    DataModule: { selectDate: async () => '2026-12-23 08:05:00' },
    MapModule: { getCurrentPosition: async () => ({ latitude, longitude: 102 }) },
  });
  const { changes } = mockPlatform({
    [supply.listAbnormalType]: { data: [{ id: '9', abnormalType: '车辆故障' }] },
    [supply.waybillAbnormalReport]: {},
  });
  renderPage(DriverExceptionReport, { data });
  // The position has to change before the message is sent, since the form may ask for it as soon
  // as the message arrives.
  const returnToAppAt = (newLatitude: number) =>
    act(async () => void ((latitude = newLatitude), msg.emit('app:returned')));
  await returnToAppAt(26);
  fireEvent.change(screen.getByPlaceholderText('请输入事故原因'), { target: { value: '爆胎' } });
  await returnToAppAt(27);
  fireEvent.click(screen.getByText('请选择类型'));
  fireEvent.click(await screen.findByText('车辆故障'));
  fireEvent.click(screen.getByText('确定'));
  await act(async () => fireEvent.click(screen.getByText('请选择发生时间')));
  fireEvent.click(screen.getByText('提交'));
  await waitFor(() => expect(changes).toHaveLength(1));
  expect(changes[0][1]).toMatchObject({ lat: 26 });
});

test('does not require a location, and shows a message if there are no exception types to choose from', async () => {
  mockHost({ MapModule: { getCurrentPosition: async () => ({}) } });
  mockPlatform({ [supply.listAbnormalType]: { data: [] } });
  const { toasts } = renderPage(DriverExceptionReport, { data });
  await screen.findByText('暂无异常类型');
  // Nothing has been submitted yet, so this toast comes from the position request made on opening.
  expect(toasts).toEqual(['获取地理位置信息失败']);
  fireEvent.click(screen.getByText('提交'));
  await screen.findByText('请选择异常类型');
});

test('the details of a report show the type and place from the list row that was tapped', async () => {
  const row = { id: '9', abnormalType: '车辆故障', addressDetails: '服务区', createTime: '2026-12-23 08:10:00' };
  // The details reply has no type or address, so the page can show them only if the tapped row was
  // handed over.
  mockPlatform({
    [lists.supply.pageReport.url]: { data: { list: [row] } },
    [supply.waybillAbnormalReportDetail]: { data: { abnormalTime: '2026-12-23 08:05:00', reason: '爆胎' } },
  });
  const { navigations } = renderPage(DriverExceptionReportRecord, { data });
  fireEvent.click(await screen.findByText('2026-12-23 08:10:00 服务区'));
  // Takes the parameters from the recorded navigation, so that the details page opens with exactly
  // what the list passed on.
  const [[, { routeName, ...params }]] = navigations as [[string, { routeName: string; id: string }]];
  expect(routeName).toBe('DriverExceptionReportDetail');

  renderPage(DriverExceptionReportDetail, params);
  await screen.findByText('爆胎');
  // The list is still rendered. The type appears on both pages, the address and time once each on
  // the details page, which makes 4. The card's line with '08:10:00' and the address doesn't
  // count, because the pattern must match the whole text.
  expect(screen.getAllByText(/^(车辆故障|服务区|2026-12-23 08:05:00)$/)).toHaveLength(4);
});

test('plays the video of a report when it is tapped', () => {
  const details = { reason: '', pictures: [], videos: [{ fileId: 'v1' }] };
  renderPage(() => <ExceptionDetailsInput details={details} onChange={() => {}} />);
  // The close button is absent before the tap, so finding it afterwards shows that the viewer has
  // opened.
  expect(screen.queryByLabelText('关闭')).toBeNull();
  fireEvent.click(screen.getByLabelText('查看'));
  fireEvent.click(screen.getByLabelText('关闭'));
});
