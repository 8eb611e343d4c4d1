/*
 * Exercises how a manager adds drivers, renews their documents and filters the fleet's vehicles.
 * Most tests render a page against `mockPlatform`, whose replies may be functions that see the
 * request's fields, and then compare the requests and navigations that result. Photos run through
 * a mocked album, and the ids that the mocked upload returns decide what the later recognition
 * requests find. The filter test also relies on stored data that outlives an unmounted page.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { mockHost } from '@/app/host';
import { AsyncStorage, cache } from '@/app/storage';
import { store } from '@/app/stores';
import { mockPlatform, paths, renderPage } from '@/test';

import { CarManagerAddDriver } from './CarManagerAddDriver';
import { CarManagerDocumentsInsurance } from './CarManagerDocumentsInsurance';
import { CarManagerDocumentsUpdate } from './CarManagerDocumentsUpdate';
import { validateNewDriver } from './newDriver';
import { FleetVehicleFilter } from './parts/FleetVehicleFilter';

const tap = (text: string) => act(async () => void fireEvent.click(screen.getAllByText(text).at(-1)!));
const type = (label: string, text: string) =>
  fireEvent.change(screen.getByLabelText(label), { target: { value: text } });
/**
 * Picks the same file at once whenever the album opens. Photos therefore differ only by the
 * `localId` that each test's upload reply gives them.
 */
const mockAlbum = () =>
  mockHost({
    DataModule: { chooseImage: async (onSelect: (path: string) => void) => onSelect('file:///1.jpg') },
    filePart: () => 'file' as never,
    files: { deleteTemporaryFile: async () => {} },
  });

test('asks for the missing fields of a new driver in the order in which the page shows them', () => {
  // The loop below adds one photo per pass to this same object, so each check sees all photos
  // added before it and must name the next missing one.
  const photos = {};
  const mobile = '13800000001';
  expect(validateNewDriver('', '', photos)).toBe('请输入司机手机号');
  // Without its first digit the number has ten digits: it is present but malformed, which gives a
  // different message from an empty one.
  expect(validateNewDriver(mobile.slice(1), '自聘', photos)).toBe('请输入正确的手机号');
  expect(validateNewDriver(mobile, '', photos)).toBe('请选择合作方式');
  const steps = [
    ['identityCardFrontId', '请上传身份证人像面'],
    ['identityCardBackId', '请上传身份证国徽面'],
    ['driverLicencePhotoFrontId', '请上传驾驶证主页'],
    ['frontPhotoId', '请上传驾驶证副页'],
  ];
  for (const [photoKey, errorMessage] of steps) {
    expect(validateNewDriver(mobile, '自聘', photos)).toBe(errorMessage);
    Object.assign(photos, { [photoKey]: 'f1' });
  }
  expect(validateNewDriver(mobile, '自聘', photos)).toBe('');
});

test('adds a driver with the data from their registered ID card; removes a photo that shows no ID card', async () => {
  store.userStore.setEnterpriseInfo({ enterpriseId: 'E1', entName: '顺达物流' });
  // Each upload takes the next id, so the order of the uploads below matters: a picture without a
  // card, the card of another person, then the two pages of the driving licence.
  const uploadedIds = ['no card', 'i0', 'f1', 'f2'];
  mockAlbum();
  const identityCards: Record<string, object> = {
    i0: { citizenIdNumber: '5302', name: '李建国' },
    i1: { citizenIdNumber: '5301', name: '和志明' },
  };
  const registeredMobile = '13800000001';
  const { requests } = mockPlatform({
    [`${paths.files.upload}upload`]: () => ({ data: { localId: uploadedIds.shift() } }),
    [paths.user.realUserInfoByMobile]: ({ mobile }) => ({
      data: mobile === registeredMobile ? { identityCardFrontId: 'i1', identityCardBackId: 'i2' } : null,
    }),
    // An id that is not in `identityCards` yields no number and no name, which is how 'no card'
    // leads to the message about a wrong picture.
    [paths.fleet.ocrCarLicense]: ({ fileId }) => ({ data: identityCards[String(fileId)] ?? {} }),
    // Unlike the reply above, this one also contains ethnicity and sex. The difference matters for
    // the final check of the submitted fields.
    [paths.user.orcIdCard]: ({ fileId }) => ({
      data: { ...identityCards[String(fileId)], ethnicity: '彝', sex: '男' },
    }),
    [paths.fleet.insertEntDriver]: { data: null },
  });
  const { navigations } = renderPage(CarManagerAddDriver);
  const uploadPhoto = async (tileLabel: string) => {
    fireEvent.click(screen.getByLabelText(tileLabel));
    fireEvent.click(await screen.findByText('从手机相册选择'));
  };
  const findPhoto = (tileLabel: string) => screen.getByLabelText(tileLabel).querySelector('img');
  const portraitTileLabel = '点击上身份证人像面';
  await uploadPhoto(portraitTileLabel);
  await screen.findByText('请上传正确的身份证');
  await tap('确定');
  await uploadPhoto(portraitTileLabel);
  await waitFor(() => expect(requests.at(-1)).toEqual([paths.user.orcIdCard, { fileId: 'i0', type: 1 }]));

  // No driver has registered with this number, so the ID card photo that the manager has added stays.
  type('司机手机号', '13800000002');
  // Waits for the lookup by mobile number to be sent, so that the next check isn't made before the
  // page has asked.
  await waitFor(() => expect(requests.at(-1)?.[0]).toBe(paths.user.realUserInfoByMobile));
  expect(findPhoto(portraitTileLabel)).not.toBeNull();
  type('司机手机号', registeredMobile);
  // The registered card i1 now replaces the uploaded i0 and is recognised in its turn.
  await waitFor(() => expect(requests.at(-1)).toEqual([paths.fleet.ocrCarLicense, { fileId: 'i1' }]));

  // Confirms the picker without choosing, which takes its preselected entry and is submitted as
  // `type: 1`.
  await tap('请选择');
  await tap('确定');
  for (const tileLabel of ['上传驾驶证主页', '点击上传驾驶证副页']) {
    await uploadPhoto(tileLabel);
    // The photo replaces the example picture.
    await waitFor(() => expect(findPhoto(tileLabel)).not.toBeNull());
  }
  await tap('确认提交');
  await waitFor(() => expect(navigations).toEqual([['back', undefined]]));
  // `nation` and `sex` have to be empty: the recognition of i1 returns neither, and the values
  // read from i0 belong to another person.
  expect(requests.at(-1)?.[1]).toMatchObject({
    ...identityCards.i1,
    mobile: registeredMobile,
    nation: '',
    sex: '',
    type: 1,
    enterpriseId: 'E1',
    identityCardFrontId: 'i1',
    identityCardBackId: 'i2',
    driverLicencePhotoFrontId: 'f1',
    frontPhotoId: 'f2',
  });
});

