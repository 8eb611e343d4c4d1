/*
 * Runs the certification pages against a simulated platform, from opening stored documents to
 * signing a contract. `mockPlatform` maps paths to replies and records the requests, while
 * `renderPage` records navigations and toasts instead of opening the next page. A reply is a fixed
 * object, an `Error` for a failed connection, or a function that is called for the request.
 * Several tests keep the reply in a variable that such a function reads, so they can change the
 * platform's answer between two taps. The current company comes from the shared `store`, so tests
 * that check it set it first.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';

import { store } from '@/app/stores';
import { toFormPhotos, type VehicleDocumentField, vehicleDocumentInfo } from '@/business/certificates';
import { driverSessionReplies, mockPlatform, paths, renderPage } from '@/test';

import { Carcer } from './Carcer';
import { CarCerInfoEdit } from './CarCerInfoEdit';
import { DriverCer } from './DriverCer';
import { DriverCerList } from './DriverCerList';
import { DriverCerResult } from './DriverCerResult';
import { DriverContractQrCode } from './DriverContractQrCode';
import { DriverVehicleInfo } from './DriverVehicleInfo';
import { TruckCert } from './TruckCert';

/**
 * Pages with an agreement checkbox also request the agreement texts. An empty list is enough for
 * these tests.
 */
const agreementReplies = { [paths.file.getContentInfoListByCode]: { data: [] } };
/**
 * `Object.keys` returns plain strings, so the cast restores the field names. Photos built from
 * this list cover every vehicle document.
 */
const photoFields = Object.keys(vehicleDocumentInfo) as VehicleDocumentField[];

/** Taps a button and lets its handler run. */
const tap = (text: string) => act(async () => void fireEvent.click(screen.getByText(text)));

// Follows the driver from the list to the form. The documents carry company E9 while the current
// company is E1, so the submitted request shows which of the two is used.
test('a driver can open a rejected application with its documents and submit it again', async () => {
  store.userStore.setEnterpriseInfo({ enterpriseId: 'E1', entName: '顺达物流' });
  // This state has both `code` and `value`. The second record below has only `code`, which
  // `AuditRecordCard` then uses as the value.
  const rejectedRecord = { id: '7', auditingState: { code: 3, value: 3, name: '已拒绝' }, auditingReason: '反光' };
  const documents = { faceId: 'f0', driverLicencePhotoFrontId: 'f1', frontPhotoId: 'f2', enterpriseId: 'E9' };
  const { requests } = mockPlatform({
    ...agreementReplies,
    [paths.supply.getCertLogs]: {
      data: { list: [rejectedRecord, { id: '8', auditingState: { code: 1, name: '审核中' } }] },
    },
    [paths.supply.getCertLogInfo]: { data: documents },
    [paths.supply.driverLicenseOcr]: { data: null },
    [paths.supply.driverCer]: { data: null },
    [paths.supply.getDriverCer]: { data: {} },
    [paths.fleet.checkApply]: new Error('Network Error'),
  });
  const listPage = renderPage(DriverCerList);
  // Tapping the application under review must not open it. The check for exactly one
  // `getCertLogInfo` request below would fail if it did.
  fireEvent.click(await screen.findByText('审核中'));
  fireEvent.click(screen.getByText('拒绝原因：反光'));
  const params = { data: documents, auditingReason: '反光' };
  await waitFor(() => expect(listPage.navigations).toEqual([['goToNext', { routeName: 'DriverCer', ...params }]]));
  expect(requests.filter(([path]) => path.endsWith('getCertLogInfo'))).toHaveLength(1);
  listPage.unmount();

  // Opens the form with the same parameters that the list has just passed on, because `renderPage`
  // only records the navigation.
  const { toasts, navigations } = renderPage(DriverCer, params);
  // Three documents have a file (f0, f1 and f2), so three photos offer a new upload. The two
  // qualification pages are empty.
  expect(screen.getAllByText('重新上传')).toHaveLength(3);
  // The checkbox starts ticked on this page. This tap clears it, so submitting shows a message,
  // and the next tap ticks it again.
  fireEvent.click(screen.getByRole('checkbox'));
  await tap('提交审核');
  expect(toasts).toEqual(['请同意货运运输协议']);
  fireEvent.click(screen.getByRole('checkbox'));
  // Two taps in a row must result in a single application. The exact list of `driverCer` requests
  // below proves it.
  fireEvent.click(screen.getByText('提交审核'));
  fireEvent.click(screen.getByText('提交审核'));
  await waitFor(() =>
    expect(navigations).toMatchObject([['closeAndGoTo', { routeName: 'FeedBackDriverCer', status: 1 }]]),
  );
  // The application counts as under review (1), even though the request for its state failed.
  expect(store.userStore.applyEnterpriseStatus).toBe(1);
  // The stored `faceId` is sent as `faceImgId`, missing pages are sent as empty strings, and the
  // company is E1 rather than E9.
  expect(requests.filter(([path]) => path.endsWith('driverCer'))).toEqual([
    [
      paths.supply.driverCer,
      {
        faceImgId: 'f0',
        driverLicencePhotoFrontId: 'f1',
        frontPhotoId: 'f2',
        qualificationPhotoFrontId: '',
        qualificationPhotoBackId: '',
        enterpriseId: 'E1',
      },
    ],
  ]);
});

