import { Camera } from 'expo-camera';
import { useEffect, useState } from 'react';
import { Platform } from 'react-native';

import { tip } from '../connect';
import { isPermitted, missingPermission } from '../device/permissions';

const question = 'tarnvik: camera';

const script = `
  let isAsked = false;
  addEventListener('click', (event) => {
    const field = event.target.closest && event.target.closest('input[type=file]');
    if (!field || window.hasCamera || (isAsked && !field.hasAttribute('capture'))) return;
    isAsked = true;
    event.preventDefault();
    ReactNativeWebView.postMessage('${question}');
  }, true);
  true;
`;

/**
 * On Android a field of a web page that takes a photo stays dead while the app may not use the camera, and nobody asks the
 * user. With this script the first tap on such a field does; the next one opens it.
 */
export function useCameraQuestion() {
  const [isNeeded, setNeeded] = useState(false);
  useEffect(() => {
    if (Platform.OS !== 'android') return;
    Camera.getCameraPermissionsAsync().then(
      ({ granted }) => setNeeded(!granted),
      () => undefined,
    );
  }, []);

  async function ask(page: { injectJavaScript(script: string): void } | null) {
    if (await isPermitted(Camera.getCameraPermissionsAsync, Camera.requestCameraPermissionsAsync)) {
      setNeeded(false);
      page?.injectJavaScript('window.hasCamera = true;');
    } else tip(missingPermission('相机'));
  }
  return { question, script: isNeeded ? script : undefined, ask };
}
