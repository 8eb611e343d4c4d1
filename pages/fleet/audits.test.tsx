/*
 * Exercises the review of driver and vehicle applications up to approval or rejection. Apart from
 * the cases that call `validatePlatesAndVins` directly, the tests render a page against replies
 * from `mockPlatform`, operate it with `tap` and `type`, and then read what it left in
 * `navigations`, `toasts`, `requests` or `changes`. These lists grow during a test, so some checks
 * look at the last entry or at a fixed index.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { markDataOutdated } from '@/app/request';
import { mockPlatform, paths, renderPage } from '@/test';

import { CarManagerDriverReviewRefuse } from './CarManagerDriverReviewRefuse';
import { CarManagerDriverReviewSuccess } from './CarManagerDriverReviewSuccess';
import { CarManagerVehicleAuditDetail } from './CarManagerVehicleAuditDetail';
import { numbersOf, validatePlatesAndVins } from './licences';
import { VehicleAuditSuccess } from './VehicleAuditSuccess';

/**
 * Takes the last match because a text can occur more than once on the screen. The async `act` lets
 * pending promises and state updates settle before the next step.
 */
const tap = (text: string) => act(async () => void fireEvent.click(screen.getAllByText(text).at(-1)!));
const type = (label: string, text: string) =>
  fireEvent.change(screen.getByLabelText(label), { target: { value: text } });

test('passes the corrected plates and VINs to the approval page', async () => {
  const vehicle = {
    carRoadId: 'R1',
    carLicense: { vin: 'V1', plateNo: '云A1', frontPhotoId: 'f1' },
    tcarLicense: { vin: 'V2', plateNo: '云A2挂' },
  };
  // The mock calls a function that reads this variable for each request, so assigning a new value
  // changes the next reply.
  let carInfoReply: object = { success: false, msg: '' };
  mockPlatform({ [paths.fleet.getCarInfo]: () => carInfoReply });
  const { navigations, toasts } = renderPage(CarManagerVehicleAuditDetail, { id: '7' });
  await screen.findByText('重新加载');
  // A vehicle can't be approved before its record has loaded.
  expect(screen.queryByText('通过')).toBeNull();

  carInfoReply = { data: vehicle };
  await tap('重新加载');
  await screen.findByText('挂车行驶证信息');
  // Each pass empties one field while the others are still valid, so the message can come only
  // from that field. The new values also check normalisation: '云a3' has to arrive as '云A3', and
  // 'v3 ' as 'V3'.
  for (const [label, number] of Object.entries({ 车牌号: '云a3', 挂车车牌号: '云A2挂', 挂车车架号: 'v3 ' })) {
    type(label, '');
    await tap('通过');
    expect(toasts.at(-1)).toBe(`请输入${label}`);
    type(label, number);
  }
  expect(navigations).toEqual([]);
  await tap('通过');
  const data = {
    carRoadId: 'R1',
    carLicense: { vin: 'V1', plateNo: '云A3', frontPhotoId: 'f1' },
    tcarLicense: { vin: 'V3', plateNo: '云A2挂' },
  };
  expect(navigations).toEqual([['goToNext', { routeName: 'VehicleAuditSuccess', carId: '7', data }]]);
});

test('requires only the plate of a trailer that was submitted without a VIN', async () => {
  const vehicle = { carLicense: { vin: 'V1', plateNo: '云A1' }, tcarLicense: { plateNo: '云A2挂' } };
  mockPlatform({ [paths.fleet.getCarInfo]: { data: vehicle } });
  const { navigations, toasts } = renderPage(CarManagerVehicleAuditDetail, { id: '7' });
  await screen.findByText('通过');
  type('挂车车牌号', '');
  await tap('通过');
  expect(toasts).toEqual(['请输入挂车车牌号']);
  type('挂车车牌号', '云A2挂');
  await tap('通过');
  // `toEqual` ignores properties that are undefined, so the trailer may carry an undefined `vin`
  // here but not an empty string.
  expect(navigations).toEqual([['goToNext', { routeName: 'VehicleAuditSuccess', carId: '7', data: vehicle }]]);
});

test.each([
  ["there is a photo of the trailer's licence", '请输入挂车车牌号', { secondFrontPhotoId: 'f2' }],
  ['there is neither a photo nor a plate number', undefined, { plateNo: '', frontPhotoId: '' }],
])("asks for a trailer's plate number only if the vehicle has a trailer: %s", (_, errorMessage, trailer) => {
  // Empty strings count as absent: with `plateNo` and `frontPhotoId` both '', no trailer is
  // assumed. The photo id 'f2' alone is enough to demand a plate.
  expect(validatePlatesAndVins({ vin: 'V1', plateNo: '云A1' }, numbersOf(trailer), trailer)).toBe(errorMessage);
});

