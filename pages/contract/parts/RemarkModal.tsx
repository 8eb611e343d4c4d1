/*
 * Provides the remark text area on its own and inside a bottom sheet. Neither keeps the text: each
 * edit goes straight to `changeRemark`, so closing the sheet has nothing to save or undo.
 */
import { StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { BottomSheet, QVTextArea } from '@/common';

export const maxRemarkLength = 200;

/**
 * A null or missing remark is shown as empty text.
 */
type RemarkFieldProps = { remark?: string | null; changeRemark: (text: string) => void; placeholder?: string };

/** A text field for a remark. Shows how many characters are left. */
export const RemarkField = ({ remark, changeRemark, placeholder = '选填，输入备注' }: RemarkFieldProps) => (
  <QVTextArea
    accessibilityLabel="备注"
    placeholder={placeholder}
    value={remark ?? ''}
    maxLength={maxRemarkLength}
    showsRemaining
    onChangeText={changeRemark}
    containerStyle={styles.box}
  />
);

/**
 * The confirm button and closing the sheet both call `changeRemarkVisible`, which takes no
 * argument, so the parent has to flip or clear its own flag.
 */
type RemarkModalProps = RemarkFieldProps & { visible: boolean; changeRemarkVisible: () => void };

/** A sheet for editing the remark. Typed text is applied immediately. */
export const RemarkModal = ({ visible, changeRemarkVisible, ...fieldProps }: RemarkModalProps) => (
  <BottomSheet
    visible={visible}
    onClose={changeRemarkVisible}
    title="备注"
    confirmButton={{ onClick: changeRemarkVisible }}
  >
    <RemarkField placeholder="选填，输入备注 " {...fieldProps} />
  </BottomSheet>
);

const styles = StyleSheet.create({
  box: { margin: px2dp(32), padding: px2dp(16), borderRadius: px2dp(12), backgroundColor: Colors.fill4 },
});
