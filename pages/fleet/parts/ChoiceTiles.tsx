import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

type ChoiceTilesProps<Option> = {
  title: string;
  required?: boolean;
  note?: string;
  several?: boolean;
  options: readonly Option[];
  isChosen: (option: Option) => boolean;
  onTap: (option: Option) => void;
  /** After the options. */
  children?: ReactNode;
};

/** Options in tiles, three to a row; the chosen ones have a tick in their corner. */
export const ChoiceTiles = <Option extends { name: string }>({
  title,
  options,
  ...props
}: ChoiceTilesProps<Option>) => (
  <View style={styles.section}>
    <Text style={styles.title}>
      {title}
      {props.required ? <Text style={styles.note}>*</Text> : null}
      {props.note ? <Text style={styles.note}>{props.note}</Text> : null}
    </Text>
    <View style={styles.tiles}>
      {options.map((option) => {
        const isChosen = props.isChosen(option);
        return (
          <Touchable
            key={option.name}
            accessibilityRole={props.several ? 'checkbox' : 'radio'}
            aria-checked={isChosen}
            onPress={() => props.onTap(option)}
            style={[styles.tile, isChosen && styles.chosen]}
          >
            <Text numberOfLines={1} style={[styles.name, isChosen && styles.chosenName]}>
              {option.name}
            </Text>
            <View style={[styles.corner, isChosen && styles.chosenCorner]}>
              {isChosen ? <Picture name="iconTickBlue" color={Colors.text1} size={px2dp(20)} /> : null}
            </View>
          </Touchable>
        );
      })}
      {props.children}
    </View>
  </View>
);

const styles = StyleSheet.create({
  section: { marginBottom: px2dp(20), padding: px2dp(32), backgroundColor: Colors.fill1 },
  title: { fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.text6 },
  note: { fontSize: px2dp(26), fontWeight: 'normal', color: Colors.danger4 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: px2dp(16), marginTop: px2dp(20) },
  tile: {
    // A phone adds up what fills a row exactly to a little more than the row.
    width: px2dp(217),
    height: px2dp(76),
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: px2dp(12),
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: Colors.fill4,
    borderRadius: px2dp(8),
    backgroundColor: Colors.fill4,
  },
  chosen: { borderColor: Colors.primary4, backgroundColor: Colors.primary1 },
  name: { fontSize: px2dp(28), color: Colors.text4 },
  chosenName: { color: Colors.primary4 },
  corner: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: px2dp(32),
    height: px2dp(26),
    alignItems: 'center',
    justifyContent: 'center',
    borderTopLeftRadius: px2dp(12),
    backgroundColor: '#E6E6E6',
  },
  chosenCorner: { backgroundColor: Colors.primary4 },
});
