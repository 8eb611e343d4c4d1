/*
 * Runs the vehicle check screens against a mocked platform: `mockPlatform` maps each service path
 * to a reply, and `renderPage` opens a screen with its route parameters and records its
 * navigations and toasts. A reply given as a function is evaluated per request, so a test can
 * change what the platform answers between two steps. `requests` and `changes` hold what the page
 * has sent, with the request's data at index 1 of an entry. The tests wait for asynchronous
 * results with `findBy…` and `waitFor` before they go on, because a later step needs the state
 * that the earlier one has produced.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { msg, sendDeviceEvent } from '@/app/navigation';
import { mockPlatform, paths, renderPage } from '@/test';

import { VehicleConditionReport } from './VehicleConditionReport';
import { VehicleConditionReportMain } from './VehicleConditionReportMain';

const { supply, vehicleConditionReport: checkPaths } = paths;

test("selects the driver's first vehicle, offers its trailer, and shows what is overdue", async () => {
  // Read anew by the reply function below, so setting it to true before the reload makes the next
  // reply report the item in time.
  let reportState = false;
  const { requests } = mockPlatform({
    [supply.myCarList]: { data: [{ carNo: '云A1', carId: '1', trailerNo: '云A2挂', trailerId: '2' }] },
    [checkPaths.vehicleConfigList]: () => ({ data: [{ id: '7', configName: '轮胎', reportState }] }),
  });
  const { navigations } = renderPage(VehicleConditionReport);
  await screen.findByText('逾期未报');
  reportState = true;
  // The open page has to load its items again on this event. Without it, the changed reply would
  // not be requested and the overdue label would stay.
  act(() => sendDeviceEvent('refrashList')); // sic
  await waitFor(() => expect(screen.queryByText('逾期未报')).toBeNull());

  // Selecting the trailer has to request the items for its own plate. The form then gets `carId`
  // '2', which comes from `trailerId`, and not the '1' of the towing vehicle.
  fireEvent.click(screen.getByText('云A2挂'));
  await waitFor(() => expect(requests.at(-1)?.[1]).toMatchObject({ carNo: '云A2挂' }));
  fireEvent.click(await screen.findByText('轮胎'));
  expect(navigations[0][1]).toMatchObject({ formData: { carNo: '云A2挂', carId: '2' }, fromType: 'driver' });
});

test('lists a vehicle only once if the driver drives it for two companies', async () => {
  // Two records with the same plate but the ids '1' and '9'. The first one wins, so the form
  // opened below has to contain `carId` '1'.
  mockPlatform({
    [supply.myCarList]: { data: ['1', '9'].map((carId) => ({ carNo: '云A1', carId })) },
    [checkPaths.vehicleConfigList]: { data: [{ id: '7', configName: '轮胎' }] },
  });
  const { navigations } = renderPage(VehicleConditionReport);
  fireEvent.click(await screen.findByText('轮胎'));
  // The plate is also shown above the list, as the selected vehicle.
  expect(screen.getAllByText('云A1')).toHaveLength(2);
  expect(navigations[0][1]).toMatchObject({ formData: { carNo: '云A1', carId: '1' } });
});

test("offers to reload the driver's vehicles if they failed to load, instead of asking to select one", async () => {
  let vehiclesReply: object = { success: false, msg: '系统繁忙' };
  mockPlatform({ [supply.myCarList]: () => vehiclesReply, [checkPaths.vehicleConfigList]: { data: [] } });
  renderPage(VehicleConditionReport);
  const retryButton = await screen.findByText('重新加载');
  // A failed request is not the same as a driver without a selected vehicle, so only the retry
  // button may appear here.
  expect(screen.queryByText('请选择车辆')).toBeNull();
  vehiclesReply = { data: [{ carNo: '云A1', carId: '1' }] };
  fireEvent.click(retryButton);
  await screen.findByText('该车辆无对应车况上报项目');
});

test('submits a check with its values, asks for missing required values, and keeps the form if the platform refuses', async () => {
  const depthItem = { id: '12', itemName: '花纹深度', itemType: { code: 3, name: '数字' }, itemProperty: { code: 2 } };
  // Each request that reaches the platform takes one reply: the first is refused, the second
  // accepted. The submission with the missing value must not send anything, or it would use up the
  // refusal.
  const replies = [{ success: false, msg: '系统繁忙' }, {}];
  const { changes } = mockPlatform({
    [checkPaths.configItemList]: { data: [depthItem] },
    [checkPaths.addVehicleReportEnterprise]: () => replies.shift()!,
  });
  const { toasts, navigations } = renderPage(VehicleConditionReportMain, {
    configItem: { id: '7', configName: '轮胎' },
    formData: { carNo: '云A1', carId: '1', configCode: '', remark: '' },
    fromType: 'enterprise',
  });
  const submit = () => fireEvent.click(screen.getByText('提交'));
  const depthInput = await screen.findByLabelText('花纹深度');
  submit();
  await waitFor(() => expect(toasts).toEqual(['花纹深度的数字必填', '请完善必填项']));
  // A depth of '0' has to count as filled in, although 0 is falsy as a number.
  fireEvent.change(depthInput, { target: { value: '0' } });
  fireEvent.blur(depthInput);
  fireEvent.click(screen.getByText('异常'));
  fireEvent.change(screen.getByPlaceholderText('选填，输入备注'), { target: { value: '需更换' } });
  submit();
  await waitFor(() => expect(toasts.at(-1)).toBe('系统繁忙'));
  submit();
  // Exactly one navigation is expected, which also proves that the refused submission did not
  // leave the page.
  await waitFor(() => expect(navigations).toEqual([['back', undefined]]));
  expect(changes.at(-1)?.[1]).toMatchObject({
    carNo: '云A1',
    configCode: 'vehicleReportEnt',
    reportResult: 2,
    remark: '需更换',
    vehicleReportConfigId: '7',
    annexBusinessRelationList: [{ value: '0', annexUploadConfigItemId: '12' }],
  });
});

test('adds earlier watermark photos of the vehicle to the item that the album was opened for', async () => {
  const createPictureItem = (id: string, fileUploadRoad: number) => ({
    id,
    itemName: id,
    itemType: { code: 1 },
    fileUploadRoad,
  });
  const { changes } = mockPlatform({
    [checkPaths.configItemList]: {
      data: [createPictureItem('仅相册', 3), createPictureItem('轮胎', 1), createPictureItem('压力表', 2)],
    },
    [checkPaths.addVehicleReport]: {},
  });
  const { navigations } = renderPage(VehicleConditionReportMain, {
    configItem: { id: '7' },
    formData: { carNo: '云A1', carId: '1', configCode: '', remark: '' },
  });
  const albumButtons = await screen.findAllByText('水印相册');
  // The items with `fileUploadRoad` 1 and 2 offer the watermark album, the one with 3 does not.
  // Index 1 is therefore the button of '压力表', the third item.
  expect(albumButtons).toHaveLength(2);
  fireEvent.click(albumButtons[1]);
  const albumParams = { carNo: '云A1', routerFrom: 'VehicleConditionReportMain', imgsLength: 100 };
  expect(navigations).toEqual([
    ['closeOlderAndOpen', { routeName: 'WatermarkCameraHistoryRecordsCarNo', ...albumParams }],
  ]);
  act(() => msg.emit('WaterCameraFile', [{ pictureId: 'p1' }, { pictureId: 'p2' }]));
  fireEvent.click(screen.getByText('提交'));
  await waitFor(() => expect(changes).toHaveLength(1));
  // The ids of the chosen photos are joined with a comma. `toMatchObject` compares the length of
  // arrays, so the items without photos have to be sent too, in their original order.
  const sentItems = [{ id: '仅相册' }, { id: '轮胎' }, { id: '压力表', fileUrl: 'p1,p2' }];
  expect(changes[0][1]).toMatchObject({ annexBusinessRelationList: sentItems });
});
