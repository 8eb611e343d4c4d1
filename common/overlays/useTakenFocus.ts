import type { ViewProps } from 'react-native';

/** On a phone a layer above the page takes every touch; there is no focus to move. */
export const useTakenFocus = (): ViewProps => ({});
