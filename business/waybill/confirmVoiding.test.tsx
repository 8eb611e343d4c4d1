/*
 * Checks that a confirmation for W1 does not outlive navigation to W2.
 */
import { act, screen } from '@testing-library/react';

import { pushPage } from '@/app/navigation';
import { renderPage } from '@/test';

import { confirmVoiding } from './confirmVoiding';

test("closes the dialog for voiding a waybill when another waybill's page opens", async () => {
  renderPage(() => null);
  act(() => confirmVoiding('W1'));
  // The dialog must be mounted first, because its effect registers the navigation listener.
  await screen.findByText('确定要作废该运单吗？');
  act(() => pushPage('TrandsportOrderDetail', { transportId: 'W2' }));
  expect(screen.queryByText('确定要作废该运单吗？')).toBeNull();
});
