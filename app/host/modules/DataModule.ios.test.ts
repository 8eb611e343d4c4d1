import { DataModule } from './DataModule';

const mockPhone = { side: 'LANDSCAPE', isMoving: true };
jest.mock('expo-screen-orientation', () => ({
  OrientationLock: { LANDSCAPE: 'LANDSCAPE', PORTRAIT_UP: 'PORTRAIT_UP' },
  // iPhones ignore the orientation lock while a page is closing.
  lockAsync: async (side: string) => void (mockPhone.isMoving || (mockPhone.side = side)),
}));

test('returns to portrait after a landscape page has closed', async () => {
  jest.useFakeTimers();
  await DataModule.lockToPortrait();
  mockPhone.isMoving = false;
  await jest.advanceTimersByTimeAsync(1000);
  expect(mockPhone.side).toBe('PORTRAIT_UP');

  await DataModule.lockToPortrait();
  await DataModule.lockToLandscape();
  await jest.advanceTimersByTimeAsync(1000);
  expect(mockPhone.side).toBe('LANDSCAPE');
});
