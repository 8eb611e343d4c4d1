import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, TextInput } from '@/common';

import { FormDialog } from './FormDialog';

const maxLength = 50;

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
      <View style={styles.box}>
        <TextInput
          multiline
          value={reason}
          maxLength={maxLength}
          placeholder={placeholder}
          placeholderTextColor={wasSubmittedEmpty ? Colors.danger4 : Colors.text3}
          onChangeText={onReasonChange}
          style={styles.input}
        />
        <Text style={styles.count}>{`${reason.length}/${maxLength}`}</Text>
      </View>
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
  box: { padding: px2dp(20), borderRadius: px2dp(12), backgroundColor: Colors.fill4 },
  input: { height: px2dp(150), fontSize: px2dp(28), lineHeight: px2dp(40), textAlignVertical: 'top' },
  count: { fontSize: px2dp(24), color: Colors.text3, textAlign: 'right' },
});
