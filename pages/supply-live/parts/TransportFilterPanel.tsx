/*
 * Lets the user narrow the vehicles on the map by source or by status, and reports how many have a
 * position. The only state kept here is which tab is open: the filter values, the selection and
 * the loaded lists come from the parent. Ticking sources changes nothing on the map until 提交 is
 * pressed, whereas tapping a status applies it at once. Both ways end in `applyFilter`, which
 * passes on the status before it submits.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { MapFilterBar, MapLoadFailed, openVehiclesWithoutPosition } from '@/business/tracking';
import { Button, LoadFailed, Text, Touchable } from '@/common';
import { Tiles } from '@/common/picking/Tiles';
import { Picture } from '@/images';

import type { LiveSource, LiveVehicle, LoadFailures } from '../useLiveTransport';

import { LiveSourceCard } from './LiveSourceCard';

type TransportFilterPanelProps = {
  /**
   * Tells "not loaded yet" from "loaded, but no vehicles". The counts stay hidden until it is
   * true, so that zeros are not shown too early.
   */
  areVehiclesFetched: boolean;
  carList: LiveVehicle[];
  carListNoAddress: LiveVehicle[];
  /**
   * Each source carries its own tick in `siCheck`, which may differ from what the map shows until
   * the selection is submitted.
   */
  sourceList: LiveSource[];
  /** The map shows only vehicles with this status. */
  type: number | null;
  /** Whether the map only shows vehicles for the selected sources. */
  isLimitedToSources: boolean;
  /**
   * Vehicles and sources fail separately, so one part of the panel can show an error while the
   * other still works.
   */
  failures: LoadFailures;
  retry: () => Promise<unknown>;
  /** Updates the page's filter. Called before `submit`. */
  onChange: (key: 'status' | 'type', value: number | null) => unknown;
  toggleSource: (source: LiveSource) => unknown;
  /** Discards a selection that was not submitted. */
  discardSelection: () => unknown;
  reset: () => unknown;
  submit: () => unknown;
};

/**
 * These strings are both the tab keys and the visible labels. A renamed tab must also be changed
 * in `tabs` and in the comparison that picks the content.
 */
type TabName = '所属货源' | '车辆状态';
const statusOptions = [
  { code: null, name: '全部' },
  { code: 1, name: '未装货' },
  { code: 2, name: '运输中' },
];

type VehicleCountsProps = Pick<TransportFilterPanelProps, 'carList' | 'carListNoAddress'>;
/**
 * The whole row is one button. It opens the list of vehicles without a position, also when that
 * list is empty.
 */
const VehicleCounts = ({ carList, carListNoAddress }: VehicleCountsProps) => (
  <Touchable
    accessibilityRole="button"
    onPress={() => openVehiclesWithoutPosition(carListNoAddress)}
    style={styles.counts}
  >
    <Text style={styles.text}>{`正常定位:${carList.length}辆`}</Text>
    <Text style={[styles.text, styles.fill]}>
      无定位:<Text style={styles.unlocatedCount}>{carListNoAddress.length}</Text>辆
    </Text>
    <Picture name="iconRightGray02" size={px2dp(24)} />
  </Touchable>
);

