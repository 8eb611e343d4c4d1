import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { type ScreenProps, tip } from '@/app/navigation';
import { answered } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { useServerData } from '@/common';

import { sumOf } from './amounts';
import { costKinds } from './costKinds';
import { VehCostHeader } from './parts/VehCostHeader';
import { VehCostTabs } from './parts/VehCostTabs';
import { type Cost, loadCosts, type Trip } from './trips';

const totalOf = (costs: readonly Cost[]) => sumOf(costs.map(({ money, waybillPayroll }) => waybillPayroll ?? money));

/** Every kind of cost at once, for only together they tell what the trip cost; one that is refused leaves the others. */
async function loadAll(trip: Trip) {
  const replies = await Promise.all(costKinds.map(({ code }) => loadCosts(trip, code)));
  const refused = replies.find(({ success }) => !success);
  if (refused) tip(refused.msg);
  const costs: Record<string, Cost[] | undefined> = Object.fromEntries(
    replies.map(({ data }, index) => [costKinds[index].code, data]),
  );
  const total = refused ? trip.expenditure : totalOf(replies.flatMap(({ data }) => data ?? []));
  return answered({ costs, total });
}

/** What one trip cost. */
export function VehMinIncomeDetail({ route: { params } }: ScreenProps<'VehMinIncomeDetail'>) {
  const { item } = params;
  const [code, setCode] = useState<string>(costKinds[0].code);
  const { data, loading, run } = useServerData(() => loadAll(item));
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <VehCostHeader item={item} expenditure={data ? data.total : item.expenditure} />
      <VehCostTabs
        code={code}
        changeCode={setCode}
        listData={data?.costs[code]}
        totalOf={totalOf}
        isLoading={loading}
        onRetry={run}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { gap: px2dp(20), padding: px2dp(24) },
});
