/*
 * Tests the search bar through handlers that all write to one array, so each expectation covers
 * the order of the calls across handlers as well as their texts.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { createRef } from 'react';

import { renderPage } from '@/test';

import { QVSearchBar, type QVSearchBarProps, type SearchBarHandle } from './QVSearchBar';

/**
 * The recorders are spread after `props`, so they replace handlers passed by a test. The field is
 * found by the default placeholder, which `props` must therefore not change.
 */
function renderSearchBar(props: QVSearchBarProps = {}) {
  const handlerCalls: string[] = [];
  // An empty text is recorded as the bare name: "change" stands for a change to ''.
  const createRecorder = (handlerName: string) => (text?: string) =>
    handlerCalls.push(text ? `${handlerName} ${text}` : handlerName);
  const handlers = {
    onChange: createRecorder('change'),
    onSubmit: createRecorder('submit'),
    onSearch: createRecorder('search'),
    onClear: createRecorder('clear'),
  };
  renderPage(() => <QVSearchBar {...props} {...handlers} />);
  return { handlerCalls, field: screen.getByPlaceholderText<HTMLInputElement>('请输入') };
}
/**
 * Sets the whole value rather than adding to it, so a test that types on has to repeat the earlier
 * text.
 */
const type = (field: HTMLElement, value: string) => fireEvent.change(field, { target: { value } });

// The clear button calls `onClear` before it reports the empty text, hence "clear" and then
// "change".
test('searches when the user leaves the field, and empties the field when they tap the clear button', () => {
  const { handlerCalls, field } = renderSearchBar();
  type(field, '云A');
  fireEvent.blur(field);
  fireEvent.click(screen.getByLabelText('清空'));
  expect(handlerCalls).toEqual(['change 云A', 'search 云A', 'clear', 'change']);
  expect(field.value).toBe('');
});

// With an action button the bar passes no blur handler, so the blur here leaves no entry.
test('if there is an action button, searches only when it is tapped', () => {
  const ref = createRef<SearchBarHandle>();
  const { handlerCalls, field } = renderSearchBar({ ref, showAction: true });
  type(field, '云A');
  fireEvent.blur(field);
  fireEvent.click(screen.getByText('搜索'));
  // The page can empty the field without calling a handler.
  act(() => ref.current?.clear());
  expect(handlerCalls).toEqual(['change 云A', 'search 云A']);
  expect(field.value).toBe('');
});

// The field keeps the raw text in its state, and only the text given to the handlers loses the
// space at the end.
test('does not search for a space that a keyboard adds at the end, but keeps it in the field for the next word', () => {
  const { handlerCalls, field } = renderSearchBar();
  type(field, '阿卜杜 ');
  expect(field.value).toBe('阿卜杜 ');
  type(field, '阿卜杜 热');
  expect(handlerCalls).toEqual(['change 阿卜杜', 'change 阿卜杜 热']);
});

test('shows a number from the contacts as it was pasted, but always searches for its digits', () => {
  const { handlerCalls, field } = renderSearchBar();
  // The escapes are invisible Unicode marks for text direction around the number. They and the
  // spaces stay in the field but are missing from the texts that the handlers get.
  const pastedText = '\u202d192 0000 0019\u202c';
  type(field, pastedText);
  fireEvent.keyDown(field, { key: 'Enter' });
  fireEvent.blur(field);
  expect(field.value).toBe(pastedText);
  expect(handlerCalls).toEqual(['change 19200000019', 'submit 19200000019', 'search 19200000019']);
});
