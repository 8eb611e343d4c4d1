/*
 * Wraps the shared wide button with the login text and spacing as defaults.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { WideButton } from '@/common';

type LoginButtonProps = {
  submit: () => unknown;
  disabled?: boolean;
  btnText?: string;
  /**
   * Applied after the default style, so a marginTop given here replaces the 24.
   */
  btnStyle?: StyleProp<ViewStyle>;
};

/** The main button on the login and password pages. */
export const LoginButton = ({ submit, disabled = false, btnText = '登录', btnStyle }: LoginButtonProps) => (
  <WideButton text={btnText} onClick={submit} disabled={disabled} style={[styles.button, btnStyle]} />
);

const styles = StyleSheet.create({ button: { marginTop: 24 } });
