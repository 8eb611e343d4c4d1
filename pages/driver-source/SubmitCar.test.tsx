/*
 * Walks a driver through picking a vehicle and grabbing a cargo source, up to the page that opens
 * next. The tests start with `openPage`, which mocks the replies and renders the page, and then
 * check the attempts to grab, the toasts and the navigations. Some tests call `mockPlatform` again
 * to replace a single reply; the other replies and the request log stay in use.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { mockHost } from '@/app/host';
import { markDataOutdated } from '@/app/request';
import { store } from '@/app/stores';
import { mockPlatform, paths, renderPage } from '@/test';

import { SubmitCar } from './SubmitCar';

const grabPath = paths.supply.competeOrder;
/**
 * The page loads the source from here again before it grabs, and compares it with the one it
 * holds.
 */
const detailPath = paths.supply.queryDriverSourceDetailById;

/**
 * Opens the page on which a driver with one vehicle grabs a cargo source. `grabResult` is the data of the
 * platform's reply to this attempt, or an error if no reply arrives.
 */
function openPage(source: object, grabResult: object) {
  // The defaults give a fixed price and no deposit, so a grab skips the deposit sheet. `source` is
  // spread last, so `{ deposit: 200 }` is enough to make the sheet appear.
  const itemSource = { id: 'S1', pricingType: 1, freightConsignorPer: 118, freightUnit: { name: '吨' }, ...source };
  // The detail reply equals the source that the page is opened with, so no change of terms is
  // reported unless a test replaces this reply. The empty `need_do` lets `submit` pass the
  // certification check.
  const { requests } = mockPlatform({
    [detailPath]: { data: itemSource },
    [paths.supply.myCarList]: { data: [{ carId: 'C1', carNo: '云AD5821', enterpriseId: 'E1' }] },
    [paths.user.businessPrepareFromScene]: { data: { need_do: [] } },
    [grabPath]: grabResult instanceof Error ? grabResult : { data: grabResult },
  });
  // The page asks for the position once, during its first render, so this mock has to be in place
  // before `renderPage`.
  mockHost({ MapModule: { getCurrentPosition: () => Promise.resolve({ latitude: 25, longitude: 102 }) } });
  store.userStore.setTokenId('T1');
  store.userStore.setUserBaseInfo({ userId: 'U1' });
  // Filters the log at the time of the call, because requests are still added after `openPage` has
  // returned.
  const getGrabAttempts = () => requests.filter(([path]) => path === grabPath).map(([, fields]) => fields);
  return {
    itemSource,
    getGrabAttempts,
    ...renderPage(SubmitCar, { itemSource, startAddress: '昆明', endAddress: '大理' }),
  };
}

test('requires a vehicle, grabs the source with it, and opens the list of waybills', async () => {
  const { toasts, navigations, getGrabAttempts } = openPage({}, { whetherSuccess: true });
  fireEvent.click(await screen.findByText('提交'));
  await waitFor(() => expect(toasts).toEqual(['请选择驾驶车辆']));
  // The price stays hidden until a vehicle is selected.
  expect(screen.queryByText(/运费单价/)).toBeNull();

  fireEvent.click(screen.getByText('云AD5821'));
  expect(screen.getByText(/运费单价/).textContent).toBe('运费单价:¥118/吨');
  fireEvent.click(screen.getByText('提交'));
  // The waybills page is remounted, so that no filter hides the new waybill.
  const waybillsPage = { routeName: 'DriverWayOrder' };
  // `toEqual` compares the whole list, so the order counts and a further navigation would fail the
  // test.
  await waitFor(() =>
    expect(navigations).toEqual([
      ['refreshRoute', waybillsPage],
      ['closeFlowAndGoTo', waybillsPage],
    ]),
  );
  // Fields not listed here are ignored, but the array length is not: there must be exactly one
  // attempt.
  expect(getGrabAttempts()).toMatchObject([
    { id: 'S1', carNoList: ['云AD5821'], enterpriseId: 'E1', lat: 25, lgt: 102 },
  ]);
});

