import { fireEvent, screen } from '@testing-library/react';
import { runInAction } from 'mobx';

import { store } from '@/app/stores';
import { driverHomeReplies, mockPlatform, paths, renderPage } from '@/test';

import { UserCenterTab } from './UserCenterTab';

const pages = paths.user.getConfigValue;
const general = ['拍摄记录', '客服热线', '帮助与反馈', '设置'];
const wholesale = ['常用地址', '我的车辆', '我的合同'];
const all = [
  '成员邀请',
  '员工管理',
  '更多功能',
  '付款凭证',
  '账单管理',
  '司机认证',
  '驾驶车辆',
  '银行卡',
  ...general,
  ...wholesale,
];

const voucher = {
  code: 'FactoringPaymentVoucher',
  name: '付款凭证',
  url: 'FactoringPaymentVoucher',
  authority: false,
  isRender: 1,
};
const bills = { code: 'FactoringBillManger', name: '账单管理', url: 'FactoringBillManger', isRender: 1 };
const menus = [{ code: 'user', children: [voucher, bills] }];

type Who = { role: string; standing?: number; isWholesale?: boolean; tokenId?: string };

function arrive({ role, standing, isWholesale = false, tokenId = 'T' }: Who) {
  const tree = { modSysTree: [{ children: menus }], enterpriseInfo: { enterpriseId: 'E1' }, type: role };
  mockPlatform({
    ...driverHomeReplies,
    [paths.passport.listModSysByUserId]: { data: tree },
    [paths.home.getMember]: { data: { type: { code: standing } } },
    [paths.fleet.checkApply]: { data: { state: 3 } },
    [pages]: ({ code }) => ({ data: { keys: `https://h5.example/${String(code)}` } }),
  });
  runInAction(() => {
    Object.assign(store.userStore, {
      role,
      tokenId,
      isWholesale,
      enterpriseInfo: tokenId ? { enterpriseId: 'E1' } : {},
    });
    store.basicStore.appVersionOperationMap = {
      FactoringPaymentVoucher: { code: 'FactoringPaymentVoucher', state: 1 },
      FactoringBillManger: { code: 'FactoringBillManger', state: 2 },
    };
  });
  return renderPage(UserCenterTab);
}

test.each<[string, Who, string[]]>([
  ["a company's manager", { role: 'qyyg', standing: 0 }, ['成员邀请', '员工管理', '更多功能', '付款凭证', ...general]],
  ["a company's staff", { role: 'qyyg', standing: 2 }, ['成员邀请', '付款凭证', ...general]],
  ['a driver', { role: 'qyyh' }, ['司机认证', '驾驶车辆', '银行卡', ...general]],
  ['a wholesale buyer', { role: 'other', isWholesale: true }, wholesale],
  ['a visitor', { role: 'qyyg', tokenId: '' }, general],
])('shows the right menu entries for %s', async (_, who, rows) => {
  arrive(who);
  await screen.findByText(rows[1]);
  expect(all.filter((text) => screen.queryByText(text))).toEqual(rows);
});

test('tapping a menu entry without permission shows a message and opens nothing', async () => {
  const { toasts, navigations } = arrive({ role: 'qyyg' });
  fireEvent.click(await screen.findByText('付款凭证'));
  expect(toasts).toEqual(['您暂无该功能权限']);
  expect(navigations).toEqual([]);
});

test('opens the result of a rejected certification, and the web page for managing staff', async () => {
  const driver = arrive({ role: 'qyyh' });
  fireEvent.click(await screen.findByText('已拒绝'));
  expect(driver.navigations).toEqual([['goToNext', { routeName: 'DriverCerResult' }]]);
  driver.unmount();

  const { navigations } = arrive({ role: 'qyyg', standing: 1 });
  fireEvent.click(await screen.findByText('员工管理'));
  const url = 'https://h5.example/staffList_h5?X-Auth-Token=T&enterpriseId=E1';
  expect(navigations).toEqual([['goToNext', { routeName: 'H5Page', url, isShowHeader: false, isOwn: true }]]);
});
