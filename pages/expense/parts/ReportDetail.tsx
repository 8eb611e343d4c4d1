import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { closeAndGoTo, goTo, msg, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { annexRows } from '@/business/receipt';
import { type LabelRow, LabelRows, Loaded, Text, useServerData, WideButton, withProgress } from '@/common';

import { type CostRecord, figure } from '../costs';
import { recordsOf } from '../reports';

import { StateLine } from './StateLine';

type Ids = Pick<CostRecord, 'costVerifyId' | 'costOilId'>;
type DetailParams = { detail: Ids; routerFrom?: string };
type ReportDetailProps = { params: DetailParams; isFuelReport?: boolean };

function outcomeOf({ applyState, whetherReimburse, verifyRemark }: CostRecord, isFuelReport: boolean): LabelRow[] {
  if (applyState?.code === 3) return [[isFuelReport ? '审核备注' : '拒绝原因', verifyRemark]];
  if (applyState?.code !== 2) return [];
  const isPaid = whetherReimburse?.code === 1;
  const answer = <Text style={[styles.answer, isPaid ? styles.yes : styles.no]}>{isPaid ? '是' : '否'}</Text>;
  return [
    ['是否报销给司机', answer],
    ['备注', verifyRemark],
  ];
}

function rowsOf(record: CostRecord, isFuelReport: boolean): LabelRow[] {
  const { carNo, typeName, costTime, oilCount, costAddress, mileage, annexBusinessRelationList } = record;
  return [
    ['车牌号', carNo],
    ['费用项', typeName],
    ...(isFuelReport
      ? ([
          ['加注量(升)', oilCount],
          ['加注时间', costTime],
          ['加注地点', costAddress],
          ['当前里程', Number(mileage ?? 0) ? `${mileage}km` : undefined],
        ] as const)
      : ([['费用产生日期', costTime]] as const)),
    ...annexRows(annexBusinessRelationList),
  ];
}

/** Shows the amount. If the review has changed it, also shows the amount that the driver reported. */
function Amount({ record: { money, oldMoney, applyState } }: { record: CostRecord }) {
  if (applyState?.code === 3 || Number(money ?? 0) === Number(oldMoney ?? money ?? 0)) {
    return <Text style={styles.amount}>{`金额：¥${figure(money)}`}</Text>;
  }
  return (
    <>
      <Text style={styles.amount}>
        审核后修改：<Text style={styles.no}>{`¥${figure(money)}`}</Text>
      </Text>
      <Text style={styles.former}>
        原金额：<Text style={styles.struck}>{`¥${figure(oldMoney)}`}</Text>
      </Text>
    </>
  );
}

/** Shows a cost that the driver has reported, with the result of its review and the available actions. */
export function ReportDetail({ params: { detail, routerFrom }, isFuelReport = false }: ReportDetailProps) {
  const { costVerifyId, costOilId } = detail;
  const id = isFuelReport ? { costOilId } : { costVerifyId };
  const answer = useServerData(
    () =>
      isFuelReport
        ? api.supply.queryCostOilRecordDetail<CostRecord>(id)
        : api.supply.queryCostVerifyRecordDetatil<CostRecord>(id), // sic
    id,
  );

  async function withdraw({ code }: CostRecord) {
    const reply = await withProgress('提交中...', () =>
      isFuelReport ? api.supply.cancelCostOilRecord(id) : api.supply.cancelCostVerifyRecord(id),
    );
    if (!reply.success) return tip(reply.msg);
    closeAndGoTo('DriverExpenseReportRecord', recordsOf(code ?? (isFuelReport ? 'oilCost' : undefined)));
  }
  function reportAgain({ code, costTypeId, typeName, applyState }: CostRecord) {
    const own = isFuelReport ? 'DriverAddOilReportDetail' : 'DriverExpenseReportDetail';
    const form = isFuelReport ? 'DriverAddOilReport' : 'DriverExpenseReport';
    const again = {
      ...id,
      data: { code, costTypeId, name: typeName },
      routerFrom: applyState?.code === 3 ? routerFrom : own,
      ...(isFuelReport && { oilInfo: {} }),
    };
    goTo(form, again);
    // Remount the form, because `goTo` may have returned to one that the driver has already submitted. A half-filled
    // form is not affected: `goTo` opens a new one on top of it (see `pushPage`).
    msg.emit('router: refresh');
  }

  const page = (record: CostRecord) => {
    const state = record.applyState?.code;
    const outcome = outcomeOf(record, isFuelReport);
    return (
      <>
        <ScrollView contentContainerStyle={styles.content}>
          <StateLine record={record} />
          {outcome.length ? <LabelRows rows={outcome} style={styles.card} /> : null}
          <View style={styles.card}>
            <LabelRows rows={rowsOf(record, isFuelReport)} />
            <View style={styles.amounts}>
              <Amount record={record} />
            </View>
          </View>
          <LabelRows rows={[['提交时间', record.applyTime]]} style={styles.card} />
        </ScrollView>
        {state === 1 ? (
          <View style={[styles.bar, styles.end]}>
            <WideButton variant="outlined" text="撤销上报" onClick={() => withdraw(record)} style={styles.small} />
          </View>
        ) : null}
        {state === 3 || state === 4 ? (
          <View style={styles.bar}>
            <WideButton variant="outlined" text="重新上报" onClick={() => reportAgain(record)} />
          </View>
        ) : null}
      </>
    );
  };
  return (
    <View style={styles.page}>
      <Loaded result={answer}>{page}</Loaded>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { gap: px2dp(20), padding: px2dp(24) },
  card: {
    paddingHorizontal: px2dp(24),
    paddingVertical: px2dp(12),
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  amounts: {
    alignItems: 'flex-end',
    gap: px2dp(8),
    marginTop: px2dp(12),
    paddingVertical: px2dp(20),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
  },
  amount: { fontSize: px2dp(32), fontWeight: 'bold', color: Colors.text6 },
  former: { fontSize: px2dp(26), color: Colors.text3 },
  struck: { textDecorationLine: 'line-through' },
  answer: { fontSize: px2dp(28), lineHeight: px2dp(40) },
  yes: { color: Colors.success4 },
  no: { color: Colors.danger4 },
  bar: { padding: px2dp(24), backgroundColor: Colors.fill1 },
  end: { alignItems: 'flex-end' },
  small: { width: px2dp(220) },
});
