/*
 * Checks that two amount dialogs, one for a quantity and one for a price, can be submitted without
 * units and both recover after one reload.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';

import { mockPlatform, paths, renderPage } from '@/test';

import { AmountModal } from './AmountModal';

test('if the units fail to load, the user can reload them', async () => {
  // The mock reads this variable at each request, so reassigning it later makes the reload
  // succeed.
  let reply: object = { success: false, msg: '系统繁忙' };
  mockPlatform({ [paths.supply.unitList]: () => reply });
  const submittedAmounts: unknown[] = [];
  const modalProps = { visible: true, changeVisible() {}, getData: (amount: object) => submittedAmounts.push(amount) };
  renderPage(() => (
    <>
      <AmountModal {...modalProps} title="发货量" weight={500} />
      <AmountModal {...modalProps} title="运费" weight={118} isPrice />
    </>
  ));
  const [retryButton] = await screen.findAllByText('重新加载');
  const confirm = () => screen.getAllByText('确定').forEach((button) => fireEvent.click(button));
  confirm();
  // Until the units have loaded, a price is per ton, but a quantity has no unit.
  const price = { weight: '118', unit: 'ton' };
  // `splice(0)` also empties the array, so the last assertion sees only the second pair.
  await waitFor(() => expect(submittedAmounts.splice(0)).toEqual([{ weight: '500', unit: '' }, price]));

  reply = { data: [{ code: 'ton', name: '吨' }] };
  // One click is enough for both dialogs, and the quantity then gets ton preselected.
  fireEvent.click(retryButton);
  expect(await screen.findAllByRole('radio', { name: '吨', checked: true })).toHaveLength(2);
  confirm();
  await waitFor(() => expect(submittedAmounts).toEqual([{ weight: '500', unit: 'ton' }, price]));
});
