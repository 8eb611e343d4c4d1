/*
 * Renders the sign-up page and the detail page against a mocked platform and checks what the user
 * sees and what is sent. Many replies are functions that read local variables, so a test can
 * change the platform's answer between two steps. The sign-up tests cover lost replies, vehicles
 * taken meanwhile and changed terms. The rest check `canSignUp`, the buttons and the price texts.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { markDataOutdated } from '@/app/request';
import { store } from '@/app/stores';
import { mockPlatform, paths, renderPage } from '@/test';

import { SupplySharingRushOrder } from './SupplySharingRushOrder';
import { SupplySharingSourceDetail } from './SupplySharingSourceDetail';
import { canSignUp } from './vehicles';

/**
 * The first test changes this array, so a test that also used it would depend on the order of
 * execution. Only 云A1 shows a trailer label, because `carType` 3 has none.
 */
const fleet = [
  { carId: '1', carNo: '云A1', carType: 1, resultMessage: '' },
  { carId: '2', carNo: '云A2', carType: 3, waybillNo: 'YD1' },
];

test('keeps the selected vehicles during a search, and sends no more than the source still needs', async () => {
  let remainingQuota = 1;
  let signUpReply: object = new Error('Network Error');
  const { changes } = mockPlatform({
    [paths.supply.queryOrderSourceDetailById]: { data: { id: 'S1' } },
    [paths.supply.getCarQuotaSurplus]: () => ({ data: remainingQuota }),
    // The page has to send an empty string when there is no search. `String(undefined)` would be
    // "undefined", which matches no plate.
    [paths.supply.pageTransportCapacityListNew]: ({ carNo }) => {
      const matches = fleet.filter((car) => car.carNo.includes(String(carNo)));
      return { data: { canSelectNum: 5, transportCapacity: { result: matches } } };
    },
    // Imitates a request that reached the platform although its reply was lost: 云A1 counts as
    // signed up from now on, but the page gets only a network error.
    [paths.supply.competeOrder]: () => {
      if (signUpReply instanceof Error) fleet[0].resultMessage = '已报名';
      return signUpReply;
    },
  });
  store.userStore.setEnterpriseInfo({ enterpriseId: 'E1' });
  const { toasts, navigations } = renderPage(SupplySharingRushOrder, {
    id: 'S1',
    startCity: '昆明',
    endCity: '大理',
    item: { id: 'S1' },
  });
  // The first click asks for the sign-up and the second confirms it in the dialog.
  const submit = () => {
    fireEvent.click(screen.getByText('提交'));
    fireEvent.click(screen.getByText('确定'));
  };

  fireEvent.click(await screen.findByText(/^云A1/));
  fireEvent.change(screen.getByPlaceholderText('车牌号搜索'), { target: { value: 'A2' } });
  // Waits for the trailer label to go, not the plate, because the plate of 云A1 stays visible in
  // its chip.
  await waitFor(() => expect(screen.queryByText(/挂车/)).toBeNull());
  // A second tap deselects the vehicle.
  for (const count of [2, 1, 2]) {
    // While 云A2 is selected, its plate is both in the list and in a chip, and `getByText` would
    // throw on two matches.
    fireEvent.click(screen.getAllByText('云A2').at(-1)!);
    expect(screen.getByText(/^已选车辆/).textContent).toContain(`(${count})`);
  }
  // `canSelectNum` is 5 and two vehicles are selected, which leaves 3.
  expect(screen.getByText('(可选:3辆)')).toBeTruthy();
  submit();
  // Two vehicles are selected but the quota is 1, so the page shows the limit instead of signing
  // up.
  await waitFor(() => expect(toasts).toEqual(['目前剩余可报1']));

  remainingQuota = 2;
  fireEvent.click(screen.getByLabelText('刷新剩余可报'));
  // The page must have the new quota before the next submit, or it would stop at the old limit
  // again.
  await screen.findByText('2');
  submit();
  // Without a reply, some vehicles may have been signed up. These are not sent again.
  await screen.findByText(/车辆可能已经报名/);
  fireEvent.click(screen.getByText('知道了'));
  // An empty search matches both plates, so the reply contains 云A1 again, now with a refusal, and
  // the page drops it from the selection.
  fireEvent.change(screen.getByPlaceholderText('车牌号搜索'), { target: { value: '' } });
  await waitFor(() => expect(screen.getByText(/^已选车辆/).textContent).toContain('(1)'));
  // An unclear outcome must not lead to the result page, which would claim success or failure.
  expect(navigations).toEqual([]);

  // Unlike the network error, this is a definite answer, so the page closes and the result page
  // shows the platform's reason.
  signUpReply = { data: { whetherSuccess: false, resultMessage: '名额不足' } };
  submit();
  const resultPage = { routeName: 'SupplySharingFeedBack', status: false, title: '抢单失败', desc: '名额不足' };
  await waitFor(() => expect(navigations).toEqual([['closeAndGoTo', resultPage]]));
  expect(changes.at(-1)?.[1]).toMatchObject({ id: 'S1', enterpriseId: 'E1', carNoList: ['云A2'] });
});

