import { StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { BottomSheet, QVTextArea } from '@/common';

type TakeRemarkDialogProps = {
  visible: boolean;
  remark: string;
  changeRemarkVisible: () => unknown;
  changeRemark: (remark: string) => unknown;
};

/**
 * A sheet for typing a remark for the depot. The pickup form receives the text as the user types, so it stays no matter
 * how the sheet is closed.
 */
export const TakeRemarkDialog = ({ visible, remark, changeRemarkVisible, changeRemark }: TakeRemarkDialogProps) => (
  <BottomSheet
    visible={visible}
    onClose={() => void changeRemarkVisible()}
    title="备注"
    confirmButton={{ text: '确定', onClick: changeRemarkVisible }}
  >
    <QVTextArea
      accessibilityLabel="备注"
      rows={4}
      maxLength={200}
      showsRemaining
      placeholder="选填，输入备注 "
      value={remark}
      onChangeText={changeRemark}
      containerStyle={styles.content}
    />
  </BottomSheet>
);

const styles = StyleSheet.create({
  content: { margin: px2dp(24), padding: px2dp(20), borderRadius: px2dp(12), backgroundColor: Colors.fill4 },
});
