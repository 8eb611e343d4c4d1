/*
 * Shows one trip in two sections: its waybills with the fuel figures, and its fuel purchases. The
 * first section comes entirely from the route parameter and is there at once. Only the second one
 * waits for a request, and `Loaded` calls its function with the costs.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import type { ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Loaded, SectionCard, Text, useServerData } from '@/common';

import { FuelBox } from './parts/CostBox';
import { FuelStats } from './parts/FuelStats';
import { TripWaybillRow } from './parts/TripWaybillRow';
import { formatTripName, loadCosts, waybillsOf } from './trips';

/** Shows the fuel consumption of one trip and its fuel purchases. */
export function VehOilMinDetail({ route: { params } }: ScreenProps<'VehOilMinDetail'>) {
  const { item } = params;
  // 'oilCost' is the code of fuel in `costKinds`. Urea has a code of its own, so its purchases are
  // not listed here.
  const result = useServerData(loadCosts, item, 'oilCost');
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <SectionCard title={formatTripName(item)}>
        {waybillsOf(item).map((waybill, index) => (
          <TripWaybillRow key={index} number={index + 1} waybill={waybill} />
        ))}
        <FuelStats item={item} />
      </SectionCard>
      <SectionCard title="关联油费记录">
        <Loaded result={result}>
          {(costs) =>
            costs.length ? (
              <View style={styles.list}>
                {costs.map((cost, index) => (
                  <FuelBox key={index} num={index} cost={cost} />
                ))}
              </View>
            ) : (
              <Text style={styles.emptyText}>无记录</Text>
            )
          }
        </Loaded>
      </SectionCard>
    </ScrollView>
  );
}

/**
 * Each `FuelBox` has a top margin of 20. The negative margin of `list` cancels that of the first
 * box and has to change along with it.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { gap: px2dp(20), padding: px2dp(24) },
  list: { marginTop: -px2dp(20) },
  emptyText: { padding: px2dp(40), fontSize: px2dp(28), color: Colors.text3, textAlign: 'center' },
});
