/*
 * Renders whole contract pages against a mocked platform and checks both what appears on screen
 * and what is sent. `mockPlatform` maps paths to replies, given as fixed objects or as functions,
 * so a test can reassign a `let` variable to change later answers. `renderPage` collects toasts
 * and navigations in lists that the tests compare. Requests are recorded as pairs of path and
 * body, and several tests rely on their order. Messages from the host or from other pages are
 * simulated with `sendHostEvent` and `sendDeviceEvent`.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { lists } from '@/app/api/tables/lists';
import { sendHostEvent } from '@/app/host';
import { type ScreenProps, sendDeviceEvent, useDeviceEvent } from '@/app/navigation';
import { markDataOutdated } from '@/app/request';
import { mockPlatform, paths, renderPage } from '@/test';

import { AddOrEditContract } from './AddOrEditContract';
import { ContractDetailAndWaybill } from './ContractDetailAndWaybill';
import { ContractPriceRecord } from './ContractPriceRecord';
import { ContractPriceUpload } from './ContractPriceUpload';
import { ReleaseSourceSelectAddress } from './ReleaseSourceSelectAddress';
import { SipmentStatisticsDetail } from './SipmentStatisticsDetail';
import { StatisticsWay } from './StatisticsWay';
import { TransportContractList } from './TransportContractList';
import { TransportStatistics } from './TransportStatistics';

/**
 * The order matters, because the first entry is the unit that forms fall back to. The codes mix
 * strings with the number 2, so matching by code is also exercised with a number.
 */
const unitList = [
  { code: 'ton', name: '吨' },
  { code: 'Trip', name: '车' },
  { code: 2, name: '方' },
];
const unitReplies = { [paths.supply.unitList]: { data: unitList } };
/**
 * There is no `amountPerUnit` here, so a form that loads this contract has to fill in a default,
 * `ton`. Tests share the object, so they spread it and override single fields instead of modifying
 * it.
 */
const contract = {
  id: '7',
  contractNo: 'HT7',
  contractName: '年度水泥合同',
  contractState: 1,
  custId: '2002',
  custName: '云岭建材',
  provinceFrom: '云南省',
  provinceTo: '云南省',
  goodsName: '水泥',
  totalWeightWay: 1,
  weightTotal: 600,
  amountPer: 126,
  deductibleMode: 3,
  tenantKey: 'T9',
  remark: null,
  signerList: [{ signerType: '甲', signerName: '云岭建材', signId: 's1' }],
};

// The form opens with price 126 and weight 600. The typed price 131.5 must win over the 140 that
// is stored meanwhile, whereas the untouched weight must follow the stored 800.
test("editing a contract keeps hidden fields and other people's changes", async () => {
  let storedContract = contract;
  // The first save is refused, which must show the platform's message and leave the page open with
  // no navigation.
  let saveReply: object = { success: false, msg: '合同已被锁定' };
  const { requests } = mockPlatform({
    ...unitReplies,
    [paths.contract.contractDetail]: () => ({ code: 200, data: storedContract }),
    [paths.contract.uploadContract]: () => saveReply,
  });
  const { toasts, navigations } = renderPage(AddOrEditContract, { type: 'edit', contractNo: 'HT7' });
  fireEvent.change(await screen.findByLabelText('运费单价'), { target: { value: '131.5' } });
  expect(screen.getByRole('radio', { checked: true }).textContent).toBe('限量');
  fireEvent.click(screen.getByText('限量')); // already selected, so this tap must not change the contract
  fireEvent.click(screen.getByText('选填'));
  fireEvent.change(await screen.findByLabelText('备注'), { target: { value: '雨天盖篷布' } });
  // The customer is picked on another page and arrives as an event; its `id` must end up as
  // `custId` in the saved body.
  act(() => sendDeviceEvent('custName', { id: '3001', name: '昆明钢铁', ownerType: 2, businessName: '杨雪松' }));
  fireEvent.click(screen.getByText('提交'));
  await waitFor(() => expect(toasts).toEqual(['合同已被锁定']));
  expect(navigations).toEqual([]);

  saveReply = { data: null };
  // Changing the stored contract between the two submissions shows whether the form requests it
  // again on each one. A form that relied on the copy loaded at opening would send weight 600.
  storedContract = { ...contract, amountPer: 140, weightTotal: 800 };
  // The form has kept its input.
  fireEvent.click(screen.getByText('提交'));
  await waitFor(() => expect(navigations).toEqual([['back', undefined]]));
  // The refused attempt was uploaded as well, so the last matching request has to be picked.
  const [, body] = requests.findLast(([path]) => path.endsWith('uploadContract')) ?? [];
  expect(body).toMatchObject({
    id: '7',
    tenantKey: 'T9',
    amountPer: '131.5',
    weightTotal: 800,
    remark: '雨天盖篷布',
    amountPerUnit: 'ton',
    custId: '3001',
    cargoOwnerVO: { businessName: '杨雪松' },
    signer: contract.signerList,
  });
});

