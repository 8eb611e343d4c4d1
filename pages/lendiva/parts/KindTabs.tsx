/*
 * Draws one tab for each label and marks the one at `selectedIndex`, both visibly and for screen
 * readers. The parent owns the selection: a press passes the index to `onSelect`, and nothing
 * changes here until that index comes back as a prop.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';

/**
 * Labels double as React keys, so two equal labels would clash. Pressing the selected tab calls
 * `onSelect` again with the same index.
 */
type KindTabsProps = { labels: readonly string[]; selectedIndex: number; onSelect: (index: number) => unknown };

/** Switches between the lists of a page. */
export const KindTabs = ({ labels, selectedIndex, onSelect }: KindTabsProps) => (
  <View style={styles.row}>
    {labels.map((label, index) => (
      <Touchable
        key={label}
        accessibilityRole="tab"
        aria-selected={index === selectedIndex}
        onPress={() => onSelect(index)}
        style={[styles.tab, index === selectedIndex && styles.selectedTab]}
      >
        <Text style={[styles.text, index === selectedIndex && styles.selectedText]}>{label}</Text>
      </Touchable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: px2dp(20), padding: px2dp(24), backgroundColor: Colors.fill1 },
  tab: {
    flex: 1,
    height: px2dp(72),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill4,
  },
  selectedTab: { backgroundColor: Colors.primary1 },
  text: { fontSize: px2dp(30), color: Colors.text4 },
  selectedText: { fontWeight: 'bold', color: Colors.primary4 },
});