test('a licence that was renewed in the meantime has to be checked again before the approval', async () => {
  let carLicense = { vin: 'V1', plateNo: '云A1', frontPhotoId: 'old' };
  const { requests } = mockPlatform({ [paths.fleet.getCarInfo]: () => ({ data: { carLicense } }) });
  const { navigations } = renderPage(CarManagerVehicleAuditDetail, { id: '7' });
  await screen.findByText('通过');
  type('车牌号', '云A2');
  carLicense = { vin: 'V9', plateNo: '云A1', frontPhotoId: 'new' };
  // Makes the open page request the vehicle a second time, now with the new photo and VIN.
  act(markDataOutdated);
  await waitFor(() => expect(requests).toHaveLength(2));
  // The second request has only been sent at this point. This lets its reply reach the page,
  // otherwise the tap could still act on the old licence.
  await act(async () => {});
  await tap('通过');
  await screen.findByText('行驶证已更新，请重新核对');
  expect(navigations).toEqual([]);
  await tap('确定');
  await tap('通过');
  // The manager's correction of the plate is kept.
  const data = { carLicense: { vin: 'V9', plateNo: '云A2', frontPhotoId: 'new' } };
  expect(navigations).toEqual([['goToNext', { routeName: 'VehicleAuditSuccess', carId: '7', data }]]);
});

test("approves a vehicle with its type and tags, and shows the platform's notice before returning to the list", async () => {
  const { changes } = mockPlatform({
    [paths.fleet.getFinderVO]: { data: ['A', 'B', 'C'].map((name) => ({ bizCode: name, name })) },
    [paths.fleet.passCarState]: { data: { notice: '请尽快上传保单' } },
  });
  const vehicle = { carLicense: {}, carRoadId: 'R1' };
  const { toasts, navigations } = renderPage(VehicleAuditSuccess, { carId: '7', data: vehicle });
  await screen.findByText('C');
  // Tapped in the order C, A, but expected as 'A,C': the codes follow the order of the platform's
  // list, not that of the taps.
  await tap('C');
  await tap('A');
  await tap('确认通过');
  expect(toasts).toEqual(['请选择经营类型']);

  await tap('加盟车');
  await tap('确认通过');
  await screen.findByText('请尽快上传保单');
  // The approval has gone through, but the page must not leave while the notice is open.
  expect(navigations).toEqual([]);
  expect(changes.at(-1)?.[1]).toMatchObject({ id: '7', carRoadId: 'R1', cooperationType: 3, bizCodes: 'A,C' });
  await tap('确定');
  expect(navigations).toEqual([['goToNext', { routeName: 'CarManagerVehicleAuditList' }]]);
});

test.each([
  ['自聘', 1],
  ['加盟', 2],
])('approves a driver as %s (type %i)', async (mode, type) => {
  const { changes } = mockPlatform({ [paths.fleet.adopt]: {} });
  renderPage(CarManagerDriverReviewSuccess, { id: '7' });
  await tap(mode);
  await tap('确认通过');
  // The exact comparison also shows that one tap sends one change, with no other fields than
  // these.
  expect(changes).toEqual([[paths.fleet.adopt, { id: '7', type }]]);
});

test.each([
  ['CarManagerDriverReviewList', 'refuse', {}],
  ['CarManagerVehicleAuditList', 'updateCarState', { state: 3 }],
] as const)(
  'rejecting an application from %s requires a reason and returns to that list',
  async (routeFrom, method, extraFields) => {
    // An error instead of a reply stands for a lost connection, after which the application may or
    // may not have been rejected. That is why the page offers '查看记录'.
    let reply: object = new Error('Network Error');
    const { requests } = mockPlatform({ [paths.fleet[method]]: () => reply });
    const { toasts, navigations } = renderPage(CarManagerDriverReviewRefuse, { id: '7', routeFrom });
    await tap('确认拒绝');
    expect(toasts).toEqual(['请输入拒绝理由']);

    const auditingReason = '字'.repeat(100);
    type('拒绝理由', auditingReason);
    // This text has 101 characters. The request below still contains the first 100, without the
    // leading '不', so an overlong input is discarded as a whole rather than cut off.
    type('拒绝理由', `不${auditingReason}`);
    await tap('确认拒绝');
    expect(requests).toEqual([[paths.fleet[method], { auditingReason, id: '7', ...extraFields }]]);
    await tap('查看记录');
    expect(navigations).toEqual([['pushPage', { routeName: routeFrom }]]);

    reply = { data: null };
    await tap('确认拒绝');
    // Index 0 still holds the `pushPage` from the failed attempt, so the return to the list is the
    // second entry.
    await waitFor(() => expect(navigations[1]).toEqual(['goToNext', { routeName: routeFrom }]));
  },
);
