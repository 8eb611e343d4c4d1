import { fireEvent, screen, waitFor } from '@testing-library/react';

import { store } from '@/app/stores';
import { paths, platform, show } from '@/test';

import { SupplySharingLiveTransportTab } from './SupplySharingLiveTransportTab';

test('the map keeps to what was chosen last, and so says its filter, also after the list of vehicles was open', async () => {
  store.userStore.setEnterpriseInfo({ enterpriseId: 'E1', list: [{ name: '云岭建材' }] });
  const { asked } = platform({
    [paths.supply.pageMineAndEnterpriseWaybillSource]: ({ type }) => ({
      data: { list: type === 1 ? [{ id: 'S1', goodsTypeName: '水泥' }] : [] },
    }),
    [paths.fleet.getOrderSourceCarNoVOList]: { data: [{ carNo: '云AD5821' }] },
  });
  show(SupplySharingLiveTransportTab, { isTab: true });
  const narrowedTo = () => asked.findLast(([path]) => path.endsWith('getOrderSourceCarNoVOList'))?.[1];

  fireEvent.click(await screen.findByText('车辆状态'));
  fireEvent.click(screen.getByText('运输中'));
  await waitFor(() => expect(narrowedTo()).toMatchObject({ status: 2, orderSourceIds: '' }));

  fireEvent.click(screen.getByText('所属货源'));
  fireEvent.click(await screen.findByText('水泥'));
  fireEvent.click(screen.getByText('所属货源'));
  fireEvent.click(screen.getByLabelText('车辆列表'));
  fireEvent.click(await screen.findByLabelText('收起车辆列表'));

  fireEvent.click(await screen.findByText('运输中'));
  fireEvent.click(screen.getByText('未装货'));
  await waitFor(() => expect(narrowedTo()).toMatchObject({ status: 1, orderSourceIds: '' }));
});
