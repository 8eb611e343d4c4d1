/*
 * Tests the publishing form from loading a source to saving it, with a simulated platform and host
 * app. Most tests open an existing source, to edit it or to copy it, change something, tap "发布"
 * and then "确定", and inspect the saved record. An edit fetches the source and its vehicle count
 * again before saving, so tests swap the replies in between to act as a colleague or a failing
 * platform. A copy skips that step. Events from other pages are simulated with `sendDeviceEvent`.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';

import { mockHost } from '@/app/host';
import { sendDeviceEvent } from '@/app/navigation';
import { AsyncStorage, cache } from '@/app/storage';
import { store } from '@/app/stores';
import { mockPlatform, paths, renderPage } from '@/test';

import { createBlankAddress } from './sourceForm';
import { SupplySharingReleaseSource } from './SupplySharingReleaseSource';

/**
 * Has neither a `type` nor hours: tests add `type` 1 for a loading place or 2 for an unloading
 * place, and `hours` where they matter.
 */
const place = {
  province: '云南省',
  provinceId: '530000',
  city: '昆明市',
  district: '官渡区',
  addressDetails: '货场路6号',
};
const hours = { loadingStartTime: '08:00', loadingEndTime: '18:00' };
/**
 * The details as the platform returns them, with nested objects such as `weightUnit` for coded
 * values. The unloading place is blank on purpose, so this source can't be published until a test
 * fills it in or replaces the places. The dates lie in 2099 so that they are still ahead whenever
 * the tests run.
 */
const source = {
  id: '7',
  status: { code: 0 },
  reason: '运价过低',
  publishType: 1,
  sourceType: 1,
  pricingType: 1,
  orderStartTime: '2099-12-23 00:00:00',
  orderEndTime: '2099-12-24 23:59:59',
  orderSourceAddressRespons: [
    { ...place, type: 1, ...hours },
    { type: 2, city: '', province: '', district: '', addressDetails: '' },
  ],
  truckTypeRequests: [{ truckTypeId: '1', name: '平板' }],
  truckLengthRequests: [{ truckLengthId: '2', name: '13米' }],
  carQuota: 5,
  goodsTypeName: '水泥',
  packagingTypeName: '袋装',
  weight: 32,
  freightConsignorPer: '118',
  weightUnit: { code: 'ton', name: '吨' },
  freightUnit: { code: 'Trip', name: '车' },
  isWeighing: { code: 1 },
  deposit: 200,
  custId: 'K1',
  carNums: [{ enterpriseId: '', assignType: { code: 1 } }],
};

