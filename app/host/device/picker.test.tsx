/*
 * Tests `picker` in a simulated browser, where no real file chooser opens. The first test plays
 * the user's part with events on the page and the file input. The second replaces the input's
 * `click`, so that each opened chooser is recorded and cancelled at once.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { HostLayer } from '..';

import { picker } from './picker';

const touchPage = () => dispatchEvent(new Event('pointerdown'));

test('stops waiting when the user cancels, even if the browser does not report that', async () => {
  jest.useFakeTimers();
  URL.createObjectURL = () => 'blob:1';

  const cancelledPickPromise = picker.pickPictures(undefined, 1);
  touchPage();
  await jest.advanceTimersByTimeAsync(1000);
  expect(await cancelledPickPromise).toEqual([]);

  // The photo arrives just after the user has touched the page.
  const successfulPickPromise = picker.pickPictures(undefined, 1);
  touchPage();
  const input = document.querySelector('input')!;
  Object.defineProperty(input, 'files', { value: [new File([], 'a.jpg')] });
  input.dispatchEvent(new Event('change'));
  expect(await successfulPickPromise).toEqual([{ path: expect.stringContaining('blob:1') }]);
});

test('in browsers on Android, which offer only the photo library, first asks whether to take a photo', async () => {
  jest.spyOn(navigator, 'userAgent', 'get').mockReturnValue('Mozilla/5.0 (Linux; Android 14; K)');
  const captureModes: string[] = [];
  jest.spyOn(HTMLInputElement.prototype, 'click').mockImplementation(function (this: HTMLInputElement) {
    // `capture` tells whether the camera or the library would have opened.
    captureModes.push(this.capture);
    this.dispatchEvent(new Event('cancel'));
  });
  // The provider renders its children only once it knows the insets, so they are given at the
  // start.
  const insets = { top: 0, left: 0, right: 0, bottom: 0 };
  render(
    <SafeAreaProvider initialMetrics={{ frame: { x: 0, y: 0, width: 390, height: 844 }, insets }}>
      <HostLayer />
    </SafeAreaProvider>,
  );
  for (const text of ['拍照', '从相册选择', '取消']) {
    const pictures = picker.pickPictures(undefined, 1);
    fireEvent.click(await screen.findByText(text));
    expect(await pictures).toEqual([]);
  }
  await picker.pickPictures('album', 9);
  // Taking a photo gives `environment`, and choosing from the library gives `undefined`.
  // Cancelling the question opens no chooser and adds nothing. The last entry comes from the call
  // with `album`, which needs no question.
  expect(captureModes).toEqual(['environment', undefined, undefined]);
});
