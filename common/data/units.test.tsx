/*
 * Renders the amount dialog while the unit list fails to load, confirms an amount, then lets the
 * list succeed and retries from the same dialog.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';

import { AmountModal } from '@/common/freight';
import { paths, platform, show } from '@/test';

test('units that did not load are asked for again where they are chosen; until then an amount counts in tons', async () => {
  // The handler reads this variable when called, so reassigning it below changes the next reply.
  let answer: object = { success: false, msg: '系统繁忙' };
  platform({ [paths.supply.unitList]: () => answer });
  const given: unknown[] = [];
  // `visible` stays true whatever `changeVisible` receives, so the retry button can still be
  // clicked after 确定.
  show(() => <AmountModal visible title="发货量" changeVisible={() => {}} getData={(amount) => given.push(amount)} />);
  const again = await screen.findByText('重新加载');
  fireEvent.change(screen.getByPlaceholderText('必填，请输入数量'), { target: { value: '32' } });
  fireEvent.click(screen.getByText('确定'));
  await waitFor(() => expect(given).toEqual([{ weight: '32', unit: 'ton' }]));

  answer = { data: [{ code: 'ton', name: '吨' }] };
  fireEvent.click(again);
  expect(await screen.findByRole('checkbox', { name: '吨', checked: true })).toBeTruthy();
});
