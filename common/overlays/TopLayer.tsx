import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

import { isIOS } from '@/app/theme';

/** Draws above everything, also above an open sheet of a screen; what it leaves free stays usable. */
export function TopLayer({ children }: { children: ReactNode }) {
  const layer = (
    <View pointerEvents="box-none" style={StyleSheet.absoluteFill}>
      {children}
    </View>
  );
  return isIOS ? <FullWindowOverlay>{layer}</FullWindowOverlay> : layer;
}
