import { Platform } from 'react-native';

/** Whether the app runs in a browser whose main pointing device is a mouse or a touchpad. Always `false` on phones. */
export const usesMouse = () => Platform.OS === 'web' && !globalThis.matchMedia?.('(pointer: coarse)').matches;
