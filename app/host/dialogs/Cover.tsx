import type { ReactNode } from 'react';
import { Modal, StyleSheet, View } from 'react-native';

import { useLayerBackKey } from '../wayBack';

/** Covers the whole screen, whatever the page shows. */
export function Cover({ children, onBack }: { children: ReactNode; onBack?: () => void }) {
  // Android asks the window itself; in a browser the back key would reach the page below.
  useLayerBackKey(true, onBack);
  return (
    <Modal transparent statusBarTranslucent navigationBarTranslucent onRequestClose={onBack}>
      <View tabIndex={-1} style={styles.page}>
        {children}
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  // A browser gives the focus to the first thing that can take it: to this, so that no button wears a frame.
  page: { flex: 1, ...({ outlineStyle: 'none' } as object) },
});
