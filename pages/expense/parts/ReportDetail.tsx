/*
 * Loads one reported cost and shows its state, the result of the review, the reported data and the
 * amount. The fuel flag selects the endpoint, the id that is sent and the routes, so it has to
 * match the kind of record that the id belongs to. Small builders turn the record into label rows,
 * and the state of the record decides which action stands at the bottom. A pending report can be
 * withdrawn, which leads to the list of records; a refused or withdrawn one can be reported again
 * through the form, which receives the same id.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { closeAndGoTo, goTo, msg, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { toAnnexRows } from '@/business/receipt';
import { type LabelRow, LabelRows, Loaded, Text, useServerData, WideButton, withProgress } from '@/common';

import {
  type CostRecord,
  formatNumberOrDash,
  isApprovedCost,
  isPendingCost,
  isRefusedCost,
  isWithdrawnCost,
} from '../costs';
import { toRecordsParams } from '../reports';

import { StateLine } from './StateLine';

/**
 * Navigation may supply both ids, but the page uses one of them: costOilId for fuel or urea and
 * costVerifyId for other costs.
 */
type ReportIds = Pick<CostRecord, 'costVerifyId' | 'costOilId'>;
type DetailParams = { detail: ReportIds; routerFrom?: string };
type ReportDetailProps = { params: DetailParams; isFuelOrUrea?: boolean };

/**
 * Refusal is tested first and yields a single row with the remark, under a label that depends on
 * the kind of cost. A record that is neither refused nor approved gives an empty list, and the
 * page then leaves out the whole review card.
 */
function reviewRowsOf(record: CostRecord, isFuelOrUrea: boolean): LabelRow[] {
  const { whetherReimburse, verifyRemark } = record;
  if (isRefusedCost(record)) return [[isFuelOrUrea ? '审核备注' : '拒绝原因', verifyRemark]];
  if (!isApprovedCost(record)) return [];
  // Only code 1 counts as reimbursed. A missing answer therefore appears as a red 否, just like an
  // explicit no.
  const isReimbursed = whetherReimburse?.code === 1;
  const reimbursedText = (
    <Text style={[styles.yesNo, isReimbursed ? styles.green : styles.red]}>{isReimbursed ? '是' : '否'}</Text>
  );
  return [
    ['是否报销给司机', reimbursedText],
    ['备注', verifyRemark],
  ];
}

/**
 * The fuel flag replaces the single date row with quantity, time, place and mileage. A mileage
 * that is zero, missing or not numeric becomes undefined, so no bare "0km" is built.
 */
function reportRowsOf(record: CostRecord, isFuelOrUrea: boolean): LabelRow[] {
  const { carNo, typeName, costTime, oilCount, costAddress, mileage, annexBusinessRelationList } = record;
  return [
    ['车牌号', carNo],
    ['费用项', typeName],
    ...(isFuelOrUrea
      ? ([
          ['加注量(升)', oilCount],
          ['加注时间', costTime],
          ['加注地点', costAddress],
          ['当前里程', Number(mileage ?? 0) ? `${mileage}km` : undefined],
        ] as const)
      : ([['费用产生日期', costTime]] as const)),
    ...toAnnexRows(annexBusinessRelationList),
  ];
}

/** Shows the amount. If the review has changed it, also shows the amount that the driver reported. */
function CostAmount({ record }: { record: CostRecord }) {
  const { money, oldMoney } = record;
  // The amounts are compared as numbers, so '100' and '100.00' count as equal. A missing oldMoney
  // falls back to money and also counts as unchanged. With money 80 and oldMoney 100, both lines
  // appear and the 100 is crossed out. A refused cost shows one amount even if the two differ.
  if (isRefusedCost(record) || Number(money ?? 0) === Number(oldMoney ?? money ?? 0)) {
    return <Text style={styles.amount}>{`金额：¥${formatNumberOrDash(money)}`}</Text>;
  }
  return (
    <>
      <Text style={styles.amount}>
        审核后修改：<Text style={styles.red}>{`¥${formatNumberOrDash(money)}`}</Text>
      </Text>
      <Text style={styles.previousAmount}>
        原金额：<Text style={styles.crossedOut}>{`¥${formatNumberOrDash(oldMoney)}`}</Text>
      </Text>
    </>
  );
}

const loadReport = (idFields: Pick<CostRecord, 'costOilId' | 'costVerifyId'>, isFuelOrUrea: boolean) =>
  isFuelOrUrea ? api.supply.queryCostOilRecordDetail(idFields) : api.supply.queryCostVerifyRecordDetatil(idFields); // sic

