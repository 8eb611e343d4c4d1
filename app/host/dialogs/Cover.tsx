import type { ReactNode } from 'react';
import { Modal, StyleSheet, View } from 'react-native';

/** Covers the whole screen, whatever the page shows. */
export const Cover = ({ children, onBack }: { children: ReactNode; onBack?: () => void }) => (
  <Modal transparent statusBarTranslucent navigationBarTranslucent onRequestClose={onBack}>
    <View tabIndex={-1} style={styles.page}>
      {children}
    </View>
  </Modal>
);

const styles = StyleSheet.create({
  // A browser gives the focus to the first thing that can take it: to this, so that no button wears a frame.
  page: { flex: 1, ...({ outlineStyle: 'none' } as object) },
});
