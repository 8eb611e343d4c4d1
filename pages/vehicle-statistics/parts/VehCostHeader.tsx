/*
 * Builds the top of a trip's cost page: a coloured panel with the total, plate, fleet and driver,
 * then a section with the waybills. Everything is derived from the trip on each render, and the
 * only state is whether the waybill list is expanded.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import type { Amount } from '@/app/utils';
import { SectionCard, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { isSingleWaybill, type Trip, waybillsOf } from '../trips';

import { TripWaybillRow } from './TripWaybillRow';

type VehCostHeaderProps = { item: Trip; expenditure?: Amount };

/**
 * Serves both as the number of rows shown at first and as the limit above which the toggle
 * appears, so a list of exactly two has no toggle. With three waybills, the third appears after
 * expanding.
 */
const visibleCountWhenCollapsed = 2;

/**
 * Shows the total cost of a trip, its vehicle and driver, and its waybills. Only the first two waybills are shown until
 * the user expands the list.
 */
export function VehCostHeader({ item, expenditure }: VehCostHeaderProps) {
  const [isExpanded, setIsExpanded] = useState(false);
  const waybills = waybillsOf(item);
  // A single waybill carries the vehicle and driver itself; otherwise they come from the first
  // waybill of the trip. The empty object keeps the destructuring from throwing when there is no
  // waybill at all.
  const { carNo, fleetName, driverList } = (isSingleWaybill(item) ? item : item.waybillList?.[0]) ?? {};
  const driver = driverList?.[0];
  // A missing driver list gives " --", while an empty list gives an empty string, which the
  // filter(Boolean) below drops together with its separator. For the fleet "顺达", an empty list
  // therefore shows just "顺达".
  const driverText = driverList ? (driver ? `${driver.driverName ?? ''}(${driver.driverMobile ?? ''})` : '') : ' --';
  const toggleButton = (
    <Touchable accessibilityRole="button" hitSlop={12} onPress={() => setIsExpanded(!isExpanded)} style={styles.toggle}>
      <Text style={styles.toggleText}>{isExpanded ? '收起' : '展开'}</Text>
      <Picture name={isExpanded ? 'iconTop' : 'iconBottom'} size={px2dp(24)} />
    </Touchable>
  );
  return (
    <>
      <View style={styles.panel}>
        <View style={styles.fill}>
          <Text style={styles.text}>合计成本(元)</Text>
          <Text style={styles.total}>{expenditure ?? '--'}</Text>
          <Text style={styles.plate}>{carNo}</Text>
          <Text style={styles.text}>{[fleetName, driverText].filter(Boolean).join(' | ')}</Text>
        </View>
        <Picture name="iconPriceWhite" size={px2dp(112)} />
      </View>
      <SectionCard title="运单信息" right={waybills.length > visibleCountWhenCollapsed ? toggleButton : null}>
        {waybills.slice(0, isExpanded ? undefined : visibleCountWhenCollapsed).map((waybill, index) => (
          <TripWaybillRow key={index} number={index + 1} waybill={waybill} />
        ))}
      </SectionCard>
    </>
  );
}

const styles = StyleSheet.create({
  panel: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: px2dp(32),
    borderRadius: px2dp(16),
    backgroundColor: Colors.primary4,
  },
  fill: { flex: 1 },
  text: { fontSize: px2dp(26), lineHeight: px2dp(38), color: Colors.text1 },
  total: { minHeight: px2dp(76), fontSize: px2dp(56), lineHeight: px2dp(76), fontWeight: 'bold', color: Colors.text1 },
  plate: { fontSize: px2dp(32), lineHeight: px2dp(48), fontWeight: 'bold', color: Colors.text1 },
  toggle: { flexDirection: 'row', alignItems: 'center', gap: px2dp(4) },
  toggleText: { fontSize: px2dp(26), color: Colors.text4 },
});
