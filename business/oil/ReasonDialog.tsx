import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { QVTextArea, Text } from '@/common';

import { FormDialog } from './FormDialog';

type ReasonDialogProps = {
  title: string;
  note?: string;
  placeholder: string;
  /** The page keeps the reason, so that the user does not have to type it again if the platform refuses the request. */
  reason: string;
  onReasonChange: (reason: string) => void;
  /** Closes the dialog and keeps the reason. If omitted, only the buttons close the dialog. */
  onClose?: () => void;
  onCancel: () => void;
  /** Sends the reason, which is never empty here. */
  onConfirm: () => unknown;
};

/** Asks why an allocation is being recalled or cancelled. Without a reason, nothing is sent. */
export function ReasonDialog({
  title,
  note,
  placeholder,
  reason,
  onReasonChange,
  onClose,
  onCancel,
  onConfirm,
}: ReasonDialogProps) {
  const [wasSubmittedEmpty, setWasSubmittedEmpty] = useState(false);

  function confirm() {
    if (!reason) return setWasSubmittedEmpty(true);
    return onConfirm();
  }
  return (
    <FormDialog
      title={title}
      onClose={onClose}
      buttons={[
        { text: '取消', onClick: onCancel },
        { text: '确定', onClick: confirm, primary: true },
      ]}
    >
      {note ? <Text style={styles.note}>{note}</Text> : null}
      <QVTextArea
        value={reason}
        maxLength={50}
        placeholder={placeholder}
        placeholderTextColor={wasSubmittedEmpty ? Colors.danger4 : Colors.text3}
        onChangeText={onReasonChange}
        containerStyle={styles.box}
      />
    </FormDialog>
  );
}

const styles = StyleSheet.create({
  note: {
    marginBottom: px2dp(20),
    fontSize: px2dp(26),
    lineHeight: px2dp(38),
    color: Colors.text4,
    textAlign: 'center',
  },
  box: { padding: px2dp(16), backgroundColor: Colors.fill4 },
});
