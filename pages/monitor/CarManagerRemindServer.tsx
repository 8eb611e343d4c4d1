/*
 * Lists vehicles with a card for each, on which two tiles stand for two documents.
 * `documentTileContents` drives the tiles: for each document it names the record's fields to show
 * and the type to pass on when the tile is tapped. `VehicleSearchList` gets the list definition
 * and draws a `CarExpireItem` for each record.
 */
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { goTo } from '@/app/navigation';
import { Colors, listCard, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

import type { ExpiringVehicle } from './apiTypes';
import { VehicleSearchList } from './parts/VehicleSearchList';

/**
 * Each entry joins a label and the edit page's `licenseType` to the record's fields for the state
 * and the date. `as const` keeps the field names as literal types, so that `item[stateField]` and
 * `item[dateField]` can be type-checked.
 */
const documentTileContents = [
  { label: '行驶证', licenseType: 'driving', stateField: 'license', dateField: 'inspectionResultEffectiveUntil' },
  { label: '道路运输证', licenseType: 'transport', stateField: 'road', dateField: 'validUntil' },
] as const;

/**
 * `Number` makes 1 and "1" both count as expired. Other values, including a missing one, which
 * becomes NaN, are shown as 临期. The record spells the plate `carNO`, but the edit page expects
 * `carNo`, so the name changes on the way.
 */
const CarExpireItem = (item: ExpiringVehicle) => (
  <View style={styles.card}>
    <Text style={styles.plate}>{item.carNO}</Text>
    <View style={styles.row}>
      {documentTileContents.map(({ label, licenseType, stateField, dateField }) => (
        <Touchable
          key={label}
          accessibilityRole="button"
          onPress={() =>
            goTo('CarManagerDrivingLicenseEditServer', {
              carId: item.carId,
              carNo: item.carNO,
              licenseType,
              title: `更新${label}`,
              routeFrom: 'CarManagerRemindServer',
            })
          }
          style={styles.tile}
        >
          <View style={styles.tileHeader}>
            <Text style={[styles.badge, Number(item[stateField]) === 1 && styles.expiredBadge]}>
              {Number(item[stateField]) === 1 ? '过期' : '临期'}
            </Text>
            <Text style={styles.label}>{label}</Text>
            <Picture name="iconRightGray02" size={px2dp(24)} />
          </View>
          <Text style={styles.date}>{item[dateField]}</Text>
        </Touchable>
      ))}
    </View>
  </View>
);

/**
 * Lists vehicles with documents that have expired or will expire soon. Tapping a document opens the page for updating
 * it.
 */
export const CarManagerRemindServer = () => (
  <VehicleSearchList {...lists.fleet.listCarExpire} renderRow={(item) => <CarExpireItem {...item} />} />
);

/**
 * `expiredBadge` changes only the background. It works because it comes after `badge` in the style
 * array, where later styles win.
 */
const styles = StyleSheet.create({
  card: { ...listCard, padding: px2dp(24) },
  plate: { fontSize: px2dp(34), lineHeight: px2dp(48), fontWeight: 'bold', color: Colors.text6 },
  row: { flexDirection: 'row', gap: px2dp(20), marginTop: px2dp(16) },
  tile: { flex: 1, padding: px2dp(18), borderRadius: px2dp(12), backgroundColor: Colors.fill2 },
  tileHeader: { flexDirection: 'row', alignItems: 'center', gap: px2dp(10) },
  badge: {
    paddingHorizontal: px2dp(8),
    borderRadius: px2dp(6),
    overflow: 'hidden',
    backgroundColor: Colors.warning4,
    fontSize: px2dp(22),
    lineHeight: px2dp(34),
    color: Colors.text1,
  },
  expiredBadge: { backgroundColor: Colors.danger4 },
  label: { flex: 1, fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text6 },
  date: { marginTop: px2dp(8), fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
});