// Submits the same form twice, first with the trailer and then without it, and compares the two
// requests.
test("submits a trailer's documents only if the vehicle has a trailer, and always to the current company", async () => {
  store.userStore.setEnterpriseInfo({ enterpriseId: 'E1', entName: '顺达物流' });
  const allPhotos = Object.fromEntries(photoFields.map((field) => [field, `${field}.jpg`]));
  const { requests } = mockPlatform({
    ...agreementReplies,
    [paths.supply.ocrCar]: { data: null },
    [paths.supply.addCar]: { data: null },
  });
  // This field holds two file ids in one string. Both must reach the platform unchanged.
  const storedPhotos = { ...allPhotos, insuranceFrontPhoneId: 'p1,p2' };
  const storedTrailerPhotos = Object.fromEntries(photoFields.map((field) => [field, `trailer-${field}.jpg`]));
  const params = {
    carNo: '云AD5821',
    trailerCarNo: '云A3127挂',
    imgData: { car: storedPhotos, trailer: storedTrailerPhotos },
  };
  const { navigations } = renderPage(Carcer, { ...params, type: 'update', enterpriseId: 'E9' });
  // Waits until the page has sent its six recognition requests for the stored photos before it
  // uses the form.
  await waitFor(() => expect(requests.filter(([path]) => path.endsWith('ocrCar'))).toHaveLength(6));

  fireEvent.click(screen.getByRole('checkbox'));
  fireEvent.click(screen.getByText('提交审核'));
  await waitFor(() => expect(navigations).toHaveLength(1));
  // The page is still mounted after the first submission, so the switch now turns the trailer off
  // for the second one.
  fireEvent.click(screen.getByRole('switch'));
  fireEvent.click(screen.getByText('提交审核'));
  await waitFor(() => expect(navigations).toHaveLength(2));
  const [requestWithTrailer, requestWithoutTrailer] = requests
    .filter(([path]) => path.endsWith('addCar'))
    .map(([, fields]) => fields);
  expect(requestWithTrailer).toEqual({
    enterpriseId: 'E1',
    carNo: '云AD5821',
    trailerCarNo: '云A3127挂',
    carPicture: storedPhotos,
    trailerPicture: storedTrailerPhotos,
  });
  // Here the empty plate number is intended: it tells the platform to remove the trailer from the
  // truck.
  expect(requestWithoutTrailer).toMatchObject({ trailerCarNo: '' });
  expect(requestWithoutTrailer).not.toHaveProperty('trailerPicture');
  // Converting stored documents to form photos must keep every field. A lost field would be
  // missing from the form and from the next submission.
  expect(Object.keys(toFormPhotos(allPhotos, 2))).toHaveLength(photoFields.length);
});

const truckPhotos = Object.fromEntries(photoFields.map((field) => [field, `${field}.jpg`]));
/**
 * The platform can report a trailer that has a number of axles but no photos. The axles alone must
 * not cause a `trailerPicture` to be sent.
 */
const trailerWithoutPhotos = { licensefrontPhotoId: '', axisNumber: '3' };
// Each case gives its name, the page's parameters and the trailer plate that must be sent. The
// plate can come from the parameters themselves or from `imgData`, as in the second case.
// `undefined` means that the request must not carry a plate.
test.each([
  [
    "the driver renews the truck's documents",
    { type: 'update', trailerCarNo: '云A1挂', imgData: { car: truckPhotos, trailer: trailerWithoutPhotos } },
    '云A1挂',
  ],
  [
    'the truck was rejected before',
    { imgData: { car: truckPhotos, carNo: '云A1', trailerCarNo: '云A1挂' }, reson: '反光' },
    '云A1挂',
  ],
  ['the driver adds a truck that the platform already knows', { carNo: '云A1', carData: truckPhotos }, undefined],
  // The app must not send this empty plate number, because it would remove the trailer.
  [
    'an old record contains an empty plate number for the trailer',
    { type: 'update', trailerCarNo: '', imgData: { car: truckPhotos } },
    undefined,
  ],
])('submitting a truck does not unlink a trailer that has no documents: %s', async (_, params, trailerCarNo) => {
  const { requests } = mockPlatform({
    ...agreementReplies,
    [paths.supply.ocrCar]: { data: null },
    [paths.supply.addCar]: { data: null },
  });
  // The cases have differently shaped parameters, so the cast stops TypeScript from checking them
  // against the page's type.
  const { navigations } = renderPage(Carcer, params as never);
  fireEvent.click(screen.getByRole('checkbox'));
  // Turning the trailer switch on and off again changes nothing.
  fireEvent.click(screen.getByRole('switch'));
  fireEvent.click(screen.getByRole('switch'));
  fireEvent.click(screen.getByText('提交审核'));
  await waitFor(() => expect(navigations).toHaveLength(1));
  const [, sentFields] = requests.find(([path]) => path.endsWith('addCar')) ?? [];
  expect(sentFields?.trailerCarNo).toBe(trailerCarNo);
  expect(sentFields).not.toHaveProperty('trailerPicture');
});

