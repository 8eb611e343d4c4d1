import type { ReactNode } from 'react';
import { Modal } from 'react-native';

/** Covers the whole screen, whatever the page shows. */
export const Cover = ({ children, onBack }: { children: ReactNode; onBack?: () => void }) => (
  <Modal transparent statusBarTranslucent navigationBarTranslucent onRequestClose={onBack}>
    {children}
  </Modal>
);
