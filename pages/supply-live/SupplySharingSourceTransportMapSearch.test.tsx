import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { mockPlatform, paths, renderPage } from '@/test';

import { SupplySharingSourceTransportMapSearch } from './SupplySharingSourceTransportMapSearch';

test('finds a vehicle by part of its plate, follows it, and keeps it in the search history', async () => {
  const { requests } = mockPlatform({
    [paths.fleet.getOrderSourceCarNoList]: ({ carNo }) => ({ data: carNo === '582' ? ['云AD5821'] : [] }),
    [paths.fleet.getOrderSourceCarNoVOList]: { data: [{ carrierEnterpriseId: 'E1' }] },
  });
  const { toasts, navigations } = renderPage(SupplySharingSourceTransportMapSearch);
  async function search(text: string) {
    fireEvent.change(screen.getByPlaceholderText('请输入车牌号'), { target: { value: text } });
    await act(async () => void fireEvent.click(screen.getByText('搜索')));
  }
  await search('');
  expect(toasts).toEqual(['请输入车牌号']);
  expect(requests).toEqual([]);
  await search('999');
  await waitFor(() => expect(toasts).toContain('未找到符合条件的车辆，请重新输入'));
  await search('582');
  fireEvent.click(await screen.findByRole('button', { name: '云AD5821' }));
  await waitFor(() =>
    expect(navigations).toEqual([
      ['goToNext', { routeName: 'SupplySharingSourceTransportTrajectory', carNo: '云AD5821', enterpriseId: 'E1' }],
    ]),
  );

  fireEvent.click(await screen.findByLabelText('移除云AD5821'));
  await screen.findByText('暂无历史搜索记录~');
  expect(navigations).toHaveLength(1);
});
