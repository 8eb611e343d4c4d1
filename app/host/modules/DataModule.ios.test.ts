/*
 * Checks that `lockToPortrait` sets its lock again after the page has closed, unless another
 * orientation was requested in the meantime.
 */
import { DataModule } from './DataModule';

const mockPhone = { orientation: 'LANDSCAPE', isPageClosing: true };
jest.mock('expo-screen-orientation', () => ({
  OrientationLock: { LANDSCAPE: 'LANDSCAPE', PORTRAIT_UP: 'PORTRAIT_UP' },
  // iPhones ignore the orientation lock while a page is closing.
  lockAsync: async (orientation: string) => void (mockPhone.isPageClosing || (mockPhone.orientation = orientation)),
}));

test('returns to portrait after a landscape page has closed', async () => {
  jest.useFakeTimers();
  await DataModule.lockToPortrait();
  mockPhone.isPageClosing = false;
  await jest.advanceTimersByTimeAsync(1000);
  expect(mockPhone.orientation).toBe('PORTRAIT_UP');

  // The repeat of this lock is still pending when landscape is requested, and must not undo it.
  await DataModule.lockToPortrait();
  await DataModule.lockToLandscape();
  await jest.advanceTimersByTimeAsync(1000);
  expect(mockPhone.orientation).toBe('LANDSCAPE');
});
