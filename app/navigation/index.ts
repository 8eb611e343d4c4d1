export { AllScreens, useAllScreens } from './allScreens';
export {
  type Held,
  msg,
  type MessageBoxBigProps,
  type MessageBoxProps,
  type OverlayProps,
  type RootEvents,
} from './bus';
export {
  afterChanges,
  sendEvent,
  useBusEvent,
  useBusResult,
  useEvent,
  useEvery,
  useFresh,
  useOnFocus,
  useResult,
} from './hooks';
export { lazyScreen, retryScreens, type Screen, type ScreenTable } from './lazyScreen';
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
  hold,
  leaveFor,
  messageBox,
  messageBoxBig,
  openAbove,
  refresh,
  resetTo,
  returnTo,
  showOverlay,
  showProgress,
  tip,
  unlessGivenUp,
  whenGivenUp,
} from './moves';
export type { AnyParams, NoParams, RouteName, RouteParams, ScreenProps } from './routes';
