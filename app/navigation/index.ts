export { AllScreensContext, useAllScreens } from './allScreens';
export {
  type MessageBoxBigProps,
  type MessageBoxProps,
  msg,
  type OverlayProps,
  type RootEvents,
  type Task,
} from './bus';
export {
  extendPageLock,
  sendDeviceEvent,
  useBusEvent,
  useBusResult,
  useDeviceEvent,
  useDeviceResult,
  useInterval,
  useOnAppReturn,
  useOnDataChange,
  useOnFocus,
  useReloadOnFocus,
  watchReloadTriggers,
} from './hooks';
export { lazyScreens, type Screen, ScreenFallbackContext, type ScreenTable } from './lazyScreens';
export {
  closeAndGoTo,
  closeFlowAndGoTo,
  closeMessageBox,
  closeOlderAndOpen,
  endProgress,
  goBack,
  goBackFrom,
  goHome,
  goTo,
  goToByName,
  hideOverlay,
  pushPage,
  remountAndGoTo,
  remountPages,
  resetTo,
  showBigMessageBox,
  showMessageBox,
  showOverlay,
  showProgress,
  tip,
} from './moves';
export {
  getAbortSignal,
  hidesErrorTip,
  isBackgroundTask,
  isRefetch,
  runAsRefetch,
  runCancellable,
  runDetached,
  runInBackground,
  withoutErrorTip,
  withPageLock,
} from './tasks';
export type { AnyParams, NoParams, RouteName, RouteParams, ScreenProps } from './routes';
