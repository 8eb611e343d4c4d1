/*
 * Wraps the shared submit button in a compact pill style, with an outlined look by default and a
 * filled one if `isPrimary` is set.
 */
import { StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Button } from '@/common';

type PillButtonProps = { text: string; onClick: () => unknown; isPrimary?: boolean };

/** A small rounded button below a row. */
export const PillButton = ({ text, onClick, isPrimary }: PillButtonProps) => (
  <Button.Submit
    text={text}
    onClick={onClick}
    boxStyle={[styles.button, isPrimary && styles.primary]}
    btnTextStyle={[styles.text, isPrimary && styles.primaryText]}
  />
);

/**
 * `primary` and `primaryText` come after the base styles in the arrays, so they override only
 * colours. The radius of 30 is half the height of 60, which makes the ends round; change both
 * together.
 */
const styles = StyleSheet.create({
  button: {
    width: 'auto',
    minWidth: px2dp(160),
    height: px2dp(60),
    borderWidth: 1,
    borderColor: Colors.border2,
    borderRadius: px2dp(30),
    backgroundColor: Colors.fill1,
  },
  primary: { borderColor: Colors.primary4, backgroundColor: Colors.primary4 },
  text: { paddingHorizontal: px2dp(24), fontSize: px2dp(26), color: Colors.text5 },
  primaryText: { color: Colors.text1 },
});
