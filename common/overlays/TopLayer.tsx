import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

import { isIOS } from '@/app/theme';

import { EdgeToEdge } from '../page/safeArea';

/**
 * Renders its children on top of everything, including a page's open sheet. The space around them still reacts to taps.
 */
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
