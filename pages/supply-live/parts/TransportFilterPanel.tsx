import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { MapFilterBar, MapFilterTiles, MapLoadFailed, openVehiclesWithoutPosition } from '@/business/tracking';
import { Button, LoadFailed, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import type { LiveSource, LiveVehicle, Lost } from '../useLiveTransport';

import { LiveSourceCard } from './LiveSourceCard';

type TransportFilterPanelProps = {
  isLoaded: boolean;
  carList: LiveVehicle[];
  carListNoAddress: LiveVehicle[];
  sourceList: LiveSource[];
  /** The map shows only vehicles with this status. */
  type: number | null;
  /** Whether the map only shows vehicles for the selected sources. */
  isNarrowed: boolean;
  lost: Lost;
  retry: () => Promise<unknown>;
  /** Updates the page's filter. Called before `submit`. */
  onChange: (key: 'status' | 'type', value: number | null) => unknown;
  select: (source: LiveSource) => unknown;
  /** Discards a selection that was not submitted. */
  drop: () => unknown;
  reset: () => unknown;
  submit: () => unknown;
};

type Name = '所属货源' | '车辆状态';
const states = [
  { code: null, name: '全部' },
  { code: 1, name: '未装货' },
  { code: 2, name: '运输中' },
];

type CountsProps = Pick<TransportFilterPanelProps, 'carList' | 'carListNoAddress'>;
const Counts = ({ carList, carListNoAddress }: CountsProps) => (
  <Touchable
    accessibilityRole="button"
    onPress={() => openVehiclesWithoutPosition(carListNoAddress)}
    style={styles.counts}
  >
    <Text style={styles.text}>{`正常定位:${carList.length}辆`}</Text>
    <Text style={[styles.text, styles.wide]}>
      无定位:<Text style={styles.unplaced}>{carListNoAddress.length}</Text>辆
    </Text>
    <Picture name="iconRightGray02" size={px2dp(24)} />
  </Touchable>
);

/** The filter at the top of the map, by source and vehicle status, with the number of vehicles. */
export function TransportFilterPanel(panel: TransportFilterPanelProps) {
  const { isLoaded, carList, carListNoAddress, sourceList, lost, retry, ...props } = panel;
  const [open, setOpen] = useState<Name>();
  const state = states.find(({ code }) => code === props.type) ?? states[0];

  function apply(code = state.code) {
    setOpen(undefined);
    props.onChange('status', null);
    props.onChange('type', code);
    return props.submit();
  }
  /** Opens or closes a tab. Discards changes that were not submitted, so that the selection matches the map again. */
  function turnTo(tab?: Name) {
    props.drop();
    setOpen(tab);
  }
  function reset() {
    setOpen(undefined);
    return props.reset();
  }

  return (
    <MapFilterBar
      tabs={[
        // Always show the tab's own name, not the selected sources. `selectedName` only highlights the tab while the
        // map is limited to some sources.
        {
          key: '所属货源',
          name: '所属货源',
          selectedName: props.isNarrowed ? '所属货源' : undefined,
        },
        { key: '车辆状态', name: '车辆状态', selectedName: state.code ? state.name : undefined },
      ]}
      openTab={open}
      onOpenTab={turnTo}
      isLoaded={isLoaded}
      locatedCount={carList.length}
      carListNoAddress={carListNoAddress}
      onRetry={lost.vehicles ? retry : undefined}
    >
      <View style={styles.drop}>
        {lost.vehicles ? (
          <MapLoadFailed onRetry={retry} reason={lost.vehiclesFailureReason} />
        ) : isLoaded ? (
          <Counts carList={carList} carListNoAddress={carListNoAddress} />
        ) : null}
        {open === '车辆状态' ? (
          <MapFilterTiles options={states} selectedCode={state.code} onSelect={apply} />
        ) : (
          <>
            <ScrollView style={styles.sources}>
              {sourceList.length ? (
                sourceList.map((source) => (
                  <LiveSourceCard key={source.id} source={source} onClick={() => props.select(source)} />
                ))
              ) : lost.sources ? (
                <LoadFailed reason={lost.failureReason} onRetry={retry} />
              ) : (
                <Text style={styles.none}>暂无货源</Text>
              )}
            </ScrollView>
            <View style={styles.keys}>
              <Button.Submit
                text="重置"
                onClick={reset}
                boxStyle={[styles.key, styles.reset]}
                btnTextStyle={styles.active}
              />
              <Button.Submit text="提交" onClick={() => apply()} boxStyle={styles.key} />
            </View>
          </>
        )}
      </View>
    </MapFilterBar>
  );
}

const styles = StyleSheet.create({
  active: { color: Colors.primary4 },
  drop: { padding: px2dp(24), backgroundColor: Colors.fill1 },
  counts: {
    height: px2dp(72),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(32),
    paddingHorizontal: px2dp(20),
    borderRadius: px2dp(8),
    backgroundColor: Colors.fill4,
  },
  wide: { flex: 1 },
  text: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text5 },
  unplaced: { color: Colors.danger4 },
  sources: { maxHeight: px2dp(770), marginTop: px2dp(8) },
  none: { paddingVertical: px2dp(80), fontSize: px2dp(28), color: Colors.text3, textAlign: 'center' },
  keys: { flexDirection: 'row', gap: px2dp(20), marginTop: px2dp(20) },
  key: { flex: 1, width: undefined, height: px2dp(80), borderRadius: px2dp(40) },
  reset: { backgroundColor: Colors.primary1 },
});
