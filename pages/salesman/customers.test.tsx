/*
 * Renders the salesman's customer pages against a mocked platform and drives them through visible
 * texts and labels. Handlers keyed by path answer the requests, and the tests then check what was
 * requested, which toasts and navigations followed and what is on screen. Tests that care about
 * device events wrap the page in a small component that subscribes to them. Replies arrive
 * asynchronously, so a step that depends on one waits for its visible effect before the next step
 * starts.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { runInAction } from 'mobx';

import { useDeviceEvent } from '@/app/navigation';
import { store } from '@/app/stores';
import { mockPlatform, paths, renderPage } from '@/test';

import { AddOrEditOwner } from './AddOrEditOwner';
import { ChargePerson } from './ChargePerson';
import { LinaMain } from './LinaMain';
import { OwnerDetail } from './OwnerDetail';

const roadListPath = paths.salesman.pageRoad;
/**
 * Replaces the whole text of the field in one change instead of typing key by key.
 */
const typeText = (field: string, text: string) =>
  fireEvent.change(screen.getByLabelText(field), { target: { value: text } });

test("requires a customer's name and contact", async () => {
  // The handler reads this variable at the time of each request, so assigning a new reply changes
  // what the next submit gets.
  let saveReply: object = { success: false, msg: '客户名已存在' };
  const { requests } = mockPlatform({ [paths.salesman.addOrUpdateOwner]: () => saveReply });
  const sentEvents: string[] = [];
  // Hooks need a component, so the subscriptions live in a wrapper around the real form.
  function Page(props: Parameters<typeof AddOrEditOwner>[0]) {
    useDeviceEvent('refrashList', () => sentEvents.push('list'));
    useDeviceEvent('setOrderAndContractFollowerVOList', () => sentEvents.push('followers'));
    return <AddOrEditOwner {...props} />;
  }
  const { toasts, navigations } = renderPage(Page, { detail: {}, type: 'add' });
  const submit = () => fireEvent.click(screen.getByText('提交'));

  // Each row holds the error expected before its own text is typed. The first submit finds no
  // name, the second a name but no contact, the third no phone number, so the rows must keep the
  // order of the checks in `validateCustomer`.
  for (const [field, text, errorMessage] of [
    ['客户名', '弥勒葡萄酒庄', '请输入客户名'],
    ['业务联系人', '普丽华', '请输入业务联系人'],
    ['业务联系电话', '13987001234', '请输入业务联系电话'],
  ]) {
    submit();
    await waitFor(() => expect(toasts.at(-1)).toBe(errorMessage));
    typeText(field, text);
  }
  // All three submits above were stopped by validation, before anything was sent.
  expect(requests).toEqual([]);

  fireEvent.click(screen.getByText('添加跟进人'));
  // Index 1 is the row just added; index 0 is the empty row that a new customer starts with.
  const phoneInput = screen.getAllByPlaceholderText<HTMLInputElement>('联系电话')[1];
  fireEvent.change(phoneInput, { target: { value: '13987001235' } });
  expect(phoneInput.value).toBe('13987001235');
  submit();
  // A refused save shows the platform's message and leaves the user on the form.
  await waitFor(() => expect(toasts.at(-1)).toBe('客户名已存在'));
  expect(navigations).toEqual([]);

  saveReply = { data: null };
  submit();
  await waitFor(() => expect(navigations).toEqual([['back', undefined]]));
  // The empty row for the first shipment contact is left out.
  const followers = [{ name: '', mobile: '13987001235' }];
  // `toMatchObject` ignores further fields of the request. Both contact lists must hold the same
  // single row, which has a mobile number but no name.
  expect(requests.at(-1)?.[1]).toMatchObject({
    name: '弥勒葡萄酒庄',
    state: 1,
    followerVOList: followers,
    cargoOwnerFollowerVOList: followers,
  });
  expect(toasts.at(-1)).toBe('添加成功');
  // Forms are not notified, because none can be showing the new customer yet.
  expect(sentEvents).toEqual(['list']);
});

