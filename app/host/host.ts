import { album } from './device/album';
import { captureView } from './device/capture';
import { filePart as createFilePart, files } from './device/files';
import { secrets } from './device/secrets';
import { BridgeManager } from './modules/BridgeManager';
import { DataModule } from './modules/DataModule';
import { PushFaceViewControllerModule } from './modules/face';
import { MapModule } from './modules/MapModule';
import { PayModule } from './modules/PayModule';
import { WindowModule } from './modules/WindowModule';
import { readNetState } from './network';
import { places } from './places';
import { RNCookieManagerIOS } from './services/cookies';
import { hotUpdate } from './services/hotUpdate';
import { onePass } from './services/onePass';
import { push } from './services/push';
import { wechat } from './services/wechat';
import { player, recorder } from './sound';

/**
 * Everything that the app needs from the phone. Pages import the same objects, so a member that `mockHost` replaces is
 * replaced everywhere.
 */
export const host = {
  BridgeManager,
  DataModule,
  MapModule,
  WindowModule,
  PayModule,
  PushFaceViewControllerModule,
  RNIOSExportJsToReact: PushFaceViewControllerModule,
  RNCookieManagerIOS,
  places,
  files,
  album,
  secrets,
  recorder,
  player,
  push,
  wechat,
  hotUpdate,
  onePass,
  filePart: createFilePart,
  capture: captureView,
  netState: readNetState,
};
type Host = typeof host;

/** Prepares a file for a multipart upload. */
export const filePart: Host['filePart'] = (...args) => host.filePart(...args);
/** Captures a view as an image, and returns the path of the image. */
export const capture: Host['capture'] = (...args) => host.capture(...args);
/** Returns whether the phone is connected to a network. */
export const netState: Host['netState'] = () => host.netState();

/** A mock function may return its result directly, even if the real function returns a promise. */
type MaybeSync<Member> = Member extends (...args: infer Args) => infer Result
  ? (...args: Args) => Result | Awaited<Result>
  : Member;
type MemberMocks<Member> = Member extends (...args: never[]) => unknown
  ? MaybeSync<Member>
  : { [Name in keyof Member]?: MaybeSync<Member[Name]> };
export type HostMocks = { [Name in keyof Host]?: MemberMocks<Host[Name]> };

const undoFunctions = new Set<() => void>();

function replaceMembers(target: object, fields: object) {
  const originalMembers = Object.getOwnPropertyDescriptors(target);
  Object.assign(target, fields);
  return () => {
    for (const name of Object.keys(fields)) {
      if (name in originalMembers)
        Object.defineProperty(target, name, originalMembers[name as keyof typeof originalMembers]);
      else Reflect.deleteProperty(target, name);
    }
  };
}

/** Replaces individual members, in tests and in development. Returns a function that restores them. */
export function mockHost(mocks: HostMocks) {
  const restoreFunctions = Object.entries(mocks).map(([name, mock]) =>
    typeof mock === 'function'
      ? replaceMembers(host, { [name]: mock })
      : replaceMembers(host[name as keyof Host], mock),
  );
  const undo = () => {
    if (undoFunctions.delete(undo)) restoreFunctions.reverse().forEach((restore) => restore());
  };
  undoFunctions.add(undo);
  return undo;
}

/** Undoes all remaining replacements, newest first. */
export const restoreHost = () => [...undoFunctions].reverse().forEach((undo) => undo());
