import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { Button } from '@/common';

type LoginButtonProps = {
  submit: () => unknown;
  disabled?: boolean;
  btnText?: string;
  btnStyle?: StyleProp<ViewStyle>;
};

/** The wide button of the login and password pages. */
export const LoginButton = ({ submit, disabled = false, btnText = '登录', btnStyle }: LoginButtonProps) => (
  <Button.Submit
    text={btnText}
    onClick={submit}
    disabled={disabled}
    boxStyle={[styles.box, btnStyle, disabled && styles.disabled]}
    btnTextStyle={styles.text}
  />
);

const styles = StyleSheet.create({
  box: { width: '100%', height: 48, borderRadius: 24, marginTop: 32 },
  disabled: { opacity: 0.5 },
  text: { fontSize: 17, fontWeight: '500' },
});
