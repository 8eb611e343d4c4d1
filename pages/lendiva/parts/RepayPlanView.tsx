/*
 * Presents a loan as a summary with icon, state and amounts, followed by one row per instalment.
 * The view is purely presentational: callers map their data to `Instalment` and decide whether the
 * loan is outstanding. The list of paid codes is shared by the row colours and by the exported
 * check for a fully repaid loan, so both agree on what counts as paid.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import type { Amount } from '@/app/utils';
import { formatDay } from '@/business/loan';
import { Text } from '@/common';
import { Picture } from '@/images';

/**
 * `key` must be unique within the loan, as it identifies the row for React.
 */
type Instalment = {
  key: string | number;
  /** The number of the instalment, such as "3/12期". */
  title: string;
  date?: string;
  amount?: Amount;
  /**
   * The row shows `name` and falls back to `text`; `code` only determines the colours.
   */
  status?: { code?: string; name?: string; text?: string };
};

type RepayPlanViewProps = {
  /**
   * Only selects the icon. It is not derived from `state` or the instalments, so the caller must
   * keep them consistent.
   */
  isOutstanding: boolean;
  state?: string;
  /**
   * Inserted into a string, like `loanAmount`, so pass text or a number; an element would not be
   * rendered. Null or undefined shows "--", while 0 is shown as 0.
   */
  amount: ReactNode;
  time?: string;
  loanAmount: ReactNode;
  instalments: readonly Instalment[];
};

/**
 * An instalment that was paid late counts as paid as well.
 */
const paidStatuses = ['PAYED', 'PAYED_OVERDUE']; // sic
/**
 * Takes instalments with a `repayStatus`, not the `Instalment` type above. The length check
 * matters because `every` is true for an empty list, which would make a loan without instalments
 * count as repaid. "PAYED" with "PAYED_OVERDUE" gives true; "PAYED" with "OVERDUE", or with a
 * missing status, gives false.
 */
export const isRepaid = (instalments: readonly { repayStatus?: { code?: string } }[]) =>
  instalments.length > 0 && instalments.every(({ repayStatus }) => paidStatuses.includes(repayStatus?.code ?? ''));

/**
 * Returns two colours in a fixed order: first for the title and amount, then for the status text.
 * Callers destructure them by position.
 */
function colorsOf(code = '') {
  if (paidStatuses.includes(code)) return [Colors.text3, Colors.text3];
  // Anything that is neither paid nor overdue, including a missing code, is coloured as due.
  return [Colors.text5, code === 'OVERDUE' ? Colors.danger4 : Colors.warning4];
}

/** Shows a loan and the state of each instalment: paid, due or overdue. */
export const RepayPlanView = ({ isOutstanding, state, amount, time, loanAmount, instalments }: RepayPlanViewProps) => (
  <ScrollView style={styles.page} contentContainerStyle={styles.content}>
    <View style={styles.header}>
      <Picture name={isOutstanding ? 'iconOilSuccessOrange' : 'iconSuccessBlue'} size={px2dp(100)} />
      <Text style={styles.state}>{state}</Text>
      <Text style={styles.amount}>{`￥${amount ?? '--'}`}</Text>
      <View style={styles.details}>
        <Text style={styles.smallText}>{`时间: ${formatDay(time)}`}</Text>
        <Text style={styles.smallText}>{`借款￥${loanAmount ?? '--'}`}</Text>
      </View>
    </View>
    <View style={styles.list}>
      <Text style={styles.title}>{`还款记录(共${instalments.length}期)`}</Text>
      {instalments.map(({ key, title, date, amount: instalmentAmount, status }) => {
        // The status may be missing; the default parameter then turns the undefined code into an
        // empty one.
        const [color, stateColor] = colorsOf(status?.code);
        return (
          <View key={key} style={styles.row}>
            <View>
              <Text style={[styles.mainText, { color }]}>{title}</Text>
              <Text style={styles.smallText}>{formatDay(date)}</Text>
            </View>
            <View style={styles.right}>
              <Text style={[styles.mainText, { color }]}>{`￥${instalmentAmount ?? ''}`}</Text>
              <Text style={[styles.status, { color: stateColor }]}>{status?.name ?? status?.text}</Text>
            </View>
          </View>
        );
      })}
    </View>
  </ScrollView>
);

/**
 * `mainText` and `status` have no colour of their own, since each row adds it from `colorsOf`.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { gap: px2dp(20), paddingBottom: px2dp(40) },
  header: { alignItems: 'center', gap: px2dp(12), padding: px2dp(30), backgroundColor: Colors.fill1 },
  state: { fontSize: px2dp(30) },
  amount: { fontSize: px2dp(52), fontWeight: 'bold' },
  details: { alignSelf: 'stretch', flexDirection: 'row', justifyContent: 'space-between', marginTop: px2dp(16) },
  smallText: { fontSize: px2dp(24), color: Colors.text3 },
  list: { paddingHorizontal: px2dp(30), backgroundColor: Colors.fill1 },
  title: { paddingVertical: px2dp(24), fontSize: px2dp(28), fontWeight: 'bold' },
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingVertical: px2dp(20),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
  },
  right: { alignItems: 'flex-end' },
  mainText: { fontSize: px2dp(30) },
  status: { fontSize: px2dp(24) },
});
