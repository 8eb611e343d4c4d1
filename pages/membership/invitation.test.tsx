/*
 * These tests check the timing around turning an invitation into a picture, which is then saved to
 * the album or shared. The mocked host stands in for the phone: its `capture` records what the
 * page showed at that moment, or stays pending until the test finishes it. This makes it possible
 * to check that the picture is complete, and what happens if the user leaves during the capture.
 */
import { TextEncoder } from 'node:util';

import { act, cleanup, fireEvent, screen, waitFor, within } from '@testing-library/react';

import { mockHost } from '@/app/host';
import { store } from '@/app/stores';
import { mockPlatform, renderPage } from '@/test';

import { InvitationCode } from './InvitationCode';
import { InvitationPoster } from './InvitationPoster';

// jsdom has no `TextEncoder`.
globalThis.TextEncoder ??= TextEncoder;

beforeEach(() => {
  // jsdom doesn't load images, so this mock fires `onload` for each of them.
  jest.spyOn(HTMLImageElement.prototype, 'src', 'set').mockImplementation(function (this: HTMLImageElement) {
    // The delay lets the code that sets `src` finish first, so a handler assigned after `src` is
    // still found.
    setTimeout(() => this.onload?.(new Event('load')));
  });
});
// Removes the image mock and any mock of `requestAnimationFrame`, so that neither reaches the next
// test.
afterEach(() => jest.restoreAllMocks());

test.each([
  ['succeeds', undefined, '下载成功'],
  ['fails', new Error('没有相册权限'), '图片保存失败'],
])(
  'if saving the picture of an invitation %s, closes the progress dialog and shows the result',
  async (_, failure, toast) => {
    mockPlatform();
    // On a busy phone, several frames may pass before React renders what has changed.
    jest.spyOn(globalThis, 'requestAnimationFrame').mockImplementation((callback) => {
      // Runs the callback at once, so waiting for frames gives React no time to render. Code that
      // relied on it would capture an unfinished picture.
      callback(0);
      return 0;
    });
    store.userStore.setEnterpriseInfo({ enterpriseId: 'E1', entName: '顺达物流', list: [{}] as never });
    const pictureContents: object[] = [];
    mockHost({
      // Takes no picture, but notes whether the QR code was present and the loading sign gone when
      // the capture started.
      capture: ({ current }) => {
        const poster = current as unknown as HTMLElement;
        const qrCode = poster.querySelector('img[src^="data:"]');
        pictureContents.push({
          hasQrCode: qrCode !== null,
          isLoading: within(poster).queryByTestId('loading') !== null,
        });
        return 'blob:a';
      },
      album: { save: () => (failure ? Promise.reject(failure) : undefined) },
    });
    const { toasts } = renderPage(InvitationCode, { type: 1 });
    // The save button stays disabled until the invitation is ready, so an earlier tap would not
    // count.
    await waitFor(() =>
      expect(screen.getByRole('button', { name: '保存到相册' }).getAttribute('aria-disabled')).toBeNull(),
    );

    fireEvent.click(screen.getByText('保存到相册'));
    await screen.findByText('邀请你加入企业，便于接收运单');
    await waitFor(() => expect(toasts).toEqual([toast]));
    // One entry means one capture, and it must hold the finished invitation.
    expect(pictureContents).toEqual([{ hasQrCode: true, isLoading: false }]);
    // The progress dialog has to close after a failure too, or it would block the page.
    await waitFor(() => expect(screen.queryByText('下载中...')).toBeNull());
  },
);

test('shares an invitation once, and does not go back any further if the user has already left', async () => {
  mockPlatform();
  // The mocked `capture` puts its `resolve` here, so the test decides when the capture ends.
  let finishCapture = (_path: string) => {};
  const sharedUrls: string[] = [];
  mockHost({
    capture: () => new Promise<string>((resolve) => (finishCapture = resolve)),
    wechat: { shareLocalImage: ({ imageUrl }) => void sharedUrls.push(imageUrl) },
  });
  // Puts a fresh placeholder in `finishCapture` and waits until `capture` replaces it. Call it
  // before the capture starts, as below right after rendering; otherwise it would overwrite the
  // real callback and wait in vain.
  const waitForCaptureStart = async () => {
    finishCapture = () => {};
    const initialCallback = finishCapture;
    await waitFor(() => expect(finishCapture).not.toBe(initialCallback));
  };
  const params = { type: 1, qrcode: 'data:a', isToShare: true };
  const { navigations } = renderPage(InvitationPoster, params);
  await waitForCaptureStart();
  await act(async () => finishCapture('blob:a'));
  expect([sharedUrls, navigations]).toEqual([['blob:a'], [['back', undefined]]]);
  cleanup();

  const closedPage = renderPage(InvitationPoster, params);
  await waitForCaptureStart();
  // The user leaves while the capture is pending. Going back when it ends would close the page
  // that they have moved on to.
  closedPage.unmount();
  await act(async () => finishCapture('blob:b'));
  expect(closedPage.navigations).toEqual([]);
});
