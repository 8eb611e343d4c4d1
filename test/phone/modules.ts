import { File } from 'expo-file-system';
import { SharedObject } from 'expo-modules-core';
import { Component, createElement } from 'react';

const granted = { granted: true, status: 'granted', canAskAgain: true, expires: 'never' };
const refused = { ...granted, granted: false, status: 'denied', canAskAgain: false };

/** The replies and the state of the simulated phone. Tests can change them. */
export const mockPhone = {
  /** Whether the user allows the app to use the camera, the microphone, the photo library and the location. */
  grantsPermissions: true,
  /** The URI of the picture or video that the user takes or selects. */
  pictureUri: 'file:///mock/cache/picture.jpg',
  /** The entries of the secure store, each with its access rule. For their names, see `underKey`. */
  secrets: new Map<string, { value: string; keychainAccessible?: string }>(),
  /** The active keep-awake tags, which keep the phone from locking itself. */
  keepAwakeTags: new Set<string>(),
};
const untouched = { ...mockPhone };

/** Resets the phone for the next test. */
export function resetMockPhone() {
  mockPhone.secrets.clear();
  mockPhone.keepAwakeTags.clear();
  Object.assign(mockPhone, untouched);
}

const permission = async () => (mockPhone.grantsPermissions ? granted : refused);
/**
 * Returns the phone's picture. It is written again each time, because the app deletes files that it no longer needs.
 */
export async function takePicture() {
  new File(mockPhone.pictureUri).write('a picture');
  return { uri: mockPhone.pictureUri, width: 300, height: 400, type: 'image', mimeType: 'image/jpeg' };
}
const pick = async () => ({ canceled: false, assets: [await takePicture()] });

type Rule = { keychainService?: string };
const underKey = (name: string, { keychainService }: Rule) => (keychainService ? `${keychainService}-${name}` : name);

/** Returns a smaller copy of a photo in the requested format. */
const copy = async ({ format }: { format: string }) => {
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
  ExpoCamera: { requestCameraPermissionsAsync: permission, getCameraPermissionsAsync: permission },
  ExponentImagePicker: {
    requestCameraPermissionsAsync: permission,
    requestMediaLibraryPermissionsAsync: permission,
    launchCameraAsync: pick,
    launchImageLibraryAsync: pick,
  },
  ExpoImageManipulator: {
    manipulate: () => ({
      renderAsync: async () => ({ saveAsync: copy, release() {} }),
      release() {},
    }),
  },
  ExpoKeepAwake: {
    activate: async (name: string) => void mockPhone.keepAwakeTags.add(name),
    deactivate: async (name: string) => void mockPhone.keepAwakeTags.delete(name),
  },
  ExpoLocation: {
    requestForegroundPermissionsAsync: permission,
    getForegroundPermissionsAsync: permission,
    getCurrentPositionAsync: async () => ({ coords: { latitude: 31.23, longitude: 121.19 } }),
    reverseGeocodeAsync: async () => [],
  },
  ExpoSecureStore: {
    WHEN_UNLOCKED_THIS_DEVICE_ONLY: 'WHEN_UNLOCKED_THIS_DEVICE_ONLY',
    getValueWithKeyAsync: async (name: string, rule: Rule) =>
      mockPhone.secrets.get(underKey(name, rule))?.value ?? null,
    setValueWithKeyAsync: async (value: string, name: string, rule: Rule) =>
      void mockPhone.secrets.set(underKey(name, rule), { ...rule, value }),
    deleteValueWithKeyAsync: async (name: string, rule: Rule) => void mockPhone.secrets.delete(underKey(name, rule)),
  },
  ExpoVideo: { VideoPlayer },
};

/** Commands that native views accept, by the module that renders them. */
const commands: Record<string, object> = {
  ExpoDomWebViewModule: { injectJavaScript() {}, reload() {}, scrollTo() {} },
  ExpoCamera: { takePicture },
};

/** Returns a native view: an element with the view's name. */
export const createNativeView = (name: string) =>
  Object.assign(
    class extends Component {
      constructor(props: object) {
        super(props);
        Object.assign(this, commands[name]);
      }
      render() {
        return createElement(name, this.props);
      }
    },
    { displayName: name },
  );
