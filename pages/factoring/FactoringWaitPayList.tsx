/*
 * Lets the user select unpaid applications and pay for them with one order. `selectedApplications`
 * is the whole selection and survives a change of filter, while `listState` describes what the
 * list has loaded. `handleListReply` brings the two into line after a reply. Paying first checks
 * that the selection can share an order, and the callbacks of `startJointPayment` then reduce the
 * selection.
 */
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { goTo, showMessageBox, useBusEvent } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { parseFormatNum } from '@/app/utils';
import { FinanceRecordList } from '@/business/loan/FinanceRecordList';
import { Button, Check, type ListHandle, QVHeader, Text, Touchable } from '@/common';
import { removeDuplicates } from '@/common/lists/removeDuplicates';

import { UnpaidApplicationCard } from './parts/UnpaidApplicationCard';
import { canPayTogether, totalAmountOf, type UnpaidApplication } from './payOrders';
import { startJointPayment } from './startPremiumPayment';
import { useInsuranceFilters } from './useInsuranceFilters';

type ListReply = { data?: { total?: number } };

/**
 * Compares numbers and not objects, because the same application can be a different object after a
 * reload.
 */
const includesApplication = (applications: readonly UnpaidApplication[], { applyNo }: UnpaidApplication) =>
  applications.some((row) => row.applyNo === applyNo);

