import { Camera } from 'expo-camera';
import { useEffect, useState } from 'react';
import { Platform } from 'react-native';

import { tip } from '../connect';
import { ensurePermission, getMissingPermissionText } from '../device/permissions';

const requestMessage = 'tarnvik: camera';

/**
 * Handles taps on the file inputs of a page. Inputs with `capture` accept only new photos or videos:
 * - Without the camera permission, they do nothing, so each tap on them asks for the permission.
 * - The web view can't open inputs with `capture` for videos, and a tap on one would also block the page's other
 *   inputs. So the script removes `capture`, and the user can also select a video from the photo library.
 */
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
    if (window.isCameraAllowed || (isAsked && !field.hasAttribute('capture'))) return;
    isAsked = true;
    event.preventDefault();
    ReactNativeWebView.postMessage('${requestMessage}');
  }, true);
  true;
`;

/**
 * On Android, a web page can use the camera only if the app has the camera permission, but the web view does not ask
 * the user for it. With this script, the first tap on an input for photos asks for the permission, and the next tap
 * opens the input.
 */
export function useWebCameraPermission() {
  const [isCameraAllowed, setCameraAllowed] = useState(true);
  useEffect(() => {
    if (Platform.OS !== 'android') return;
    Camera.getCameraPermissionsAsync().then(
      ({ granted }) => setCameraAllowed(granted),
      () => undefined,
    );
  }, []);

  async function requestPermission(page: { injectJavaScript(script: string): void } | null) {
    if (await ensurePermission('相机', Camera.getCameraPermissionsAsync, Camera.requestCameraPermissionsAsync)) {
      setCameraAllowed(true);
      page?.injectJavaScript('window.isCameraAllowed = true;');
    } else tip(getMissingPermissionText('相机'));
  }
  const fullScript = `window.isCameraAllowed = ${isCameraAllowed}; ${script}`;
  return { requestMessage, script: Platform.OS === 'android' ? fullScript : undefined, requestPermission };
}
