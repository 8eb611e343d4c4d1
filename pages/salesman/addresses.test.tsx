/*
 * Tests how addresses are selected, created, deleted and returned to the form that asked for them.
 * `mockPlatform` answers the requests and records them, and `renderPage` records toasts and
 * navigations without opening the next page. Device events stand for a selection on the map, so
 * the tests need no real map. `renderWithListener` plays the part of the waiting form.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { sendDeviceEvent, useDeviceEvent } from '@/app/navigation';
import { toPointAddress } from '@/business/places';
import { mockPlatform, paths, renderPage } from '@/test';

import { AddOrEditAdress } from './AddOrEditAdress';
import { AddressInfo } from './AddressInfo';
import { AddressList } from './AddressList';
import { ChargeAddress } from './ChargeAddress';
import { SelectAddressSalesMan } from './SelectAddressSalesMan';

const regionCodesPath = paths.salesman.getAddressDetail;
const region = { province: '云南省', city: '大理州', district: '祥云县' };
/**
 * The empty `area` represents a city that has no districts.
 */
const dongguan = { province: '广东省', city: '东莞市', area: '' };
const owner = { ownerId: '7', ownerType: 2, name: '云岭建材' };
const point = { latitude: 25, longitude: 100, name: '龙溪市场', street: '祥城镇1号' };
/**
 * These codes differ from the id in the platform's reply, so a test can tell which source a saved
 * code came from.
 */
const mapRegionCodes = { provinceCode: 'm1', cityCode: 'm2', adCode: 'm3' };
/**
 * The district goes in as `area`, and the tests expect to find it as `district` in the saved
 * address.
 */
const place = toPointAddress({ ...region, ...point, ...mapRegionCodes, area: region.district });

/** Renders a page and collects the addresses that it sends to its form. */
function renderWithListener<Props extends object>(PageComponent: (props: Props) => React.ReactNode, params: object) {
  // The tests hold a reference to this array, so the listener must add to it and not replace it.
  const sentAddresses: unknown[] = [];
  function Page(props: Props) {
    useDeviceEvent('sourceAddOrEdit', (result) => sentAddresses.push(result));
    // The listener sits in a wrapper around the page, so it is active for as long as the page is
    // shown.
    return <PageComponent {...props} />;
  }
  return { sentAddresses, ...renderPage(Page as never, params) };
}

test("selecting a place on the map fills in everything except the alias, and uses the platform's region codes", async () => {
  // The mock reads this variable at each request. Reassigning it later makes the second submit
  // succeed in the same rendered form.
  let saveReply: object = { success: false, msg: '地址已存在' };
  const { requests } = mockPlatform({
    // Latitude 1 is the one position that the mock refuses, while the fixture's latitude 25 gets a
    // city id.
    [regionCodesPath]: ({ latitude }) =>
      latitude === 1 ? { success: false, msg: '没有这个位置' } : { data: { cityId: '5329' } },
    [paths.salesman.addOwnerAddress]: () => saveReply,
  });
  const { sentAddresses, toasts, navigations } = renderWithListener(AddOrEditAdress, {
    detail: owner,
    type: 'add',
    routerFrom: 'AddOrEditSource',
    index: 2,
    addressType: 1,
  });
  // The alias is typed before any place is selected, which shows that filling in a place doesn't
  // overwrite it.
  fireEvent.change(screen.getByLabelText('地址别名'), { target: { value: '冷库' } });
  fireEvent.click(screen.getByText('提交'));
  expect(toasts).toEqual(['请点击地图选择地址']);

  // The lookup fails for this place, so the form must show the message and not take over the
  // place's name.
  act(() => sendDeviceEvent('AddOrEditAdressSalesMan', { item: { ...place, lat: 1 } }));
  await waitFor(() => expect(toasts.at(-1)).toBe('没有这个位置'));
  expect(screen.queryByText('龙溪市场')).toBeNull();
  act(() => sendDeviceEvent('AddOrEditAdressSalesMan', { item: place }));
  await screen.findByText('龙溪市场');

  fireEvent.click(screen.getByText('提交'));
  await screen.findByText('地址已存在');
  saveReply = { data: null };
  fireEvent.click(screen.getByText('提交'));
  // After the save the form goes to the page in `routerFrom`. The failed attempt before it must
  // not have navigated, since exactly one entry is expected.
  await waitFor(() => expect(navigations).toEqual([['goToNext', { routeName: 'AddOrEditSource' }]]));
  // The reply contains only `cityId`, so the city gets the platform's 5329 and not the map's m2,
  // while the province keeps the map's m1. The typed alias is saved as `addressName`, and the
  // place's own name as `addressAlias`.
  const savedAddress = {
    ...owner,
    ...region,
    addressName: '冷库',
    addressAlias: '龙溪市场',
    addressDetails: '祥城镇1号',
    lat: 25,
    provinceId: 'm1',
    cityId: '5329',
  };
  expect(requests.at(-1)).toEqual([paths.salesman.addOwnerAddress, [expect.objectContaining(savedAddress)]]);
  // The form receives the same address that was saved, with the `index` and the `addressType` that
  // the page was opened with.
  expect(sentAddresses).toEqual([{ item: expect.objectContaining(savedAddress), index: 2, type: 1 }]);
});

