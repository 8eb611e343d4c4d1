import { useEffect, useId, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { hideOverlay, sendDeviceEvent, showOverlay, tip, useDeviceEvent } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Picture } from '@/images';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';
import { useIsPageFocused } from '../page/useIsPageFocused';

export type DropdownOption<Value = string | undefined> = { key: string | number; label: string; value?: Value };

type DropdownFilterProps<Option> = {
  placeholder?: string;
  dataSource?: readonly Option[];
  value?: Option;
  onPress: (option: Option) => unknown;
  /** Called instead of opening the list if the options have not loaded yet. */
  load?: () => unknown;
  /** Called when the user taps outside the list. */
  close?: () => unknown;
};

/**
 * A filter in which the user selects one option. The options drop down over the list that they filter, and only one
 * filter is open at a time.
 */
export function DropdownFilter<Option extends DropdownOption<unknown>>(props: DropdownFilterProps<Option>) {
  const { placeholder = '请选择', dataSource = [], value, onPress, close } = props;
  const [instance] = useState({});
  const id = useId();
  const isOpenRef = useRef(false);
  const buttonRef = useRef<View>(null);

  function open() {
    if (!dataSource.length && props.load) {
      tip('正在加载选项，请稍后再点');
      return void props.load();
    }
    buttonRef.current?.measureInWindow((_x, y, _width, height) => {
      isOpenRef.current = true;
      showOverlay(
        <Options
          // Without a key, React would reuse the options of another filter that is still open, and `onClosed` would not
          // be called for the filter that closes.
          key={id}
          options={dataSource}
          selectedKey={value?.key}
          onSelect={(option) => {
            hideOverlay();
            onPress(option);
          }}
          onBackdropPress={() => {
            hideOverlay();
            close?.();
          }}
          onClosed={() => (isOpenRef.current = false)}
        />,
        { top: y + height },
      );
    });
  }

  useDeviceEvent('dropdownClick', (pressedInstance) => {
    if (pressedInstance !== instance) return;
    if (isOpenRef.current) hideOverlay();
    else open();
  });
  const isFocused = useIsPageFocused();
  // Close the options when the page closes or is covered. Buttons above the options can still be tapped, and may open
  // another page.
  useEffect(() => () => void (isOpenRef.current && hideOverlay()), [isFocused]);

  return (
    <View ref={buttonRef} collapsable={false} style={styles.box}>
      <Touchable
        accessibilityRole="button"
        onPress={() => sendDeviceEvent('dropdownClick', instance)}
        style={styles.button}
      >
        <Text numberOfLines={1} style={[styles.text, value && styles.active]}>
          {value?.label ?? placeholder}
        </Text>
        <Picture name={value ? 'iconDownBlue' : 'iconDownGray'} size={px2dp(24)} />
      </Touchable>
    </View>
  );
}

type OptionsProps<Option> = {
  options: readonly Option[];
  selectedKey?: string | number;
  onSelect: (option: Option) => unknown;
  onBackdropPress: () => unknown;
  /** Called when the options have closed for any reason. */
  onClosed: () => void;
};

function Options<Option extends DropdownOption<unknown>>({
  options,
  selectedKey,
  onClosed,
  ...handlers
}: OptionsProps<Option>) {
  const onClosedRef = useRef(onClosed);
  useEffect(() => () => onClosedRef.current(), []);
  return (
    <Touchable accessible={false} activeOpacity={1} onPress={handlers.onBackdropPress} style={styles.backdrop}>
      <ScrollView style={styles.panel}>
        {options.map((option) => (
          <Touchable
            key={option.key}
            accessibilityRole="menuitem"
            aria-selected={option.key === selectedKey}
            onPress={() => handlers.onSelect(option)}
            style={styles.option}
          >
            <Text style={[styles.text, option.key === selectedKey && styles.active]}>{option.label}</Text>
            {option.key === selectedKey ? <Picture name="iconTickCoffee" size={px2dp(32)} /> : null}
          </Touchable>
        ))}
      </ScrollView>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  box: { flex: 1 },
  button: { height: px2dp(88), flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: px2dp(8) },
  text: { flexShrink: 1, fontSize: px2dp(28), color: Colors.text5 },
  active: { color: Colors.primary4 },
  backdrop: { flex: 1, backgroundColor: 'rgba(0,0,0,0.6)' },
  panel: {
    flexGrow: 0,
    borderBottomLeftRadius: px2dp(20),
    borderBottomRightRadius: px2dp(20),
    backgroundColor: Colors.fill1,
  },
  option: {
    height: px2dp(87),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: px2dp(32),
  },
});
