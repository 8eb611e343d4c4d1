import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { goTo, messageBox, useBusEvent } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { parseFormatNum } from '@/app/utils';
import { LoanList } from '@/business/loan/LoanList';
import { Button, Check, type ListHandle, QVHeader, Text, Touchable } from '@/common';
import { removeDuplicates } from '@/common/lists/removeDuplicates';

import { WaitingApplyCard } from './parts/WaitingApplyCard';
import { canPayTogether, sumOf, type WaitingApply } from './payOrders';
import { payTogether } from './payPremium';
import { usePayFilters } from './usePayFilters';

type Reply = { data?: { total?: number } };

const isIn = (some: readonly WaitingApply[], { applyNo }: WaitingApply) => some.some((row) => row.applyNo === applyNo);

/** Lists unpaid insurance applications. Those with the same policy holder and insurer can be paid together. */
export const FactoringWaitPayList = observer(function FactoringWaitPayList() {
  const enterpriseId = String(useStore().userStore.enterpriseInfo.enterpriseId ?? '');
  const list = useRef<ListHandle<WaitingApply>>(null);
  const [chosen, setChosen] = useState<readonly WaitingApply[]>([]);
  const { params, bar } = usePayFilters(enterpriseId);
  const [answer, setAnswer] = useState<Record<'rows' | 'known', readonly WaitingApply[]> & { total: number }>();
  const { total, rows: loaded = [], known = [] } = answer ?? {};

  const isChosen = ({ applyNo }: WaitingApply) => chosen.some((waitingApply) => waitingApply.applyNo === applyNo);
  const toggle = (apply: WaitingApply) =>
    setChosen(isChosen(apply) ? chosen.filter(({ applyNo }) => applyNo !== apply.applyNo) : [...chosen, apply]);
  const hasAll = loaded.length > 0 && loaded.every(isChosen);
  const toggleAll = () => setChosen(hasAll ? [] : [...chosen, ...loaded.filter((apply) => !isChosen(apply))]);

  /**
   * Deselects applications that were paid or withdrawn elsewhere: they are no longer in the list and must not be paid.
   */
  function take({ data }: Reply) {
    const rows = [...(list.current?.state.dataSource ?? [])];
    const newTotal = data?.total ?? 0;
    // Pull-to-refresh loads only the first page. Applications further down load again later, so they stay selected.
    const below = rows.length < newTotal ? known.slice(rows.length).filter((apply) => !isIn(rows, apply)) : [];
    const stillKnown = [...rows, ...below];
    const applies = removeDuplicates(rows, ({ applyNo }) => applyNo);
    // The insurer may have corrected a premium.
    const newest = (apply: WaitingApply) => applies.find(({ applyNo }) => applyNo === apply.applyNo) ?? apply;
    setChosen((previous) => previous.filter((apply) => !isIn(known, apply) || isIn(stillKnown, apply)).map(newest));
    setAnswer({ total: newTotal, rows: applies, known: stillKnown });
  }
  function refresh() {
    setChosen([]);
    setAnswer(undefined);
    list.current?._init();
  }
  useBusEvent('refreshFactoringWaitPayList', refresh);

  async function pay() {
    if (!canPayTogether(chosen)) {
      const text = '仅支持同个投保人,同个保险公司合并提交订单';
      return messageBox({ title: '温馨提示', text, okText: '我知道了', isClickBg: false });
    }
    const applyNos = chosen.map(({ applyNo }) => applyNo);
    await payTogether(applyNos, {
      // Deselect the applications that now have a payment order. The platform may still list them for a while.
      ordered: () => setChosen([]),
      // One of the applications may no longer exist. Deselect those that are missing from the list, because the user
      // has no checkbox for them.
      refused() {
        const rows = list.current?.state.dataSource ?? [];
        setChosen((previous) => previous.filter((apply) => isIn(rows, apply)));
      },
    });
  }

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
      {bar}
      {total === undefined ? null : <Text style={styles.count}>{`共有${total}条数据`}</Text>}
      <LoanList
        ref={list}
        {...lists.factoring.queryToBePayApply}
        params={{ enterpriseId, ...params }}
        waitForAllRows
        // Rows from the previous filter are no longer shown, so "全选" must not select them.
        onRestart={() => setAnswer(undefined)}
        onDataReached={take}
      >
        {(apply: WaitingApply) => (
          <WaitingApplyCard apply={apply} isChosen={isChosen(apply)} onChoose={() => toggle(apply)} />
        )}
      </LoanList>
      <View style={styles.foot}>
        <Touchable accessibilityRole="checkbox" aria-checked={hasAll} onPress={toggleAll} style={styles.all}>
          <Check checked={hasAll} />
          <Text>全选</Text>
        </Touchable>
        <Text style={styles.sum}>
          合计：<Text style={styles.amount}>{`￥${parseFormatNum(sumOf(chosen))}`}</Text>
        </Text>
        <Button.Submit
          text="去支付"
          disabled={!chosen.length}
          onClick={pay}
          boxStyle={[styles.pay, !chosen.length && styles.disabled]}
        />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  link: { height: '100%', justifyContent: 'center', paddingHorizontal: px2dp(24) },
  linkText: { fontSize: px2dp(26), color: Colors.primary4 },
  count: { padding: px2dp(20), paddingBottom: 0, fontSize: px2dp(24), color: Colors.text3 },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(20),
    padding: px2dp(20),
    backgroundColor: Colors.fill1,
  },
  all: { flexDirection: 'row', alignItems: 'center', gap: px2dp(10) },
  sum: { flex: 1, fontSize: px2dp(26), textAlign: 'right' },
  amount: { fontSize: px2dp(34), fontWeight: 'bold', color: Colors.danger4 },
  pay: { width: px2dp(200), height: px2dp(76), borderRadius: px2dp(38) },
  disabled: { opacity: 0.4 },
});
