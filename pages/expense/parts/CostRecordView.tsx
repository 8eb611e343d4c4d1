/*
 * Renders the review page for one reported cost, with the driver's data first and the outcome of
 * the review below it. The loaded record goes from Loaded into two builders that turn it into
 * label rows, and the fuel flag decides which rows they produce. The header stands outside Loaded,
 * so its edit button has to check for itself that the record has arrived. Editing happens
 * elsewhere: the page hands the record to onEdit and loads its data again when a refexpList event
 * comes in.
 */
import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useDeviceEvent } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { toAnnexRows } from '@/business/receipt';
import { EditButton, type LabelRow, LabelRows, Loaded, QVHeader, SectionCard, type ServerData, Text } from '@/common';

import { type CostRecord, formatNumberOrDash, isApprovedCost, isWithdrawnCost } from '../costs';

import { StateLine } from './StateLine';

/**
 * A missing code and a code of 0 both count as unanswered and give emptyText. Code 1 gives 是, and
 * every other code gives 否. Callers that must tell "unanswered" from "no" pass their own
 * emptyText, as the 是否加满 row does with '-'.
 */
const formatYesNo = (value: CostRecord['isFull'], emptyText = '否') => {
  if (!value?.code) return emptyText;
  return value.code === 1 ? '是' : '否';
};

/**
 * A quantity that is missing, zero or not numeric becomes undefined instead of a text with a unit:
 * '0.00' gives undefined, while '35.5' gives '35.5升'. The attachment rows come last.
 */
function toReportedRows(record: CostRecord, isFuelOrUrea: boolean): LabelRow[] {
  const { carNo, driverName, driverMobile, fleetName, costTime, typeName, oilCount, costAddress, applyTime } = record;
  return [
    ['车牌号', carNo],
    ['费用产生人', `${driverName || '-'}${driverMobile ? ` (${driverMobile})` : '-'}`],
    ['所属车队', fleetName],
    ...(isFuelOrUrea
      ? ([
          ['费用项', typeName],
          ['加注量', Number(oilCount ?? 0) ? `${oilCount}升` : undefined],
          ['加注时间', costTime],
          ['加注地点', costAddress],
        ] as const)
      : ([
          ['费用产生日期', costTime],
          ['费用项', typeName],
        ] as const)),
    ['费用提交时间', applyTime],
    ...toAnnexRows(record.annexBusinessRelationList),
  ];
}

/**
 * Conditions that do not hold leave false in the array, so LabelRows must accept such entries next
 * to real rows. A withdrawn cost swaps the two review rows for its withdrawal time, which is read
 * from updateTime.
 */
function toReviewRows(record: CostRecord, isFuelOrUrea: boolean) {
  const { mileage, isFull, whetherReimburse, verifyTime, verifyRemark, updateTime } = record;
  const isApproved = isApprovedCost(record);
  const isWithdrawn = isWithdrawnCost(record);
  return [
    isApproved && isFuelOrUrea && (['实际里程', Number(mileage ?? 0) ? `${mileage} km` : undefined] as const),
    isApproved && isFuelOrUrea && (['是否加满', formatYesNo(isFull, '-')] as const),
    isApproved && (['是否报销', formatYesNo(whetherReimburse)] as const),
    isApproved && (['关联运单', record.transportNo] as const),
    !isWithdrawn && (['审核时间', verifyTime] as const),
    !isWithdrawn && (['审核备注', verifyRemark] as const),
    isWithdrawn && (['撤销时间', updateTime] as const),
    ['分类标签', record.labelValue] as const,
    isFuelOrUrea && record.typeName === '油费' && (['卡号', record.cardNo] as const),
  ];
}

type CostRecordViewProps = {
  result: ServerData<CostRecord>;
  isFuelOrUrea?: boolean;
  onEdit: (record: CostRecord) => unknown;
};

/** Shows a reported cost to its reviewers. Reviewers with permission can still correct an approved cost. */
export const CostRecordView = observer(function CostRecordView({
  result,
  isFuelOrUrea = false,
  onEdit,
}: CostRecordViewProps) {
  const hasEditPermission = useStore().authorityStore.hasPermission('cost:edit');
  const { data } = result;
  useDeviceEvent('refexpList', result.reload);
  // Until the record has loaded, data is empty and no button appears. After that both the
  // permission and the approved state are required.
  const renderEditButton = () =>
    data && hasEditPermission && isApprovedCost(data) ? <EditButton onClick={() => onEdit(data)} /> : null;

  return (
    <View style={styles.page}>
      <QVHeader title="费用审核" renderRight={renderEditButton} />
      <Loaded result={result}>
        {(cost) => (
          <ScrollView contentContainerStyle={styles.content}>
            <StateLine record={cost} />
            <SectionCard title="司机提交信息">
              <LabelRows rows={toReportedRows(cost, isFuelOrUrea)} />
              <View style={styles.amount}>
                <Text style={styles.caption}>金额：</Text>
                <Text style={styles.money}>{`¥${formatNumberOrDash(cost.money)}`}</Text>
              </View>
            </SectionCard>
            <SectionCard title="审核信息">
              <LabelRows rows={toReviewRows(cost, isFuelOrUrea)} />
            </SectionCard>
          </ScrollView>
        )}
      </Loaded>
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { gap: px2dp(20), padding: px2dp(24), paddingBottom: px2dp(80) },
  amount: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'flex-end', paddingTop: px2dp(16) },
  caption: { fontSize: px2dp(28), color: Colors.text4 },
  money: { fontSize: px2dp(44), fontWeight: 'bold', fontVariant: ['tabular-nums'], color: Colors.text6 },
});
