import type { Ref } from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextInput as PlainTextInput,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { iconAssets, Picture, type PictureSource } from '@/images';

import { TextInput } from '../base/TextInput';
import { Touchable } from '../base/Touchable';

type SearchFieldProps = Omit<TextInputProps, 'style'> & {
  ref?: Ref<PlainTextInput>;
  value: string;
  /** Called when the user taps the clear button on the right. The button is only shown if there is a handler. */
  onClear?: () => void;
  icon?: PictureSource | null;
  style?: StyleProp<ViewStyle>;
  inputStyle?: TextInputProps['style'];
};

/** The rounded field that all searches use: a search icon, the text, and a clear button. */
export const SearchField = ({
  value,
  onClear,
  icon = iconAssets.iconSearchBlack,
  style,
  inputStyle,
  ...inputProps
}: SearchFieldProps) => (
  <View style={[styles.field, style]}>
    {icon ? <Picture source={icon} size={px2dp(32)} style={styles.icon} /> : null}
    <TextInput
      accessibilityLabel={inputProps.placeholder}
      placeholderTextColor={Colors.text3}
      returnKeyType="search"
      underlineColorAndroid="transparent"
      {...inputProps}
      value={value}
      style={[styles.input, inputStyle]}
    />
    {value && onClear ? (
      <Touchable accessibilityRole="button" accessibilityLabel="清空" onPress={onClear} style={styles.clear}>
        <Picture source={iconAssets.iconClearGray} size={px2dp(36)} />
      </Touchable>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  field: {
    flex: 1,
    height: px2dp(70),
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: px2dp(24),
    borderRadius: px2dp(35),
    backgroundColor: '#F8F8F8',
  },
  icon: { marginRight: px2dp(14) },
  input: { flex: 1, minWidth: 0, height: '100%', marginRight: px2dp(24), fontSize: px2dp(28), color: Colors.text6 },
  // Taller than the field, which isn't tall enough to tap easily.
  clear: {
    width: 44,
    height: 44,
    marginVertical: -4,
    marginLeft: -px2dp(24),
    alignItems: 'center',
    justifyContent: 'center',
  },
});
