/*
 * Renders one row with a label, the number and a button. The row and the button call the same
 * onClick, so a tap on either does the same, and the parent decides what happens.
 */
import { StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Button, Text, Touchable } from '@/common';
import { iconAssets } from '@/images';

/**
 * Without a mobile number the row keeps its layout and leaves the middle empty.
 */
type MobileBindRowProps = { userInfo: { mobile?: string }; onClick: () => unknown };

/** Shows the mobile number that the user logs in with, and a button to change it. */
export const MobileBindRow = ({ userInfo, onClick }: MobileBindRowProps) => (
  <Touchable onPress={onClick} style={styles.row}>
    <Text style={styles.label}>手机号码</Text>
    <Text style={styles.mobile}>{userInfo.mobile}</Text>
    <Button.Submit
      text="换绑"
      icon={iconAssets.iconEditBlack}
      onClick={onClick}
      iconStyle={styles.icon}
      boxStyle={styles.button}
      btnTextStyle={styles.buttonText}
    />
  </Touchable>
);

/**
 * The number has flex 1 and takes the width that is left, which pushes the button to the right
 * edge.
 */
const styles = StyleSheet.create({
  row: {
    width: '100%',
    height: px2dp(110),
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: px2dp(32),
    backgroundColor: Colors.fill1,
  },
  label: { fontSize: px2dp(32), color: '#333232' },
  mobile: { flex: 1, marginLeft: px2dp(24), fontSize: px2dp(32), color: Colors.text3 },
  button: {
    width: px2dp(144),
    height: px2dp(60),
    borderRadius: px2dp(30),
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.border2,
    backgroundColor: Colors.fill1,
  },
  icon: { width: px2dp(28), height: px2dp(28) },
  buttonText: { fontSize: px2dp(28), color: Colors.text6 },
});
