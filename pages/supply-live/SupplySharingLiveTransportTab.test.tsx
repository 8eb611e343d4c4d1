import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { markDataOutdated } from '@/app/request';
import { store } from '@/app/stores';
import { mockPlatform, paths, renderPage } from '@/test';

import { SupplySharingLiveTransportTab } from './SupplySharingLiveTransportTab';

test('if the user changes the filter without submitting it, and opens the vehicle list, the map and the filter keep the previous selection', async () => {
  store.userStore.setEnterpriseInfo({ enterpriseId: 'E1', list: [{ name: '云岭建材' }] });
  const { requests } = mockPlatform({
    [paths.supply.pageMineAndEnterpriseWaybillSource]: ({ type }) => ({
      data: { list: type === 1 ? [{ id: 'S1', goodsTypeName: '水泥' }] : [] },
    }),
    [paths.fleet.getOrderSourceCarNoVOList]: { data: [{ carNo: '云AD5821' }] },
  });
  renderPage(SupplySharingLiveTransportTab, { isTab: true });
  const getLastParams = () => requests.findLast(([path]) => path.endsWith('getOrderSourceCarNoVOList'))?.[1];

  fireEvent.click(await screen.findByText('车辆状态'));
  fireEvent.click(screen.getByText('运输中'));
  await waitFor(() => expect(getLastParams()).toMatchObject({ status: 2, orderSourceIds: '' }));

  fireEvent.click(screen.getByText('所属货源'));
  fireEvent.click(await screen.findByText('水泥'));
  fireEvent.click(screen.getByText('所属货源'));
  fireEvent.click(screen.getByLabelText('车辆列表'));
  fireEvent.click(await screen.findByLabelText('收起车辆列表'));

  fireEvent.click(await screen.findByText('运输中'));
  fireEvent.click(screen.getByText('未装货'));
  await waitFor(() => expect(getLastParams()).toMatchObject({ status: 1, orderSourceIds: '' }));
});

test('shows the reason if the platform refuses to return the vehicles; lists a vehicle with two waybills twice', async () => {
  store.userStore.setEnterpriseInfo({ enterpriseId: 'E1', list: [{ name: '云岭建材' }] });
  let vehiclesReply: object = { success: false, msg: '未开通运输实况' };
  mockPlatform({
    [paths.supply.pageMineAndEnterpriseWaybillSource]: { data: { list: [] } },
    [paths.fleet.getOrderSourceCarNoVOList]: () => vehiclesReply,
  });
  renderPage(SupplySharingLiveTransportTab, { isTab: true });
  await screen.findByText(/^车辆加载失败/);
  fireEvent.click(screen.getByText('车辆状态'));
  expect(screen.queryByText('加载失败，请检查网络')).toBeNull();
  const reloadButton = screen.getByText('重新加载');
  expect(reloadButton.closest('button')?.parentElement?.textContent).toContain('未开通运输实况');

  vehiclesReply = { data: ['7', '8'].map((transportId) => ({ carNo: '云AD5821', transportId })) };
  fireEvent.click(reloadButton);
  await screen.findByText(/^正常定位/);
  fireEvent.click(screen.getByLabelText('车辆列表'));
  await waitFor(() => expect(screen.getAllByText('云AD5821')).toHaveLength(2));
  vehiclesReply = { data: [{ carNo: '云B1', transportId: '9' }] };
  act(markDataOutdated);
  await screen.findByText('云B1');
  expect(screen.queryByText('云AD5821')).toBeNull();
});
