import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { KeyboardAvoidingArea } from '@/app/host';
import { AppModal, DialogCard } from '@/common';
import { type DialogButton } from '@/common/overlays/DialogCard';

type FormDialogProps = {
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
export const FormDialog = ({ title, buttons, onClose, onBack = onClose, children }: FormDialogProps) => (
  <AppModal animationType="fade" onRequestClose={onBack}>
    <KeyboardAvoidingArea style={styles.backdrop}>
      <Pressable accessibilityLabel="关闭" disabled={!onClose} onPress={onClose} style={StyleSheet.absoluteFill} />
      <DialogCard title={title} buttons={buttons}>
        {children}
      </DialogCard>
    </KeyboardAvoidingArea>
  </AppModal>
);

const styles = StyleSheet.create({
  backdrop: { alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.45)' },
});
