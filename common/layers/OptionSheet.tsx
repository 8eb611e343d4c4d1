import { useState } from 'react';
import { FlatList, PixelRatio, StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Picture } from '@/images';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';

import { BottomSheet, type BottomSheetProps } from './BottomSheet';
import { SheetHead } from './SheetHead';

type Key = string | number;

type OptionSheetProps<Option> = Pick<BottomSheetProps, 'visible' | 'onClose' | 'title' | 'height'> & {
  options: readonly Option[];
  /** What a row says and what tells it apart. */
  textOf: (option: Option) => string;
  keyOf: (option: Option) => Key;
  /** The key of the chosen option, or the keys of several. */
  selected?: Key | readonly Key[] | null;
} & (
    | { several?: false; /** The user took one; the sheet closes itself. */ onSelect: (option: Option) => unknown }
    | { several: true; /** The user confirmed; the sheet closes itself. */ onSelect: (options: Option[]) => unknown }
  );

type OptionsProps<Option> = Pick<OptionSheetProps<Option>, 'options' | 'textOf' | 'keyOf' | 'onClose'> & {
  title?: string;
  several?: boolean;
  first: Key[];
  onChosen: (options: Option[]) => unknown;
};

function Options<Option>({ options, textOf, keyOf, several, first, ...props }: OptionsProps<Option>) {
  const [chosen, setChosen] = useState(first);

  function close(taken: Option[]) {
    props.onClose();
    return props.onChosen(taken);
  }
  function take(option: Option) {
    const key = keyOf(option);
    if (!several) return close([option]);
    setChosen(chosen.includes(key) ? chosen.filter((other) => other !== key) : [...chosen, key]);
  }
  const confirm = { onClick: () => close(options.filter((option) => chosen.includes(keyOf(option)))) };

  return (
    <>
      <SheetHead title={props.title} onClose={props.onClose} confirm={several && confirm} />
      <FlatList
        data={options}
        keyExtractor={(option) => String(keyOf(option))}
        renderItem={({ item }) => {
          const isChosen = chosen.includes(keyOf(item));
          return (
            <Touchable
              accessibilityRole={several ? 'checkbox' : 'radio'}
              aria-checked={isChosen}
              onPress={() => take(item)}
              style={styles.row}
            >
              <Text style={[styles.text, isChosen && styles.chosen]}>{textOf(item)}</Text>
              {isChosen ? <Picture name="iconTickBlue" size={px2dp(36)} /> : null}
            </Touchable>
          );
        }}
      />
    </>
  );
}

/** Rows to choose from, the chosen ones with a tick: one, which closes the sheet, or several, which are confirmed. */
export const OptionSheet = <Option,>({ visible, height, selected, ...props }: OptionSheetProps<Option>) => (
  <BottomSheet visible={visible} height={height} onClose={props.onClose}>
    {/* Made anew for each opening, so that a choice which was not confirmed is forgotten. */}
    <Options
      title={props.title}
      options={props.options}
      textOf={props.textOf}
      keyOf={props.keyOf}
      several={props.several}
      first={[selected ?? []].flat() as Key[]}
      onClose={props.onClose}
      onChosen={(taken) => (props.several ? props.onSelect(taken) : props.onSelect(taken[0]))}
    />
  </BottomSheet>
);

const styles = StyleSheet.create({
  row: {
    minHeight: Math.max(44, px2dp(96)),
    paddingHorizontal: px2dp(32),
    paddingVertical: px2dp(26),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderTopWidth: 1 / PixelRatio.get(),
    borderTopColor: Colors.border1,
  },
  text: { flex: 1, marginRight: px2dp(24), fontSize: px2dp(30), lineHeight: px2dp(42) },
  chosen: { color: Colors.primary4 },
});