test("editing a contract of the contractOffline service keeps other people's changes, too", async () => {
  // Without `signerList`, the saved body can get its two signers, 甲 and 乙, from nowhere but the
  // form's own defaults.
  const { signerList: _, ...record } = contract;
  // This service has its own contract numbers, which `contractDetail` doesn't recognise.
  const { changes } = mockPlatform({
    ...unitReplies,
    // Answers for `C7` alone. If the form looked the contract up by its `id`, 7, it would get null
    // instead of the current record with weight 800.
    [paths.salesman.queryContractById]: ({ id }) => ({ data: id === 'C7' ? { ...record, weightTotal: 800 } : null }),
    [paths.contract.uploadContract]: {},
  });
  renderPage(AddOrEditContract, { type: 'edit', contractId: 'C7', detail: record as never });
  fireEvent.change(await screen.findByLabelText('运费单价'), { target: { value: '131.5' } });
  fireEvent.click(screen.getByText('提交'));
  await waitFor(() => expect(changes).toHaveLength(1));
  const signer = [{ signerType: '甲' }, { signerType: '乙' }];
  expect(changes[0][1]).toMatchObject({ id: '7', tenantKey: 'T9', amountPer: '131.5', weightTotal: 800, signer });
});

// Each row holds a reply to the contract request and the unit label that must result. A refusal
// still leads to the first unit, but a missing reply leaves the unit blank, because the contract's
// real unit is then unknown.
test.each([
  ["the contract's unit", { data: { ...contract, amountPerUnit: 'Trip' } }, '元/ 车'],
  ["the first unit if the contract's unit is no longer offered", { data: { amountPerUnit: 'barrel' } }, '元/ 吨'],
  ['the first unit if the platform refuses to return the contract', { success: false, msg: '无权限' }, '元/ 吨'],
  ["the contract's unit if its code is a number", { data: { amountPerUnit: 2 } }, '元/ 方'],
  ['no unit if no reply arrives', new Error('Network Error'), '元/ '],
])('the form for a price adjustment letter suggests %s', async (_, reply, unit) => {
  mockPlatform({ ...unitReplies, [paths.contract.contractDetail]: reply });
  renderPage(ContractPriceUpload, { detail: { id: '7', contractNo: 'HT7' } });
  // `waitFor` returns as soon as the text matches, so without this pause a label shown before the
  // replies arrive could satisfy the expectation too early.
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  await waitFor(() => expect(screen.getByLabelText('选择运费单位').textContent).toBe(unit));
});

test('the form for a price adjustment letter names the contract in whose row it was opened', async () => {
  // Two rows with different names make it detectable if the form receives the wrong row; the
  // second button is the one pressed.
  const list = ['水泥', '钢材'].map((goods) => ({
    id: goods,
    contractNo: goods,
    contractName: `${goods}运输合同`,
    custName: `云岭${goods}有限公司`,
  }));
  mockPlatform({
    ...unitReplies,
    [lists.contract.pageContract.url]: { data: { list } },
    [paths.contract.contractDetail]: { success: false, msg: '无权限' },
  });
  const { navigations, unmount } = renderPage(TransportContractList);
  fireEvent.click((await screen.findAllByText('上传调价函'))[1]);
  await waitFor(() => expect(navigations).toHaveLength(1));
  unmount();

  // Opens the form with exactly the parameters that the list passed on. The detail request is
  // refused, so both names must come from those parameters. `getByText` throws if a text is
  // absent, which makes the next two lines assertions.
  renderPage(ContractPriceUpload, navigations[0][1] as ScreenProps<'ContractPriceUpload'>['route']['params']);
  screen.getByText('钢材运输合同');
  screen.getByText('云岭钢材有限公司');
});

test('the form for a price adjustment letter keeps its unit if the contract is reloaded and no reply arrives', async () => {
  let reply: object = { data: { ...contract, amountPerUnit: 'Trip' } };
  mockPlatform({ ...unitReplies, [paths.contract.contractDetail]: () => reply });
  renderPage(ContractPriceUpload, { detail: { id: '7', contractNo: 'HT7' } });
  await screen.findByText('元/ 车');
  reply = new Error('Network Error');
  // Triggers the reload, which now fails. The 车 from the first reply must survive instead of
  // turning blank, as it does when the very first request fails.
  markDataOutdated();
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(screen.getByLabelText('选择运费单位').textContent).toBe('元/ 车');
});

