import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { KeyboardRoom } from '@/app/host';
import { AppModal, DialogCard } from '@/common';
import { type DialogButton } from '@/common/overlays/DialogCard';

type FormBoxProps = {
  title: string;
  buttons: DialogButton[];
  /**
   * Called when the user taps outside the dialog or presses the phone's back button. If omitted, only the buttons close
   * the dialog.
   */
  onClose?: () => void;
  /** Called by the phone's back button instead of `onClose`. */
  onBack?: () => void;
  children: ReactNode;
};

/** A dialog for text fields, in the middle of the screen. It stays above the keyboard. */
export const FormBox = ({ title, buttons, onClose, onBack = onClose, children }: FormBoxProps) => (
  <AppModal animationType="fade" onRequestClose={onBack}>
    <KeyboardRoom style={styles.middle}>
      <Pressable accessibilityLabel="关闭" disabled={!onClose} onPress={onClose} style={StyleSheet.absoluteFill} />
      <DialogCard title={title} buttons={buttons}>
        {children}
      </DialogCard>
    </KeyboardRoom>
  </AppModal>
);

const styles = StyleSheet.create({
  middle: { alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.45)' },
});
