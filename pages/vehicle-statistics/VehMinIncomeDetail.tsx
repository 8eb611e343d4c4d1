/*
 * Loads the costs of one trip, one request per kind, and shows their total above tabs with the
 * records of each kind. Everything is loaded together, so changing the tab only picks another list
 * from `costsByKind`. On a reload, the costs already shown are passed back in to replace those
 * whose request got no reply.
 */
import { type RefObject, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { useLatest } from '@/app/host';
import { isBackgroundTask, type ScreenProps, tip } from '@/app/navigation';
import { createSuccessReply } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { useServerData } from '@/common';

import { sumOf } from './amounts';
import { costKinds } from './costKinds';
import { VehCostHeader } from './parts/VehCostHeader';
import { VehCostTabs } from './parts/VehCostTabs';
import { type Cost, loadCosts, type Trip } from './trips';

/**
 * For wages, `waybillPayroll` takes precedence over `money`. A cost with `money` 100.5 and one
 * with `waybillPayroll` 200 add up to 300.5.
 */
const totalOf = (costs: readonly Cost[]) => sumOf(costs.map(({ money, waybillPayroll }) => waybillPayroll ?? money));

type CostsByKind = Record<string, Cost[] | undefined>;

/**
 * Loads all kinds of cost, because the trip's total needs them all. `previousCosts` contains the costs that the page
 * already shows.
 */
async function loadAllCosts(trip: Trip, previousCosts: CostsByKind = {}) {
  // The replies keep the order of `costKinds`, whichever arrives first. The code below relies on
  // this when it finds the kind of a reply by its index.
  const replies = await Promise.all(costKinds.map(({ code }) => loadCosts(trip, code)));
  // Only the first failure is announced, so that several failed requests do not cause several
  // messages.
  const failedReply = replies.find(({ success }) => !success);
  if (failedReply && !isBackgroundTask()) tip(failedReply.msg);
  // If the request for a kind of cost got no reply, keep the previous costs.
  const costLists = replies.map(({ isLost, data }, index) => (isLost ? previousCosts[costKinds[index].code] : data));
  const costsByKind: CostsByKind = Object.fromEntries(
    costLists.map((costList, index) => [costKinds[index].code, costList]),
  );
  const failureReasonsByKind = Object.fromEntries(
    replies.map(({ isLost, msg }, index) => [costKinds[index].code, isLost ? '' : msg]),
  );
  // Succeeds even if some kinds failed, so that the other tabs can still be used. An empty list
  // counts as loaded, but if one list is undefined, the sum would be too low, and the trip's own
  // `expenditure` is used.
  return createSuccessReply({
    costsByKind,
    failureReasonsByKind,
    total: costLists.every(Boolean) ? totalOf(costLists.flatMap((costList) => costList ?? [])) : trip.expenditure,
  });
}

/** Shows what one trip cost. */
export function VehMinIncomeDetail({ route: { params } }: ScreenProps<'VehMinIncomeDetail'>) {
  const { item } = params;
  const [code, setCode] = useState<string>(costKinds[0].code);
  // The function reads `latestCostsRef`, which is declared after it, so it must not be called
  // before the next line has run. It reads `current` when a load starts and thus gets the costs
  // shown at that time.
  const { data, loading, reload } = useServerData((trip: Trip) => loadAllCosts(trip, latestCostsRef.current), item);
  const latestCostsRef: RefObject<CostsByKind | undefined> = useLatest(data?.costsByKind);
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <VehCostHeader item={item} expenditure={data ? data.total : item.expenditure} />
      <VehCostTabs
        code={code}
        changeCode={setCode}
        listData={data?.costsByKind[code]}
        totalOf={totalOf}
        isLoading={loading}
        onRetry={reload}
        failureReason={data?.failureReasonsByKind[code]}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { gap: px2dp(20), padding: px2dp(24) },
});
