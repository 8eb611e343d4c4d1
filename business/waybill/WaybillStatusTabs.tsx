import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';

import { waybillStates } from './codes';

export type WaybillCounts = Partial<
  Record<'total' | 'noWaybill' | 'waitLoading' | 'transport' | 'delivered' | 'finish' | 'invalid', number>
>;
/** The code of one state, or an empty string for all waybills. */
export type WaybillStatusFilter = number | '';

type Tab = [status: WaybillStatusFilter, countKey: keyof WaybillCounts, color?: string];
const tabs: Tab[] = [
  ['', 'total'],
  [0, 'noWaybill', '#FFA800'],
  [1, 'waitLoading', '#FA642A'],
  [2, 'transport', '#517AFD'],
  [3, 'delivered', '#39BEA4'],
  [4, 'finish', '#10B809'],
  [5, 'invalid', Colors.border2],
];

type WaybillStatusTabsProps = {
  /** The counts from the list's latest reply. If omitted, the tabs show only their names. */
  listData?: WaybillCounts | null;
  /** The selected tab. The page has to store it, and update it in `changeStatus`. */
  status: WaybillStatusFilter;
  changeStatus: (status: WaybillStatusFilter) => unknown;
  style?: StyleProp<ViewStyle>;
};

/** The tabs above a list, with the number of waybills in each state. A tap filters the list by this state. */
export const WaybillStatusTabs = ({
  listData,
  status: selectedStatus,
  changeStatus,
  style,
}: WaybillStatusTabsProps) => (
  <View style={[styles.bar, style]}>
    <ScrollView
      horizontal
      accessibilityRole="tablist"
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.tabs}
    >
      {tabs.map(([status, countKey, color]) => {
        const isSelected = status === selectedStatus;
        const name = status === '' ? '全部运单' : waybillStates[status]?.name;
        return (
          <Touchable
            key={status}
            accessibilityRole="tab"
            aria-selected={isSelected}
            onPress={() => changeStatus(status)}
            style={[styles.tab, isSelected && styles.selected]}
          >
            <View style={[styles.mark, { backgroundColor: color }]} />
            <Text style={[styles.name, isSelected && styles.selectedText]}>{name}</Text>
            <Text style={[styles.count, isSelected && styles.selectedText]}>{listData?.[countKey] ?? ' '}</Text>
          </Touchable>
        );
      })}
    </ScrollView>
  </View>
);

const styles = StyleSheet.create({
  bar: { backgroundColor: Colors.fill1 },
  tabs: { paddingHorizontal: px2dp(24), paddingVertical: px2dp(12), gap: px2dp(8) },
  tab: {
    alignItems: 'center',
    minWidth: px2dp(152),
    paddingHorizontal: px2dp(16),
    paddingVertical: px2dp(6),
    borderWidth: 1,
    borderColor: Colors.text2,
    borderRadius: px2dp(16),
  },
  selected: { borderColor: Colors.primary2, backgroundColor: Colors.primary1 },
  count: { fontSize: px2dp(36), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
  mark: {
    position: 'absolute',
    left: 0,
    top: px2dp(18),
    width: px2dp(7),
    height: px2dp(24),
    borderRadius: px2dp(10),
  },
  name: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text4 },
  selectedText: { color: Colors.primary4 },
});
