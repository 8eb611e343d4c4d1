/*
 * Checks that permission-gated content follows the store: the codes are set after rendering, so
 * the gate has to react to the change by itself.
 */
import { act, screen } from '@testing-library/react';
import { runInAction } from 'mobx';

import { store } from '@/app/stores';
import { renderPage } from '@/test';

import { HasPermi } from './HasPermi';

test('shows its content once the user has one of the permissions, but not for any other permission', () => {
  const setPermissions = (...codes: string[]) =>
    act(() => runInAction(() => (store.authorityStore.currentButtonPermissionList = codes)));
  renderPage(() => <HasPermi permissions={['freight:update', 'cost:edit']}>改运费</HasPermi>);
  // This code begins with the wanted 'cost:edit', so a prefix match in place of an exact one would
  // fail here.
  setPermissions('cost:editAll');
  expect(screen.queryByText('改运费')).toBeNull();
  setPermissions('cost:edit');
  expect(screen.getByText('改运费')).toBeTruthy();
});