// The page depends on two requests, and both must succeed before it may offer an application. The
// test lets the first fail, then the second, and then neither.
test('does not ask a driver under review to apply again if their application fails to load', async () => {
  let certificateReply: object = { success: false, msg: '系统维护中' };
  let applicationReply: object = new Error('Network Error');
  mockPlatform({
    ...driverSessionReplies,
    // These functions read the variables at each request, so a new value takes effect with the
    // next tap on the reload button.
    [paths.supply.getDriverCer]: () => certificateReply,
    [paths.fleet.checkApply]: () => applicationReply,
  });
  renderPage(DriverCerResult);
  await screen.findByText('系统维护中');
  // Empty data means that the driver has no certificate yet. Since the application's state still
  // fails to load, the page can't tell whether the driver has applied and must show an error.
  certificateReply = { data: {} };
  fireEvent.click(screen.getByText('重新加载'));
  await screen.findByText('加载失败，请检查网络后重试');
  const reloadButton = screen.getByText('重新加载');
  expect(screen.queryByText('司机认证')).toBeNull();
  applicationReply = { data: { state: 1 } };
  fireEvent.click(reloadButton);
  await screen.findByText('您的司机认证申请已提交成功');
});

// A failed request must hide the button for renewal. After a successful reload, the form must
// receive exactly the loaded documents and both plates.
test("documents that failed to load can't be renewed, because they would be submitted as missing", async () => {
  let reply: object | Error = new Error('Network Error');
  mockPlatform({ [paths.supply.getCarPictureByCarId]: () => reply });
  const { navigations } = renderPage(CarCerInfoEdit, { carId: 'C1', carNo: '云AD5821', trailerNo: '云A3127挂' });
  const reloadButton = await screen.findByText('重新加载');
  expect(screen.queryByText('更新资料')).toBeNull();

  const imgData = { car: { transportionPhotoFrontId: 'f1' } };
  // The page receives the trailer's plate as `trailerNo` but passes it on as `trailerCarNo`.
  const plates = { carNo: '云AD5821', trailerCarNo: '云A3127挂' };
  reply = { data: imgData };
  fireEvent.click(reloadButton);
  fireEvent.click(await screen.findByText('更新资料'));
  // Before the navigation, the optional chaining yields undefined, so the comparison fails and
  // `waitFor` tries again.
  await waitFor(() => expect(navigations[0]?.[1]).toEqual({ routeName: 'Carcer', type: 'update', ...plates, imgData }));
});

test('deletes a rejected truck before its documents are submitted again', async () => {
  let deletionReply: object = { success: false, msg: '车辆有未完成的运单' };
  const { requests } = mockPlatform({
    ...agreementReplies,
    // Only R1 is known. The reply carries a different id, R9, so that the deletion below shows
    // which id the page uses.
    [paths.supply.getCarProgress]: ({ carId }) =>
      carId === 'R1' ? { data: { id: 'R9', certificationState: 3, reason: '照片模糊' } } : { success: false },
    [paths.supply.deleteCar]: () => deletionReply,
  });
  const { toasts, navigations, unmount } = renderPage(TruckCert, {
    type: 'view',
    data: { id: 'R1', certificationState: 1 },
  });
  // The state from the parameters (1) appears at once. The platform's newer state (3) replaces it
  // when the reply arrives.
  screen.getByText('车辆审核中');
  await screen.findByText('原因:照片模糊');
  fireEvent.click(screen.getByText('重新认证'));
  await waitFor(() => expect(toasts).toEqual(['车辆有未完成的运单']));
  deletionReply = { data: null };
  fireEvent.click(screen.getByText('重新认证'));
  // The pages for the deleted vehicle close, and an empty form opens on top of the list.
  const formParams = { routeName: 'TruckCert', type: 'add' } as const;
  // The exact list also proves that the refused deletion before did not navigate anywhere.
  await waitFor(() =>
    expect(navigations).toEqual([
      ['goToNext', { routeName: 'CarOwnerTruckList' }],
      ['goToNext', formParams],
    ]),
  );
  expect(requests).toContainEqual([paths.supply.deleteCar, { carId: 'R1' }]);
  // `screen` searches the whole document, so the old page has to go before the form is rendered.
  unmount();
  const formPage = renderPage(TruckCert, formParams);
  await screen.findByText('请认证您的车辆证照');
  // This form's checkbox starts ticked as well, so one tap withdraws the consent.
  fireEvent.click(screen.getByRole('checkbox'));
  await tap('提交');
  expect(formPage.toasts).toEqual(['请先勾选货物运输协议']);
});