test("documents that failed to load can't be updated, because the form would treat them as missing", async () => {
  let documentsReply: object = { success: false, msg: '系统繁忙' };
  mockPlatform({ [paths.fleet.getDriverPic]: () => documentsReply });
  const { toasts, navigations } = renderPage(CarManagerDocumentsInsurance, { driverId: '7' });
  await waitFor(() => expect(toasts).toEqual(['系统繁忙']));
  // The button stays hidden until a load succeeds, so the empty form can't be reached from here.
  expect(screen.queryByText('更新资料')).toBeNull();
  documentsReply = { data: { frontPhotoId: 'f1' } };
  await tap('重新加载');
  await tap('更新资料');
  expect(navigations).toMatchObject([['goToNext', { certiData: { driverId: '7', frontPhotoId: 'f1' } }]]);
});

test('updating one document of a driver keeps the documents that others have renewed in the meantime', async () => {
  mockAlbum();
  const certiData = {
    driverId: '7',
    driverLicencePhotoFrontId: 'l1',
    frontPhotoId: 'l2',
    qualificationPhotoFrontId: 'q1',
  };
  const { changes } = mockPlatform({
    [`${paths.files.upload}upload`]: { data: { localId: 'new' } },
    // The page was opened with 'q1', but the platform now has 'newer'. A request with the wrong
    // driver id would get no documents.
    [paths.fleet.getDriverPic]: ({ driverId }) => ({
      data: driverId === '7' && { ...certiData, qualificationPhotoFrontId: 'newer' },
    }),
    [paths.fleet.refreshDriverPic]: { data: null },
  });
  const { toasts } = renderPage(CarManagerDocumentsUpdate, { certiData });
  fireEvent.click(screen.getByLabelText('上传驾驶证主页'));
  fireEvent.click(await screen.findByText('从手机相册选择'));
  // The id of the new photo exists only after the upload, so submitting earlier could send the old
  // 'l1'.
  await waitFor(() => expect(screen.getByLabelText('上传驾驶证主页').querySelector('[src^=new]')).not.toBeNull());
  await tap('提交');
  await waitFor(() => expect(toasts).toEqual(['更新成功']));
  // Combines both sources: 'new' from the upload, and 'newer' from the current record instead of
  // the 'q1' that the page was given.
  expect(changes.at(-1)?.[1]).toMatchObject({
    driverId: '7',
    driverLicencePhotoFrontId: 'new',
    frontPhotoId: 'l2',
    qualificationPhotoFrontId: 'newer',
  });
});

test('a saved filter selection still works if the platform no longer has the selected group', async () => {
  mockPlatform({ [paths.supply.queryAllFleet]: { data: ['一队', '二队'] } });
  const searches: unknown[] = [];
  const Page = () => (
    <FleetVehicleFilter
      isFilterShow
      isFilterSelectShow
      type={1}
      data={{}}
      onChange={() => {}}
      search={(...criteria) => searches.push(criteria)}
    />
  );
  const firstPage = renderPage(Page);
  fireEvent.click(await screen.findByText('二队'));
  await tap('设为常用');
  // The group now appears twice, as an option and as the saved favourite. Saving it does not start
  // a search.
  expect(screen.getAllByText('二队')).toHaveLength(2);
  expect(searches).toEqual([]);
  // The second page is a fresh render, so it can know the selection only from storage.
  firstPage.unmount();

  mockPlatform({ [paths.supply.queryAllFleet]: { data: ['一队'] } });
  const secondPage = renderPage(Page);
  await screen.findByText('一队');
  // The platform's list no longer contains this group, so the tap reaches the favourite. The
  // search still receives it as the third list, the fleet names.
  await tap('二队');
  expect(searches).toEqual([[[], [], ['二队']]]);
  expect(screen.getByRole('checkbox', { name: '二队' }).getAttribute('aria-checked')).toBe('true');
  await tap('重置');
  expect(searches.at(-1)).toEqual([[], [], []]);
  secondPage.unmount();

  // Truncated JSON, as an interrupted write might leave it. It has to count as no favourite,
  // without breaking the page.
  await AsyncStorage.setItem(cache.FLEET_SEARCH_HISTORY, '{"carStateOptionsHistory":');
  renderPage(Page);
  // Waits until the page has its options, because the absence checked next would prove nothing on
  // a page that is still empty.
  await screen.findByText('一队');
  expect(screen.queryByLabelText('清除常用')).toBeNull();
});
