/**
 * Does nothing on phones. In browsers, this hook requests larger photos, because expo-camera ignores `pictureSize`
 * there.
 */
export const useBrowserCameraFixes = (_hasCameraView: boolean, _needsLargePhotos: boolean) => {};
