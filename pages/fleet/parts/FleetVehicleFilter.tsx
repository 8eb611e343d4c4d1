import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import type { CriteriaSearchHandler } from '@/business/vehicles';
import { SearchFilterBar, Text, Touchable } from '@/common';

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
      <View accessibilityRole="tablist" style={styles.kinds}>
        {vehicleKinds.map(({ name, val }) => (
          <Touchable
            key={val}
            accessibilityRole="tab"
            aria-selected={val === type}
            onPress={() => onChange('type', val)}
            style={styles.kind}
          >
            <Text style={[styles.kindText, val === type && styles.selectedText]}>{name}</Text>
            <View style={[styles.underline, val === type && styles.selectedUnderline]} />
          </Touchable>
        ))}
      </View>
      <SearchFilterBar placeholder="请输入车牌号" onChange={(text) => onChange('carNo', text)} />
      <FleetVehicleTotals data={data} showsTemporaryVehicleCount />
      {props.children}
      {isFilterSelectShow ? <FleetGroupPanel {...groupFilter} onClose={close} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1 },
  kinds: {
    height: px2dp(70),
    flexDirection: 'row',
    justifyContent: 'flex-end',
    paddingHorizontal: px2dp(24),
    gap: px2dp(32),
    backgroundColor: Colors.fill1,
  },
  kind: { alignItems: 'center', justifyContent: 'center' },
  kindText: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text4 },
  selectedText: { fontWeight: 'bold', color: Colors.primary4 },
  underline: { width: px2dp(36), height: px2dp(6), borderRadius: px2dp(3) },
  selectedUnderline: { backgroundColor: Colors.primary4 },
});