test('does not grab a source with a vehicle that the driver is no longer allowed to drive, even if they were about to pay', async () => {
  const { toasts, getGrabAttempts } = openPage({ deposit: 200 }, { whetherSuccess: true });
  fireEvent.click(await screen.findByText('云AD5821'));
  fireEvent.click(screen.getByText('提交'));
  await screen.findByText('去支付');
  // The selected key is still "C1 E1", but no row of the new list matches it, so the page no
  // longer has a selected vehicle.
  mockPlatform({ [paths.supply.myCarList]: { data: [{ carId: 'C2', carNo: '云AF9036' }] } });
  act(markDataOutdated);
  // Without this wait, the tap below could still find the old vehicle and grab the source with it.
  await screen.findByText('云AF9036');
  // The sheet is still open. With no vehicle selected, its button runs `submit` again, which stops
  // at the toast.
  fireEvent.click(screen.getByText('去支付'));
  await waitFor(() => expect(toasts).toEqual(['请选择驾驶车辆']));
  expect(getGrabAttempts()).toEqual([]);
});

test('if a vehicle works for two companies, grabs the source for the company that the driver has selected', async () => {
  const { getGrabAttempts } = openPage({}, { whetherSuccess: true });
  const car = { carId: 'C1', carNo: '云AD5821' };
  // Both rows have the same vehicle ID and number, so only the company tells their keys apart: "C1
  // E1" and "C1 E2". With the vehicle ID alone as key, the page would find the first row and send
  // E1.
  const cars = ['E1', 'E2'].map((enterpriseId) => ({ ...car, enterpriseId, enterpriseName: `公司${enterpriseId}` }));
  mockPlatform({ [paths.supply.myCarList]: { data: cars } });
  fireEvent.click(await screen.findByText('公司E2'));
  // `getByRole` throws if several elements match, so this also checks that only one row is
  // selected.
  expect(screen.getByRole('radio', { checked: true }).parentElement?.textContent).toContain('公司E2');
  fireEvent.click(screen.getByText('提交'));
  await waitFor(() => expect(getGrabAttempts()).toMatchObject([{ carNoList: ['云AD5821'], enterpriseId: 'E2' }]));
});

test('says that a source is reserved for certain vehicles if the driver drives none of them', async () => {
  openPage({ assignType: { code: 3 } }, {});
  // A reply without data is treated like an empty list, not like a failure to load.
  mockPlatform({ [paths.supply.myCarList]: { data: null } });
  await screen.findByText('此货源已指定可承运车辆');
});

test('if the driver does not get the source, shows the reason and stays on the page', async () => {
  // The request itself succeeds; only `whetherSuccess` says that another outcome than a won source
  // has to be shown.
  const { navigations } = openPage({}, { whetherSuccess: false, resultMessage: '手慢了' });
  fireEvent.click(await screen.findByText('云AD5821'));
  fireEvent.click(screen.getByText('提交'));
  await screen.findByText('手慢了');
  expect(navigations).toEqual([]);
});

test('if the platform does not reply, offers to open the waybills, where the driver can see whether they got the source', async () => {
  const { navigations } = openPage({}, new Error('Network Error'));
  fireEvent.click(await screen.findByText('云AD5821'));
  fireEvent.click(screen.getByText('提交'));
  await screen.findByText(/可能已经抢单成功/);
  // The attempt may have reached the platform, so the page must not claim success or failure, nor
  // leave by itself.
  expect(navigations).toEqual([]);
  fireEvent.click(screen.getByText('查看记录'));
  await waitFor(() => expect(navigations).toEqual([['pushPage', { routeName: 'DriverWayOrder' }]]));
});