// The list holds one contract in state 1 and one in state 2. `findByText` throws on more than one
// match, so finding the button also proves that just one of the two cards offers it.
test('offers to end only contracts that are in progress, asks for confirmation, and then reloads the list', async () => {
  const { requests } = mockPlatform({
    ...unitReplies,
    [lists.contract.pageContract.url]: {
      data: {
        list: [
          { ...contract, completePercent: '25%' },
          { ...contract, id: '8', contractState: 2, weightTotal: 0 },
        ],
      },
    },
    [paths.contract.breakContract]: { data: null },
  });
  const { toasts } = renderPage(TransportContractList);
  fireEvent.click(await screen.findByText('终止合同'));
  // The value stands before its label, hence `previousSibling`. The second contract has no
  // `completePercent` and must show `--`.
  expect(screen.getAllByText('进度').map(({ previousSibling }) => previousSibling?.textContent)).toEqual(['25%', '--']);
  // A total of 0 is displayed as unlimited, although `totalWeightWay` is 1 in both contracts.
  const quantities = screen.getAllByText(/^总货量/).map(({ textContent }) => textContent);
  expect(quantities).toEqual(['总货量：600', '总货量：不限量']);
  // Pressing the button must not send anything yet; the request may follow only after the
  // confirmation below.
  expect(requests.some(([path]) => path.endsWith('breakContract'))).toBe(false);
  fireEvent.click(await screen.findByText('确定'));
  await waitFor(() => expect(toasts).toEqual(['终止成功']));
  expect(requests.find(([path]) => path.endsWith('breakContract'))?.[1]).toEqual({ id: '7' });
  // One request comes from opening the page, the other from the reload after the contract was
  // ended.
  await waitFor(() => expect(requests.filter(([path]) => path.endsWith('pageContract'))).toHaveLength(2));
});

test('each column of the statistics keeps its own sort direction', async () => {
  let reply: object = { data: { totalTrip: 0, orderInfoVoS: [{ goodsName: '水泥', trip: 3, weight: 96 }] } };
  const { requests } = mockPlatform({ [paths.supply.getOwnerStatistics]: () => reply });
  const { toasts } = renderPage(SipmentStatisticsDetail, { ownerId: '2002', status: 1, startTime: '', endTime: '' });
  await screen.findByText('水泥');
  reply = { success: false, msg: '统计服务繁忙' };
  // Waiting for one more request after each tap keeps the taps apart, so every one acts on the
  // sort order left by the previous one.
  for (const column of ['车数', '货量(吨)', '车数']) {
    const requestCount = requests.length;
    fireEvent.click(screen.getByText(column));
    await waitFor(() => expect(requests).toHaveLength(requestCount + 1));
  }
  // Each entry is `orderBy` followed by `order`. Column 1 starts at 1 and flips to 2, column 2
  // begins with its own 2, and the last tap flips column 1 from its remembered 2 back to 1.
  expect(requests.map(([, { orderBy, order }]) => `${orderBy}${order}`)).toEqual(['11', '12', '22', '11']);
  await waitFor(() => expect(toasts.length).toBeGreaterThan(0));
  // The platform has refused, so the previous rows stay visible.
  expect(screen.getByText('水泥')).toBeTruthy();
});

test("never shows the previous period's figures while the new ones are loading or if they fail to load", async () => {
  let reply: object = { data: { totalTrip: 12, totalWeight: 96, orderInfoVoS: [] } };
  mockPlatform({ [paths.supply.getOwnerStatistics]: () => reply });
  renderPage(TransportStatistics, { ownerId: '2002' });
  // An empty result and a pending one must look different, so the text for no records may not
  // appear before the reply.
  expect(screen.queryByText('无记录')).toBeNull(); // still loading
  expect(await screen.findAllByText('12')).toHaveLength(3);
  // The promise's executor runs at once and replaces this placeholder, which lets the test decide
  // when the pending reply arrives.
  let sendReply = (_: object) => {};
  reply = new Promise<object>((resolve) => (sendReply = resolve));
  fireEvent.click(screen.getByText('近2周'));
  // The reply is still held back here, so this covers the loading phase; the same check at the end
  // covers the failure.
  expect(screen.queryByText('12')).toBeNull();
  reply = { success: false, msg: '统计服务繁忙' };
  // Releases the held reply as a refusal. Since `reply` was reassigned too, requests sent from now
  // on are refused as well. All three sections must then offer a retry.
  await act(async () => sendReply(reply));
  await waitFor(() => expect(screen.getAllByText('重新加载')).toHaveLength(3));
  expect(screen.queryByText('12')).toBeNull();
});

