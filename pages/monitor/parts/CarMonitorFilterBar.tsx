import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { MapFilterBar, MapFilterTiles } from '@/business/tracking';
import { bizComponents, Text } from '@/common';

import type { MonitoredVehicle } from '../monitored';
import type { MapFilter } from '../useFleetOnMap';

type CarMonitorFilterBarProps = {
  isLoaded: boolean;
  /** Vehicles with a known position. `carListNoAddress` contains the others. */
  carList: readonly MonitoredVehicle[];
  carListNoAddress: readonly MonitoredVehicle[];
  /** Only set if the vehicles did not load. */
  onRetry?: () => unknown;
  /** Called for each of the three filters after every change. */
  onChange: <Key extends keyof MapFilter>(key: Key, value: MapFilter[Key]) => unknown;
};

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
const names: Record<keyof MapFilter, string> = { status: '车辆状态', type: '车辆类型', code: '区域查车' };
const keys = ['status', 'type', 'code'] as const;
const nothing: MapFilter = { status: null, type: null, code: null };

/** The filter above the fleet's map: by state, kind and region. */
export function CarMonitorFilterBar({ carList, onChange, ...counts }: CarMonitorFilterBarProps) {
  const [chosen, setChosen] = useState(nothing);
  const [region, setRegion] = useState('');
  const [open, setOpen] = useState<keyof MapFilter>();

  function choose(change: Partial<MapFilter>) {
    const now = { ...chosen, ...change };
    setChosen(now);
    setOpen(undefined);
    keys.forEach((key) => onChange(key, now[key]));
  }
  const nameOf = (key: keyof MapFilter) => {
    if (chosen[key] === null) return undefined;
    return key === 'code' ? region : options[key].find(({ code }) => code === chosen[key])?.name;
  };
  return (
    <>
      <MapFilterBar
        tabs={keys.map((key) => ({ key, name: names[key], selectedName: nameOf(key) }))}
        openTab={open}
        onOpenTab={setOpen}
        locatedCount={carList.length}
        {...counts}
      >
        {open && open !== 'code' ? (
          <View style={styles.drop}>
            {counts.isLoaded ? <Text style={styles.total}>{`车辆总计:${carList.length}辆`}</Text> : null}
            <MapFilterTiles
              options={options[open]}
              selectedCode={chosen[open]}
              onSelect={(code) => choose({ [open]: code })}
            />
          </View>
        ) : null}
      </MapFilterBar>
      {open === 'code' ? (
        <bizComponents.Address
          visible
          level={3}
          yn
          isCompleteCheck={false}
          changeVisible={() => setOpen(undefined)}
          getAdressData={({ list }) => {
            // The user can leave lower levels empty, so the deepest level with a selection counts.
            const end = list.findIndex(({ id }) => !id);
            const deepest = (end < 0 ? list : list.slice(0, end)).at(-1);
            setRegion(deepest?.name ?? '');
            choose({ code: deepest?.id ?? null });
          }}
        />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  drop: { padding: px2dp(24), backgroundColor: Colors.fill1 },
  total: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text4 },
});