test('a rejected source can be corrected and published again', async () => {
  store.userStore.setEnterpriseInfo({ enterpriseId: '2002' });
  // The list of companies that may take a deposit comes from another service, which uses numbers as ids.
  store.userStore.setSpecialEnterpriseIdList([2002] as never);
  const regions = [{ code: '532900', name: '大理州' }];
  // These three variables are read at request time. Changing one of them alters what the platform
  // answers from then on, without rendering the page again.
  let detailsReply: object = { success: false, msg: '系统繁忙' };
  let saveReply: object = { success: false, msg: '企业已被冻结' };
  let carQuotaSign = 2;
  const { requests } = mockPlatform({
    [paths.supply.queryOrderSourceDetailById]: () => detailsReply,
    [paths.supply.unitList]: { data: [{ code: 'ton', name: '吨' }] },
    [paths.supply.allCarLength]: { data: [] },
    [paths.salesman.getTruckType]: { data: [] },
    [paths.salesman.pageRoad]: { data: { records: [{ id: 'R1', name: '昆明—大理' }] } },
    [paths.salesman.matchingRoad]: { data: null },
    'api/logistics/public/address/parent-code': regions,
    [paths.supply.getAllCarAndSurplusNums]: () => ({ data: { carQuotaSign } }),
    [paths.supply.insertOrUpdateOrderSource]: () => saveReply,
  });
  mockHost({ DataModule: { selectDate: async () => '09:30' } });
  const { toasts, navigations } = renderPage(SupplySharingReleaseSource, { id: '7', type: 'edit' });

  // The first request for the details was refused, so there is a button to try again but no form
  // yet, and thus nothing to publish.
  const reloadButton = await screen.findByText('重新加载');
  expect(screen.queryByText('发布')).toBeNull();
  detailsReply = { data: source };
  fireEvent.click(reloadButton);
  await screen.findByText('审核未通过：运价过低');
  // The form compares company ids with `===`, so finding the deposit field means that the store
  // has turned the number 2002 into the string '2002'.
  expect(screen.getByText('收取订金')).toBeTruthy();
  fireEvent.click(screen.getByText('发布'));
  // The blank unloading place stops the form before the confirmation opens. The first toast is
  // left over from the failed load.
  await waitFor(() => expect(toasts).toEqual(['系统繁忙', '卸货地址信息不完整']));
  fireEvent.click(screen.getByText('卸货地址不能为空'));
  // The region is picked in three levels: province, city and district. Each level gets the same
  // mocked reply, so the same name is chosen three times.
  for (let level = 0; level < 3; level++) {
    fireEvent.click(await screen.findByRole('radio', { name: '大理州' }));
  }
  fireEvent.click(screen.getByText('确定'));

  fireEvent.click(screen.getByText('发布'));
  fireEvent.click(await screen.findByText('确定'));
  // The vehicles are counted only after the confirmation. With 2 signed up, the save ends before
  // the record is sent.
  await waitFor(() => expect(toasts).toContain('该货源已有2辆车报名，不能再编辑'));
  carQuotaSign = 0;
  // `save` closes the confirmation before it does anything else, so each new attempt has to start
  // with "发布" again.
  fireEvent.click(screen.getByText('发布'));
  fireEvent.click(await screen.findByText('确定'));
  await waitFor(() => expect(toasts).toContain('企业已被冻结'));
  // After a refused save the user stays on the form and keeps the input.
  expect(navigations).toEqual([]);

  // Simulates the page for choosing a contract, which reports its result as an event. `act` is
  // needed because the event changes React state outside of `fireEvent`.
  act(() => sendDeviceEvent('associatedContract', { contractNo: 'HT1', contractName: '水泥合同' }));
  await screen.findByText('水泥合同');
  fireEvent.click(screen.getByText('运输路线'));
  fireEvent.click(await screen.findByText('昆明—大理'));
  // Adding a place by mistake and deleting it again must not change the route line.
  fireEvent.click(screen.getByLabelText('添加卸货地'));
  fireEvent.click(screen.getByLabelText('删除卸货地'));
  saveReply = { data: null };
  // A colleague has changed the number of vehicles.
  detailsReply = { data: { ...source, carQuota: 8 } };
  fireEvent.click(screen.getByText('发布'));
  // The confirmation still shows 5, the number in the form, because the colleague's 8 is fetched
  // only when the save starts.
  await screen.findByText('5车');
  expect(screen.queryByText(/未指定承运方/)).toBeNull();
  fireEvent.click(screen.getByText('确定'));
  // Going back is the last step of a save, after the toast and the address history. Both can
  // therefore be checked below without waiting. An edit doesn't reset the lists, so there is no
  // other navigation.
  await waitFor(() => expect(navigations).toEqual([['back', undefined]]));
  expect(toasts.at(-1)).toBe('提交成功');
  // Takes the last record, because the attempt refused with "企业已被冻结" sent one too.
  const [, record] = requests.findLast(([path]) => path.endsWith('insertOrUpdateOrderSource')) ?? [];
  // The record combines three origins: `carQuota` is the colleague's 8, since the user never
  // touched it; the contract, the route line and the unloading place are the user's; the rest is
  // unchanged from the loaded source. Coded values are sent as plain codes ('Trip'), and the
  // carrier with the blank company id is dropped, which leaves `carNums` empty.
  expect(record).toMatchObject({
    id: '7',
    enterpriseId: '2002',
    carQuota: 8,
    orderSourceAddressRespons: [{ addressDetails: place.addressDetails }, { city: '大理州' }],
    freightUnit: 'Trip',
    custId: 'K1',
    carNums: [],
    contractNo: 'HT1',
    roadId: 'R1',
    orderStartTime: '2099-12-23 00:00:00',
    orderEndTime: '2099-12-24 23:59:59',
    deposit: 200,
  });
  // A successful save remembers both places, the loading place first.
  expect(await AsyncStorage.getItem(cache.SOURCE_HISTORY_ADDRESS)).toMatchObject([
    { city: '昆明市' },
    { city: '大理州' },
  ]);
});

