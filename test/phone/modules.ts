import { File } from 'expo-file-system';
import { SharedObject } from 'expo-modules-core';
import { Component, createElement } from 'react';

const granted = { granted: true, status: 'granted', canAskAgain: true, expires: 'never' };
const refused = { ...granted, granted: false, status: 'denied', canAskAgain: false };

/** What a test makes the phone say or do. */
export const phone = {
  /** Whether the user lets the app use camera, microphone, album and position. */
  allows: true,
  /** What the user takes or picks: the address of a picture or film. */
  picture: 'file:///mock/cache/picture.jpg',
  /** What the secure store holds, and the rule for each entry; one under a key of its own has that in front. */
  secrets: new Map<string, { value: string; keychainAccessible?: string }>(),
  /** What keeps it from locking itself, by name. */
  awake: new Set<string>(),
};
const untouched = { ...phone };

/** Gives the next test a phone on which nothing has happened. */
export function renewPhone() {
  phone.secrets.clear();
  phone.awake.clear();
  Object.assign(phone, untouched);
}

const permission = async () => (phone.allows ? granted : refused);
/** The phone's picture, written anew: the app deletes what it no longer needs. */
export async function take() {
  new File(phone.picture).write('a picture');
  return { uri: phone.picture, width: 300, height: 400, type: 'image', mimeType: 'image/jpeg' };
}
const pick = async () => ({ canceled: false, assets: [await take()] });

type Rule = { keychainService?: string };
const underKey = (name: string, { keychainService }: Rule) => (keychainService ? `${keychainService}-${name}` : name);

/** A smaller copy of a photo, of the format that is asked for. */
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

/** The phone's own modules as far as screens depend on their answers; the others answer nothing. */
export const modules: Record<string, object> = {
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
    activate: async (name: string) => void phone.awake.add(name),
    deactivate: async (name: string) => void phone.awake.delete(name),
  },
  ExpoLocation: {
    requestForegroundPermissionsAsync: permission,
    getForegroundPermissionsAsync: permission,
    getCurrentPositionAsync: async () => ({ coords: { latitude: 31.23, longitude: 121.19 } }),
    reverseGeocodeAsync: async () => [],
  },
  ExpoSecureStore: {
    WHEN_UNLOCKED_THIS_DEVICE_ONLY: 'WHEN_UNLOCKED_THIS_DEVICE_ONLY',
    getValueWithKeyAsync: async (name: string, rule: Rule) => phone.secrets.get(underKey(name, rule))?.value ?? null,
    setValueWithKeyAsync: async (value: string, name: string, rule: Rule) =>
      void phone.secrets.set(underKey(name, rule), { ...rule, value }),
    deleteValueWithKeyAsync: async (name: string, rule: Rule) => void phone.secrets.delete(underKey(name, rule)),
  },
  ExpoVideo: { VideoPlayer },
};

/** What views of the phone can be told, by the module that draws them. */
const commands: Record<string, object> = {
  ExpoDomWebViewModule: { injectJavaScript() {}, reload() {}, scrollTo() {} },
  ExpoCamera: { takePicture: take },
};

/** A view of the phone: an element of its own name. */
export const nativeView = (name: string) =>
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
