/*
 * Tests the filter inputs, the calculation of quick ranges, the dropdown filter and the search bar
 * that combines text with filter sections. The inputs get their values from outside, so small
 * screens hold the state and feed changes back, as a page would. Dates come from a mocked host
 * module, and searches are collected in arrays that the tests compare in full, so an extra request
 * fails a test too. Tests that depend on the passing of time use fake timers, which they set up
 * before rendering.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';

import { mockHost } from '@/app/host';
import { renderPage } from '@/test';

import { DropdownFilter } from './DropdownFilter';
import { FilterCheck } from './FilterCheck';
import { FilterTime } from './FilterTime';
import { getQuickRangeDates } from './ranges';
import { SearchFilterBar, type SearchFilterBarProps } from './SearchFilterBar';

/**
 * Only 甲 is selected at the start. The records are shared by the cases below, so a change made in
 * place would leak from one case to the next.
 */
const options = ['甲', '乙', '丙'].map((name, val) => ({ name, val, isClick: val === 0 }));

// Each case lists the taps in order and the options selected afterwards. In the second, the first
// tap on 乙 already deselects 甲, so the second tap leaves nothing. In the third, 甲 stays because
// several are allowed.
test.each([
  ['selects only the option that was tapped last', false, ['乙', '丙'], ['丙']],
  ['deselects an option that is tapped again', false, ['乙', '乙'], []],
  ['can select several options if `multiple` is set', true, ['乙', '丙', '乙'], ['甲', '丙']],
])('FilterCheck %s', (_, multiple, tappedOptions, expected) => {
  function Screen() {
    const [list, setList] = useState(options);
    return <FilterCheck list={list} multiple={multiple} onChange={(_, value) => setList(value as typeof options)} />;
  }
  renderPage(Screen);
  for (const name of tappedOptions) fireEvent.click(screen.getByText(name));

  const role = multiple ? 'checkbox' : 'radio';
  // The query variant returns an empty list when nothing is checked, where getAllByRole would
  // throw.
  const selectedTexts = screen.queryAllByRole(role, { checked: true }).map(({ textContent }) => textContent);
  expect(selectedTexts).toEqual(expected);
  // FilterCheck must not change the options themselves.
  expect(options.map(({ isClick }) => isClick)).toEqual([true, false, false]);
});

// The columns are name, today, first day and last day. Today counts as one of the days, so 近3天
// goes back two: from 1 March to 27 February. A month back from 31 March ends on 28 February, as
// there is no 31st. The other cases cross a year or end in a leap year's February.
test.each([
  ['今天', '2026-03-31', '2026-03-31', '2026-03-31'],
  ['近3天', '2026-03-01', '2026-02-27', '2026-03-01'],
  ['近15天', '2026-01-14', '2025-12-31', '2026-01-14'],
  ['近1月', '2026-03-31', '2026-02-28', '2026-03-31'],
  ['近1个月', '2026-12-23', '2026-11-23', '2026-12-23'],
  ['本月', '2028-02-10', '2028-02-01', '2028-02-29'],
  ['上月', '2026-01-31', '2025-12-01', '2025-12-31'],
])('calculates the dates of the quick range %s if today is %s', (name, today, start, end) => {
  expect(getQuickRangeDates({ name }, today)).toEqual([start, end]);
});

test('with `countsMonthsAs30Days`, a month has 30 days; with `addsOneDay`, a range is one day longer', () => {
  // 30 days including today means going back 29, from 23 December to 24 November; a calendar month
  // would start on the 23rd.
  expect(getQuickRangeDates({ name: '近1月', countsMonthsAs30Days: true }, '2026-12-23')).toEqual([
    '2026-11-24',
    '2026-12-23',
  ]);
  // Also covers a Chinese numeral: 三 is 3, and with the extra day the range goes back three days
  // instead of two, from the 10th to the 7th.
  expect(getQuickRangeDates({ name: '近三天', addsOneDay: true }, '2026-03-10')).toEqual(['2026-03-07', '2026-03-10']);
});

