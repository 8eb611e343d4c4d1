import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

import { isIOS } from '@/app/theme';

import { EdgeToEdge } from '../page/edges';

/** Renders its children on top of everything, also of a page's open sheet. What they leave free can still be used. */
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
