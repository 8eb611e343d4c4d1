/*
 * Renders `AppModal` together with `Overlays` against a mocked phone and checks what they share:
 * the back button, the lock that keeps the screen awake, and the order of layers. Dialogs,
 * progress and overlays are opened through the navigation functions, inside `act` so that their
 * updates are drawn before the checks.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Modal, Text } from 'react-native';

import { endProgress, showMessageBox, showOverlay, showProgress } from '@/app/navigation';
import { Overlays } from '@/app/root/Overlays';
import { mockPhone } from '@/test/phone/modules';

import { AppModal } from './AppModal';

test('the back button first closes the dialog on top of a sheet, then the sheet', async () => {
  const onRequestClose = jest.fn();
  render(
    <>
      <AppModal onRequestClose={onRequestClose} />
      <Overlays />
    </>,
  );
  // React Native calls a modal's `onRequestClose` for Android's back button. The modal is looked
  // up again for each press, so the handler is the one from the latest render.
  const pressBack = () => act(async () => screen.UNSAFE_getAllByType(Modal)[0].props.onRequestClose());
  await act(async () => showMessageBox({ text: '确定提交？' }));
  expect(screen.getAllByText('确定提交？')).not.toHaveLength(0);
  await pressBack();
  expect(screen.queryAllByText('确定提交？')).toHaveLength(0);
  // The first press is used up by the dialog; only the second may reach the sheet's handler.
  expect(onRequestClose).not.toHaveBeenCalled();
  await pressBack();
  expect(onRequestClose).toHaveBeenCalledTimes(1);
});

test('the phone stays awake if a sheet closes while an upload is still running', async () => {
  const renderModal = (isOpen: boolean) => (
    <>
      <AppModal visible={isOpen} />
      <Overlays />
    </>
  );
  const { rerender } = render(renderModal(true));
  await act(async () => showProgress('正在上传...'));
  expect(mockPhone.keepAwakeTags.size).toBe(1);
  await act(async () => rerender(renderModal(false)));
  // The closing modal must leave the one tag in place, because the progress still needs it; it
  // goes with `endProgress`.
  expect(mockPhone.keepAwakeTags.size).toBe(1);
  await act(async () => endProgress());
  expect(mockPhone.keepAwakeTags.size).toBe(0);
});

test('a dialog stays on top of an overlay that a page opens later', async () => {
  render(<Overlays />);
  await act(async () => showMessageBox({ text: '您的账号信息已失效，请登录' }));
  await act(async () => showOverlay(<Text>确定要作废该运单吗？</Text>));
  // The JSON keeps the order of the tree, and a later sibling is drawn over an earlier one, so a
  // larger index means further on top. The check against 0 also rules out -1, a text that was not
  // found.
  const renderedJson = JSON.stringify(screen.toJSON());
  expect(renderedJson.indexOf('作废')).toBeGreaterThan(0);
  expect(renderedJson.indexOf('已失效')).toBeGreaterThan(renderedJson.indexOf('作废'));
});
