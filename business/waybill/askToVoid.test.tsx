/*
 * Checks that a voiding confirmation opened for W1 is gone from the screen once openAbove has
 * shown the detail page of W2.
 */
import { act, screen } from '@testing-library/react';

import { openAbove } from '@/app/navigation';
import { show } from '@/test';

import { askToVoid } from './askToVoid';

test("closes the dialog for voiding a waybill when another waybill's page opens", async () => {
  show(() => null);
  act(() => askToVoid('W1'));
  await screen.findByText('确定要作废该运单吗？');
  act(() => openAbove('TrandsportOrderDetail', { transportId: 'W2' }));
  expect(screen.queryByText('确定要作废该运单吗？')).toBeNull();
});
