/*
 * Calls the global error handler as React Native would for a fatal error, and checks which
 * `isFatal` value reaches the handler that was set before `keepRunning`.
 */
import { keepRunning } from './keepRunning';

test('uncaught errors are reported as fatal only in development, where that does not close the app', () => {
  const report = jest.fn();
  ErrorUtils.setGlobalHandler(report);
  const stop = keepRunning();
  const error = new Error('A press has met what is not there');
  const isFatal = (isDevelopment: boolean) => {
    // `__DEV__` is read when an error arrives, so it can change after `keepRunning` was called.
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
