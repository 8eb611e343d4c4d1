/*
 * Shows a text area in a bottom sheet whose text is kept by the parent. Typing goes out through
 * `onChange`, and the confirm button calls `onSubmit` without checking the text, so an empty
 * remark gets through.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { BottomSheet, QVTextArea } from '@/common';

type RejectRemarkModalProps = {
  visible: boolean;
  remark: string;
  onChange: (remark: string) => void;
  onClose: () => void;
  /**
   * Takes no remark, because the parent already has the latest one from `onChange`.
   */
  onSubmit: () => unknown;
};

/** A sheet for entering an optional reason for rejecting the receipts. */
export const RejectRemarkModal = ({ visible, remark, onChange, onClose, onSubmit }: RejectRemarkModalProps) => (
  <BottomSheet visible={visible} onClose={onClose} title="拒绝备注" confirmButton={{ onClick: onSubmit }}>
    <View style={styles.body}>
      <QVTextArea
        value={remark}
        onChangeText={onChange}
        placeholder="选填，输入备注 "
        maxLength={200}
        showsRemaining
        rows={4}
        containerStyle={styles.field}
      />
    </View>
  </BottomSheet>
);

const styles = StyleSheet.create({
  body: { padding: px2dp(32) },
  field: { padding: px2dp(16), backgroundColor: Colors.fill3 },
});
