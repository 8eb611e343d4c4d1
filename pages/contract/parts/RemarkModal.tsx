import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { BottomSheet, QVTextArea, Text } from '@/common';

export const longestRemark = 200;

type RemarkFieldProps = { remark?: string | null; changeRemark: (text: string) => void; placeholder?: string };

/** A remark, and how many characters are left for it. */
export const RemarkField = ({ remark, changeRemark, placeholder = '选填，输入备注' }: RemarkFieldProps) => (
  <View style={styles.box}>
    <QVTextArea
      accessibilityLabel="备注"
      placeholder={placeholder}
      value={remark ?? ''}
      onChangeText={(text) => changeRemark(text.slice(0, longestRemark))}
      containerStyle={styles.field}
    />
    <Text style={styles.left}>{Math.max(0, longestRemark - (remark ?? '').length)}</Text>
  </View>
);

type RemarkModalProps = RemarkFieldProps & { visible: boolean; changeRemarkVisible: () => void };

/** The remark in a sheet of its own; what is typed counts at once. */
export const RemarkModal = ({ visible, changeRemarkVisible, ...field }: RemarkModalProps) => (
  <BottomSheet visible={visible} onClose={changeRemarkVisible} title="备注" confirm={{ onClick: changeRemarkVisible }}>
    <RemarkField placeholder="选填，输入备注 " {...field} />
  </BottomSheet>
);

const styles = StyleSheet.create({
  box: { margin: px2dp(32), padding: px2dp(16), borderRadius: px2dp(12), backgroundColor: Colors.fill4 },
  field: { backgroundColor: 'transparent' },
  left: { fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text3, textAlign: 'right' },
});