test("saves a place in a city without districts, and uses the place's name as its address if it has no street", async () => {
  const { changes } = mockPlatform({
    [regionCodesPath]: { data: {} },
    [paths.salesman.addOwnerAddress]: { data: null },
  });
  renderPage(AddOrEditAdress, { detail: owner, type: 'add' });
  // The name and the empty street come after the spread of `point` and so replace its values.
  const placeWithoutStreet = { ...point, ...mapRegionCodes, name: '东莞水泥厂东门', street: '' };
  act(() =>
    sendDeviceEvent('AddOrEditAdressSalesMan', { item: toPointAddress({ ...placeWithoutStreet, ...dongguan }) }),
  );
  await screen.findByText('东莞水泥厂东门');
  fireEvent.click(screen.getByText('提交'));
  // The region lookup is not counted in `changes`, so a length of 1 means that the address was
  // saved once.
  await waitFor(() => expect(changes).toHaveLength(1));
  expect(changes[0][1]).toEqual([expect.objectContaining({ city: '东莞市', addressDetails: '东莞水泥厂东门' })]);
});

test('sends the selected address to the form that opened the page, and offers to add a new one', async () => {
  const address = { ...region, id: '5', addressAlias: '龙溪市场', addressDetails: '祥城镇1号' };
  mockPlatform({ [paths.salesman.getOwnerAddressByType]: { data: [address] } });
  // `routerFrom` is set, so a selection must navigate to that page by name and not just go back.
  const { sentAddresses, navigations } = renderWithListener(SelectAddressSalesMan, {
    selectType: 'user',
    type: 2,
    index: 0,
    ownerId: '7',
    ownerType: 2,
    custName: '云岭建材',
    routerFrom: 'AddOrEditSource',
  });
  // The label joins the region and the place's name. It leaves out the street 祥城镇1号, because this
  // page prefers the alias.
  const name = '云南省大理州祥云县龙溪市场';
  fireEvent.click(await screen.findByText(name));
  expect(sentAddresses).toEqual([{ item: { ...address, name }, index: 0, type: 2 }]);
  // The page is still rendered after the selection, since navigations are only recorded, so the
  // same test can go on to the add button.
  fireEvent.click(screen.getByText('添加地址'));
  await waitFor(() =>
    expect(navigations).toEqual([
      ['goToNext', { routeName: 'AddOrEditSource' }],
      [
        'goToNext',
        {
          routeName: 'AddOrEditAdress',
          detail: { ...owner, type: 2 },
          type: 'add',
          routerFrom: 'AddOrEditSource',
          index: 0,
          addressType: 2,
        },
      ],
    ]),
  );
});

test('saves a new address for a contract as a loading or an unloading address', async () => {
  const { changes } = mockPlatform({
    [paths.salesman.getOwnerAddressByType]: { data: [] },
    [paths.salesman.addOwnerAddress]: { data: null },
    [regionCodesPath]: { data: {} },
  });
  // The first half checks only that the list page opens the form. Its recorded parameters are then
  // used to render the real form, so the test covers the handover between the two pages.
  const { navigations, unmount } = renderPage(ChargeAddress, {
    ownerId: '7',
    ownerType: 2,
    custName: '云岭建材',
    type: 2,
    index: 0,
  });
  fireEvent.click(await screen.findByText('添加地址'));
  await waitFor(() => expect(navigations).toHaveLength(1));
  // Removes the first page so that the queries below can match only the form.
  unmount();

  renderPage(AddOrEditAdress, navigations[0][1] as never);
  act(() => sendDeviceEvent('AddOrEditAdressSalesMan', { item: place }));
  await screen.findByText('龙溪市场');
  fireEvent.click(screen.getByText('提交'));
  // Without a type, the list would not show the address.
  await waitFor(() => expect(changes.at(-1)?.[1]).toEqual([expect.objectContaining({ ...owner, type: 2 })]));
});

test('deletes an address only after the user confirms, and removes it from the list', async () => {
  // This array acts as the platform's stored data, and the delete mock really removes from it.
  const rows = [{ ...region, ...owner, id: '5', addressDetails: '祥城镇1号' }];
  mockPlatform({
    // Returns a copy, so the deletion can't alter the array that the page already holds. The page
    // must update its own list to pass.
    [paths.salesman.pageOwnerAddress]: () => ({ data: { list: [...rows] } }),
    // Any id other than 5 removes nothing, so a request with the wrong id would leave the row in
    // place and fail the test.
    [paths.salesman.deleteOwnerAddress]: ({ id }) => ({ data: rows.splice(0, id === '5' ? 1 : 0) }),
  });
  const { toasts } = renderPage(AddressList, { item: { id: '7', ownerType: 2, name: '云岭建材' } });
  fireEvent.click(await screen.findByText('删除'));
  await screen.findByText('确定不再使用祥城镇1号作为云岭建材的地址？');
  // With the question on screen but not yet answered, the row must still exist.
  expect(rows).toHaveLength(1);
  fireEvent.click(screen.getByText('确定'));
  await screen.findByText('暂无地址');
  expect(toasts).toEqual(['删除成功']);
});

test('does not return a place without a region', () => {
  // The address has details but no `provinceId`, the field that `confirm` checks. It must stop
  // there, before it sends the address or goes back.
  const { toasts, navigations } = renderPage(AddressInfo, { detail: { addressDetails: '旧址' }, index: 0, type: 1 });
  fireEvent.click(screen.getByText('确认'));
  expect(toasts).toEqual(['请选择省市区']);
  expect(navigations).toEqual([]);
});