test('clearing the places removes the route line and ignores one that is still being looked up', async () => {
  // Holds the `resolve` function of the pending route line request, so that the test decides when
  // the reply arrives. It does nothing until that request is made.
  let sendRoadReply: (reply: object) => void = () => {};
  const places = [1, 2].map((type) => ({ ...place, type }));
  const { requests } = mockPlatform({
    [paths.supply.queryOrderSourceDetailById]: {
      data: { ...source, orderSourceAddressRespons: places, roadId: 'R1', roadName: '昆明—瑞丽' },
    },
    [paths.supply.unitList]: { data: [] },
    [paths.supply.allCarLength]: { data: [] },
    [paths.salesman.getTruckType]: { data: [] },
    [paths.salesman.pageRoad]: { data: null },
    [paths.salesman.matchingRoad]: () => new Promise<object>((resolve) => (sendRoadReply = resolve)),
  });
  renderPage(SupplySharingReleaseSource, { id: '7' });
  await screen.findByText('昆明—瑞丽');
  // The same place with different hours keeps the route line.
  const address = { ...createBlankAddress(1), ...place, ...hours };
  act(() => sendDeviceEvent('setAddress', { address, index: 0, type: 1 }));
  // The new hours prove that the event has been handled. Without this wait, the next check could
  // pass before anything had changed.
  await screen.findByText('08:00');
  expect(screen.getByText('昆明—瑞丽')).toBeTruthy();
  // Now the city of the unloading place differs, so the old route line no longer fits: it
  // disappears and a new one is looked up.
  act(() =>
    sendDeviceEvent('sourceAddOrEdit', {
      item: { ...place, city: '大理州', lat: 25.6, lgt: 100.2 },
      index: 0,
      type: 2,
    }),
  );
  // One request in total, so the earlier change of hours didn't trigger a lookup.
  await waitFor(() => expect(requests.filter(([path]) => path === paths.salesman.matchingRoad)).toHaveLength(1));
  expect(screen.queryByText('昆明—瑞丽')).toBeNull();
  // Clears the places while the lookup is still pending.
  fireEvent.click(screen.getByText('改为地图选点'));
  // The late reply belongs to places that are gone. The asynchronous `act` lets the page process
  // it before the check that it was ignored.
  await act(async () => sendRoadReply({ data: { id: 'R9', name: '昆明—大理' } }));
  expect(screen.queryByText('昆明—大理')).toBeNull();
});

test('resets the lists after publishing a copy, so that no filter hides it from its publisher', async () => {
  store.userStore.setEnterpriseInfo({ enterpriseId: 'E2' });
  const orderSourceAddressRespons = [1, 2].map((type) => ({ ...place, type, ...hours }));
  // There is no reply for counting vehicles, because a copy has no edited id and `save` then skips
  // `fetchEditableForm`.
  mockPlatform({
    [paths.supply.queryOrderSourceDetailById]: { data: { ...source, orderSourceAddressRespons } },
    [paths.supply.unitList]: { data: [] },
    [paths.supply.allCarLength]: { data: [] },
    [paths.salesman.getTruckType]: { data: [] },
    [paths.salesman.pageRoad]: { data: null },
    [paths.supply.insertOrUpdateOrderSource]: {},
  });
  const { navigations, toasts } = renderPage(SupplySharingReleaseSource, { id: '7', type: 'copy' });
  fireEvent.click(await screen.findByText('发布'));
  fireEvent.click(await screen.findByText('确定'));
  // Both pages with lists are reset before the form closes. The order matters here, as `toEqual`
  // compares the whole sequence.
  await waitFor(() =>
    expect(navigations).toEqual([
      ['refreshRoute', { routeName: 'SupplySharingMyPublish' }],
      ['refreshRoute', { routeName: 'SupplySharingMyPublishEnt' }],
      ['back', undefined],
    ]),
  );
  expect(toasts).toEqual(['提交成功']);
});