/** Lists unpaid insurance applications. Those with the same policy holder and insurer can be paid together. */
export const FactoringWaitPayList = observer(function FactoringWaitPayList() {
  const enterpriseId = String(useStore().userStore.enterpriseInfo.enterpriseId ?? '');
  const listRef = useRef<ListHandle<UnpaidApplication>>(null);
  const [selectedApplications, setSelectedApplications] = useState<readonly UnpaidApplication[]>([]);
  const { params, filterBar } = useInsuranceFilters(enterpriseId);
  // `rows` are the loaded rows without duplicates, on which "全选" acts. `knownRows` can also
  // contain rows further down that a refresh hasn't loaded again. The state is undefined until a
  // reply arrives and after each restart, which also hides the count.
  const [listState, setListState] = useState<
    Record<'rows' | 'knownRows', readonly UnpaidApplication[]> & { total: number }
  >();
  const { total, rows: loadedRows = [], knownRows = [] } = listState ?? {};

  const isSelected = ({ applyNo }: UnpaidApplication) =>
    selectedApplications.some((other) => other.applyNo === applyNo);
  const toggle = (application: UnpaidApplication) =>
    setSelectedApplications(
      isSelected(application)
        ? selectedApplications.filter(({ applyNo }) => applyNo !== application.applyNo)
        : [...selectedApplications, application],
    );
  // `every` returns true for an empty array, so the check of the length keeps the box clear while
  // no rows are loaded.
  const allSelected = loadedRows.length > 0 && loadedRows.every(isSelected);
  // Selecting adds only rows that aren't selected yet, so none counts twice in the sum: with A
  // selected and A and B loaded, the result is A, B. Deselecting empties the whole selection,
  // including applications that the current filter hides.
  const toggleAll = () =>
    setSelectedApplications(
      allSelected ? [] : [...selectedApplications, ...loadedRows.filter((application) => !isSelected(application))],
    );

  /**
   * Deselects applications that were paid or withdrawn elsewhere: they are no longer in the list and must not be paid.
   */
  function handleListReply({ data }: ListReply) {
    const rows = [...(listRef.current?.state.dataSource ?? [])];
    // A reply without a total counts as 0, and then no later rows are kept.
    const newTotal = data?.total ?? 0;
    // Pull-to-refresh loads only the first page. Applications further down load again later, so they stay selected.
    const laterRows =
      rows.length < newTotal
        ? knownRows.slice(rows.length).filter((application) => !includesApplication(rows, application))
        : [];
    // Example: A, B, C and D are known, and a refresh loads B and E of 4 rows. `slice(2)` leaves C
    // and D, so the known rows become B, E, C, D. A is missing from them and is deselected below.
    const newKnownRows = [...rows, ...laterRows];
    // Duplicates stay in `rows` until here, because its length is compared with the platform's
    // total and serves as a position in `knownRows`.
    const uniqueRows = removeDuplicates(rows, ({ applyNo }) => applyNo);
    // The insurer may have corrected a premium.
    const latestVersionOf = (application: UnpaidApplication) =>
      uniqueRows.find(({ applyNo }) => applyNo === application.applyNo) ?? application;
    // Removes an application only if it was known before and no longer is. One that was never
    // known under the current filter stays, since its absence proves nothing. The others are
    // replaced by their loaded version, so the sum uses the current amounts.
    setSelectedApplications((previous) =>
      previous
        .filter(
          (application) =>
            !includesApplication(knownRows, application) || includesApplication(newKnownRows, application),
        )
        .map(latestVersionOf),
    );
    // These `knownRows` are what the next reply is compared with.
    setListState({ total: newTotal, rows: uniqueRows, knownRows: newKnownRows });
  }
  // Also forgets the known rows, so the first reply after the reload isn't compared with rows from
  // before it.
  function clearSelectionAndReload() {
    setSelectedApplications([]);
    setListState(undefined);
    listRef.current?._init();
  }
  useBusEvent('refreshFactoringWaitPayList', clearSelectionAndReload);

  async function startPayment() {
    // Any rows can be selected together, and the rule for a joint order is checked only here. If
    // it isn't met, the selection stays as it is, so the user can correct it.
    if (!canPayTogether(selectedApplications)) {
      const text = '仅支持同个投保人,同个保险公司合并提交订单';
      return showMessageBox({ title: '温馨提示', text, okText: '我知道了', isClickBg: false });
    }
    // Only the numbers are passed on. The amounts on this page serve for display.
    const applyNos = selectedApplications.map(({ applyNo }) => applyNo);
    await startJointPayment(applyNos, {
      // Deselect the applications that now have a payment order. The platform may still list them for a while.
      onOrderCreated: () => setSelectedApplications([]),
      // One of the applications may no longer exist. Deselect those that are missing from the list, because the user
      // has no checkbox for them.
      onRefused() {
        const rows = listRef.current?.state.dataSource ?? [];
        // Filters the latest selection, which may differ from the one that was current when the
        // payment started.
        setSelectedApplications((previous) => previous.filter((application) => includesApplication(rows, application)));
      },
    });
  }

  // The sum covers the whole selection, even applications that the current filter hides, whereas
  // the checkbox of "全选" reflects only the loaded rows.
  return (
    <View style={styles.page}>
      <QVHeader
        title="待申请列表"
        renderRight={() => (
          <Touchable onPress={() => goTo('FactoringRequestedPayList')} style={styles.link}>
            <Text style={styles.linkText}>已申请列表</Text>
          </Touchable>
        )}
      />
      {filterBar}
      {total === undefined ? null : <Text style={styles.count}>{`共有${total}条数据`}</Text>}
      <FinanceRecordList
        ref={listRef}
        {...lists.factoring.queryToBePayApply}
        params={{ enterpriseId, ...params }}
        waitForAllRows
        // Rows from the previous filter are no longer shown, so "全选" must not select them.
        onRestart={() => setListState(undefined)}
        onDataReached={handleListReply}
      >
        {(application) => (
          <UnpaidApplicationCard
            application={application}
            isSelected={isSelected(application)}
            onToggle={() => toggle(application)}
          />
        )}
      </FinanceRecordList>
      <View style={styles.footer}>
        <Touchable accessibilityRole="checkbox" aria-checked={allSelected} onPress={toggleAll} style={styles.selectAll}>
          <Check checked={allSelected} />
          <Text>全选</Text>
        </Touchable>
        <Text style={styles.sum}>
          合计：<Text style={styles.amount}>{`￥${parseFormatNum(totalAmountOf(selectedApplications))}`}</Text>
        </Text>
        <Button.Submit
          text="去支付"
          disabled={!selectedApplications.length}
          onClick={startPayment}
          boxStyle={[styles.payButton, !selectedApplications.length && styles.disabled]}
        />
      </View>
    </View>
  );
});

/**
 * `sum` takes the free width of the footer, which keeps the pay button at the right edge.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  link: { height: '100%', justifyContent: 'center', paddingHorizontal: px2dp(24) },
  linkText: { fontSize: px2dp(26), color: Colors.primary4 },
  count: { padding: px2dp(20), paddingBottom: 0, fontSize: px2dp(24), color: Colors.text3 },
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(20),
    padding: px2dp(20),
    backgroundColor: Colors.fill1,
  },
  selectAll: { flexDirection: 'row', alignItems: 'center', gap: px2dp(10) },
  sum: { flex: 1, fontSize: px2dp(26), textAlign: 'right' },
  amount: { fontSize: px2dp(34), fontWeight: 'bold', color: Colors.danger4 },
  payButton: { width: px2dp(200), height: px2dp(76), borderRadius: px2dp(38) },
  disabled: { opacity: 0.4 },
});
