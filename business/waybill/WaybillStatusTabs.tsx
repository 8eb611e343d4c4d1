import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';

import { waybillStates } from './codes';

export type WaybillCounts = Partial<
  Record<'total' | 'noWaybill' | 'waitLoading' | 'transport' | 'delivered' | 'finish' | 'invalid', number>
>;
/** One state's code, or an empty text for all waybills. */
export type WaybillStatus = number | '';

type Tab = [status: WaybillStatus, count: keyof WaybillCounts, color: string];
const tabs: Tab[] = [
  ['', 'total', Colors.primary4],
  [0, 'noWaybill', '#FFA800'],
  [1, 'waitLoading', '#FA642A'],
  [2, 'transport', '#517AFD'],
  [3, 'delivered', '#39BEA4'],
  [4, 'finish', '#10B809'],
  [5, 'invalid', Colors.border2],
];

type WaybillStatusTabsProps = {
  /** What the list's newest reply counts; without it the tabs show their names alone. */
  listData?: WaybillCounts | null;
  /** The chosen tab; the list's screen keeps it. */
  status: WaybillStatus;
  changeStatus: (status: WaybillStatus) => unknown;
  style?: StyleProp<ViewStyle>;
};

/** How many waybills are in each state, above their list; a tap narrows the list to one state. */
export const WaybillStatusTabs = ({ listData, status: chosen, changeStatus, style }: WaybillStatusTabsProps) => (
  <View style={[styles.bar, style]}>
    <ScrollView
      horizontal
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.tabs}
    >
      {tabs.map(([status, count, color]) => {
        const isChosen = status === chosen;
        const name = status === '' ? '全部运单' : waybillStates[status]?.name;
        return (
          <Touchable
            key={status}
            accessibilityRole="tab"
            aria-selected={isChosen}
            onPress={() => changeStatus(status)}
            style={[styles.tab, isChosen && styles.chosen]}
          >
            <Text style={[styles.count, isChosen && styles.chosenText]}>{listData?.[count] ?? ' '}</Text>
            <View style={styles.line}>
              <View style={[styles.mark, { backgroundColor: color }]} />
              <Text style={[styles.name, isChosen && styles.chosenText]}>{name}</Text>
            </View>
          </Touchable>
        );
      })}
    </ScrollView>
  </View>
);

const styles = StyleSheet.create({
  bar: { backgroundColor: Colors.fill1 },
  tabs: { paddingHorizontal: px2dp(16), paddingVertical: px2dp(12), gap: px2dp(8) },
  tab: {
    alignItems: 'center',
    paddingHorizontal: px2dp(16),
    paddingVertical: px2dp(12),
    borderRadius: px2dp(12),
  },
  chosen: { backgroundColor: Colors.primary1 },
  count: { fontSize: px2dp(36), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
  line: { flexDirection: 'row', alignItems: 'center', gap: px2dp(8) },
  mark: { width: px2dp(6), height: px2dp(22), borderRadius: px2dp(3) },
  name: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text4 },
  chosenText: { color: Colors.primary4 },
});