test('removing a search condition also clears it in the filter form, but keeps the plate that was typed', async () => {
  const listUrl = lists.supply.pageWayBillAndStatisticsAll.url;
  const { requests } = mockPlatform({ ...unitReplies, [listUrl]: { data: { total: 12, pageInfo: { list: [] } } } });
  const dates = { startTime: '2026-12-01', endTime: '2026-12-23' };
  renderPage(StatisticsWay, { ownerId: '2002', status: 2, goodsName: '水泥', ...dates });
  await screen.findByText('共12车');
  fireEvent.change(screen.getByPlaceholderText('请输入车牌号搜索'), { target: { value: '云A' } });
  await waitFor(() => expect(requests.at(-1)?.[1]).toMatchObject({ carNo: '云A', goodsName: '水泥' }));

  fireEvent.click(screen.getByText('水泥'));
  // The goods name is cleared to an empty string, while the typed plate stays. `startTime` is sent
  // as `time1` with midnight appended, and `status` as `statisticsStatus`.
  const remainingConditions = { carNo: '云A', goodsName: '', time1: '2026-12-01 00:00:00', statisticsStatus: 2 };
  await waitFor(() => expect(requests.at(-1)?.[1]).toMatchObject(remainingConditions));
  // Opens the filter form, whose goods field must agree with the condition that was just removed.
  fireEvent.click(screen.getByText('搜索'));
  expect((await screen.findByPlaceholderText<HTMLInputElement>('请输入货物名称')).value).toBe('');
});

test('returns the place that was confirmed on the map, with the `type` and `sort` of the calling form', async () => {
  mockPlatform({});
  const sentAddresses: unknown[] = [];
  // `useDeviceEvent` is a hook and needs a component, so this wrapper listens for the result in
  // the place of the calling form.
  function PageWithListener() {
    useDeviceEvent('selectAddress', (address) => sentAddresses.push(address));
    return (
      <ReleaseSourceSelectAddress
        route={{ key: '', name: 'ReleaseSourceSelectAddress', params: { type: 2, sort: 3 } }}
      />
    );
  }
  const { navigations } = renderPage(PageWithListener);
  const place = {
    province: '云南省',
    city: '大理州',
    area: '大理市',
    street: '凤仪镇',
    lon: 100.3,
    lat: 25.5,
    name: '3号库',
  };
  act(() => sendHostEvent('map_position', place));
  await waitFor(() => expect(navigations).toEqual([['back', undefined]]));
  // The host's `area`, `name` and `lon` become `district`, `addressDetails` and `lgt`. Comparing
  // against a one-element array also ensures that the address is sent once.
  expect(sentAddresses).toMatchObject([{ district: '大理市', addressDetails: '3号库', lgt: 100.3, type: 2, sort: 3 }]);
});

test('shows which price adjustment letter is in force', async () => {
  // Yields a letter in state 2 at price 132, followed by one in state 1 at 131.
  const letters = [2, 1].map((code) => ({ id: String(code), amountPer: 130 + code, adjustPriceState: { code } }));
  mockPlatform({ ...unitReplies, [lists.contract.queryAdjustPriceList.url]: { data: letters } });
  renderPage(ContractPriceRecord, { contractNo: 'HT7' });
  await screen.findByText(/^132/);
  // The pattern collects state labels and prices in document order, which ties each label to its
  // own letter: state 2 goes with 无效 and state 1 with 有效. The letters have no unit, so nothing
  // follows the slash.
  expect(screen.getAllByText(/^(有效|无效|13\d元.*)$/).map(({ textContent }) => textContent)).toEqual([
    '无效',
    '132元/',
    '有效',
    '131元/',
  ]);
});

test('shows how much of a contract is transported, and the payment for each of its waybills', async () => {
  // Units arrive as the code `ton` and must be shown as 吨, which requires the unit list to be
  // loaded.
  const quantities = { totalWeightAlready: 150, weightAlreadyUnit: 'ton', weightTotalUnit: 'ton' };
  // The amount is displayed as delivered; this waybill has no weight from which it could be
  // calculated.
  const payment = { freightConsignorPer: 126, freightUnit: 'ton', isTax: { code: 2 }, freightAmount: 3780 };
  mockPlatform({
    ...unitReplies,
    [paths.contract.contractDetail]: { data: { ...contract, ...quantities } },
    [lists.supply.pageWayBillAndStatisticsAll.url]: {
      data: { pageInfo: { list: [{ transportId: '7', ...payment }] } },
    },
  });
  renderPage(ContractDetailAndWaybill, { contractNo: 'HT7', contractId: '7' });
  expect((await screen.findByText('150吨')).nextSibling?.textContent).toBe('已运输量');
  expect(screen.getByText('600吨').nextSibling?.textContent).toBe('总货量');
  fireEvent.click(screen.getByText('所属运单'));
  for (const text of ['126元/吨', '不含税', '¥3780']) await screen.findByText(text);
});
