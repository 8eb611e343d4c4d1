/*
 * Checks that taps on rows are ignored just after a rerender has moved them, and count again
 * later. `Date.now` is mocked, so the test sets the time between a change and a tap itself.
 */
import { act, render, screen } from '@testing-library/react';

import { createTapGuard } from '@/app/host';

import { Text } from '../base/Text';

import { AlphabetSectionList } from './AlphabetSectionList';

test('ignores taps on a row that has just begun to show another person', async () => {
  jest.spyOn(Date, 'now').mockReturnValue(1e12);
  const renderList = (...names: string[]) => (
    <AlphabetSectionList
      source={names.map((name) => ({ name }))}
      renderItem={({ item }) => <Text>{item.name}</Text>}
      renderEmpty={() => <Text>无</Text>}
    />
  );
  // Each call creates a new guard, so that an earlier tap can't affect the result.
  const ignoresTap = (name: string) => createTapGuard()({ x: 9, y: 9, target: screen.getByText(name) });
  const { rerender } = render(renderList('李四'));
  await screen.findByText('李四');
  expect(ignoresTap('李四')).toBe(false);
  // 陈一 gets a new section, which pushes 李四 down to a place where there was no row.
  rerender(renderList('李四', '陈一'));
  await screen.findByText('陈一');
  expect(['陈一', '李四'].map(ignoresTap)).toEqual([true, true]);

  jest.spyOn(Date, 'now').mockReturnValue(2e12);
  rerender(renderList('李四', '陈一'));
  // Grouping is asynchronous, so `act` lets it finish before the taps.
  await act(async () => {});
  expect(['陈一', '李四'].map(ignoresTap)).toEqual([false, false]);
});
