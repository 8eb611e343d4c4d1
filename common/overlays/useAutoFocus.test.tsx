/*
 * Checks in a DOM where the keyboard focus goes when a message opens and closes above a sheet, a
 * page or a new text field. The tests open real messages, then look at `document.activeElement`
 * and at the `inert` attributes that block what lies below.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { useState } from 'react';

import { closeMessageBox, showMessageBox } from '@/app/navigation';
import { TextInput, Touchable } from '@/common';
import { renderPage } from '@/test';

import { AppModal } from './AppModal';

/**
 * The async `act` also waits for the effects that move the focus, so tests can check it right
 * after awaiting this.
 */
const openMessage = () => act(async () => showMessageBox({ text: '确定提交？' }));
const closeMessage = () => act(async () => closeMessageBox());

test('a message above a sheet keeps the focus, and then returns it neither to a button nor to a text field', async () => {
  renderPage(() => (
    <AppModal>
      <TextInput placeholder="备注" />
      <Touchable accessibilityLabel="提交" onPress={() => {}} />
    </AppModal>
  ));
  // The focus has to be set before the message opens, because the hook remembers the focused
  // element at that moment.
  act(() => screen.getByLabelText('提交').focus());
  await openMessage();
  expect(screen.getByRole('alert').contains(document.activeElement)).toBe(true);
  act(() => screen.getByText('确定').parentElement?.focus());
  expect(document.activeElement?.textContent).toBe('确定');
  await closeMessage();
  // The next Enter or Space must not submit the sheet again.
  expect(document.activeElement).toBe(document.body);

  // A text field takes a different path from the button: it is skipped altogether instead of being
  // focused and blurred.
  act(() => screen.getByPlaceholderText('备注').focus());
  await openMessage();
  await closeMessage();
  expect(document.activeElement).toBe(document.body);
});

test('a dialog that a page opens below a message blocks nothing, and does not open the keyboard', async () => {
  let openDialog = () => {};
  const { container } = renderPage(function Page() {
    const [isOpen, setIsOpen] = useState(false);
    openDialog = () => setIsOpen(true);
    return (
      <>
        <Touchable accessibilityLabel="运单" onPress={() => {}} />
        <AppModal visible={isOpen}>
          <TextInput placeholder="备注" />
        </AppModal>
      </>
    );
  });
  act(() => screen.getByLabelText('运单').focus());
  await openMessage();
  // Getting `container` itself shows that the attribute sits on the body's direct child, not on
  // something further in.
  expect(container.closest('[inert]')).toBe(container);
  await act(async () => openDialog());
  act(() => screen.getByText('确定').parentElement?.focus());
  expect(screen.getByText('确定').closest('[inert]')).toBeNull();
  fireEvent.click(screen.getByText('确定'));
  expect(document.querySelector('[inert]')).toBeNull();
  // The dialog must not pass the focus to its text field, because that would open the phone's keyboard.
  expect(document.activeElement).toBe(document.body);
});

test('a text field that a button of the message opens can take the focus', async () => {
  // Recorded during the focus event, because by the end of the click `inert` would be gone either
  // way.
  const focusedFields: { isInert: boolean }[] = [];
  let openField = () => {};
  renderPage(function Page() {
    const [isOpen, setIsOpen] = useState(false);
    openField = () => setIsOpen(true);
    const handleFocus = () => focusedFields.push({ isInert: Boolean(document.querySelector('[inert]')) });
    return isOpen && <TextInput autoFocus onFocus={handleFocus} />;
  });
  // `openField` is read here, so the page must already have rendered and replaced the empty
  // function.
  await act(async () => showMessageBox({ text: '是否要继续换绑？', okFn: openField }));
  fireEvent.click(screen.getByText('确定'));
  expect(focusedFields).toEqual([{ isInert: false }]);
});