test('rejects a range that would end before it starts; a selected date deselects the quick range', async () => {
  // Handed out one per tap. The first lies before the start date 2026-12-21 and must be refused;
  // the second is valid.
  const datesToSelect = ['2026-12-01', '2026-12-31'];
  mockHost({ DataModule: { selectDate: async () => datesToSelect.shift() } });
  function Screen() {
    const [state, setState] = useState({
      timesArr: [{ name: '近3天', val: 1, isClick: true }],
      startTime: '2026-12-21',
      endTime: '2026-12-23',
    });
    return (
      <FilterTime
        {...state}
        list={state.timesArr}
        onChange={(name, value) => setState((previous) => ({ ...previous, [name]: value }))}
      />
    );
  }
  const { toasts } = renderPage(Screen);

  fireEvent.click(screen.getByText('2026-12-23'));
  await waitFor(() => expect(toasts).toEqual(['结束日期不能早于开始日期']));
  // The refused date must leave the quick range selected as well as the dates.
  expect(screen.getByRole('radio', { checked: true })).toBeTruthy();

  fireEvent.click(screen.getByText('2026-12-23'));
  expect(await screen.findByText('2026-12-31')).toBeTruthy();
  expect(screen.getByText('2026-12-21')).toBeTruthy();
  expect(screen.queryByRole('radio', { checked: true })).toBeNull();
});

test('each tap on a dropdown filter opens or closes it, even if another filter was open before', async () => {
  renderPage(() =>
    ['状态', '时间'].map((name) => (
      <DropdownFilter
        key={name}
        placeholder={name}
        dataSource={[{ key: 1, label: `全部${name}` }]}
        onPress={() => {}}
      />
    )),
  );
  // Gives an empty list while both filters are closed, which the third step below expects.
  const getOptionTexts = () => screen.queryAllByRole('menuitem').map(({ textContent }) => textContent);
  // The steps build on each other: open one, switch to the other, close it, open it again, switch
  // back. A filter that kept a stale idea of being open would need two taps at one of these steps.
  for (const [name, expected] of [
    ['状态', ['全部状态']],
    ['时间', ['全部时间']],
    ['时间', []],
    ['时间', ['全部时间']],
    ['状态', ['全部状态']],
  ] as const) {
    fireEvent.click(screen.getByText(name));
    await waitFor(() => expect(getOptionTexts()).toEqual(expected));
  }
});

test('a dropdown filter closes its options when another page opens', async () => {
  let isFocused = true;
  // Keeps the handlers by event name, so the test can fire blur itself without a real navigator.
  const listeners: Record<string, () => void> = {};
  const navigation = {
    isFocused: () => isFocused,
    addListener: (name: string, handler: () => void) => ((listeners[name] = handler), () => {}),
  };
  renderPage(() => (
    <NavigationContext value={navigation as never}>
      <DropdownFilter placeholder="状态" dataSource={[{ key: 1, label: '待还款' }]} onPress={() => {}} />
    </NavigationContext>
  ));
  fireEvent.click(screen.getByText('状态'));
  await screen.findByText('待还款');
  // Set before blur fires, so that the filter finds the page unfocused whether it asks or listens.
  isFocused = false;
  act(() => listeners.blur());
  expect(screen.queryByText('待还款')).toBeNull();
});

