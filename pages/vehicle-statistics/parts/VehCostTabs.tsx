/*
 * Shows the costs of one kind below a row of tabs. The caller owns the selection: a tab press only
 * reports the new code through changeCode, and the list changes when the caller passes new props.
 * The code leads to a layout in costKinds, and the layout to the box component that draws each
 * record. Loading comes first, then failure, then the records or the note that there are none.
 */
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { LoadFailed, Loading, QVTabs, Text, useUnits } from '@/common';

import { costKinds, type CostLayout } from '../costKinds';
import type { Cost } from '../trips';

import { CostBox, FuelBox } from './CostBox';
import { TripWaybillRow } from './TripWaybillRow';

type CostProps = { num: number; cost: Cost };

/**
 * The label is also the React key, so labels within one box must differ. A missing value leaves
 * the space after the colon blank; callers that want "--" must pass it.
 */
const DetailLines = ({ details }: { details: readonly (readonly [label: string, value?: string])[] }) =>
  details.map(([label, value]) => (
    <Text key={label} numberOfLines={1} style={styles.detail}>
      {`${label}：${value ?? ''}`}
    </Text>
  ));

const TollBox = ({ num, cost }: CostProps) => (
  <CostBox num={num} title={cost.tradeTime ?? ''} money={cost.money}>
    <DetailLines
      details={[
        ['入口收费站', cost.enterStation],
        ['出口收费站', cost.exitStation],
        ['关联运单', cost.transportNo || '--'],
      ]}
    />
  </CostBox>
);

/**
 * The detail page receives the whole cost record, with costVerifyId set to an empty string if the
 * record has none.
 */
const ExpenseBox = ({ num, cost }: CostProps) => (
  <CostBox
    num={num}
    title={`${cost.createTime ?? ''} - ${cost.whetherReimburse?.name ?? ''}`}
    money={cost.money}
    onClick={() =>
      goTo('CarManagementExpenseDetail', { pageType: 3, detail: { ...cost, costVerifyId: cost.costVerifyId ?? '' } })
    }
  >
    <DetailLines
      details={[
        ['费用项', cost.typeName],
        ['费用产生日期', cost.costTime],
      ]}
    />
  </CostBox>
);

/**
 * Wage records hold their amount in waybillPayroll, not in money. The record itself also serves as
 * the waybill of the row, which gets no number and no onClick and so cannot be pressed. A driver
 * without a mobile number is shown as the name followed by "--".
 */
function WagesBox({ num, cost }: CostProps) {
  const { unitNameOf } = useUnits();
  return (
    <CostBox
      num={num}
      title={`${cost.driverName ?? ''} ${cost.driverMobile ? `(${cost.driverMobile})` : '--'}`}
      money={cost.waybillPayroll ?? ''}
    >
      <TripWaybillRow waybill={cost} />
      <Text style={styles.detail}>
        {`工资结算单价:${cost.payrollMoneyPrice || '--'}元/${unitNameOf(cost.waybillPerUnit)}`}
      </Text>
    </CostBox>
  );
}

/**
 * The Record type makes the compiler demand a box for each layout, so a new CostLayout needs an
 * entry here. The map stands outside the component because a function created during rendering
 * would be a new component type each time, and React would remount the boxes.
 */
const boxComponents: Record<CostLayout, (props: CostProps) => React.JSX.Element> = {
  fuel: (props) => <FuelBox {...props} separator=" - " />,
  toll: TollBox,
  expense: ExpenseBox,
  wages: WagesBox,
};

type VehCostTabsProps = {
  /** The code of the selected kind of cost. */
  code: string;
  changeCode: (code: string) => unknown;
  /** Undefined if the costs did not load. */
  listData?: readonly Cost[];
  /**
   * Called only with a loaded list that has at least one record.
   */
  totalOf: (costs: readonly Cost[]) => number;
  /**
   * Takes precedence over listData: while it is true, even a list that is present stays hidden.
   */
  isLoading: boolean;
  onRetry: () => unknown;
  /** Why the costs did not load, if the platform gave a reason. */
  failureReason?: string;
};

/** Shows the costs of a trip, with a tab for each kind. */
export function VehCostTabs({ code, changeCode, listData, ...props }: VehCostTabsProps) {
  // A code that is not in costKinds falls back to the fuel layout. The capital letter is needed,
  // since JSX treats a lowercase tag as a built-in element.
  const Box = boxComponents[costKinds.find((kind) => kind.code === code)?.layout ?? 'fuel'];
  return (
    <View style={styles.card}>
      <QVTabs scrollable list={costKinds} onClick={(kind) => changeCode(kind.code)} />
      {props.isLoading ? (
        <View style={styles.loading}>
          <Loading />
        </View>
      ) : !listData ? (
        <LoadFailed reason={props.failureReason} onRetry={props.onRetry} />
      ) : listData.length ? (
        <>
          <Text style={styles.total}>{`合计金额(元)：${props.totalOf(listData)}`}</Text>
          {listData.map((cost, index) => (
            <Box key={index} num={index} cost={cost} />
          ))}
        </>
      ) : (
        <Text style={styles.emptyText}>无记录</Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: px2dp(24), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  loading: { height: px2dp(240) },
  total: {
    marginTop: px2dp(20),
    fontSize: px2dp(28),
    lineHeight: px2dp(40),
    fontWeight: 'bold',
    color: Colors.text6,
    textAlign: 'center',
  },
  emptyText: { padding: px2dp(60), fontSize: px2dp(28), color: Colors.text3, textAlign: 'center' },
  detail: { marginTop: px2dp(8), fontSize: px2dp(26), lineHeight: px2dp(38), color: Colors.text4 },
});
