import { type Ref, useState } from 'react';
import { type StyleProp, StyleSheet, type TextInputProps, type TextStyle, View, type ViewStyle } from 'react-native';

import { useHandle } from '@/app/host';
import { mainBgColorWhite, px2dp } from '@/app/theme';
import type { PictureSource } from '@/images';

import { toSearchText } from '../base/numberInput';

import { SearchField } from './SearchField';
import { ToolbarButton } from './ToolbarButton';

/** The methods that a page can call on the search bar's ref. */
export type SearchBarHandle = {
  /** Empties the field without calling a handler. */
  clear(): void;
};

export type QVSearchBarProps = {
  ref?: Ref<SearchBarHandle>;
  placeholder?: string;
  maxLength?: number;
  keyboardType?: TextInputProps['keyboardType'];
  /** The initial text. Later changes are ignored, because the field stores its own text. */
  value?: string | null;
  defaultValue?: string | null;
  clearable?: boolean;
  showAction?: boolean;
  actionText?: string;
  actionStyle?: StyleProp<TextStyle>;
  btnStyle?: StyleProp<ViewStyle>;
  isBtnIcon?: boolean;
  btnStatus?: boolean;
  filterNumber?: number;
  isIcon?: boolean;
  icon?: PictureSource;
  autoFocus?: boolean;
  style?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<ViewStyle>;
  onChange?: (text: string) => unknown;
  /**
   * Called when the user presses the keyboard's search key. Use it if there is an action button, because `onSearch` is
   * then only called by that button.
   */
  onSubmit?: (text: string) => unknown;
  /** Called when the user taps the action button or, if there is no such button, leaves the field. */
  onSearch?: (text: string) => unknown;
  onClear?: () => unknown;
};

/** The search bar at the top of a list. Its action button often opens the filter. */
export function QVSearchBar({ ref, placeholder = '请输入', maxLength = 9999, ...props }: QVSearchBarProps) {
  const { clearable = true, showAction = false, actionText = '搜索', isIcon = true } = props;
  const [text, setText] = useState(props.value ?? props.defaultValue ?? '');
  useHandle(ref, { clear: () => setText('') });

  function changeText(newText: string) {
    setText(newText);
    props.onChange?.(toSearchText(newText));
  }
  function clear() {
    props.onClear?.();
    changeText('');
  }

  return (
    <View style={[styles.bar, props.style]}>
      <SearchField
        value={text}
        placeholder={placeholder}
        maxLength={maxLength}
        keyboardType={props.keyboardType}
        autoFocus={props.autoFocus}
        icon={isIcon ? props.icon : null}
        onChangeText={changeText}
        // Also called after a tap on the keyboard's search key, which blurs the field.
        onBlur={showAction ? undefined : () => props.onSearch?.(toSearchText(text))}
        onSubmitEditing={() => void props.onSubmit?.(toSearchText(text))}
        onClear={clearable ? clear : undefined}
        style={props.inputStyle}
      />
      {showAction ? (
        <ToolbarButton
          text={actionText}
          open={props.btnStatus}
          count={props.filterNumber}
          showsIndicator={props.isBtnIcon}
          onPress={() => props.onSearch?.(toSearchText(text))}
          style={props.btnStyle}
          textStyle={props.actionStyle}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    height: px2dp(95),
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: px2dp(24),
    backgroundColor: mainBgColorWhite,
  },
});
