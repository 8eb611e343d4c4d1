import { fireEvent, screen, waitFor } from '@testing-library/react';

import { mockPlatform, paths, renderPage } from '@/test';

import { AmountModal } from './AmountModal';

test('if the units fail to load, the user can reload them', async () => {
  let answer: object = { success: false, msg: '系统繁忙' };
  mockPlatform({ [paths.supply.unitList]: () => answer });
  const given: unknown[] = [];
  const amount = { visible: true, changeVisible() {}, getData: (now: object) => given.push(now) };
  renderPage(() => (
    <>
      <AmountModal {...amount} title="发货量" weight={500} />
      <AmountModal {...amount} title="运费" weight={118} isPrice />
    </>
  ));
  const [again] = await screen.findAllByText('重新加载');
  const confirm = () => screen.getAllByText('确定').forEach((key) => fireEvent.click(key));
  confirm();
  // Until the units have loaded, a price is per ton, but a quantity has no unit.
  const price = { weight: '118', unit: 'ton' };
  await waitFor(() => expect(given.splice(0)).toEqual([{ weight: '500', unit: '' }, price]));

  answer = { data: [{ code: 'ton', name: '吨' }] };
  fireEvent.click(again);
  expect(await screen.findAllByRole('radio', { name: '吨', checked: true })).toHaveLength(2);
  confirm();
  await waitFor(() => expect(given).toEqual([{ weight: '500', unit: 'ton' }, price]));
});
