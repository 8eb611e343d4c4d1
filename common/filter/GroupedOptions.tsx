/*
 * Lets the user browse options by group in two scrolling columns, both built from the same Entry
 * rows. The opened group is local state, whereas the selected values belong to the caller. Tapping
 * a group therefore only changes what the right column lists, and tapping an option calls
 * onSelect, where the caller decides what becomes of the selection.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';

import { Section } from './Section';

type Value = string | number;
type GroupedOption = { name: string; val: Value; group?: string };
type GroupedOptionsProps = {
  title: string;
  options: readonly GroupedOption[];
  value: readonly Value[];
  onSelect: (option: GroupedOption) => void;
};

/**
 * The role also decides which state is announced: a tab is selected, a radio button is checked.
 */
type EntryProps = { name: string; isSelected: boolean; role: 'tab' | 'radio'; onPress: () => void };

const Entry = ({ name, isSelected, role, onPress }: EntryProps) => (
  <Touchable
    accessibilityRole={role}
    {...(role === 'tab' ? { 'aria-selected': isSelected } : { 'aria-checked': isSelected })}
    onPress={onPress}
    style={styles.entry}
  >
    <Text numberOfLines={1} style={[styles.name, isSelected && styles.selected]}>
      {name}
    </Text>
  </Touchable>
);

/**
 * A filter section with options in groups: the groups are on the left, the options of the selected group on the right.
 */
export function GroupedOptions({ title, options, value, onSelect }: GroupedOptionsProps) {
  // A Set keeps the order of first appearance, so options in groups A, B, A give the columns A, B.
  const groups = [...new Set(options.map(({ group = '' }) => group))];
  const [openedGroup, setOpenedGroup] = useState<string>();
  // A group that the user has tapped wins. Before that, the group of the first selected option is
  // opened, and without a selection the first group: if only an option of B is selected, B is open
  // at the start.
  const currentGroup = openedGroup ?? options.find(({ val }) => value.includes(val))?.group ?? groups[0];
  // The key on the right column remounts it for another group, so its scroll position starts at
  // the top again. nestedScrollEnabled lets both columns scroll on Android inside the scrolling
  // sheet.
  return (
    <Section title={title}>
      <View style={styles.columns}>
        <ScrollView nestedScrollEnabled style={styles.groups}>
          {groups.map((group) => (
            <Entry
              key={group}
              name={group}
              role="tab"
              isSelected={group === currentGroup}
              onPress={() => setOpenedGroup(group)}
            />
          ))}
        </ScrollView>
        <ScrollView key={currentGroup} nestedScrollEnabled style={styles.options}>
          {options
            .filter(({ group }) => group === currentGroup)
            .map((option) => (
              <Entry
                key={option.val}
                name={option.name}
                role="radio"
                isSelected={value.includes(option.val)}
                onPress={() => onSelect(option)}
              />
            ))}
        </ScrollView>
      </View>
    </Section>
  );
}

/**
 * The fixed height of the columns bounds both scroll views. Without it they would have no limit to
 * scroll within.
 */
const styles = StyleSheet.create({
  columns: { height: px2dp(400), flexDirection: 'row', marginHorizontal: px2dp(10) },
  groups: { flex: 2, backgroundColor: Colors.fill4 },
  options: { flex: 3 },
  entry: { height: px2dp(80), justifyContent: 'center', paddingHorizontal: px2dp(24) },
  name: { fontSize: px2dp(28), color: Colors.text5 },
  selected: { color: Colors.primary4 },
});
