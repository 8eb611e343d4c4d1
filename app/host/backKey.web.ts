/** A browser has no back key for the app. */
export const onBackKey = (_handler: () => boolean) => () => {};
