/*
 * Checks that the handler set by `keepRunningAfterErrors` passes an uncaught error on to the
 * earlier handler.
 */
import { keepRunningAfterErrors } from './keepRunningAfterErrors';

test('uncaught errors are reported as fatal only in development, where that does not close the app', () => {
  const report = jest.fn();
  // Has to come before `keepRunningAfterErrors`, which wraps the handler that is set when it is
  // called.
  ErrorUtils.setGlobalHandler(report);
  const restoreHandler = keepRunningAfterErrors();
  const error = new Error('Cannot read properties of undefined');
  const reportUncaughtError = (isDevelopment: boolean) => {
    Object.assign(globalThis, { __DEV__: isDevelopment });
    ErrorUtils.getGlobalHandler()(error, true);
    return report.mock.lastCall;
  };
  expect([reportUncaughtError(false), reportUncaughtError(true)]).toEqual([
    [error, false],
    [error, true],
  ]);
  restoreHandler?.();
});
