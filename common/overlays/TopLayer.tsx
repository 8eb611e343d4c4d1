import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

import { isIOS } from '@/app/theme';

import { EdgeToEdge } from '../page/edges';

/** Draws above everything, also above an open sheet of a screen; what it leaves free stays usable. */
export function TopLayer({ children }: { children: ReactNode }) {
  if (!isIOS) return <EdgeToEdge pointerEvents="box-none">{children}</EdgeToEdge>;
  return (
    <FullWindowOverlay>
      <View pointerEvents="box-none" style={StyleSheet.absoluteFill}>
        {children}
      </View>
    </FullWindowOverlay>
  );
}
