/** A phone's camera is told by its own means. */
export const useBrowserCamera = (_isOpen: boolean, _isLarge: boolean) => {};