// Fields that are missing don't block a vehicle: `{}` passes. A waybill outweighs `checkResult:
// false`, but not a `resultMessage` or `isArrFence: 0`.
test.each([
  ['free', {}, true],
  ['on another waybill', { waybillNo: 'YD1', checkResult: false }, true],
  ['refused by the platform with a reason', { resultMessage: '证件过期' }, false],
  ['refused by the platform without a reason', { checkResult: false }, false],
  ['outside the geofence', { isArrFence: 0 }, false],
])('returns whether a vehicle can be signed up: %s', (_, fields, expected) => {
  expect(canSignUp({ carId: '1', carNo: '云A1', ...fields })).toBe(expected);
});

// A shown 0 would tell the user that no places are left, although the number is unknown.
test('does not show 0 if the platform refuses to say how many vehicles a source still needs', async () => {
  mockPlatform({
    [paths.supply.getCarQuotaSurplus]: { success: false, msg: '系统繁忙' },
    [paths.supply.pageTransportCapacityListNew]: { data: null },
  });
  renderPage(SupplySharingRushOrder, { id: 'S1', startCity: '昆明', endCity: '大理', item: { id: 'S1' } });
  await screen.findByText('--');
});

// The change happens inside the reply to the source request, which is after the user has confirmed
// and before the vehicles are sent.
test('if a colleague signs up a selected vehicle while the user is submitting, does not sign it up again', async () => {
  const freePlates = ['云A1', '云A2'];
  const createRow = (carNo: string) => ({
    carId: carNo,
    carNo,
    resultMessage: freePlates.includes(carNo) ? '' : '已报名',
  });
  const { changes } = mockPlatform({
    // Each call takes the first free plate away, makes the page reload its data, and replies only
    // once the selection has shrunk. The first submit thus continues with 云A2 alone, and the
    // second with nothing.
    [paths.supply.queryOrderSourceDetailById]: async () => {
      freePlates.shift();
      act(markDataOutdated);
      await waitFor(() => expect(screen.getByText(/^已选车辆/).textContent).toContain(`(${freePlates.length})`));
      return { data: { id: 'S1' } };
    },
    [paths.supply.getCarQuotaSurplus]: { data: 2 },
    [paths.supply.pageTransportCapacityListNew]: () => ({
      data: { transportCapacity: { result: ['云A1', '云A2'].map(createRow) } },
    }),
    [paths.supply.competeOrder]: { success: false, msg: '系统繁忙' },
  });
  store.userStore.setEnterpriseInfo({ enterpriseId: 'E1' });
  const { toasts } = renderPage(SupplySharingRushOrder, { id: 'S1', startCity: '', endCity: '', item: { id: 'S1' } });
  for (const plate of freePlates) fireEvent.click(await screen.findByText(new RegExp(`^${plate}`)));
  // The first toast is the platform's refusal of 云A2. The second comes from the page, which has no
  // vehicle left to send.
  for (const expectedToast of ['系统繁忙', '请先选择车辆']) {
    fireEvent.click(screen.getByText('提交'));
    fireEvent.click(screen.getByText('确定'));
    await waitFor(() => expect(toasts.at(-1)).toBe(expectedToast));
  }
  // A single body proves both points: 云A1 was never sent, and the second submit sent nothing.
  const sentBodies = changes.filter(([path]) => path === paths.supply.competeOrder).map(([, fields]) => fields);
  expect(sentBodies).toMatchObject([{ carNoList: ['云A2'] }]);
});

