import { fireEvent, screen } from '@testing-library/react';

import { AmountModal } from '@/common/freight';
import { paths, platform, show } from '@/test';

test('units that did not load are asked for again where they are chosen', async () => {
  let answer: object = { success: false, msg: '系统繁忙' };
  platform({ [paths.supply.unitList]: () => answer });
  show(() => <AmountModal visible title="发货量" changeVisible={() => {}} getData={() => {}} />);
  const again = await screen.findByText('重新加载');
  answer = { data: [{ code: 'Ton', name: '吨' }] };
  fireEvent.click(again);
  expect(await screen.findByRole('checkbox', { name: '吨' })).toBeTruthy();
});
