/*
 * Tests two components through the rendered page: the text that one joins from a list, and the
 * requests that the other sends for pictures from host events.
 */
import { act, screen, waitFor } from '@testing-library/react';

import { sendHostEvent } from '@/app/host';
import { mockPlatform, paths, renderPage } from '@/test';

import { FaceCheck } from './gates/FaceCheck';
import { TypeAssemble } from './tags/TypeAssemble';

test('TypeAssemble shows no separator for missing values', () => {
  const { container } = renderPage(() => <TypeAssemble lineData={['高栏', '', '32吨', null, '']} />);
  expect(container.textContent?.replace(/\s/g, '')).toBe('高栏|32吨');
});

test('FaceCheck checks one face at a time, and shows why a face is rejected', async () => {
  const { requests } = mockPlatform({ [paths.user.ocrFace]: { success: false, msg: '未检测到人脸' } });
  renderPage(() => <FaceCheck />);
  const sendPictures = (...pictures: string[]) =>
    act(() => pictures.forEach((picture) => sendHostEvent('FaceCheckHelper', picture)));
  // Both pictures arrive in one `act`, before the first request is answered, so `second` must be
  // dropped and not queued.
  sendPictures('first', 'second');
  expect(await screen.findByText('未检测到人脸')).toBeTruthy();
  expect(requests).toEqual([[paths.user.ocrFace, { image: 'first' }]]);

  // The rejection must end the first check, or this picture would be ignored too and the count
  // would stay at 1.
  sendPictures('third');
  await waitFor(() => expect(requests).toHaveLength(2));
});
