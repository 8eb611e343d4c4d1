/*
 * Tests the lists and the details page that surround the order form. Each test gives the mocked
 * platform its replies, renders one page, acts as the user does, and then checks the texts on the
 * screen, the recorded requests or the result passed to another page. Where a reply has to change
 * during a test, the mock is a function that reads a variable, so the next request gets the new
 * value.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { type ScreenProps, sendDeviceEvent, useDeviceResult } from '@/app/navigation';
import { mockPlatform, paths, renderPage } from '@/test';

import { AssociatedSourceThird } from './AssociatedSourceThird';
import { OrderContract } from './OrderContract';
import { OrderDetail } from './OrderDetail';
import { SalesmanTransport } from './SalesmanTransport';
import { SourceMain } from './SourceMain';

/**
 * The status is text here and a number in `expiredOrder`, so both forms are covered.
 */
const waitingOrder = { orderId: '6101', orderNo: 'DD1', status: '0', custName: '昆明钢铁' };
const createListReply = (...rows: object[]) => ({ data: { total: rows.length, list: rows } });

test('offers to cancel only waiting orders, and shows the reason if the platform refuses', async () => {
  // The mock reads this variable at each request, so assigning a new reply below changes the
  // result of the second attempt.
  let reply: object = { success: false, msg: '该订单已派车' };
  const expiredOrder = { orderId: '6107', orderNo: 'DD7', status: 3 };
  const { changes } = mockPlatform({
    [paths.salesman.pageOrder]: createListReply(waitingOrder, expiredOrder),
    [paths.salesman.cancellationOfOrder]: () => reply,
  });
  const { toasts } = renderPage(SalesmanTransport, {});
  await screen.findByText('已过期');
  const cancelOrder = async () => {
    // `getByText` fails if several elements match, so this also proves that the expired order has
    // no such button and that no earlier dialog is still open.
    fireEvent.click(screen.getByText('取消'));
    fireEvent.click(await screen.findByText('确定'));
  };
  await cancelOrder();
  await waitFor(() => expect(toasts).toEqual(['该订单已派车']));

  reply = { data: null };
  await cancelOrder();
  await waitFor(() => expect(toasts).toEqual(['该订单已派车', '取消成功']));
  // The request contains only the order's id, and nothing else from the row.
  expect(changes.at(-1)?.[1]).toEqual({ orderId: '6101' });
});

test('switches to the orders tab after an order is changed, and can list the orders of all users', async () => {
  const { requests } = mockPlatform({
    [paths.salesman.pageGoodsSource]: createListReply({ id: '1', sourceCode: 'HY1', status: 2 }),
    [paths.salesman.pageOrder]: createListReply(waitingOrder),
  });
  renderPage(SourceMain, {});
  await screen.findByText('未确认');
  // The page opens with the sources. This event alone has to bring up the orders, because 待调度
  // appears only as the state of an order.
  act(() => sendDeviceEvent('refrashTransportList', 3));
  await screen.findByText('待调度');
  fireEvent.click(screen.getByText('全部订单'));
  // An empty `userId` removes the restriction to one user's orders.
  await waitFor(() => expect(requests.at(-1)).toMatchObject([paths.salesman.pageOrder, { userId: '', status: '' }]));
});

test('keeps the other filters when the user changes one of them', async () => {
  const { requests } = mockPlatform({
    [paths.salesman.pageGoodsSource]: createListReply({ id: '1', sourceCode: 'HY1', status: 1 }),
    [paths.salesman.allGoods]: {
      data: [
        { name: '能源', sons: [{ name: '焦炭' }] },
        { name: '建材', sons: [{ name: '水泥' }] },
      ],
    },
  });
  renderPage(SourceMain, {});
  fireEvent.click(await screen.findByText('全部状态'));
  // The only source is confirmed, so 未确认 does not come from its row. The last match is the option
  // in the list that has just opened.
  fireEvent.click((await screen.findAllByText('未确认')).at(-1)!);
  await waitFor(() => expect(requests.at(-1)?.[1]).toMatchObject({ status: 2 }));

  fireEvent.change(screen.getByPlaceholderText('请输入货源编号、客户名或电话'), { target: { value: 'HY' } });
  await waitFor(() => expect(requests.at(-1)?.[1]).toMatchObject({ status: 2, appSource: 'HY' }));

  // A tap on the current tab changes nothing.
  fireEvent.click(screen.getByText('货源'));
  // The request still has the status 2 and the text HY, so switching to all users changes only
  // `userId`.
  fireEvent.click(screen.getByText('全部货源'));
  await waitFor(() => expect(requests.at(-1)?.[1]).toMatchObject({ userId: '', status: 2, appSource: 'HY' }));

  fireEvent.click(screen.getByText('筛选'));
  // The goods of the first category are visible without a tap, whereas 水泥 needs a tap on its
  // category 建材.
  await screen.findByText('焦炭');
  fireEvent.click(screen.getByText('建材'));
  fireEvent.click(await screen.findByText('水泥'));
  fireEvent.click(screen.getByText('确定'));
  await waitFor(() => expect(requests.at(-1)?.[1]).toMatchObject({ goodsTypeName: '水泥', status: 2 }));

  fireEvent.click(screen.getByText('筛选'));
  fireEvent.click(await screen.findByText('重置'));
  await screen.findByText('全部状态');
  // Resetting the panel also clears the status that was set with the quick filter, but the search
  // text stays.
  await waitFor(() => expect(requests.at(-1)?.[1]).toMatchObject({ status: '', goodsTypeName: '', appSource: 'HY' }));
});

