import type { ReactNode } from 'react';
import { Modal, StyleSheet, View } from 'react-native';

import { useLayerBackKey } from '../useBackKey';

/** Covers the whole screen, on top of everything that the page shows. */
export function FullScreenOverlay({ children, onBack }: { children: ReactNode; onBack?: () => void }) {
  // On Android, the modal's own window receives the back button. In a browser, the page below would receive it without
  // this guard.
  useLayerBackKey(true, onBack);
  return (
    <Modal transparent statusBarTranslucent navigationBarTranslucent onRequestClose={onBack}>
      <View tabIndex={-1} style={styles.layer}>
        {children}
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  // When the modal opens in a browser, this view gets the focus instead of a button, because it has a `tabIndex`. Hide
  // its focus ring.
  layer: { flex: 1, ...({ outlineStyle: 'none' } as object) },
});