test('does not report a deposit as paid if the platform sends no payment order for it', async () => {
  // The reply has no `jumpData`, so there is nothing to hand to the payment page.
  const { toasts, navigations } = openPage({ deposit: 200 }, { whetherSuccess: true });
  fireEvent.click(await screen.findByText('云AD5821'));
  fireEvent.click(screen.getByText('提交'));
  fireEvent.click(await screen.findByText('去支付'));
  await waitFor(() => expect(navigations.at(-1)).toEqual(['closeFlowAndGoTo', { routeName: 'DriverWayOrder' }]));
  expect(toasts).toEqual(['您已抢单成功，订金暂时无法在线支付，请联系货主补付']);
});

test.each([
  [1, '运费单价118元/吨'],
  [2, undefined],
])('the deposit sheet shows the unit price only if it is fixed (pricing type %s)', async (pricingType, price) => {
  openPage({ deposit: 200, pricingType }, {});
  fireEvent.click(await screen.findByText('云AD5821'));
  fireEvent.click(screen.getByText('提交'));
  await screen.findByText('去支付');
  // The parent's text joins label and value. For type 2 the row is missing although the source
  // still has the price 118, so the chain yields undefined.
  expect(screen.queryByText('118元/吨')?.parentElement?.textContent).toBe(price);
});

test('sends nothing before the driver has agreed to the deposit, and then opens the payment page', async () => {
  const jumpData = { tradeAmount: 200 };
  const { navigations, getGrabAttempts } = openPage({ deposit: 200 }, { whetherSuccess: true, jumpData });
  fireEvent.click(await screen.findByText('云AD5821'));
  fireEvent.click(screen.getByText('提交'));
  const payButton = await screen.findByText('去支付');
  expect(getGrabAttempts()).toEqual([]);

  fireEvent.click(payButton);
  const paymentPage = { routeName: 'FactoringCashier', payParam: jumpData, routerForm: 'DriverSourceMain' };
  // The waybills are remounted here too, because the source is already won before the deposit is
  // paid.
  await waitFor(() =>
    expect(navigations).toEqual([
      ['refreshRoute', { routeName: 'DriverWayOrder' }],
      ['closeAndGoTo', paymentPage],
    ]),
  );
});

test('shows a changed price or deposit to the driver before anything is sent', async () => {
  const { itemSource, getGrabAttempts } = openPage({ deposit: 200 }, { whetherSuccess: true });
  // The page still holds the price 118 and the deposit 200, so the next comparison finds both
  // changed.
  mockPlatform({ [detailPath]: { data: { ...itemSource, freightConsignorPer: 100, deposit: 300 } } });
  fireEvent.click(await screen.findByText('云AD5821'));
  const agreeToDeposit = async () => {
    fireEvent.click(screen.getByText('提交'));
    fireEvent.click(await screen.findByText('去支付'));
  };
  await agreeToDeposit();
  await screen.findByText('货源信息已变更，请确认');
  expect(screen.getByText(/100元/).textContent).toBe('运费单价：100元/吨\n订金：300元');
  fireEvent.click(screen.getByText('确定'));
  // The page has taken over the new terms, so the driver now sees 100 instead of 118.
  expect(screen.getByText(/运费单价/).textContent).toBe('运费单价:¥100/吨');
  expect(getGrabAttempts()).toEqual([]);

  // The reloaded terms now equal those on the page, so this second agreement leads to the grab.
  await agreeToDeposit();
  await waitFor(() => expect(getGrabAttempts()).toHaveLength(1));
});

test.each([
  ['refused', { success: false, msg: '货源已取消' }, '货源已取消'],
  ['lost', new Error('Network Error'), '网络异常，请稍后重试'],
])('sends nothing if the current terms cannot be loaded (%s)', async (_, reply, toast) => {
  // Without a deposit, `submit` goes straight to reloading the source. A refusal and a lost reply
  // both end there with a toast.
  const { toasts, getGrabAttempts } = openPage({}, { whetherSuccess: true });
  mockPlatform({ [detailPath]: reply });
  fireEvent.click(await screen.findByText('云AD5821'));
  fireEvent.click(screen.getByText('提交'));
  await waitFor(() => expect(toasts).toContain(toast));
  expect(getGrabAttempts()).toEqual([]);
});