test('passes the two selected places of a route line to the form, with the text that the list shows', async () => {
  const places = { id: 'p1', provinceFrom: '云南省', cityFrom: '昆明市', provinceTo: '云南省', cityTo: '楚雄州' };
  mockPlatform({
    // Only the id 9003 gets a place pair, so the test fails if the page does not pass on its
    // `roadId`.
    [paths.salesman.listRoadLinePointByRoadId]: ({ roadId }) => ({
      data: roadId === '9003' ? [{ ...places, standardTime: 4 }] : [],
    }),
  });
  let result: object = {};
  // Takes the role of the order form, which receives the selection through the same event.
  function Form({ route }: ScreenProps<'AssociatedSourceThird'>) {
    useDeviceResult('roadPoint', (payload) => (result = payload));
    return <AssociatedSourceThird route={route} />;
  }
  const { navigations } = renderPage(Form, { roadId: '9003' });
  const text = '云南省昆明市 => 云南省楚雄州';
  fireEvent.click(await screen.findByText(text));
  // The id of the place pair is passed on as `roadAddressFromToId`, next to the id of the whole
  // line.
  expect(result).toEqual({ roadId: '9003', roadAddressFromToId: 'p1', roadAddressFromToDetail: text, standardTime: 4 });
  expect(navigations).toEqual([['back', undefined]]);
});

test('shows an error instead of an empty list if the contracts fail to load, and then lets the user select one', async () => {
  let reply: object = { success: false, msg: '系统繁忙' };
  mockPlatform({ [paths.contract.contractList]: () => reply });
  renderPage(OrderContract, {});
  const reloadButton = await screen.findByText('重新加载');
  // A failed request must not look like a search without results.
  expect(screen.queryByText('未搜索到相关合同')).toBeNull();
  const cementContract = { contractNo: 'HT1', contractName: '水泥合同', weightTotal: 600, weightTotalUnit: '吨' };
  reply = { data: [cementContract, { contractNo: 'HT2', contractName: '钢材合同' }] };
  fireEvent.click(reloadButton);
  // The second contract has no weight, so it is the one shown as unlimited.
  await screen.findByText('总货量：不限量');
  fireEvent.click(screen.getByText('总货量：600吨'));
  expect(screen.getByRole('radio', { checked: true }).textContent).toMatch(/^水泥合同/);
});

// The amounts are the same in both cases and only the codes differ. The fuel card value 30 reads
// 30% with code 2 and 30元 with code 1. With `deductibleMode` 3 no loss is charged, so the loss fee
// is a dash although the data contains 80.
test.each([
  [
    { isTax: 1, oilCardAmountType: { code: 2 }, isDaijie: 1, deductibleMode: 1 },
    ['126 元/吨（含税）', '30%', '是', '200元', '8元', '按数量:5吨', '80 元/吨'],
  ],
  [
    { isTax: 2, oilCardAmountType: { code: 1 }, isDaijie: 2, deductibleMode: 3 },
    ['126 元/吨（不含税）', '30元', '否', '200元', '8元', '不计损耗', '-'],
  ],
])('shows the agreed payment on the page of an order (case %$)', async (terms, values) => {
  const losses = { deductibleNum: 5, deductibleUnit: 'ton', lossesAmount: 80, lossesUnit: 'ton' };
  const amounts = {
    freightConsignorPer: 126,
    freightUnit: 'ton',
    oilCardMoney: 30,
    goodsCostMoney: 200,
    messageCost: 8,
  };
  const data = { orderId: '6101', ...amounts, ...losses, ...terms };
  mockPlatform({
    [paths.salesman.getContractOrderDetail]: { data },
    [paths.supply.unitList]: { data: [{ code: 'ton', name: '吨' }] },
  });
  renderPage(OrderDetail, { item: { orderId: '6101' } });
  // The price contains the name 吨, so waiting for it also waits for the list of units.
  await screen.findByText(values[0]);
  const labels = ['运费（货主）', '应收油卡', '司机代结运费', '提/送货费', '信息费', '损耗免赔', '损耗费'];
  expect(labels.map((label) => screen.getByText(label).nextSibling?.textContent)).toEqual(values);
});
