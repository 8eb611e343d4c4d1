/*
 * Shows the plate numbers, the trailer's type and length, and the drivers in one card. It only
 * reads `detail` and keeps no state. Parts without a value are left out, except for the main
 * driver, whose line then shows `--`.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import type { WaybillDetails } from '@/business/waybill/waybillDetails';
import { QVTag, SectionCard, Text } from '@/common';
import { Picture } from '@/images';

/** The vehicle of a waybill and its drivers. */
export function WaybillVehicleSection({ detail, title }: { detail: WaybillDetails; title: string }) {
  const { carNo, trailerCarNo, trailerCarType, trailercarLength, driverName, copilotName } = detail;
  // Empty values are dropped first, so that the row and its bottom margin disappear when no tag is
  // left. The text also serves as the key: `平板` and `13米` give two tags.
  const trailerTags = [trailerCarType, trailercarLength].filter((tag) => !!tag);
  return (
    <SectionCard title={title}>
      <View style={styles.row}>
        <Picture name="iconTruckYellow" size={px2dp(40)} />
        <Text style={styles.plate}>{carNo}</Text>
        {trailerCarNo ? <Text style={styles.text}>{`挂车：${trailerCarNo}`}</Text> : null}
      </View>
      {trailerTags.length ? (
        <View style={styles.row}>
          {trailerTags.map((tag) => (
            <QVTag key={tag} name={tag} />
          ))}
        </View>
      ) : null}
      <View style={styles.drivers}>
        <Text
          style={styles.text}
        >{`司机：${driverName ? `${driverName}（${detail.driverMobile ?? ''}）` : '--'}`}</Text>
        {copilotName ? (
          <Text style={styles.text}>{`司机：${copilotName}（${detail.copilotMobile ?? ''}）`}</Text>
        ) : null}
      </View>
    </SectionCard>
  );
}

/**
 * `flex: 1` lets the plate take the free width, which moves the trailer's number to the right.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: px2dp(12), marginBottom: px2dp(14) },
  plate: { flex: 1, fontSize: px2dp(34), lineHeight: px2dp(48), fontWeight: 'bold', color: Colors.text6 },
  text: { fontSize: px2dp(28), lineHeight: px2dp(44), color: Colors.text5 },
  drivers: { padding: px2dp(16), borderRadius: px2dp(12), backgroundColor: Colors.fill4 },
});
