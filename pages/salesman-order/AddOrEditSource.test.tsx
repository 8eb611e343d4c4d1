/*
 * Checks that saving an edited cargo source copes with a colleague's change made while the form
 * was open. The mocked platform holds the colleague's version while the form starts from the older
 * stored one, so the first submit meets a conflict and sends nothing. The form then shows the
 * newer data, and a second submit saves the user's place on top of it.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { sendDeviceEvent } from '@/app/navigation';
import { mockPlatform, paths, renderPage } from '@/test';

import { AddOrEditSource } from './AddOrEditSource';

const [anning, yuxi, chuxiong, dali] = ['安宁市', '玉溪市', '楚雄市', '大理市'].map((district) => ({
  province: '云南省',
  district,
  loadingStartTime: '08:00',
  loadingEndTime: '18:00',
}));
const storedSource = {
  id: '7601',
  ownerId: '3001',
  ownerName: '昆明钢铁',
  goodsTypeName: '钢材',
  packagingTypeName: '捆装',
  consignorType: 1,
  installAddressList: [anning],
  offAddressList: [chuxiong],
};

test.each([
  ['the unloading place', '昆明钢铁', { offAddressList: [dali] }],
  [
    'the customer and the loading place',
    '何永昌',
    { ownerId: '3002', ownerName: '何永昌', installAddressList: [yuxi] },
  ],
])(
  "if a colleague has changed %s, shows the latest data instead of saving the user's new loading place",
  async (_, custName, changedFields) => {
    // The packaging differs in both cases but is no conflict by itself: the later save must carry
    // 散装, not the stored 捆装.
    const currentSource = { ...storedSource, packagingTypeName: '散装', ...changedFields };
    const { changes } = mockPlatform({
      [paths.supply.allCarLength]: { data: [] },
      [paths.salesman.getTruckType]: { data: [] },
      [paths.salesman.allGoods]: { data: [] },
      [paths.salesman.allPackageType]: { data: [] },
      [`${paths.salesman.getSourceDetail}${storedSource.id}`]: { data: currentSource },
      [paths.salesman.getAddressDetail]: { data: null },
      [paths.salesman.createGoodsSource]: { success: false, msg: '货源已关闭' },
    });
    renderPage(AddOrEditSource, { detail: storedSource, type: 'edit' });
    const newPlace = { ...yuxi, provinceId: '53', addressDetails: '东街', name: '昆明钢铁', lat: 24.3, lgt: 102.5 };
    const selectNewPlace = async () => {
      act(() => sendDeviceEvent('sourceAddOrEdit', { item: newPlace, index: 0, type: 1 }));
      await screen.findByDisplayValue('东街');
    };
    await selectNewPlace();
    fireEvent.click(screen.getByText('提交'));
    fireEvent.click(await screen.findByText('确定'));
    await screen.findByText(custName);
    expect(screen.queryByDisplayValue('东街')).toBeNull();
    // `changes` stays empty because the conflict stops `submit` before its create request.
    expect(changes).toEqual([]);

    await selectNewPlace();
    // The colleague changes the customer again. The user's new place belongs to the customer that the form shows.
    const { ownerId } = currentSource;
    Object.assign(currentSource, { ownerId: '3003', ownerName: '普丽华' });
    fireEvent.click(screen.getByText('提交'));
    await waitFor(() => expect(changes).toHaveLength(1));
    expect(changes[0][1]).toMatchObject({
      ownerId,
      custName,
      packagingTypeName: '散装',
      installAddressList: [{ district: '玉溪市', addressDetails: '东街', name: '昆明钢铁' }],
      offAddressList: currentSource.offAddressList,
    });
    // The create reply fails, so the platform's message must reach the user.
    await screen.findByText('货源已关闭');
  },
);