test('does not let a user change a source while acting for another company, only copy it', async () => {
  mockPlatform({
    [paths.supply.queryOrderSourceDetailById]: { data: { ...source, enterpriseId: 'E1', enterpriseName: '云岭建材' } },
    [paths.supply.unitList]: { data: [] },
    [paths.supply.allCarLength]: { data: [] },
    [paths.salesman.getTruckType]: { data: [] },
    [paths.salesman.pageRoad]: { data: null },
  });
  store.userStore.setEnterpriseInfo({ enterpriseId: 'E2' });
  const { unmount } = renderPage(SupplySharingReleaseSource, { id: '7', type: 'edit' });
  await screen.findByText('此货源由云岭建材发布，请先切换到该企业');
  expect(screen.queryByText('发布')).toBeNull();
  // The page observes the store, so switching to the company that owns the source replaces the
  // notice with the form, without opening the page again.
  act(() => store.userStore.setEnterpriseInfo({ enterpriseId: 'E1' }));
  await screen.findByText('发布');
  // Removes the first page, otherwise its "发布" button would satisfy the search in the second part.
  unmount();

  store.userStore.setEnterpriseInfo({ enterpriseId: 'E2' });
  // The user acts for E2 again, but a copy is saved as a new source of that company, so the owner
  // of the original doesn't matter.
  renderPage(SupplySharingReleaseSource, { id: '7', type: 'copy' });
  await screen.findByText('发布');
});

test('the goods sheet opens with what was confirmed last, however it was closed', async () => {
  const packagingVOList = [
    { id: 'P1', name: '袋装' },
    { id: 'P2', name: '散装' },
  ];
  // The loaded packaging type P9 is missing from the types offered for the goods (P1 and P2), so
  // the sheet also has to cope with a value it has no option for.
  mockPlatform({
    [paths.supply.queryOrderSourceDetailById]: {
      data: { ...source, packagingTypeId: 'P9', packagingTypeName: '吨袋' },
    },
    [paths.supply.unitList]: { data: ['吨', '车'].map((name) => ({ code: name, name })) },
    [paths.supply.allCarLength]: { data: [] },
    [paths.salesman.getTruckType]: { data: [] },
    [paths.salesman.pageRoad]: { data: null },
    [paths.supply.listGoodsTypeVoByGoodsName]: { data: [{ id: 'G2', name: '化肥' }] },
    [paths.supply.hotPackageTypeByGoods]: { data: { packagingVOList, hotPackagingId: 'P1' } },
  });
  renderPage(SupplySharingReleaseSource, { id: '7', type: 'copy' });
  // Finds the line by its exact summary, so each call also checks which goods, packaging and
  // weight the form currently holds.
  const open = async (summary: string) => {
    fireEvent.click(await screen.findByText(summary));
    await screen.findByPlaceholderText('请输入货量');
  };
  const type = (weight: string) =>
    fireEvent.change(screen.getByPlaceholderText('请输入货量'), { target: { value: weight } });
  const tap = async (text: string) => fireEvent.click(await screen.findByText(text));
  // The sheet has to be gone before it is opened again, otherwise `open` would find the input of
  // the old one and return too early.
  const waitUntilClosed = () => waitFor(() => expect(screen.queryByPlaceholderText('请输入货量')).toBeNull());

  await open('水泥 | 吨袋 | 32吨');
  type('96000');
  await tap('取消');
  await waitUntilClosed();
  await open('水泥 | 吨袋 | 32吨');
  // Needs no `expect`: `getByDisplayValue` throws if no field holds 32, for example if the
  // cancelled 96000 had survived.
  screen.getByDisplayValue('32');

  await tap('重新选择');
  await tap('化肥');
  await tap('散装');
  type('96');
  await tap('确定');
  await waitUntilClosed();
  await open('化肥 | 散装 | 96吨');
  // Changes weight, unit and packaging without confirming them. The close button has to discard
  // all three, just as "取消" did above.
  type('96000');
  await tap('车');
  await tap('袋装');
  fireEvent.click(screen.getByLabelText('关闭'));
  await waitUntilClosed();

  await open('化肥 | 散装 | 96吨');
  screen.getByDisplayValue('96');
  // Searches only the dialog, because the form behind it has selected radio buttons of its own.
  const selectedOptions = within(screen.getByRole('dialog')).getAllByRole('radio', { checked: true });
  expect(selectedOptions.map(({ textContent }) => textContent)).toEqual(['散装', '吨']);
  // The other packaging types can still be selected, and the field for any other packaging is empty.
  await tap('其他');
  expect(screen.getByPlaceholderText<HTMLInputElement>(/^请描述包装方式/).value).toBe('');
  // A free description takes the place of a listed type. After confirming, it has to appear in the
  // summary and again in the field when the sheet is reopened.
  fireEvent.change(screen.getByPlaceholderText(/^请描述包装方式/), { target: { value: '木箱' } });
  await tap('确定');
  await waitUntilClosed();
  await open('化肥 | 木箱 | 96吨');
  screen.getByDisplayValue('木箱');
});

