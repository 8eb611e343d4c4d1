/** Only browsers need this. On phones, the props of the camera are enough. */
export const useBrowserCamera = (_isOpen: boolean, _isLarge: boolean) => {};
