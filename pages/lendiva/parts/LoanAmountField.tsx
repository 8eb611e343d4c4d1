/*
 * Shows a caption above a large centred input, with an edit icon over its right end. The parent
 * holds the text: what the user types goes through `cleanRequestedAmount` to `onChange` and
 * returns as `value`.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { cleanRequestedAmount } from '@/app/utils';
import { Text, TextInput } from '@/common';
import { Picture } from '@/images';

type LoanAmountFieldProps = {
  caption: string;
  /**
   * Only an empty string brings the default back on blur. The text "0" is not empty, so it stays.
   */
  value: string;
  /** The amount that is filled in again when the user leaves the field empty. */
  defaultAmount: string;
  onChange: (amount: string) => unknown;
};

/** The field for the amount to borrow, in large digits. */
export const LoanAmountField = ({ caption, value, defaultAmount, onChange }: LoanAmountFieldProps) => (
  <View style={styles.field}>
    <Text style={styles.caption}>{caption}</Text>
    <View style={styles.inputBox}>
      <TextInput
        accessibilityLabel={caption}
        value={value}
        keyboardType="decimal-pad"
        maxLength={12}
        onChangeText={(text) => onChange(cleanRequestedAmount(text))}
        onBlur={() => value || onChange(defaultAmount)}
        style={styles.input}
      />
      <Picture name="icon_edit_gray" size={px2dp(32)} style={styles.icon} />
    </View>
  </View>
);

/**
 * The icon lies over the input and takes 12 + 32 = 44 units from the right edge. The input's
 * padding of 60 keeps the digits clear of it, and being equal on both sides it keeps them centred.
 */
const styles = StyleSheet.create({
  field: { alignItems: 'center' },
  caption: { fontSize: px2dp(26), color: Colors.text4 },
  inputBox: { alignSelf: 'stretch', justifyContent: 'center' },
  input: {
    height: px2dp(110),
    paddingHorizontal: px2dp(60),
    fontSize: px2dp(72),
    fontWeight: 'bold',
    textAlign: 'center',
    color: Colors.text6,
  },
  icon: { position: 'absolute', right: px2dp(12) },
});
