import type { ViewProps } from 'react-native';

/** On phones, a layer on top of the page gets every touch, and there is no focus to move. */
export const useAutoFocus = (_isMessage?: boolean): ViewProps => ({});
