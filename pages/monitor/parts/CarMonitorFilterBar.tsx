/*
 * Holds the chosen filter values and the open tab, and reports each change to the parent, which
 * gets the values through `onChange` and passes in the vehicle lists. State and kind are picked
 * from tiles inside the bar's dropdown, while the region comes from a separate address picker.
 * Both ways end in `changeFilter`, which stores the choice, closes the open tab and notifies the
 * parent.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { MapFilterBar } from '@/business/tracking';
import { bizComponents, Text } from '@/common';
import { Tiles } from '@/common/picking/Tiles';

import type { MonitoredVehicle } from '../monitored';
import type { MapFilter } from '../useFleetOnMap';

type CarMonitorFilterBarProps = {
  isLoaded: boolean;
  /** Vehicles with a known position. `carListNoAddress` contains the others. */
  carList: readonly MonitoredVehicle[];
  /**
   * Not read here: it reaches `MapFilterBar` through `barProps`, together with `isLoaded` and
   * `onRetry`.
   */
  carListNoAddress: readonly MonitoredVehicle[];
  /** Only set if the vehicles did not load. */
  onRetry?: () => unknown;
  /** Called for each of the three filters after every change. */
  onChange: <Key extends keyof MapFilter>(key: Key, value: MapFilter[Key]) => unknown;
};

/**
 * The keys must match those of `MapFilter`, because the open tab's key selects the list. A null
 * code means no restriction, so choosing 全部 also clears the name shown on the tab.
 */
const options = {
  status: [
    { name: '全部', code: null },
    { name: '停驶', code: 0 },
    { name: '行驶', code: 1 },
  ],
  type: [
    { name: '全部', code: null },
    { name: '牵引车', code: 1 },
    { name: '整车', code: 3 },
  ],
};
const tabNames: Record<keyof MapFilter, string> = { status: '车辆状态', type: '车辆类型', code: '区域查车' };
/**
 * Sets the order of the tabs and of the `onChange` calls.
 */
const filterKeys = ['status', 'type', 'code'] as const;
const emptyFilter: MapFilter = { status: null, type: null, code: null };

/** The filter above the fleet's map: by state, kind and region. */
export function CarMonitorFilterBar({ carList, onChange, ...barProps }: CarMonitorFilterBarProps) {
  const [filter, setFilter] = useState(emptyFilter);
  // Kept apart from `filter`, which holds only the region's code; there is no option list here to
  // look the name up in.
  const [regionName, setRegionName] = useState('');
  const [expandedTab, setExpandedTab] = useState<keyof MapFilter>();

  function changeFilter(changes: Partial<MapFilter>) {
    // `setFilter` does not change `filter` until the next render, so the merged object is built
    // first and used for the callbacks too.
    const newFilter = { ...filter, ...changes };
    setFilter(newFilter);
    setExpandedTab(undefined);
    // Picking 行驶 on a fresh filter calls `onChange` with status 1, then type null, then code null.
    filterKeys.forEach((key) => onChange(key, newFilter[key]));
  }
  const getSelectedName = (key: keyof MapFilter) => {
    // Compares with null because 停驶 has the code 0, which a truthiness test would treat as no
    // selection.
    if (filter[key] === null) return undefined;
    return key === 'code' ? regionName : options[key].find(({ code }) => code === filter[key])?.name;
  };
  return (
    <>
      <MapFilterBar
        tabs={filterKeys.map((key) => ({ key, name: tabNames[key], selectedName: getSelectedName(key) }))}
        expandedTab={expandedTab}
        onTabChange={setExpandedTab}
        locatedCount={carList.length}
        {...barProps}
      >
        {expandedTab && expandedTab !== 'code' ? (
          <View style={styles.dropdown}>
            {barProps.isLoaded ? <Text style={styles.total}>{`车辆总计:${carList.length}辆`}</Text> : null}
            <Tiles
              isSingleChoice
              options={options[expandedTab]}
              isSelected={({ code }) => code === filter[expandedTab]}
              onPress={({ code }) => changeFilter({ [expandedTab]: code })}
            />
          </View>
        ) : null}
      </MapFilterBar>
      {expandedTab === 'code' ? (
        <bizComponents.Address
          visible
          level={3}
          yn
          isCompleteCheck={false}
          changeVisible={() => setExpandedTab(undefined)}
          getAdressData={({ list }) => {
            // The user can leave lower levels empty, so the deepest level with a selection counts.
            const firstEmptyIndex = list.findIndex(({ id }) => !id);
            // With two levels chosen and the third empty, the index is 2 and the second level is
            // taken. If the first level is empty, the slice is empty and the result is undefined,
            // which resets the region to null below.
            const deepestRegion = (firstEmptyIndex < 0 ? list : list.slice(0, firstEmptyIndex)).at(-1);
            setRegionName(deepestRegion?.name ?? '');
            changeFilter({ code: deepestRegion?.id ?? null });
          }}
        />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  dropdown: { gap: px2dp(24), padding: px2dp(24), backgroundColor: Colors.fill1 },
  total: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text4 },
});
