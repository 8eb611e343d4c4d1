/*
 * Renders a row of filter tabs over a map and, below it, one of several contents: the open filter,
 * a retry button or the vehicle counts. It keeps no state of its own: the page passes in the open
 * tab, and each press is reported through `onTabChange`, with a key to open and without one to
 * close. The mask, the back key and a second press on the open tab all close through that same
 * callback.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { useBackKeyWhile } from '@/app/host';
import { goTo } from '@/app/navigation';
import { Colors, px2dp, viewShadow } from '@/app/theme';
import { RetryButton, Text, Touchable } from '@/common';
import { Picture } from '@/images';

type UnlocatedVehicle = { carNo?: string };
type MapFilterBarProps<Key extends string> = {
  /** `selectedName` is the name of the selected option, which replaces the name of the tab. */
  tabs: readonly { key: Key; name: string; selectedName?: string }[];
  /**
   * Undefined while every filter is closed. The page has to update it after `onTabChange`, or the
   * bar does not change.
   */
  expandedTab?: Key;
  onTabChange: (key?: Key) => unknown;
  /** Whether the list of vehicles has loaded at least once. Until then, the number of vehicles is unknown. */
  isLoaded: boolean;
  locatedCount: number;
  carListNoAddress: readonly UnlocatedVehicle[];
  /** Set if the list of vehicles could not be loaded: shows a button to try again instead of the numbers. */
  onRetry?: () => unknown;
  /** Shown below the open tab. */
  children?: ReactNode;
};

/**
 * Spreads the read-only list into a new array, so the opened page gets its own array, though the
 * vehicle objects in it are shared.
 */
export const openVehiclesWithoutPosition = (carListNoAddress: readonly UnlocatedVehicle[]) =>
  goTo('CarManagerCarNoPosition', { carListNoAddress: [...carListNoAddress] });

/** The bar over a map: the filters for its vehicles and, while no filter is open, the number of vehicles. */
export function MapFilterBar<Key extends string>({
  tabs,
  expandedTab,
  onTabChange,
  children,
  ...props
}: MapFilterBarProps<Key>) {
  const { locatedCount, carListNoAddress } = props;
  // While a filter is open, the back key closes it instead of leaving the page.
  useBackKeyWhile(Boolean(expandedTab), () => onTabChange());
  // The mask is rendered before the bar, so the bar lies above it and its tabs can still be
  // pressed to switch filters. Below the bar the order of the checks matters: an open filter hides
  // everything else, and `onRetry` wins over the counts even if an earlier load succeeded. Before
  // the first load nothing is shown, since a count of 0 would look like a real result. `box-none`
  // lets touches between the tags reach the map.
  return (
    <>
      {expandedTab ? <Pressable accessibilityLabel="关闭" onPress={() => onTabChange()} style={styles.mask} /> : null}
      <View accessibilityRole="tablist" style={styles.bar}>
        {tabs.map(({ key, name, selectedName }) => {
          // A tab is highlighted while it is open and also when closed with an option selected, so
          // active filters remain visible. An empty `selectedName` counts as no selection, and the
          // tab then shows its own name.
          const isActive = expandedTab === key || Boolean(selectedName);
          return (
            <Touchable
              key={key}
              accessibilityRole="tab"
              aria-selected={expandedTab === key}
              onPress={() => onTabChange(expandedTab === key ? undefined : key)}
              style={styles.tab}
            >
              <Text numberOfLines={1} style={[styles.tabText, isActive && styles.blueText]}>
                {selectedName || name}
              </Text>
              <Picture
                name={expandedTab === key ? 'iconTop' : 'iconBottom'}
                color={isActive ? Colors.primary4 : Colors.text3}
                size={px2dp(24)}
              />
            </Touchable>
          );
        })}
      </View>
      {expandedTab ? (
        children
      ) : props.onRetry ? (
        <View pointerEvents="box-none" style={styles.tags}>
          <View style={styles.tag}>
            <Text style={styles.text}>车辆加载失败，</Text>
            <RetryButton onRetry={props.onRetry} />
          </View>
        </View>
      ) : !props.isLoaded ? null : (
        <View pointerEvents="box-none" style={styles.tags}>
          <View style={styles.tag}>
            <Text style={styles.text}>
              正常定位:<Text style={[styles.blueText, styles.bold]}>{locatedCount}</Text>辆
            </Text>
          </View>
          <Touchable
            accessibilityRole="button"
            onPress={() => openVehiclesWithoutPosition(carListNoAddress)}
            style={styles.tag}
          >
            <Text style={styles.text}>
              无定位:<Text style={styles.unlocated}>{carListNoAddress.length}</Text>辆
            </Text>
            <Picture name="iconRightGray02" size={px2dp(22)} />
          </Touchable>
        </View>
      )}
    </>
  );
}

/**
 * `mask` covers the whole parent, while `tab` shares the width equally and `tabText` may shrink,
 * so a long option name is cut off instead of pushing the arrow out.
 */
const styles = StyleSheet.create({
  mask: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.2)' },
  bar: { flexDirection: 'row', height: px2dp(88), backgroundColor: Colors.fill1 },
  tab: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: px2dp(8) },
  tabText: { flexShrink: 1, fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text5 },
  blueText: { color: Colors.primary4 },
  bold: { fontWeight: 'bold' },
  text: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text5 },
  unlocated: { color: Colors.danger4 },
  tags: { flexDirection: 'row', gap: px2dp(16), padding: px2dp(20) },
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: px2dp(18),
    paddingVertical: px2dp(10),
    borderRadius: px2dp(8),
    backgroundColor: Colors.fill1,
    ...viewShadow,
  },
});
