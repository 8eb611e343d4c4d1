/*
 * Renders the truck trading pages and parts against a mocked platform, and checks both what the
 * user sees and what the app sends. `mockPlatform` maps request paths to replies and records the
 * requests, while `renderPage` returns the toasts and navigations that follow. Where a reply is a
 * function, a test reassigns the variable behind it between two clicks, so the same request can
 * first fail and then succeed. The first two tests also put a company or a user in the shared
 * store before they render, because the pages read it.
 */
import { fireEvent, screen, waitFor, within } from '@testing-library/react';

import { store } from '@/app/stores';
import { mockPlatform, paths, renderPage } from '@/test';

import { ContactUs } from './ContactUs';
import { DirverTruckSaleDetail } from './DirverTruckSaleDetail';
import { DirverTruckSaleList } from './DirverTruckSaleList';
import { BrandBannerSwiper } from './parts/BrandBannerSwiper';
import { TruckFields } from './parts/TruckFields';
import { TruckPictures } from './parts/TruckPictures';
import { TruckPriceBar } from './parts/TruckPriceBar';
import { emptyBrandLevels } from './saleForm';

/**
 * The dictionary's name is part of the request path, so it has to be part of the key. Code 4 comes
 * back below as the `reason` of the request that takes the truck off the list.
 */
const reasonReplies = {
  [`${paths.consignment.getDictByClassName}OutShelfEnum`]: { data: [{ code: 4, name: '已售' }] },
};
/**
 * State 1 with an empty `list` is what `canSubmitValuation` requires, so this truck can still be
 * valued. Tests override `state` or `list` to get the other cases.
 */
const truck = { id: '7', state: { code: 1 }, brandName: '甲牌', licensingTime: '2020-05-18', mileage: 40, list: [] };
/**
 * Compares only the end of the path, so callers can pass the last part of it. The result has one
 * entry for each matching request, which lets a test check how often something was sent as well as
 * its content.
 */
const paramsOf = (requests: [string, unknown][], path: string) =>
  requests.filter(([requestPath]) => requestPath.endsWith(path)).map(([, params]) => params);

test('a company can value a truck only once, and has to enter an amount', async () => {
  store.userStore.setEnterpriseInfo({ enterpriseId: 'E1' });
  // This variable and the next one change during the test, so the handlers below are functions
  // that read them at each request. Plain objects would keep the first values.
  let list: object[] = [];
  let valuationReply: object = { success: false, msg: '该车已下架' };
  const { requests } = mockPlatform({
    ...reasonReplies,
    [paths.consignment.pageConsignment]: () => ({ data: { list: [{ ...truck, list }] } }),
    [paths.consignment.evaluation]: () => valuationReply,
  });
  const { toasts } = renderPage(DirverTruckSaleList);
  fireEvent.click(await screen.findByText('进行估价'));
  // The page has no `fromType` here and asks for trucks as a company: the company's id is filled
  // in and the user's id stays empty.
  expect(requests.find(([path]) => path.endsWith('pageConsignment'))?.[1]).toMatchObject({
    enterpriseId: 'E1',
    userId: '',
    booleanEnum: 1,
  });

  // '0.00' isn't an empty text, but its amount is 0. A check for missing text alone would let it
  // through.
  fireEvent.change(screen.getByLabelText('估价金额'), { target: { value: '0.00' } });
  fireEvent.click(screen.getByText('确定'));
  expect(await screen.findByText('请填写估价金额')).toBeTruthy();
  // The amount is checked before anything is sent, so the platform must not have received a
  // valuation yet.
  expect(paramsOf(requests, 'evaluation')).toEqual([]);

  fireEvent.change(screen.getByLabelText('估价金额'), { target: { value: '12.5' } });
  fireEvent.click(screen.getByText('确定'));
  // The platform's own message is shown when it refuses. The form stays open with its amount,
  // because the next click on the button submits 12.5 again.
  await waitFor(() => expect(toasts).toEqual(['该车已下架']));
  // Set both before the click: the valuation now succeeds, and the list that is loaded afterwards
  // contains it. With one entry in `list`, `canSubmitValuation` is false and the button has to
  // disappear.
  valuationReply = { data: null };
  list = [{ money: '12.5' }];
  fireEvent.click(screen.getByText('确定'));
  await waitFor(() => expect(screen.queryByText('进行估价')).toBeNull());
  // The refused attempt was recorded too, so look at the last request. The amount is sent as the
  // text that was entered, not as a number.
  expect(paramsOf(requests, 'evaluation').at(-1)).toEqual({ id: '7', money: '12.5', enterpriseId: 'E1' });
  expect(screen.getByText('联系卖家')).toBeTruthy();
});

