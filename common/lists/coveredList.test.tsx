/*
 * Checks that a `QVListView` inside a frozen `Freeze` catches up once it is shown again. The test
 * renders the list, covers it, changes the mocked reply, calls `_init` through the ref, and then
 * uncovers the list.
 */
import { act, render, screen, waitFor } from '@testing-library/react';
import { createRef } from 'react';

import { mockPlatform } from '@/test';

import { Text } from '../base/Text';
import { Freeze } from '../page/Freeze';

import { type ListHandle, QVListView } from './QVListView';

test('a covered list that is marked as outdated shows the new rows when the user comes back', async () => {
  // The mock reads this variable whenever it is called, so reassigning it below changes the next
  // reply.
  let name = '老李';
  mockPlatform({ drivers: () => ({ data: [{ id: 1, name }] }) });
  const listRef = createRef<ListHandle>();
  const renderList = (isCovered: boolean) => (
    <Freeze freeze={isCovered}>
      <QVListView<{ name: string }>
        ref={listRef}
        url="drivers"
        methods="GET"
        dataPropsName="data"
        isPagination={false}
        renderRow={(driver) => <Text>{driver.name}</Text>}
      />
    </Freeze>
  );
  const { rerender } = render(renderList(false));
  await screen.findByText('老李');

  await act(async () => rerender(renderList(true)));
  name = '李师傅';
  act(() => listRef.current?._init());
  rerender(renderList(false));
  await waitFor(() => expect(screen.getByText('李师傅')).toBeTruthy());
});
