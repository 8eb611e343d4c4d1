import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { BottomSheet, Text, TextInput } from '@/common';

const longest = 200;

type TakeRemarkDialogProps = {
  visible: boolean;
  remark: string;
  changeRemarkVisible: () => unknown;
  changeRemark: (remark: string) => unknown;
};

/** A remark for the depot; what is typed counts at once, however the sheet is closed. */
export const TakeRemarkDialog = ({ visible, remark, changeRemarkVisible, changeRemark }: TakeRemarkDialogProps) => (
  <BottomSheet
    visible={visible}
    onClose={() => void changeRemarkVisible()}
    title="备注"
    confirm={{ text: '确定', onClick: changeRemarkVisible }}
  >
    <View style={styles.content}>
      <TextInput
        accessibilityLabel="备注"
        multiline
        maxLength={longest}
        placeholder="选填，输入备注 "
        placeholderTextColor="#CDCBC8"
        value={remark}
        onChangeText={changeRemark}
        style={styles.input}
      />
      <Text style={styles.left}>{longest - remark.length}</Text>
    </View>
  </BottomSheet>
);

const styles = StyleSheet.create({
  content: { margin: px2dp(24), padding: px2dp(20), borderRadius: px2dp(12), backgroundColor: Colors.fill4 },
  input: {
    height: px2dp(260),
    fontSize: px2dp(30),
    lineHeight: px2dp(42),
    color: Colors.text6,
    textAlignVertical: 'top',
  },
  left: { fontSize: px2dp(24), color: Colors.text3, textAlign: 'right' },
});