/** Shows a cost that the driver has reported, with the result of its review and the available actions. */
export function ReportDetail({ params: { detail, routerFrom }, isFuelOrUrea = false }: ReportDetailProps) {
  const { costVerifyId, costOilId } = detail;
  // Loading, withdrawing and resubmitting all use this object, so they address the same record. It
  // carries one id, and the form loads the earlier content with it.
  const idFields: Pick<CostRecord, 'costOilId' | 'costVerifyId'> = isFuelOrUrea ? { costOilId } : { costVerifyId };
  const result = useServerData(loadReport, idFields, isFuelOrUrea);

  // A failed withdrawal shows the server's message and leaves the page open, so the driver can try
  // again. Success closes the page and moves on to the list of records.
  async function withdraw({ code }: CostRecord) {
    const reply = await withProgress('提交中...', () =>
      isFuelOrUrea ? api.supply.cancelCostOilRecord(idFields) : api.supply.cancelCostVerifyRecord(idFields),
    );
    if (!reply.success) return tip(reply.msg);
    // The record's own code selects the kind to list. A fuel or urea record without a code falls
    // back to oilCost, while any other cost without one passes undefined.
    closeAndGoTo('DriverExpenseReportRecord', toRecordsParams(code ?? (isFuelOrUrea ? 'oilCost' : undefined)));
  }
  // The data object has to be present, because the form page redirects to the list of cost types
  // without it. Its name comes from typeName, since the form page builds its title from data.name.
  function openResubmissionForm(record: CostRecord) {
    const { code, costTypeId, typeName } = record;
    const detailRoute = isFuelOrUrea ? 'DriverAddOilReportDetail' : 'DriverExpenseReportDetail';
    const formRoute = isFuelOrUrea ? 'DriverAddOilReport' : 'DriverExpenseReport';
    // A refused report keeps the routerFrom that this page received, while a withdrawn one names
    // the detail route as its origin. The empty oilInfo gives the fuel form no purchase to prefill
    // from.
    const formParams = {
      ...idFields,
      data: { code, costTypeId, name: typeName },
      routerFrom: isRefusedCost(record) ? routerFrom : detailRoute,
      ...(isFuelOrUrea && { oilInfo: {} }),
    };
    goTo(formRoute, formParams);
    // Remount the form, because `goTo` may have returned to one that the driver has already submitted. A half-filled
    // form is not affected: `goTo` opens a new one on top of it (see `pushPage`).
    msg.emit('router: refresh');
  }

  // An empty set of review rows must not reach LabelRows, or an empty card would remain. The
  // action bars stand outside the ScrollView and so stay in place while the content scrolls.
  const renderReport = (record: CostRecord) => {
    const reviewRows = reviewRowsOf(record, isFuelOrUrea);
    return (
      <>
        <ScrollView contentContainerStyle={styles.content}>
          <StateLine record={record} />
          {reviewRows.length ? <LabelRows rows={reviewRows} style={styles.card} /> : null}
          <View style={styles.card}>
            <LabelRows rows={reportRowsOf(record, isFuelOrUrea)} />
            <View style={styles.amounts}>
              <CostAmount record={record} />
            </View>
          </View>
          <LabelRows rows={[['提交时间', record.applyTime]]} style={styles.card} />
        </ScrollView>
        {isPendingCost(record) ? (
          <View style={[styles.bar, styles.alignRight]}>
            <WideButton
              variant="outlined"
              text="撤销上报"
              onClick={() => withdraw(record)}
              style={styles.shortButton}
            />
          </View>
        ) : null}
        {isRefusedCost(record) || isWithdrawnCost(record) ? (
          <View style={styles.bar}>
            <WideButton variant="outlined" text="重新上报" onClick={() => openResubmissionForm(record)} />
          </View>
        ) : null}
      </>
    );
  };
  return (
    <View style={styles.page}>
      <Loaded result={result}>{renderReport}</Loaded>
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
  previousAmount: { fontSize: px2dp(26), color: Colors.text3 },
  crossedOut: { textDecorationLine: 'line-through' },
  yesNo: { fontSize: px2dp(28), lineHeight: px2dp(40) },
  green: { color: Colors.success4 },
  red: { color: Colors.danger4 },
  bar: { padding: px2dp(24), backgroundColor: Colors.fill1 },
  alignRight: { alignItems: 'flex-end' },
  shortButton: { width: px2dp(220) },
});