test('does not show the progress of a vehicle before the platform has reported it', async () => {
  // A placeholder until the request is sent. `createPendingReply` then replaces it with the
  // function that resolves that request, so the test must wait for the request before calling it.
  let sendReply = (_reply: object) => {};
  const createPendingReply = () => new Promise<object>((resolve) => (sendReply = resolve));
  const { requests } = mockPlatform({ [paths.supply.getCarProgress]: createPendingReply });
  renderPage(TruckCert, { type: 'view', data: { id: 'R1' } });
  await waitFor(() => expect(requests).toHaveLength(1));
  screen.getByRole('progressbar');
  expect(screen.queryByText('签订合同')).toBeNull();
  // The reply contains no `state`, so `Number(undefined)` is NaN, which is neither 1 nor 2.
  // `TruckCert` therefore shows the approval instead of the contract panel.
  await act(async () => sendReply({ data: { certificationState: 2 } }));
  await screen.findByText('车辆已认证');
  screen.getByText('签订合同');
});

test("a vehicle disappears from the driver's list when the driver unbinds it", async () => {
  // With no `flag`, type 3 and no contract number, `getVehicleActions` returns 'unbind' and 'sign'
  // for this vehicle.
  let vehicles = [{ carId: 'C1', carNo: '云AD5821', enterpriseId: 'E1', cooperationType: 3 }];
  const { requests } = mockPlatform({
    [paths.supply.myCarList]: () => ({ data: vehicles }),
    // The assignment empties the list as part of the reply, so the next `myCarList` request finds
    // no vehicle.
    [paths.supply.deleteCustCar]: () => ({ data: (vehicles = []) }),
    [paths.contract.isOpenEnterpriseAnxinSign]: { data: false },
  });
  const { toasts } = renderPage(DriverVehicleInfo);
  fireEvent.click(await screen.findByText('签订合同'));
  await screen.findByText('当前企业并未开通电子合同签署服务，无法签订合同');
  fireEvent.click(screen.getByText('我知道了'));
  fireEvent.click(screen.getByText('解绑车辆'));
  // Searches only inside the confirmation dialog, so that the tap can't hit a button of the page
  // behind it.
  fireEvent.click(within(await screen.findByRole('alert')).getByText('确定'));
  await screen.findByText(/您当前没有驾驶车辆/);
  expect(toasts).toEqual(['解绑成功']);
  expect(requests).toContainEqual([paths.supply.deleteCustCar, { carNo: '云AD5821', enterpriseId: 'E1' }]);
});

// The page asks the platform repeatedly for the contract with the id from the link, here B7. It
// must stop asking once the contract is ready.
test('opens the contract as soon as the company has filled it in, and only once', async () => {
  jest.useFakeTimers();
  try {
    let state = 0;
    const { requests } = mockPlatform({
      [paths.contract.getContractNoByBizId]: () => ({ data: { state, contractNo: 'HT1' } }),
    });
    const { navigations } = renderPage(DriverContractQrCode, {
      data: { linkUrl: 'x=1&bizCode=B7' },
      routerFrom: 'DriverMain',
    });
    // The asynchronous variant also lets promises settle between timers, which the simulated
    // replies need. `act` applies the resulting state changes.
    const waitSeconds = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
    // The checks fall at 10.5, 20.5 and 40.5 seconds, and so never at the same moment as a timer
    // for a multiple of ten seconds.
    await waitSeconds(10.5);
    expect(navigations).toEqual([]);
    state = 1;
    await waitSeconds(10);
    await waitSeconds(20);
    expect(navigations).toEqual([
      [
        'goToNext',
        {
          routeName: 'ContractDetail',
          data: { state: 1, contractNo: 'HT1' },
          contractStatus: 2,
          routerFrom: 'DriverMain',
        },
      ],
    ]);
    // There are only two requests in 40.5 seconds: one that found state 0 and one that found state
    // 1.
    expect(requests).toEqual([
      [paths.contract.getContractNoByBizId, { bizId: 'B7' }],
      [paths.contract.getContractNoByBizId, { bizId: 'B7' }],
    ]);
  } finally {
    // Runs even if an expectation fails. Otherwise, later tests in the same file would wait on a
    // clock that stands still.
    jest.useRealTimers();
  }
});