/** The filter at the top of the map, by source and vehicle status, with the number of vehicles. */
export function TransportFilterPanel(allProps: TransportFilterPanelProps) {
  const { areVehiclesFetched, carList, carListNoAddress, sourceList, failures, retry, ...props } = allProps;
  const [expandedTab, setExpandedTab] = useState<TabName>();
  // A `type` that matches no option falls back to 全部. The result is always an element of
  // `statusOptions` itself, which the tiles rely on when they compare options by identity.
  const selectedStatus = statusOptions.find(({ code }) => code === props.type) ?? statusOptions[0];

  // The default applies only to undefined, not to null. While 运输中 (2) is active, a tap on 全部
  // passes null and clears the status, whereas 提交 passes nothing and keeps 2.
  function applyFilter(code = selectedStatus.code) {
    // Closes the tab directly and not through `switchTab`, which would discard the ticked sources
    // just before they are submitted.
    setExpandedTab(undefined);
    props.onChange('status', null);
    props.onChange('type', code);
    return props.submit();
  }
  /** Opens or closes a tab. Discards changes that were not submitted, so that the selection matches the map again. */
  function switchTab(tab?: TabName) {
    // Moving from the sources to the statuses also drops ticks that were not submitted, so they
    // are gone before a status is tapped.
    props.discardSelection();
    setExpandedTab(tab);
  }
  function reset() {
    setExpandedTab(undefined);
    return props.reset();
  }

  // A failed vehicle request takes precedence over the counts, so old numbers are not shown beside
  // the error. For sources it is the other way round: a list that is already there stays visible,
  // and the error appears only when the list is empty. 全部 has the code null, so it does not
  // highlight its tab.
  return (
    <MapFilterBar
      tabs={[
        // Always show the tab's own name, not the selected sources. `selectedName` only highlights the tab while the
        // map is limited to some sources.
        {
          key: '所属货源',
          name: '所属货源',
          selectedName: props.isLimitedToSources ? '所属货源' : undefined,
        },
        { key: '车辆状态', name: '车辆状态', selectedName: selectedStatus.code ? selectedStatus.name : undefined },
      ]}
      expandedTab={expandedTab}
      onTabChange={switchTab}
      isLoaded={areVehiclesFetched}
      locatedCount={carList.length}
      carListNoAddress={carListNoAddress}
      onRetry={failures.vehiclesFailed ? retry : undefined}
    >
      <View style={styles.panel}>
        {failures.vehiclesFailed ? (
          <MapLoadFailed onRetry={retry} reason={failures.vehiclesFailureReason} />
        ) : areVehiclesFetched ? (
          <VehicleCounts carList={carList} carListNoAddress={carListNoAddress} />
        ) : null}
        {expandedTab === '车辆状态' ? (
          <View style={styles.statuses}>
            <Tiles
              isSingleChoice
              options={statusOptions}
              isSelected={(status) => status === selectedStatus}
              onPress={({ code }) => applyFilter(code)}
            />
          </View>
        ) : (
          <>
            <ScrollView style={styles.sources}>
              {sourceList.length ? (
                sourceList.map((source) => (
                  <LiveSourceCard key={source.id} source={source} onClick={() => props.toggleSource(source)} />
                ))
              ) : failures.sourcesFailed ? (
                <LoadFailed reason={failures.sourcesFailureReason} onRetry={retry} />
              ) : (
                <Text style={styles.empty}>暂无货源</Text>
              )}
            </ScrollView>
            <View style={styles.buttons}>
              <Button.Submit
                text="重置"
                onClick={reset}
                boxStyle={[styles.button, styles.resetButton]}
                btnTextStyle={styles.resetText}
              />
              <Button.Submit text="提交" onClick={() => applyFilter()} boxStyle={styles.button} />
            </View>
          </>
        )}
      </View>
    </MapFilterBar>
  );
}

/**
 * The limited height makes a long list of sources scroll within the panel, which keeps 重置 and 提交
 * below it in view.
 */
const styles = StyleSheet.create({
  resetText: { color: Colors.primary4 },
  panel: { padding: px2dp(24), backgroundColor: Colors.fill1 },
  counts: {
    height: px2dp(72),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(32),
    paddingHorizontal: px2dp(20),
    borderRadius: px2dp(8),
    backgroundColor: Colors.fill4,
  },
  fill: { flex: 1 },
  text: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text5 },
  unlocatedCount: { color: Colors.danger4 },
  statuses: { marginTop: px2dp(24) },
  sources: { maxHeight: px2dp(770), marginTop: px2dp(8) },
  empty: { paddingVertical: px2dp(80), fontSize: px2dp(28), color: Colors.text3, textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: px2dp(20), marginTop: px2dp(20) },
  button: { flex: 1, width: undefined, height: px2dp(80), borderRadius: px2dp(40) },
  resetButton: { backgroundColor: Colors.primary1 },
});
