/*
 * Draws a row of equally wide tabs, one for each string, and highlights the one at the chosen
 * index. It keeps no state: a press only reports the index, and the highlight moves when the
 * parent passes a new `chosen`.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';

/**
 * The strings are also the React keys, so they must be unique. `chosen` counts from 0, and an
 * index outside the list highlights nothing.
 */
type KindSwitchProps = { kinds: readonly string[]; chosen: number; onChoose: (kind: number) => unknown };

/** Switches between the lists of a page. */
export const KindSwitch = ({ kinds, chosen, onChoose }: KindSwitchProps) => (
  <View style={styles.row}>
    {kinds.map((kind, index) => (
      <Touchable
        key={kind}
        accessibilityRole="tab"
        aria-selected={index === chosen}
        onPress={() => onChoose(index)}
        style={[styles.kind, index === chosen && styles.chosen]}
      >
        <Text style={[styles.text, index === chosen && styles.blue]}>{kind}</Text>
      </Touchable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: px2dp(20), padding: px2dp(24), backgroundColor: Colors.fill1 },
  kind: {
    flex: 1,
    height: px2dp(72),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill4,
  },
  chosen: { backgroundColor: Colors.primary1 },
  text: { fontSize: px2dp(30), color: Colors.text4 },
  blue: { fontWeight: 'bold', color: Colors.primary4 },
});
