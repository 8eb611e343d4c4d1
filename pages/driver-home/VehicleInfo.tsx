/*
 * Shows one vehicle from the route parameters: its picture, plate and joining date above a short
 * table of details. It requests no vehicle data itself, so what the previous page passes as
 * `infoData` is what the driver sees. Without a vehicle, a message takes the place of the whole
 * page.
 */
import { StyleSheet, View } from 'react-native';

import type { ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { fileUrlOf, PictureMessage, Row, Text } from '@/common';
import { Picture } from '@/images';

/**
 * Values are shown as they come, whether text or number. Null stands for an unknown value and
 * appears as a dash.
 */
type FieldValue = string | number | null;

/**
 * Each field can be missing: without a photo a stock picture is shown, without a joining date that
 * line stays blank, and the table shows dashes.
 */
export type VehicleRecord = {
  vehiclePhoto?: string;
  numberPlates?: string;
  joinTime?: string;
  driveAge?: FieldValue;
  vehicleModel?: FieldValue;
  vehicleLong?: FieldValue;
  load?: FieldValue;
};

/** Shows the vehicle that its owner has assigned to the driver. */
export function VehicleInfo({ route }: ScreenProps<'VehicleInfo'>) {
  const { infoData } = route.params;
  // Returning here also guarantees that `infoData` exists when it is destructured below.
  if (!infoData) {
    return (
      <View style={styles.page}>
        <PictureMessage
          picture="empty04"
          title="您还没有车辆无法接单"
          lines="需要等待其他车主为您分配车辆"
          style={styles.empty}
        />
      </View>
    );
  }

  const { vehiclePhoto, numberPlates, joinTime, driveAge, vehicleModel, vehicleLong, load } = infoData;
  // The unit is added only to a known age: 5 becomes `5 年`, while null stays null and ends up as
  // `-` in the table, without a stray unit. An age of 0 also ends up as `-`.
  const rows: [string, FieldValue | undefined | false][] = [
    ['车龄', driveAge && `${driveAge} 年`],
    ['车型', vehicleModel],
    ['车长', vehicleLong],
    ['载重', load],
  ];
  return (
    <View style={styles.page}>
      <View style={styles.vehicle}>
        <Picture
          source={vehiclePhoto ? { uri: fileUrlOf(vehiclePhoto, 240) } : { picture: 'avatarCar' }}
          size={px2dp(120)}
        />
        <View style={styles.texts}>
          <Text style={styles.plate}>{numberPlates}</Text>
          <Text style={styles.joinTime}>{joinTime ? `${joinTime} 入驻` : ''}</Text>
        </View>
      </View>
      <View style={styles.details}>
        {rows.map(([label, value], index) => (
          <Row
            key={label}
            label={label}
            labelStyle={styles.label}
            style={[styles.row, index === rows.length - 1 && styles.lastRow]}
          >
            <Text style={styles.value}>{value || '-'}</Text>
          </Row>
        ))}
      </View>
    </View>
  );
}

/**
 * `lastRow` is applied after `row`, so it removes the line below the final entry only.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  empty: { marginTop: px2dp(100) },
  vehicle: { flexDirection: 'row', alignItems: 'center', padding: px2dp(32), backgroundColor: Colors.fill1 },
  texts: { flex: 1, marginLeft: px2dp(24) },
  plate: { fontSize: px2dp(32), lineHeight: px2dp(48), color: Colors.text6 },
  joinTime: { fontSize: px2dp(24), lineHeight: px2dp(36), color: Colors.text3 },
  details: { marginTop: px2dp(24), paddingHorizontal: px2dp(32), backgroundColor: Colors.fill1 },
  row: { height: px2dp(100) },
  lastRow: { borderBottomWidth: 0 },
  label: { fontSize: px2dp(28), color: Colors.text3 },
  value: { fontSize: px2dp(28), lineHeight: px2dp(42), textAlign: 'right', color: Colors.text6 },
});
