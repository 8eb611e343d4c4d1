/*
 * Lists the named carriers of a source, with the limit on the vehicles that they may use.
 * `CarrierLimit` turns the limit into text, and for a limit to named vehicles that text is a
 * button that stores the carrier in `selectedCarrier`. This state drives the sheet with the plate
 * numbers, which the rows share.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import {
  isLimitedByCount,
  isLimitedToNamedVehicles,
  SectionTitle,
  type SourceCarrier,
  vehicleLimitCodes,
} from '@/business/source';
import { InfoSheet, Text } from '@/common';

/**
 * Tests the kinds of limit one after another: none, by count, by named vehicles. A carrier that
 * matches none of them shows its name without a limit.
 */
function CarrierLimit({ carrier, onPlatesPress }: { carrier: SourceCarrier; onPlatesPress: () => void }) {
  const { assignType, carQuota, cars } = carrier;
  if (assignType?.code === vehicleLimitCodes.unlimited) return <Text style={styles.limit}>无上限</Text>;
  if (isLimitedByCount(carrier)) {
    return (
      <Text style={styles.limit}>
        可承运上限：<Text style={styles.count}>{carQuota}</Text>辆
      </Text>
    );
  }
  if (!isLimitedToNamedVehicles(carrier)) return null;
  return (
    <Text accessibilityRole="button" onPress={onPlatesPress} style={styles.limit}>
      可承运车辆：<Text style={styles.plateCount}>{cars?.length ?? 0}</Text> 辆
    </Text>
  );
}

/** The carriers that the publisher has selected. Shows nothing if every company may transport the cargo. */
export function SourceCarriers({ carriers }: { carriers: SourceCarrier[] }) {
  // Both opens the sheet and fills it, so clearing it is enough to close the sheet.
  const [selectedCarrier, setSelectedCarrier] = useState<SourceCarrier>();
  // Entries without a company name are dropped. If none remain, the heading disappears as well.
  const namedCarriers = carriers.filter(({ enterpriseName }) => enterpriseName);
  // This return has to stay below the `useState` call, because hooks must run in the same order on
  // every render.
  if (!namedCarriers.length) return null;
  return (
    <View style={styles.section}>
      <SectionTitle title="承运方" />
      {namedCarriers.map((carrier, index) => (
        <View key={index} style={styles.row}>
          <Text numberOfLines={1} style={styles.name}>
            {carrier.enterpriseName}
          </Text>
          <CarrierLimit carrier={carrier} onPlatesPress={() => setSelectedCarrier(carrier)} />
        </View>
      ))}
      <InfoSheet
        visible={Boolean(selectedCarrier)}
        onClose={() => setSelectedCarrier(undefined)}
        title="可承运车辆"
        rows={selectedCarrier?.cars?.map(({ carNo }, index) => [String(index + 1), carNo] as const)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginTop: px2dp(20), paddingHorizontal: px2dp(32), backgroundColor: Colors.fill1 },
  row: { minHeight: px2dp(88), flexDirection: 'row', alignItems: 'center', gap: px2dp(16) },
  name: { flex: 1, fontSize: px2dp(28), color: Colors.text6 },
  limit: { fontSize: px2dp(26), lineHeight: px2dp(44), color: Colors.text4 },
  count: { fontWeight: 'bold', color: Colors.text6 },
  plateCount: { color: Colors.primary4, textDecorationLine: 'underline' },
});
