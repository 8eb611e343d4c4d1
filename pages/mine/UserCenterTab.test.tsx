/*
 * Renders the user page for several kinds of user and checks which menu rows appear and where a
 * tap on them leads. Each test goes through renderPageFor, which sets the platform's replies
 * first, then fills the shared stores, and renders last, so that the replies and the stores
 * describe the same user. The stores outlive a single test, so each call overwrites the user
 * fields left by the one before.
 */
import { fireEvent, screen } from '@testing-library/react';
import { runInAction } from 'mobx';

import { store } from '@/app/stores';
import { driverSessionReplies, mockPlatform, paths, renderPage } from '@/test';

import { UserCenterTab } from './UserCenterTab';

const configPath = paths.user.getConfigValue;
const generalRows = ['拍摄记录', '客服热线', '帮助与反馈', '设置'];
const wholesaleRows = ['常用地址', '我的车辆', '我的合同'];
const allRows = [
  '成员邀请',
  '员工管理',
  '更多功能',
  '付款凭证',
  '账单管理',
  '司机认证',
  '驾驶车辆',
  '银行卡',
  ...generalRows,
  ...wholesaleRows,
];

/**
 * Listed for both company users, but a tap on it must be refused with a message.
 */
const voucherEntry = {
  code: 'FactoringPaymentVoucher',
  name: '付款凭证',
  url: 'FactoringPaymentVoucher',
  authority: false,
  isRender: 1,
};
const billsEntry = { code: 'FactoringBillManger', name: '账单管理', url: 'FactoringBillManger', isRender: 1 };
const menus = [{ code: 'user', children: [voucherEntry, billsEntry] }];

type TestUser = { role: string; positionCode?: number; isWholesale?: boolean; tokenId?: string };

function renderPageFor({ role, positionCode, isWholesale = false, tokenId = 'T' }: TestUser) {
  const menuReplyData = { modSysTree: [{ children: menus }], enterpriseInfo: { enterpriseId: 'E1' }, type: role };
  mockPlatform({
    ...driverSessionReplies,
    [paths.passport.listModSysByUserId]: { data: menuReplyData },
    [paths.home.getMember]: { data: { type: { code: positionCode } } },
    [paths.fleet.checkApply]: { data: { state: 3 } },
    [configPath]: ({ code }) => ({ data: { keys: `https://h5.example/${String(code)}` } }),
  });
  // One action groups the changes, so an observer never renders with a mixture of the old and the
  // new user.
  runInAction(() => {
    Object.assign(store.userStore, {
      role,
      tokenId,
      isWholesale,
      enterpriseInfo: tokenId ? { enterpriseId: 'E1' } : {},
    });
    // 付款凭证, with state 1, is expected for company users. 账单管理, with state 2, is in none of the
    // expected lists, so the first test fails if it appears.
    store.basicStore.appVersionOperationMap = {
      FactoringPaymentVoucher: { code: 'FactoringPaymentVoucher', state: 1 },
      FactoringBillManger: { code: 'FactoringBillManger', state: 2 },
    };
  });
  return renderPage(UserCenterTab);
}

test.each<[string, TestUser, string[]]>([
  [
    "a company's manager",
    { role: 'qyyg', positionCode: 0 },
    ['成员邀请', '员工管理', '更多功能', '付款凭证', ...generalRows],
  ],
  ["a company's staff", { role: 'qyyg', positionCode: 2 }, ['成员邀请', '付款凭证', ...generalRows]],
  ['a driver', { role: 'qyyh' }, ['司机认证', '驾驶车辆', '银行卡', ...generalRows]],
  ['a wholesale buyer', { role: 'other', isWholesale: true }, wholesaleRows],
  ['a visitor', { role: 'qyyg', tokenId: '' }, generalRows],
])('shows the right menu entries for %s', async (_, user, rows) => {
  renderPageFor(user);
  // The rows may appear only after replies have arrived. The strict check below doesn't wait, so
  // this line has to.
  await screen.findByText(rows[1]);
  // The filter keeps the order of allRows, so each expected list must follow that order too. Both
  // a missing and an extra row fail the test.
  expect(allRows.filter((text) => screen.queryByText(text))).toEqual(rows);
});

test('tapping a menu entry without permission shows a message and opens nothing', async () => {
  const { toasts, navigations } = renderPageFor({ role: 'qyyg' });
  fireEvent.click(await screen.findByText('付款凭证'));
  expect(toasts).toEqual(['您暂无该功能权限']);
  expect(navigations).toEqual([]);
});

test('opens the result of a rejected certification, and the web page for managing staff', async () => {
  const driverPage = renderPageFor({ role: 'qyyh' });
  fireEvent.click(await screen.findByText('已拒绝'));
  expect(driverPage.navigations).toEqual([['goToNext', { routeName: 'DriverCerResult' }]]);
  // A page that is still mounted would react to the store changes of the next user and add its own
  // rows to the screen.
  driverPage.unmount();

  const { navigations } = renderPageFor({ role: 'qyyg', positionCode: 1 });
  fireEvent.click(await screen.findByText('员工管理'));
  // The configuration reply repeats the requested code in the address, so this also checks that
  // staffList_h5 was requested. T and E1 are the values from renderPageFor.
  const url = 'https://h5.example/staffList_h5?X-Auth-Token=T&enterpriseId=E1';
  expect(navigations).toEqual([['goToNext', { routeName: 'H5Page', url, isShowHeader: false, isTrusted: true }]]);
});