test('offers only active customers, and shows the number of search results', async () => {
  // The state comes as a number or as a string: '1' must count as active just like 1, while 2 is
  // left out.
  const list = [
    { id: '1', name: '云岭建材', ownerType: 2, state: 1 },
    { id: '2', name: '云岭石材', ownerType: 2, state: 2 },
    { id: '3', name: '何永昌', ownerType: 1, state: '1' },
  ];
  mockPlatform({
    // The handler filters by name only, so inactive customers reach the page and it has to drop
    // them itself.
    [paths.salesman.pageOwner]: ({ name = '' }) => ({
      data: { list: list.filter((item) => item.name.includes(String(name))) },
    }),
  });
  const selectedCustomers: unknown[] = [];
  function Page() {
    useDeviceEvent('custName', (customer) => selectedCustomers.push(customer));
    return <ChargePerson />;
  }
  const { navigations } = renderPage(Page);
  await screen.findByText('何永昌');
  expect(screen.queryByText('云岭石材')).toBeNull();

  typeText('输入客户名', '云岭');
  // The platform returns two matches for this search, but one is inactive, so the count must be 1
  // and not 2.
  await screen.findByText('共搜索到1个结果');
  fireEvent.click(screen.getByText('云岭建材'));
  // The event carries the complete record, not just its id or name.
  expect(selectedCustomers).toEqual([list[0]]);
  expect(navigations).toEqual([['back', undefined]]);
});

test("lists the salesman's own customers or all customers, depending on the tab and the filter", async () => {
  // The user id must be in the store before the page renders, because the tab for own customers
  // sends it as `userId`.
  runInAction(() => Object.assign(store.userStore, { userBaseInfo: { userId: 'U1' } }));
  const customers = [
    { id: '1', name: '云岭建材', ownerType: '2', userId: 'U1' },
    { id: '2', name: '祥云果蔬', ownerType: '2', userId: 'U2' },
    { id: '3', name: '何永昌', ownerType: '1', userId: 'U2' },
  ];
  mockPlatform({
    [roadListPath]: { data: { records: [{ id: '9', name: '昆明—大理' }] } },
    // An empty `userId` or `ownerType` does not restrict the result, which is how the page asks
    // for all customers.
    [paths.salesman.pageOwner]: ({ userId, ownerType }) => ({
      data: {
        list: customers.filter(
          (customer) => (!userId || customer.userId === userId) && (!ownerType || customer.ownerType === ownerType),
        ),
      },
    }),
  });
  renderPage(LinaMain);
  await screen.findByText('昆明—大理');
  fireEvent.click(screen.getByText('客户'));
  await screen.findByText('云岭建材');
  expect(screen.queryByText('何永昌')).toBeNull();

  fireEvent.click(screen.getByText('全部客户'));
  await screen.findByText('何永昌');
  fireEvent.click(screen.getByText('筛选'));
  fireEvent.click(await screen.findByText('个人客户'));
  fireEvent.click(screen.getByText('确定'));
  await waitFor(() => expect(screen.queryByText('云岭建材')).toBeNull());
  expect(screen.getByText('何永昌')).toBeTruthy();

  fireEvent.click(screen.getByText('筛选'));
  // This option also selects the tab "我的客户". A tap on the tab "全部客户" clears the option.
  fireEvent.click(await screen.findByText('只看我的'));
  fireEvent.click(screen.getByText('确定'));
  // 何永昌 belongs to U2 and must disappear once the request carries U1 again.
  await waitFor(() => expect(screen.queryByText('何永昌')).toBeNull());
  expect(screen.getByRole('tab', { name: '我的客户', selected: true })).toBeTruthy();
  fireEvent.click(screen.getByText('全部客户'));
  await screen.findByText('何永昌');
});

test('shows a reload button instead of an empty record if a customer fails to load', async () => {
  let reply: object = { success: false, msg: '系统繁忙' };
  mockPlatform({ [paths.salesman.getOwner]: () => reply });
  renderPage(OwnerDetail, { id: '3001' });
  const reloadButton = await screen.findByText('重新加载');
  expect(screen.queryByText('无效')).toBeNull();
  // The file service may use numbers as file ids.
  reply = { data: { id: '3001', name: '昆明钢铁', state: 1, license: 900001 } };
  // The reload repeats the request and now gets the successful reply assigned above.
  fireEvent.click(reloadButton);
  await screen.findByText('昆明钢铁');
});