test('removes the price if it will be agreed by phone, and restores it if the user switches back', async () => {
  store.userStore.setEnterpriseInfo({ enterpriseId: 'E2' });
  const carNums = [{ enterpriseId: 'E3', enterpriseName: '顺达物流', assignType: { code: 1 }, carQuota: 5 }];
  const orderSourceAddressRespons = [1, 2].map((type) => ({ ...place, type, ...hours }));
  // Both replies change during the test: the first save gets no answer, the second one succeeds.
  let currentSource: object = { ...source, carNums, orderSourceAddressRespons };
  let saveReply: object = new Error('Network Error');
  const { changes } = mockPlatform({
    [paths.supply.queryOrderSourceDetailById]: () => ({ data: currentSource }),
    [paths.supply.unitList]: { data: [] },
    [paths.supply.allCarLength]: { data: [] },
    [paths.salesman.getTruckType]: { data: [] },
    [paths.salesman.pageRoad]: { data: null },
    [paths.supply.getAllCarAndSurplusNums]: { data: { carQuotaSign: 0 } },
    [paths.supply.insertOrUpdateOrderSource]: () => saveReply,
  });
  const { toasts, navigations } = renderPage(SupplySharingReleaseSource, { id: '7', type: 'edit' });
  const publish = async () => {
    fireEvent.click(screen.getByText('发布'));
    fireEvent.click(await screen.findByText('确定'));
  };
  fireEvent.click(await screen.findByText('电话议价'));
  fireEvent.change(screen.getByDisplayValue('5'), { target: { value: '8' } });
  await publish();
  // The failed save shows two toasts. Waiting for both makes sure that the first attempt is over
  // before the record is checked.
  await waitFor(() => expect(toasts).toHaveLength(2));
  // The price is sent as an empty string rather than left out. The only carrier takes the whole
  // new quota: 5 becomes 8 in `carNums` as well, without the user editing it there.
  expect(changes.at(-1)?.[1]).toMatchObject({
    pricingType: 2,
    freightConsignorPer: '',
    carQuota: '8',
    carNums: [{ carQuota: 8 }],
  });

  // The platform has saved the source, even though no reply arrived.
  currentSource = { ...currentSource, status: { code: 5 }, pricingType: 2, freightConsignorPer: null };
  saveReply = {};
  // Switching back has to bring 118 back from the form's own memory, because the platform's copy
  // of the source now has no price.
  fireEvent.click(screen.getByText('填写运费'));
  await publish();
  await waitFor(() => expect(navigations).toHaveLength(1));
  // The user's choice wins over the `pricingType` 2 and the missing price that were fetched just
  // before saving.
  expect(changes.at(-1)?.[1]).toMatchObject({ pricingType: 1, freightConsignorPer: 118 });
});

