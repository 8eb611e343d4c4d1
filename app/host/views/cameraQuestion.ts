import { Camera } from 'expo-camera';
import { useEffect, useState } from 'react';
import { Platform } from 'react-native';

import { tip } from '../connect';
import { isPermitted, missingPermission } from '../device/permissions';

const question = 'tarnvik: camera';

const script = `
  if (window.watchesFields) return true;
  window.watchesFields = true;
  let isAsked = false;
  addEventListener('click', (event) => {
    const field = event.target.closest && event.target.closest('input[type=file]');
    if (!field) return;
    const takesPhotos = !field.accept || /image|\\.(jpe?g|png)/i.test(field.accept);
    if (!takesPhotos) field.removeAttribute('capture');
    if (!takesPhotos && !/video/i.test(field.accept)) return;
    if (window.hasCamera || (isAsked && !field.hasAttribute('capture'))) return;
    isAsked = true;
    event.preventDefault();
    ReactNativeWebView.postMessage('${question}');
  }, true);
  true;
`;

/**
 * On Android, a web page can't use the camera until the app has the camera permission, but the web view does not ask
 * the user for it. Until then, inputs for new photos (`capture`) do nothing, and other photo inputs don't offer the
 * camera. With this script, the first tap on such an input asks for the permission, and the next tap opens the input.
 *
 * Even with the permission, the web view can't open an input that accepts only new videos. A tap on it would also block
 * the page's other inputs. So the script removes `capture` from this input, which then also accepts videos from the
 * album.
 */
export function useCameraQuestion() {
  const [hasCamera, setCamera] = useState(true);
  useEffect(() => {
    if (Platform.OS !== 'android') return;
    Camera.getCameraPermissionsAsync().then(
      ({ granted }) => setCamera(granted),
      () => undefined,
    );
  }, []);

  async function ask(page: { injectJavaScript(script: string): void } | null) {
    if (await isPermitted(Camera.getCameraPermissionsAsync, Camera.requestCameraPermissionsAsync)) {
      setCamera(true);
      page?.injectJavaScript('window.hasCamera = true;');
    } else tip(missingPermission('相机'));
  }
  const whole = `window.hasCamera = ${hasCamera}; ${script}`;
  return { question, script: Platform.OS === 'android' ? whole : undefined, ask };
}
