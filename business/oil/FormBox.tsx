import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { KeyboardRoom } from '@/app/host';
import { AppModal, DialogCard } from '@/common';
import { type DialogButton } from '@/common/overlays/DialogCard';

type FormBoxProps = {
  title: string;
  buttons: DialogButton[];
  /** A tap beside the box, and the phone's back key; without it only the buttons close the box. */
  onClose?: () => void;
  /** The phone's back key, when it does something else. */
  onBack?: () => void;
  children: ReactNode;
};

/** A box in the middle of the screen in which something is typed; it stays above the keyboard. */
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
