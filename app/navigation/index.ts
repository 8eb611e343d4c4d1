export { AllScreens, useAllScreens } from './allScreens';
export {
  type Held,
  type MessageBoxBigProps,
  type MessageBoxProps,
  msg,
  type OverlayProps,
  type RootEvents,
} from './bus';
export {
  afterChanges,
  sendEvent,
  tellRenewal,
  useAfterChanges,
  useBusEvent,
  useBusResult,
  useEvent,
  useFresh,
  useInterval,
  useOnFocus,
  useOnReturn,
  useResult,
} from './hooks';
export { CodeWait, lazyScreens, type Screen, type ScreenTable } from './lazyScreens';
export {
  closeMessageBox,
  closePage,
  endProgress,
  goBack,
  goHome,
  goOnTo,
  goTo,
  goToNamed,
  hideOverlay,
  leaveFor,
  messageBox,
  messageBoxBig,
  openAbove,
  openAnew,
  refresh,
  resetTo,
  returnTo,
  showOverlay,
  showProgress,
  tip,
} from './moves';
export {
  asRefetch,
  cancellable,
  detached,
  givenUp,
  hidesErrorTip,
  isRefetch,
  isUnattended,
  quietly,
  withoutErrorTip,
  withPageLock,
} from './tasks';
export type { AnyParams, NoParams, RouteName, RouteParams, ScreenProps } from './routes';