describe('SearchFilterBar', () => {
  // One section of each of three kinds: a single choice with a preset, a multiple choice that
  // loads its options, and a text field. The const assertion keeps `multiple: true` literal, which
  // the selection types need to tell a list from a single value.
  const sections = {
    state: {
      title: '状态',
      options: [
        { name: '运输中', val: 1 },
        { name: '已完成', val: 2 },
      ],
      preset: [1],
    },
    lengths: { title: '车长', multiple: true, options: async () => [{ name: '13米', val: '13' }] },
    driver: { title: '司机', placeholder: '司机姓名' },
  } as const;

  type Settings = Pick<
    SearchFilterBarProps<typeof sections>,
    'unconfirmedSelection' | 'countedSections' | 'submitOnReset' | 'ignoreTextAfterReset'
  >;
  // Returns an array that keeps growing as searches arrive, so a test can compare it again after
  // each step.
  function renderFilterBar(settings: Settings = {}) {
    const searches: object[] = [];
    renderPage(() => (
      <SearchFilterBar
        placeholder="运单号"
        sections={sections}
        {...settings}
        onChange={(text, selection) => searches.push({ text, ...selection })}
      />
    ));
    return searches;
  }
  // A string must match the whole button name, including the count, while a pattern such as /筛选/
  // matches whatever the count is.
  const tap = (name: string | RegExp) => fireEvent.click(screen.getByRole('button', { name }));
  const type = (placeholder: string, value: string) =>
    fireEvent.change(screen.getByPlaceholderText(placeholder), { target: { value } });
  // What a search sends for untouched sections: the single choice as a plain value, the multiple
  // choice as a list, and the text as an empty string.
  const presets = { state: 1, lengths: [], driver: '' };
  const newSelection = { state: 2, lengths: ['13'], driver: '李' };

  // The columns are the settings, the selection that the search sends, the button label after
  // closing, the label after the search, and the option checked on reopening. In the second case
  // the count stays at 1, the preset, until the search has requested the new selection, and then
  // becomes 3.
  test.each<[Settings, object, string, string, string]>([
    [{}, newSelection, '筛选 3', '筛选 3', '已完成'],
    [{ countedSections: 'requested' }, newSelection, '筛选 1', '筛选 3', '已完成'],
    [{ unconfirmedSelection: 'keep' }, presets, '筛选 2', '筛选 2', '已完成'],
    [{ unconfirmedSelection: 'discard' }, presets, '筛选 1', '筛选 1', '运输中'],
  ])(
    'the setting `unconfirmedSelection` decides whether a search sends unconfirmed selections (%j)',
    async (settings, expectedSelection, labelAfterClosing, labelAfterSearch, checkedOption) => {
      const searches = renderFilterBar(settings);
      tap(/筛选/);
      fireEvent.click(screen.getByText('已完成'));
      // These options load only when the filter opens, so the test has to wait for them.
      fireEvent.click(await screen.findByText('13米'));
      type('司机姓名', '李');
      // Closes the filter without 确定, which leaves the selection unconfirmed.
      tap(/筛选/);
      expect(screen.getByRole('button', { name: labelAfterClosing })).toBeTruthy();

      type('运单号', 'Y2');
      await waitFor(() => expect(searches).toEqual([{ text: 'Y2', ...expectedSelection }]));
      tap(labelAfterSearch);
      expect(screen.getByRole('radio', { name: checkedOption, checked: true })).toBeTruthy();
      tap('确定');
      // 确定 requests the list again even if, as in the first case, the search has already sent the
      // same selection.
      await waitFor(() => expect(searches).toHaveLength(2));
    },
  );

  // The columns are the settings, the searches that 重置 itself causes, whether the filter stays
  // open, and the text that the next 确定 sends.
  test.each<[Settings, object[], boolean, string]>([
    [{}, [], true, 'Y2'],
    [{ ignoreTextAfterReset: true }, [], true, ''],
    [{ submitOnReset: 'staysOpen' }, [{ text: 'Y2', ...presets }], true, 'Y2'],
    [{ submitOnReset: true }, [{ text: 'Y2', ...presets }], false, 'Y2'],
  ])('the settings decide what a tap on 重置 does (%j)', async (settings, expectedSearches, staysOpen, text) => {
    const searches = renderFilterBar(settings);
    type('运单号', 'Y2');
    // The search for the typed text has to arrive first, because the checks below skip exactly one
    // entry.
    await waitFor(() => expect(searches).toHaveLength(1));
    tap(/筛选/);
    fireEvent.click(screen.getByText('已完成'));
    tap('重置');
    await waitFor(() => expect(searches.slice(1)).toEqual(expectedSearches));
    await waitFor(() => expect(screen.queryByRole('button', { name: '确定' }) !== null).toBe(staysOpen));

    // If 重置 has closed the filter, it must be reopened to reach 确定. The count is 1 because the
    // preset state is selected again.
    if (!staysOpen) tap('筛选 1');
    tap('确定');
    // Skips the text search and those caused by 重置, which leaves only the one from 确定.
    await waitFor(() => expect(searches.slice(1 + expectedSearches.length)).toEqual([{ text, ...presets }]));
  });

  test('if the page clears a selection, the filter clears it too and keeps the others', async () => {
    function Screen() {
      const [state, setState] = useState<string | number | undefined>(2);
      return (
        <>
          <SearchFilterBar
            sections={sections}
            controlledValues={{ state: state === undefined ? [] : [state] }}
            onChange={(_, selection) => setState(selection.state)}
          />
          <button onClick={() => setState(undefined)}>全部状态</button>
        </>
      );
    }
    renderPage(Screen);
    tap('筛选 1');
    await screen.findByText('13米');
    type('司机姓名', '李');
    // Counts the state and the driver. After the page clears the state, the count drops to 1, for
    // the driver alone.
    tap('筛选 2');
    tap('全部状态');
    tap('筛选 1');
    expect(screen.queryByRole('radio', { checked: true })).toBeNull();
    expect(screen.getByDisplayValue('李')).toBeTruthy();
  });

  test('on a new day, updates the dates of a quick range and requests the list again, but keeps selected dates', async () => {
    // One second before midnight on 23 December; months count from 0 here, so 11 is December.
    jest.useFakeTimers({ now: new Date(2026, 11, 23, 23, 59, 59) });
    mockHost({ DataModule: { selectDate: async () => '2026-12-20' } });
    const selectedRanges: object[] = [];
    renderPage(() => (
      <SearchFilterBar
        sections={{ created: { title: '日期', ranges: ['今天', '近1月'], initialValue: '近1月' } }}
        onChange={(_, { created }) => selectedRanges.push(Object.values(created))}
      />
    ));
    const advanceSeconds = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
    await advanceSeconds(2);
    // Two seconds later it is the 24th, and 近1月 has moved from 23 November to 24 November. The
    // single entry also shows that rendering alone requests nothing.
    expect(selectedRanges).toEqual([['2026-11-24', '2026-12-24']]);

    tap(/筛选/);
    expect(screen.getByRole('radio', { name: '近1月', checked: true })).toBeTruthy();
    fireEvent.click(screen.getByText('2026-11-24'));
    // Gives the mocked date selection time to resolve before 确定 is tapped.
    await advanceSeconds(1);
    tap('确定');
    await advanceSeconds(24 * 3600);
    // A whole day later there is still only the request from 确定. 2026-12-20 to 2026-12-24 matches
    // neither quick range, so the new day leaves the dates alone.
    expect(selectedRanges.slice(1)).toEqual([['2026-12-20', '2026-12-24']]);
  });

  test.each([
    [true, ['2026-12-20', '2026-12-21']],
    [false, ['2026-12-20', '']],
  ])(
    'with only a start date, 确定 requests the list unless the filter needs both dates (requiresBothDatesOrNone: %s)',
    async (requiresBothDatesOrNone, expectedDates) => {
      // Used in order, first for the start and then for the end. The case that accepts a single
      // date takes only the first.
      const datesToSelect = ['2026-12-20', '2026-12-21'];
      mockHost({ DataModule: { selectDate: async () => datesToSelect.shift() } });
      const selectedRanges: object[] = [];
      renderPage(() => (
        <SearchFilterBar
          sections={{ created: { title: '日期', ranges: [], requiresBothDatesOrNone } }}
          onChange={(_, { created }) => selectedRanges.push(Object.values(created))}
        />
      ));
      tap(/筛选/);
      fireEvent.click(screen.getByText('开始日期'));
      await screen.findByText('2026-12-20');
      tap('确定');
      if (requiresBothDatesOrNone) {
        fireEvent.click(screen.getByText('结束日期'));
        await screen.findByText('2026-12-21');
        tap('确定');
      }
      // Exactly one request is expected, so where both dates are needed, the first tap on 确定 must
      // not have sent any.
      await waitFor(() => expect(selectedRanges).toEqual([expectedDates]));
    },
  );

  test('searches when the user stops typing, not after every character', () => {
    jest.useFakeTimers();
    const searches = renderFilterBar();
    type('运单号', 'Y2');
    // Shorter than the typing delay, so the next change replaces the pending search instead of
    // adding a second one.
    jest.advanceTimersByTime(300);
    type('运单号', 'Y26 ');
    act(() => jest.advanceTimersByTime(1000));
    // The text is sent without the space typed at its end.
    expect(searches).toEqual([{ text: 'Y26', ...presets }]);
  });
});