test.each([
  ['the user has to check a new place before saving', '瑞丽市', '08:00'],
  ['a new route line is kept without asking the user', '大理州', '09:30'],
])('if a colleague changes a source while a user edits it, %s', async (_, city, loadingStartTime) => {
  store.userStore.setEnterpriseInfo({ enterpriseId: 'E2' });
  const unloadingPlace = { ...place, type: 2, city: '大理州' };
  const sourceWithRoad = { ...source, roadId: 'R1', roadName: '昆明—大理' };
  // Replaces just the unloading place, so the loading place keeps 08:00 on the platform in both
  // cases.
  const withUnloadingPlace = (lastPlace: object) => ({
    orderSourceAddressRespons: [{ ...place, type: 1, ...hours }, lastPlace],
  });
  let currentSource: object = { ...sourceWithRoad, ...withUnloadingPlace(unloadingPlace) };
  // `changes` contains the save but not the queries that precede it, so an empty array means that
  // nothing was saved.
  const { changes } = mockPlatform({
    [paths.supply.queryOrderSourceDetailById]: () => ({ data: currentSource }),
    [paths.supply.unitList]: { data: [] },
    [paths.supply.allCarLength]: { data: [] },
    [paths.salesman.getTruckType]: { data: [] },
    [paths.salesman.pageRoad]: { data: null },
    [paths.supply.getAllCarAndSurplusNums]: { data: { carQuotaSign: 0 } },
    [paths.supply.insertOrUpdateOrderSource]: {},
  });
  mockHost({ DataModule: { selectDate: async () => '09:30' } });
  renderPage(SupplySharingReleaseSource, { id: '7', type: 'edit' });
  // The user's own edit: the simulated time picker returns 09:30 and replaces 08:00 in the form.
  fireEvent.click(await screen.findByText('08:00'));
  await screen.findByText('09:30');
  // The colleague's edit, made after the form was loaded. It always changes the route line to R2,
  // and in the first case the city as well.
  currentSource = { ...sourceWithRoad, ...withUnloadingPlace({ ...unloadingPlace, city }), roadId: 'R2' };
  fireEvent.click(screen.getByText('发布'));
  fireEvent.click(await screen.findByText('确定'));
  // True only in the first case, where 瑞丽市 replaces 大理州. The save stops with a message so that the
  // user can look at the new places, and a second confirmation is needed.
  if (city !== unloadingPlace.city) {
    await screen.findByText(/^装卸信息已被他人修改/);
    fireEvent.click(screen.getByText('确定'));
    expect(changes).toEqual([]);
    fireEvent.click(screen.getByText('发布'));
    fireEvent.click(await screen.findByText('确定'));
  }
  await waitFor(() => expect(changes).toHaveLength(1));
  const places = [{ loadingStartTime }, { city }];
  // In the first case the colleague's places replace the user's as a whole, so 09:30 is lost and
  // 08:00 is saved with 瑞丽市. In the second case the places are the same on the platform, so the
  // user's 09:30 is kept and just the route line R2 is taken over.
  expect(changes[0][1]).toMatchObject({ roadId: 'R2', orderSourceAddressRespons: places });
});

/**
 * An answer that says no, unlike the `Error` in the last row, which stands for no answer at all.
 * The form treats them differently: only after a refusal does it fall back to `carQuotaSur`.
 */
const refusal = { success: false, msg: '暂无' };
// The details of the source only matter if the platform refuses to count the signed-up vehicles.
test.each([
  ['if its details say that no vehicle has signed up, the change is saved', refusal, { carQuotaSur: 0 }, undefined],
  [
    'if its details say that a vehicle has signed up, the change is not saved',
    refusal,
    { carQuotaSur: 1 },
    '该货源已有1辆车报名，不能再编辑',
  ],
  ['if its details do not say whether vehicles have signed up, the change is not saved', refusal, {}, '暂无'],
  [
    'if the request to count the signed-up vehicles gets no reply, the change is not saved',
    new Error('Network Error'),
    { carQuotaSur: 0 },
    '网络异常，请稍后重试',
  ],
])('changing a source: %s', async (_, countReply, detailFields, errorMessage) => {
  store.userStore.setEnterpriseInfo({ enterpriseId: 'E2' });
  const orderSourceAddressRespons = [1, 2].map((type) => ({ ...place, type, ...hours }));
  // `detailFields` comes after `source`, which has no `carQuotaSur` itself. In the third row the
  // number is therefore missing, and the refusal's own message is shown.
  const { changes } = mockPlatform({
    [paths.supply.queryOrderSourceDetailById]: { data: { ...source, ...detailFields, orderSourceAddressRespons } },
    [paths.supply.unitList]: { data: [] },
    [paths.supply.allCarLength]: { data: [] },
    [paths.salesman.getTruckType]: { data: [] },
    [paths.salesman.pageRoad]: { data: null },
    [paths.supply.getAllCarAndSurplusNums]: countReply,
    [paths.supply.insertOrUpdateOrderSource]: {},
  });
  const { toasts } = renderPage(SupplySharingReleaseSource, { id: '7', type: 'edit' });
  fireEvent.click(await screen.findByText('发布'));
  fireEvent.click(await screen.findByText('确定'));
  // Checks the toast and the number of saves as a pair: a row with an error message expects 0
  // saves, the one without expects "提交成功" and 1.
  await waitFor(() =>
    expect([toasts.at(-1), changes.length]).toEqual([errorMessage ?? '提交成功', errorMessage ? 0 : 1]),
  );
});

