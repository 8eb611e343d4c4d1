/*
 * Stacks a picture, a message and one button, centred. The button is a `CashierButton`, so it gets
 * that component's busy state.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { px2dp } from '@/app/theme';
import { Text } from '@/common';
import { Picture, type PictureName } from '@/images';

import { CashierButton } from './CashierButton';

type CashierResultProps = {
  tipsLabel?: string;
  buttonLabel: string;
  /**
   * If this returns a promise, the button ignores further taps until the promise has settled.
   */
  onPress: () => unknown;
  /** The default picture means success. Use a different picture if something may have failed. */
  picture?: PictureName;
  /**
   * Applied after the width and margin set here, so it can override both.
   */
  buttonStyle?: StyleProp<ViewStyle>;
  buttonLabelStyle?: StyleProp<TextStyle>;
};

/** Shows the result of an operation, with a button to continue. */
export const CashierResult = ({ picture = 'iconBigSuccessGreen', tipsLabel, ...button }: CashierResultProps) => (
  <View style={styles.result}>
    <Picture name={picture} size={px2dp(160)} />
    <Text style={styles.text}>{tipsLabel}</Text>
    <CashierButton
      label={button.buttonLabel}
      onPress={button.onPress}
      style={[styles.button, button.buttonStyle]}
      labelStyle={button.buttonLabelStyle}
    />
  </View>
);

/**
 * The button needs its own width, because `alignItems: 'center'` would otherwise shrink it to its
 * label.
 */
const styles = StyleSheet.create({
  result: { alignItems: 'center', paddingTop: px2dp(140) },
  text: {
    marginTop: px2dp(36),
    paddingHorizontal: px2dp(60),
    fontSize: px2dp(38),
    lineHeight: px2dp(54),
    fontWeight: '500',
    color: '#111',
    textAlign: 'center',
  },
  button: { width: px2dp(420), marginTop: px2dp(80) },
});
