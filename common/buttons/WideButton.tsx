import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { Colors, px2dp } from '@/app/theme';

import { Submit } from './Submit';
import type { Action } from './useGuardedPress';

type WideButtonProps = {
  text: string;
  onClick: Action;
  disabled?: boolean;
  /** `full` for the main action, `outlined` for a secondary action next to it, `pale` for an optional action. */
  variant?: 'full' | 'outlined' | 'pale';
  style?: StyleProp<ViewStyle>;
};

/** A rounded button as wide as the page, for submitting a form or answering a question. */
export const WideButton = ({ text, onClick, disabled, variant = 'full', style }: WideButtonProps) => (
  <Submit
    text={text}
    onClick={onClick}
    disabled={disabled}
    boxStyle={[styles.box, styles[variant], style, disabled && styles.disabled]}
    btnTextStyle={[styles.text, variant !== 'full' && styles.blue]}
  />
);

const styles = StyleSheet.create({
  // The radius keeps the ends round even if the minimum height applies.
  box: { width: '100%', height: Math.max(44, px2dp(96)), borderRadius: px2dp(96) },
  full: {},
  outlined: { backgroundColor: Colors.fill1, borderWidth: 1, borderColor: Colors.primary4 },
  pale: { backgroundColor: '#ECF3FE' },
  disabled: { opacity: 0.5 },
  text: { fontSize: px2dp(34), fontWeight: '500' },
  blue: { color: Colors.primary4 },
});
