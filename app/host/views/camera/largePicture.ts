/** A phone's camera is told by its own means. */
export const useLargePicture = (_isOpening: boolean) => {};