test.each([
  [
    {
      servicefeePayer: { code: 1 },
      needReceipt: { code: 2 },
      oilCardAmountType: { code: 2 },
      freightUnit: { code: 'ton', name: '吨' },
    },
    ['填写运费', '要填写', '不填写', '含税', '托运方', '运费比例'],
    ['*油卡比例', '%'],
    ['118元/吨', '不填写', '要填写', '托运方'],
  ],
  [
    { servicefeePayer: { code: 2 }, needReceipt: { code: 1 }, oilCardAmountType: { code: 1 } },
    ['填写运费', '要填写', '要填写', '含税', '承运方', '固定金额'],
    ['*油卡金额', '元'],
    ['118元/车', '要填写', '要填写', '承运方'],
  ],
])(
  'shows the terms of a source in the form and in the last confirmation (case %$)',
  async (terms, selectedOptions, fuelCardField, confirmedTerms) => {
    const orderSourceAddressRespons = [1, 2].map((type) => ({ ...place, type, ...hours }));
    // `terms` is spread last so that each case can override the source. The first case replaces
    // the freight unit with 吨, while the second keeps 车, which is why the price reads 118元/吨 in
    // one and 118元/车 in the other.
    const data = { ...source, orderSourceAddressRespons, isTax: { code: 1 }, oilCardAmount: 30, ...terms };
    mockPlatform({
      [paths.supply.queryOrderSourceDetailById]: { data },
      [paths.supply.unitList]: { data: [] },
      [paths.supply.allCarLength]: { data: [] },
      [paths.salesman.getTruckType]: { data: [] },
      [paths.salesman.pageRoad]: { data: null },
    });
    renderPage(SupplySharingReleaseSource, { id: '7', type: 'copy' });
    await screen.findByText('结算规则');
    const getNames = (elements: HTMLElement[]) => elements.map((element) => element.getAttribute('aria-label'));
    // The order is that of the form: price, weighing, receipt, tax, payer of the service fee, type
    // of fuel card amount. Weighing has code 1 in both cases; the receipt has code 2, "不填写", in
    // the first case only.
    expect(getNames(screen.getAllByRole('radio', { checked: true }))).toEqual(selectedOptions);
    expect(getNames(screen.getAllByRole('switch', { checked: true }))).toEqual(['运费含油卡']);
    // The pattern matches an element's own text, while `textContent` also includes nested
    // elements. That is why the asterisk appears in the expected label but not in the pattern.
    const fuelCardTexts = screen.getAllByText(/^(油卡(金额|比例)|[%元])$/);
    expect(fuelCardTexts.map(({ textContent }) => textContent)).toEqual(fuelCardField);

    fireEvent.click(screen.getByText('发布'));
    await screen.findByText('请详细确认货源关键信息');
    // A label can also occur in the form behind the confirmation. The confirmation is rendered
    // after the form, so its label is the last match, and the value is the element next to it.
    const getConfirmedTerm = (label: string) => screen.getAllByText(label).at(-1)?.nextSibling?.textContent;
    // The confirmation lists the receipt before the weighing, the reverse of the form, so the two
    // expected arrays differ in order.
    expect(['运费单价', '回单', '装卸货重量', '服务费支付方式'].map(getConfirmedTerm)).toEqual(confirmedTerms);
  },
);