// The source is requested again on submit. The test goes through a refused reply, a lost reply and
// a reply with another payer, and none of them may lead to a sign-up.
test('signs up vehicles only for terms that the company has seen', async () => {
  const source = { id: 'S1', servicefeePayer: { code: 1, name: '托运方' } };
  const currentSource = { ...source, servicefeePayer: { code: 2, name: '承运方' } };
  let sourceReply: object = { success: false, msg: '系统繁忙' };
  const { changes } = mockPlatform({
    [paths.supply.queryOrderSourceDetailById]: () => sourceReply,
    [paths.supply.getCarQuotaSurplus]: { data: 2 },
    [paths.supply.pageTransportCapacityListNew]: {
      data: { transportCapacity: { result: [{ carId: '3', carNo: '云A3', resultMessage: '' }] } },
    },
    [paths.supply.competeOrder]: { data: { whetherSuccess: true } },
  });
  const { toasts, navigations } = renderPage(SupplySharingRushOrder, {
    id: 'S1',
    startCity: '',
    endCity: '',
    item: source,
  });
  fireEvent.click(await screen.findByText(/^云A3/));
  const submit = () => {
    fireEvent.click(screen.getByText('提交'));
    fireEvent.click(screen.getByText('确定'));
  };
  submit();
  await waitFor(() => expect(toasts).toEqual(['系统繁忙']));
  sourceReply = new Error('Network Error');
  submit();
  await waitFor(() => expect(toasts).toContain('网络异常，请稍后重试'));
  sourceReply = { data: currentSource };
  submit();
  await screen.findByText('服务费支付方：承运方');
  // The source has been requested by now, yet the list is empty: it records requests that change
  // data, not those that only read.
  expect(changes).toEqual([]);

  // This closes the notice about the new payer. As the company has now seen these terms, the same
  // reply no longer stops the next submit.
  fireEvent.click(screen.getByText('确定'));
  submit();
  await waitFor(() => expect(navigations).toMatchObject([['closeAndGoTo', { status: true }]]));
});

// A quota of 0 hides forwarding and signing up, but a missing quota, as in the other rows,
// doesn't.
test.each([
  ["another company's source", 'servicedesk', { enterpriseId: 'E2' }, ['联系货主', '转发货源', '立即抢单']],
  [
    "another company's source without free places",
    'servicedesk',
    { enterpriseId: 'E2', carQuotaSurplus: 0 },
    ['联系货主'],
  ],
  ["the company's own source", 'servicedesk', { enterpriseId: 'E1' }, ['承运详情', '转发货源', '立即抢单']],
  ["a cargo owner's own source", 'cargoOwner', { enterpriseId: 'E1' }, ['承运详情']],
])('offers only what the user can do with %s', async (_, modCode, source, buttons) => {
  mockPlatform({
    [paths.supply.queryOrderSourceDetailById]: { data: { id: 'S1', status: 4, createMobile: '138', ...source } },
    [paths.supply.updateMessageReadStatus]: {},
    [paths.supply.unitList]: { data: [] },
  });
  store.userStore.setModCode(modCode);
  store.userStore.setEnterpriseInfo({ enterpriseId: 'E1' });
  renderPage(SupplySharingSourceDetail, { id: 'S1' });
  await screen.findByText(buttons[0]);
  const visibleButtons = screen.getAllByText(/^(联系货主|承运详情|转发货源|立即抢单)$/);
  // Compares the whole list, so an extra button or another order fails too.
  expect(visibleButtons.map(({ textContent }) => textContent)).toEqual(buttons);
});

// The record contains a price of 118 in both cases, so type 2 shows that the page hides it and
// asks the user to phone.
test.each([
  [1, '¥118元/吨'],
  [2, '电话议价'],
])('shows the price of a source, its fuel card and its deposit (pricing type %i)', async (pricingType, price) => {
  const terms = { freightConsignorPer: 118, freightUnit: { name: '吨' }, oilCardAmount: 30, deposit: 200 };
  mockPlatform({
    [paths.supply.queryOrderSourceDetailById]: { data: { id: 'S1', pricingType, ...terms } },
    [paths.supply.updateMessageReadStatus]: {},
    [paths.supply.unitList]: { data: [] },
  });
  renderPage(SupplySharingSourceDetail, { id: 'S1' });
  const fuelCard = await screen.findByText(/^含油卡/);
  // Reads the neighbours of the fuel card text, which also checks that price, fuel card and
  // deposit stand next to each other in this order.
  const texts = [fuelCard.previousSibling, fuelCard, fuelCard.nextSibling].map((element) =>
    element?.textContent?.trim(),
  );
  expect(texts).toEqual([price, '含油卡: 运费的30%', '订金: ¥200']);
});
