import { File } from 'expo-file-system';
import { SharedObject } from 'expo-modules-core';
import { Component, createElement } from 'react';

const grantedPermission = { granted: true, status: 'granted', canAskAgain: true, expires: 'never' };
const deniedPermission = { ...grantedPermission, granted: false, status: 'denied', canAskAgain: false };

/** The replies and the state of the simulated phone. Tests can change them. */
export const mockPhone = {
  /** Whether the user allows the app to use the camera, the microphone, the photo library and the location. */
  grantsPermissions: true,
  /** The URI of the picture or video that the user takes or selects. */
  pictureUri: 'file:///mock/cache/picture.jpg',
  /** The entries of the secure store, each with its access rule. For their names, see `storageKeyOf`. */
  secrets: new Map<string, { value: string; keychainAccessible?: string }>(),
  /** The active keep-awake tags, which keep the phone from locking itself. */
  keepAwakeTags: new Set<string>(),
};
const initialState = { ...mockPhone };

/** Resets the phone for the next test. */
export function resetMockPhone() {
  mockPhone.secrets.clear();
  mockPhone.keepAwakeTags.clear();
  Object.assign(mockPhone, initialState);
}

const getPermission = async () => (mockPhone.grantsPermissions ? grantedPermission : deniedPermission);
/**
 * Returns the phone's picture. It is written again each time, because the app deletes files that it no longer needs.
 */
export async function takePicture() {
  new File(mockPhone.pictureUri).write('a picture');
  return { uri: mockPhone.pictureUri, width: 300, height: 400, type: 'image', mimeType: 'image/jpeg' };
}
const selectPicture = async () => ({ canceled: false, assets: [await takePicture()] });

type SecureStoreOptions = { keychainService?: string };
const storageKeyOf = (name: string, { keychainService }: SecureStoreOptions) =>
  keychainService ? `${keychainService}-${name}` : name;

/** Returns a smaller copy of a photo in the requested format. */
const savePhotoCopy = async ({ format }: { format: string }) => {
  const file = new File(`file:///mock/cache/ImageManipulator/${Math.random()}.${format}`);
  file.create({ intermediates: true });
  file.write('a picture');
  return { uri: file.uri };
};

class VideoPlayer extends SharedObject {
  play() {}
  pause() {}
  replace() {}
  async replaceAsync() {}
}

/** The native modules whose results matter to pages. All others return nothing. */
export const mockModules: Record<string, object> = {
  ExpoCamera: { requestCameraPermissionsAsync: getPermission, getCameraPermissionsAsync: getPermission },
  ExponentImagePicker: {
    requestCameraPermissionsAsync: getPermission,
    requestMediaLibraryPermissionsAsync: getPermission,
    launchCameraAsync: selectPicture,
    launchImageLibraryAsync: selectPicture,
  },
  ExpoImageManipulator: {
    manipulate: () => ({
      renderAsync: async () => ({ saveAsync: savePhotoCopy, release() {} }),
      release() {},
    }),
  },
  ExpoKeepAwake: {
    activate: async (name: string) => void mockPhone.keepAwakeTags.add(name),
    deactivate: async (name: string) => void mockPhone.keepAwakeTags.delete(name),
  },
  ExpoLocation: {
    requestForegroundPermissionsAsync: getPermission,
    getForegroundPermissionsAsync: getPermission,
    getCurrentPositionAsync: async () => ({ coords: { latitude: 31.23, longitude: 121.19 } }),
    reverseGeocodeAsync: async () => [],
  },
  ExpoSecureStore: {
    WHEN_UNLOCKED_THIS_DEVICE_ONLY: 'WHEN_UNLOCKED_THIS_DEVICE_ONLY',
    getValueWithKeyAsync: async (name: string, options: SecureStoreOptions) =>
      mockPhone.secrets.get(storageKeyOf(name, options))?.value ?? null,
    setValueWithKeyAsync: async (value: string, name: string, options: SecureStoreOptions) =>
      void mockPhone.secrets.set(storageKeyOf(name, options), { ...options, value }),
    deleteValueWithKeyAsync: async (name: string, options: SecureStoreOptions) =>
      void mockPhone.secrets.delete(storageKeyOf(name, options)),
  },
  ExpoVideo: { VideoPlayer },
};

/** Commands that native views accept, by the module that renders them. */
const viewCommands: Record<string, object> = {
  ExpoDomWebViewModule: { injectJavaScript() {}, reload() {}, scrollTo() {} },
  ExpoCamera: { takePicture },
};

/** Returns a native view: an element with the view's name. */
export const createNativeView = (name: string) =>
  Object.assign(
    class extends Component {
      constructor(props: object) {
        super(props);
        Object.assign(this, viewCommands[name]);
      }
      render() {
        return createElement(name, this.props);
      }
    },
    { displayName: name },
  );