test('a seller sees the highest valuation and all others, and takes the truck off the list with a reason', async () => {
  store.userStore.setUserBaseInfo({ userId: 'U1' });
  // The amounts are in ascending order, so the page has to sort them itself. 10 also reveals a
  // comparison as text, which would give 5, 3, 10 instead of 10, 5, 3.
  const valuedTruck = {
    ...truck,
    state: { code: 2 },
    list: [3, 5, 10].map((money) => ({ entName: `买家${money}`, money })),
  };
  const { requests } = mockPlatform({
    ...reasonReplies,
    [paths.consignment.pageConsignment]: { data: { list: [valuedTruck] } },
    [paths.consignment.outConsignment]: { data: null },
    [`${paths.consignment.getConsignmentDetails}7`]: { data: valuedTruck },
  });
  const listPage = renderPage(DirverTruckSaleList, { fromType: 1 });
  expect((await screen.findByText(/最高估价/)).textContent).toBe('最高估价: 10万');
  fireEvent.click(screen.getByText('下架'));
  fireEvent.click(await screen.findByText('已售'));
  // The first request loads the page and the second one reloads it after the truck was taken off.
  // Waiting for the second also ensures that the request checked on the next line has been sent.
  await waitFor(() => expect(paramsOf(requests, 'pageConsignment')).toHaveLength(2));
  expect(paramsOf(requests, 'outConsignment')).toEqual([{ id: '7', reason: 4 }]);
  // `screen` searches the whole document, so the list has to go before the detail page is
  // rendered. Otherwise its texts could match the queries below.
  listPage.unmount();

  renderPage(DirverTruckSaleDetail, { fromType: 1, id: '7' });
  await screen.findByText('估价记录');
  // The matches come in document order, so this checks the sorting and not just that all three
  // buyers are present.
  expect(screen.getAllByText(/^买家/).map(({ textContent }) => textContent)).toEqual(['买家10', '买家5', '买家3']);
  expect(screen.queryByText('联系卖家')).toBeNull();
});

test('submits the phone number only if it is valid and the truck is still available', async () => {
  let confirmReply: object = { success: false, msg: '车辆已下架' };
  const { requests } = mockPlatform({
    [paths.truck.getGoodsCarInfo]: { data: { name: '乘云G7', originalPrice: 50000 } },
    [paths.user.getUserInfo]: { data: { name: '李建国', wholeMobile: '' } },
    [paths.order.confirmOrder]: () => confirmReply,
    [paths.order.submitOrder]: { data: null },
  });
  const { toasts, navigations } = renderPage(ContactUs, { goodsId: '9' });
  await screen.findByDisplayValue('李建国');
  // The price is shown in units of 10,000: 50000 / 10000 = 5.00.
  expect(screen.getByText('¥5.00万')).toBeTruthy();
  const phoneField = screen.getByLabelText('请填写手机号');
  const submit = () => fireEvent.click(screen.getByText('提交'));

  // This number has eleven digits like the valid one below and differs from it only in the second
  // digit, so checking the length isn't enough.
  fireEvent.change(phoneField, { target: { value: '12800000001' } });
  submit();
  await waitFor(() => expect(toasts).toEqual(['请输入正确的手机号']));
  fireEvent.change(phoneField, { target: { value: '13800000001' } });
  submit();
  await waitFor(() => expect(toasts.at(-1)).toBe('车辆已下架'));
  // An expired login is handled differently from other refusals: a dialog offers to log in, and no
  // toast is added. That is why the number of toasts is still 2 below.
  confirmReply = { success: false, msg: '登录信息失效' };
  submit();
  fireEvent.click(await screen.findByText('去登录'));
  expect(navigations).toEqual([['goToNext', { routeName: 'LoginView' }]]);
  expect(toasts).toHaveLength(2);
  // None of the three attempts may create an order: the first fails on the phone number, the other
  // two on the confirmation.
  expect(paramsOf(requests, 'submitOrder')).toEqual([]);

  confirmReply = { data: null };
  submit();
  fireEvent.click(await screen.findByText('好的'));
  await waitFor(() => expect(navigations.at(-1)?.[0]).toBe('back'));
  const truckData = { goodsId: '9', name: '李建国', mobile: '13800000001' };
  // Exactly one order is sent. It combines the id from the route, the name loaded from the user's
  // data and the number typed above.
  expect(paramsOf(requests, 'submitOrder')).toEqual([{ orderType: '6', integral: '0', addressId: '', truckData }]);
});

