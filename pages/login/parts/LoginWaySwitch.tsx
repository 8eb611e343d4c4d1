/*
 * Shows the links below the login form that fit the current way of logging in. It does not hold or
 * change the way itself; the parent does so when a link is pressed.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Colors } from '@/app/theme';
import { Text, Touchable } from '@/common';

type LoginWaySwitchProps = {
  /**
   * 1 gives one centred link to the password login; 2 gives two links at the row's edges. Other
   * numbers give an empty row.
   */
  loginWay: number;
  /**
   * Called for both directions without saying which, so the parent has to toggle.
   */
  submit: () => void;
  toGetPwd: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Switches between login by SMS code and login by password. */
export function LoginWaySwitch({ loginWay, submit, toGetPwd, disabled, style }: LoginWaySwitchProps) {
  const renderLink = (text: string, onPress: () => void) => (
    <Touchable disabled={disabled} onPress={onPress} style={styles.link}>
      <Text style={styles.text}>{text}</Text>
    </Touchable>
  );
  return (
    <View style={[styles.row, loginWay === 1 && styles.centredRow, style]}>
      {loginWay === 1 && renderLink('密码登录', submit)}
      {loginWay === 2 && renderLink('验证码登录', submit)}
      {loginWay === 2 && renderLink('忘记密码', toGetPwd)}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 8 },
  centredRow: { justifyContent: 'center' },
  link: { height: 44, paddingHorizontal: 8, justifyContent: 'center' },
  text: { fontSize: 14, color: Colors.text4 },
});
