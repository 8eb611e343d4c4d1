import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

/**
 * Covers the whole screen. This is not a `Modal`, because iOS can't open a second modal while a page is showing one.
 */
export const FullScreenOverlay = ({ children }: { children: ReactNode; onBack?: () => void }) => (
  <FullWindowOverlay>
    <View style={StyleSheet.absoluteFill}>{children}</View>
  </FullWindowOverlay>
);
