/*
 * Runs the same taps through both sliding tab components and checks the order of the handler calls
 * and the final selection.
 */
import { fireEvent, screen } from '@testing-library/react';

import { renderPage } from '@/test';

import { QVSubsection } from './QVSubsection';
import { QVTabs } from './QVTabs';

test.each([
  ['QVTabs', QVTabs],
  ['QVSubsection', QVSubsection],
])('%s reports every tap, but only switches to tabs that are not disabled', (_, Tabs) => {
  const list = [{ name: '全部' }, { name: '已完成' }, { name: '停用', disabled: true }];
  const handlerCalls: string[] = [];
  renderPage(() => (
    <Tabs
      list={list}
      onClick={({ name }, index) => handlerCalls.push(`click ${name} ${index}`)}
      onChange={({ name }) => handlerCalls.push(`change ${name}`)}
    />
  ));
  fireEvent.click(screen.getByText('已完成'));
  fireEvent.click(screen.getByText('停用'));
  // For an enabled tab, `onClick` comes before `onChange`. The disabled tab reports only the
  // click.
  expect(handlerCalls).toEqual(['click 已完成 1', 'change 已完成', 'click 停用 2']);
  // `getByRole` throws on several matches, so this also proves that just one tab is selected.
  expect(screen.getByRole('tab', { selected: true }).textContent).toBe('已完成');
});
