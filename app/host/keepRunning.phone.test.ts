import { keepRunning } from './keepRunning';

test('an error that nobody has caught is noted, and the app of a user goes on', () => {
  const report = jest.fn();
  ErrorUtils.setGlobalHandler(report);
  const stop = keepRunning();
  const error = new Error('A press has met what is not there');
  const isFatal = (isDevelopment: boolean) => {
    Object.assign(globalThis, { __DEV__: isDevelopment });
    ErrorUtils.getGlobalHandler()(error, true);
    return report.mock.lastCall;
  };
  expect([isFatal(false), isFatal(true)]).toEqual([
    [error, false],
    [error, true],
  ]);
  stop?.();
});
