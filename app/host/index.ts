export { onBackKey, pressBackKey } from './backKey';
export { type AppServices, connectHost } from './connect';
export { type Point, toGcj02, toWgs84 } from './datum';
export type { DateFormat } from './dates';
export { album } from './device/album';
export { files } from './device/files';
export type { PickedPicture } from './device/picker';
export { secrets } from './device/secrets';
export { usesMouse } from './device/usesMouse';
export { closeDismissibleDialogs, useIsHostDialogOpen, useIsSystemPageOpen } from './dialogs/dialogs';
export { HostLayer } from './dialogs/HostLayer';
export { showWheelPicker, WheelSheet, type WheelSheetProps } from './dialogs/WheelSheet';
export {
  handleNativeEventEmitter,
  type HostEventName,
  type HostEvents,
  RnEvents,
  sendHostEvent,
  useNativeEventEmitter,
} from './events';
export { capture, filePart, host, type HostMocks, mockHost, netState, restoreHost } from './host';
export { keepRunningAfterErrors } from './keepRunningAfterErrors';
export { KeyboardAvoidingArea } from './KeyboardAvoidingArea';
export { getAnimationDuration } from './motion';
export { BridgeManager, type SystemInfo } from './modules/BridgeManager';
export { createQueue } from './createQueue';
export { DataModule, type SelectDateOptions } from './modules/DataModule';
export { faceOptions, PushFaceViewControllerModule, RNIOSExportJsToReact } from './modules/face';
export { type CurrentPosition, MapModule } from './modules/MapModule';
export { PayModule } from './modules/PayModule';
export { WindowModule, type WindowOptions } from './modules/WindowModule';
export { reportBaseUrlLoaded } from './network';
export { type Place, places, type RegionCodes } from './places';
export { RNCookieManagerIOS } from './services/cookies';
export { hotUpdate, type UpdateInfo } from './services/hotUpdate';
export { onePass, type OnePassEvent } from './services/onePass';
export { push, type PushNotification } from './services/push';
export { wechat } from './services/wechat';
export { createTapGuard, guardTapsAfterLayerChange, guardTapsAfterNewContent, guardTapsOnNewRow } from './tapGuard';
export { useHandle } from './useHandle';
export { createSharedState } from './createSharedState';
export { useLatest } from './useLatest';
export { useEffectOnce } from './useEffectOnce';
export { player, recorder, type VoiceNote } from './sound';
export { keepAwake } from './keepAwake';
export type { WatermarkPhotoRecord } from './unsentWatermarkPhotos';
export {
  closeNewestLayer,
  createSequenceNumber,
  guardTapsAfterPageChange,
  runBackKeyHandler,
  useBackKey,
  useBackKeyWhile,
  useLayerBackKey,
  useNewestLayerNumber,
  useNoSwipeBack,
} from './useBackKey';
export { ignoreEarlyTaps } from './ignoreEarlyTaps';
export { withTimeout } from './withTimeout';

// Simulate WeChat, payments, the face check and places in development. The bundler leaves this out of release builds.
if (__DEV__) {
  // The import is dynamic because a static one would run the module whatever the conditions say.
  // Expo's bundler replaces `process.env.EXPO_PUBLIC_…` with its value as text, so the name has to
  // be written out in full and compared with the string '1'. Nothing waits for the import, so
  // calls made very early can still reach the real members.
  if (process.env.EXPO_PUBLIC_STAND_IN === '1') import('./mockHost.dev');
}
export { personalDataAccess } from './personalDataAccess';