test('the price bar opens the login page instead of the form if the user is not logged in', () => {
  mockPlatform({});
  const click = jest.fn();
  const { navigations } = renderPage(() => <TruckPriceBar originalPrice={1288000} click={click} />);
  // 1288000 / 10000 = 128.80, always with two decimals here.
  expect(screen.getByText('128.80')).toBeTruthy();
  fireEvent.click(screen.getByText('联系我们'));
  expect(navigations).toEqual([['goToNext', { routeName: 'LoginView' }]]);
  expect(click).not.toHaveBeenCalled();
});

test('shows six pictures of each group in an album, or all pictures of one group', async () => {
  const createGroup = (id: number, name: string, count: number) => ({
    id,
    name,
    goodsSubgraphVOS: Array.from({ length: count }, (_, index) => ({
      id: `${id}-${index}`,
      picFileId: `p${id}-${index}`,
    })),
  });
  // Seven pictures are one more than the album shows for a group, and six are exactly the limit.
  // `findByText` fails on several matches, so it also proves that only the first group has a
  // button for more.
  const data = { name: '乘云G7', goodsSubgraphCateVOS: [createGroup(1, '外观', 7), createGroup(2, '内饰', 6)] };
  mockPlatform({ [paths.truck.featchCarDetailImg]: { data } });
  renderPage(() => <TruckPictures goodsId="9" />);
  // The pattern allows one digit after the group's name, so keep the groups small: a label with a
  // two-digit number wouldn't be counted.
  const countPictures = () => screen.getAllByLabelText(/^(外观|内饰)\d$/).length;
  await screen.findByText('更多');
  // Six of the seven pictures of the first group plus all six of the second.
  expect(countPictures()).toBe(12);
  fireEvent.click(screen.getByText('更多'));
  expect(countPictures()).toBe(7);
  // The mouse wheel only scrolls rows of tabs that have this role.
  fireEvent.click(within(screen.getByRole('tablist')).getByText('全部'));
  expect(countPictures()).toBe(12);
});

test('switching to another banner selects its brand; a single banner has no arrows', () => {
  mockPlatform({});
  // The category id gets a prefix so that it differs from the brand id. Mixing up the two would
  // then fail the test.
  const createBanner = (id: string) => ({ id, categoryId: `C${id}`, picFileId: id });
  const onChange = jest.fn();
  const renderBanners = (list: ReturnType<typeof createBanner>[]) =>
    renderPage(() => <BrandBannerSwiper bannerList={list} cur={0} onChange={onChange} scrollList={() => {}} />);
  const { unmount } = renderBanners([createBanner('1'), createBanner('2')]);
  fireEvent.click(screen.getByLabelText('下一个品牌'));
  // One click reports three values in this order: the new index, then the brand and the category
  // of the banner at that index.
  expect(onChange.mock.calls).toEqual([
    ['cur', 1],
    ['brandId', '2'],
    ['categoryId', 'C2'],
  ]);
  unmount();
  renderBanners([createBanner('1')]);
  expect(screen.queryByLabelText('下一个品牌')).toBeNull();
});

test('if the truck types did not load, their field offers to reload them; after that, a tap on the field shows them', async () => {
  let typesReply: object = new Error('Network Error');
  mockPlatform({
    // Both paths give the same reply, so the test doesn't depend on which of the two dictionaries
    // the field requests.
    [`${paths.consignment.getDictByClassName}CarTypeEnum`]: () => typesReply,
    [`${paths.common.getDictByClassName}CarTypeEnum`]: () => typesReply,
    [paths.consignment.brandModelTree]: { data: [] },
  });
  const truck = { brand: emptyBrandLevels, licensingTime: '', mileage: '' };
  renderPage(() => <TruckFields truck={truck} change={() => {}} />);
  fireEvent.click(screen.getByText('车辆类型'));
  const reloadButton = await screen.findByText('重新加载');
  typesReply = { data: [{ code: 1, name: '牵引车' }] };
  fireEvent.click(reloadButton);
  await waitFor(() => expect(screen.queryByText('重新加载')).toBeNull());
  // Reloading only fetches the types. The picker must not open by itself, so the field has to be
  // tapped once more.
  expect(screen.queryByText('牵引车')).toBeNull();
  fireEvent.click(screen.getByText('车辆类型'));
  await screen.findByText('牵引车');
});
