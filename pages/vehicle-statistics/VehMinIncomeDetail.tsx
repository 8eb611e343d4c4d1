import { type RefObject, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { useLatest } from '@/app/host';
import { isInBackground, type ScreenProps, tip } from '@/app/navigation';
import { successReply } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { useServerData } from '@/common';

import { sumOf } from './amounts';
import { costKinds } from './costKinds';
import { VehCostHeader } from './parts/VehCostHeader';
import { VehCostTabs } from './parts/VehCostTabs';
import { type Cost, loadCosts, type Trip } from './trips';

const totalOf = (costs: readonly Cost[]) => sumOf(costs.map(({ money, waybillPayroll }) => waybillPayroll ?? money));

type Costs = Record<string, Cost[] | undefined>;

/**
 * Loads all kinds of cost, because the trip's total needs them all. `before` contains the costs that the page already
 * shows.
 */
async function loadAll(trip: Trip, before: Costs = {}) {
  const replies = await Promise.all(costKinds.map(({ code }) => loadCosts(trip, code)));
  const missing = replies.find(({ success }) => !success);
  if (missing && !isInBackground()) tip(missing.msg);
  // If the request for a kind of cost got no reply, keep the previous costs. The result then has no `code`.
  const all = replies.map(({ success, code, data }, index) => (success || code ? data : before[costKinds[index].code]));
  const costs: Costs = Object.fromEntries(all.map((some, index) => [costKinds[index].code, some]));
  const faults = Object.fromEntries(replies.map(({ code, msg }, index) => [costKinds[index].code, code ? msg : '']));
  return successReply({
    costs,
    faults,
    total: all.every(Boolean) ? totalOf(all.flatMap((some) => some ?? [])) : trip.expenditure,
  });
}

/** Shows what one trip cost. */
export function VehMinIncomeDetail({ route: { params } }: ScreenProps<'VehMinIncomeDetail'>) {
  const { item } = params;
  const [code, setCode] = useState<string>(costKinds[0].code);
  const { data, loading, reload } = useServerData(() => loadAll(item, shown.current));
  const shown: RefObject<Costs | undefined> = useLatest(data?.costs);
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <VehCostHeader item={item} expenditure={data ? data.total : item.expenditure} />
      <VehCostTabs
        code={code}
        changeCode={setCode}
        listData={data?.costs[code]}
        totalOf={totalOf}
        isLoading={loading}
        onRetry={reload}
        failureReason={data?.faults[code]}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { gap: px2dp(20), padding: px2dp(24) },
});
