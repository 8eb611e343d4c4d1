import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { px2dp } from '@/app/theme';
import type { CriteriaSearchHandler } from '@/business/vehicles';
import { bizComponents, SearchFilterBar } from '@/common';

import { vehicleKinds } from '../fleet';

import { FleetGroupPanel } from './FleetGroupPanel';
import { type FleetTotals, FleetVehicleTotals } from './FleetVehicleTotals';
import { useFleetCriteria } from './useFleetCriteria';

type FleetVehicleFilterProps = {
  isFilterShow: boolean;
  /** Whether the panel with the groups is open. */
  isFilterSelectShow: boolean;
  type: number;
  data: FleetTotals;
  onChange: (field: 'type' | 'carNo' | 'isFilterSelectShow' | 'isFilterShow', value: string | number | boolean) => void;
  search: CriteriaSearchHandler;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** The filter above a vehicle list: tabs by kind, search by plate, totals, and a panel with the fleet's groups. */
export function FleetVehicleFilter({ onChange, search, ...props }: FleetVehicleFilterProps) {
  const { isFilterShow, isFilterSelectShow, type, data } = props;
  const groupFilter = useFleetCriteria(search);
  if (!isFilterShow) return null;
  function close() {
    onChange('isFilterSelectShow', !isFilterSelectShow);
    onChange('isFilterShow', !isFilterShow);
  }

  return (
    <View style={[styles.container, props.style]}>
      <bizComponents.HeadTabs
        tabSources={vehicleKinds.map(({ name, val }) => ({ tab: name, type: val }))}
        status={type}
        changeStatus={(kind) => onChange('type', kind)}
        style={styles.kinds}
      />
      <SearchFilterBar placeholder="请输入车牌号" onChange={(text) => onChange('carNo', text)} />
      <FleetVehicleTotals data={data} showsTemporaryVehicleCount />
      {props.children}
      {isFilterSelectShow ? <FleetGroupPanel {...groupFilter} onClose={close} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1 },
  // The panel with the groups starts 170 design pixels below the top, under the tabs and the search.
  kinds: { height: px2dp(70), paddingLeft: '40%' },
});
