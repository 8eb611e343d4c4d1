import { fireEvent, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';

import { mockPlatform, renderPage } from '@/test';

import { Address, type AddressProps } from './Address';
import type { AddressResult } from './levels';

const path = 'api/data-view/public/address/parent-code';
const namesByParent: Record<string, string[]> = {
  '': ['云南省', '四川省'],
  云南省: ['昆明市', '大理州'],
  昆明市: ['官渡区'],
  四川省: ['成都市'],
};
const regionsIn = (parentCode: unknown) =>
  (namesByParent[String(parentCode)] ?? []).map((name) => ({ code: name, name }));

function renderAddress(props: AddressProps = {}) {
  const results: AddressResult[] = [];
  const page = renderPage(() => {
    const [visible, setVisible] = useState(true);
    return (
      <>
        <Address
          {...props}
          visible={visible}
          changeVisible={() => setVisible(false)}
          getAdressData={(result) => results.push(result)}
        />
        {visible ? null : '已关闭'}
      </>
    );
  });
  return { ...page, results };
}
const select = async (name: string) => fireEvent.click(await screen.findByRole('radio', { name }));
const getTab = (name: string) => screen.getByRole('tab', { name });
const confirm = () => fireEvent.click(screen.getByText('确定'));

// Regions stay cached while the app runs. This test needs a late reply for 四川省, so it has to run before the tests that
// load the same list.
test('ignores a late reply for a province that is no longer selected', async () => {
  let sendReply = (_: object) => {};
  mockPlatform({
    [path]: ({ parentCode }) =>
      parentCode === '四川省' ? new Promise<object>((resolve) => (sendReply = resolve)) : regionsIn(parentCode),
  });
  renderAddress();
  await select('四川省');
  // The provinces are hidden while the cities load.
  await waitFor(() => expect(screen.queryAllByRole('radio')).toEqual([]));

  fireEvent.click(getTab('四川省'));
  await select('云南省');
  sendReply(regionsIn('四川省'));
  expect(await screen.findByRole('radio', { name: '昆明市' })).toBeTruthy();
  expect(screen.queryByText('成都市')).toBeNull();
});

test('rejects an incomplete address, for example after another province is selected', async () => {
  mockPlatform({ [path]: ({ parentCode }) => regionsIn(parentCode) });
  const { toasts, results } = renderAddress();
  fireEvent.click(getTab('城市'));
  confirm();
  for (const name of ['云南省', '昆明市', '官渡区']) await select(name);
  fireEvent.click(getTab('云南省'));
  await select('四川省');
  // The selected city and county were cleared.
  expect(getTab('城市')).toBeTruthy();
  fireEvent.click(getTab('县区'));
  confirm();
  expect(toasts).toEqual(['请先选择省份', '地址还没有选完整哦', '请先选择省份和城市', '地址还没有选完整哦']);
  expect(results).toEqual([]);
});

test('accepts an incomplete address if isCompleteCheck is false, as in a filter', async () => {
  mockPlatform({ [path]: ({ parentCode }) => regionsIn(parentCode) });
  const { results } = renderAddress({ level: 2, isCompleteCheck: false });
  await select('云南省');
  confirm();
  expect(await screen.findByText('已关闭')).toBeTruthy();
  const list = [
    { name: '云南省', id: '云南省', type: 'province' },
    { name: '', id: undefined, type: 'city' },
  ];
  expect(results).toEqual([{ list, adressName: '云南省' }]);
});

test('offers to retry if the regions fail to load', async () => {
  let isOnline = false;
  mockPlatform({
    'api/logistics/public/address/parent-code': () => (isOnline ? regionsIn('') : new Error('Network Error')),
  });
  renderAddress({ yn: true });
  const retryButton = await screen.findByText('加载失败，点击重试');
  isOnline = true;
  fireEvent.click(retryButton);
  expect(await screen.findByText('云南省')).toBeTruthy();
});
