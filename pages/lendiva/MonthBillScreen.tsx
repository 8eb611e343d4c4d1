/*
 * Shows a month's loan bills under a banner with two amounts, in one of two modes set by
 * `fromScreen`. For the current month, the user can filter by bill state; for the total debt, a
 * month button takes that place. The filters and the month form the `params` of the list, and
 * `useListSummary` brings the totals from the list back up to the banner. The applicant filter is
 * available in both modes.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { DataModule } from '@/app/host';
import type { ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { formatMonth, lendivaDriverApi } from '@/business/loan';
import { FinanceRecordList } from '@/business/loan/FinanceRecordList';
import {
  DropdownFilter,
  type DropdownOption,
  QVHeader,
  Text,
  Touchable,
  useListSummary,
  useServerData,
} from '@/common';
import { Picture } from '@/images';

import type { LoanBill, MonthTotals } from './apiTypes';
import { toFilterOptions } from './filters';
import { LoanBillCard } from './parts/LoanBillCard';

/**
 * Only `value` goes into the request; `key` just identifies an option within the dropdown.
 */
const applyTypeOptions: DropdownOption<string>[] = [
  { key: 'all', label: '全部申请', value: '' },
  { key: 'dirver', label: '司机申请', value: 'DRIVER' }, // sic
  { key: 'logistics', label: '物流公司申请', value: 'LOGISTICS' },
];

/**
 * Lists the bills for one month: the current month or, if the page is about the total debt, any month that the user
 * selects.
 */
export function MonthBillScreen({ route }: ScreenProps<'MonthBillScreen'>) {
  const { enterpriseId, fromScreen, allBeRepayAmount } = route.params;
  // Decides the title, the banner and which second filter is offered. The state behind the other
  // filter then keeps its initial value: the month stays as passed in this mode, and the bill
  // state stays undefined in the other.
  const showsOnlyThisMonth = fromScreen === 'archivmeBill';
  // Requested in both modes, although just one displays the filter, because React hooks must not
  // be called conditionally.
  const statesResult = useServerData(lendivaDriverApi.getDictByClassName, 'RepayStatusEnum');
  const [month, setMonth] = useState(route.params.monthStr);
  const [selectedType, setSelectedType] = useState<DropdownOption<string>>();
  const [selectedState, setSelectedState] = useState<DropdownOption<string>>();
  // Filters that have not been used are undefined here.
  const params = { applyType: selectedType?.value, enterpriseId, monthStr: month, repayStatus: selectedState?.value };
  // `listProps` must be spread into the list below: it is the link through which `summary` gets
  // its value.
  const { summary, listProps } = useListSummary<MonthTotals>();
  // Tells unknown from zero: without a summary the banner shows '--', while a summary that lacks
  // the field gives 0.
  const formatTotal = (field: keyof MonthTotals) => (summary ? (summary[field] ?? 0) : '--');

  // The picker opens at the month currently shown. Its format matches the form in which `month` is
  // passed to the list, for example 2030-03.
  async function selectMonth() {
    const newMonth = await DataModule.selectDate({
      format: 'yyyy-MM',
      title: '时间选择',
      themeColor: Colors.primary4,
      showFocusDateInfo: 0,
      defaultTime: month,
    });
    // No result means that no month was chosen, so the current one stays.
    if (newMonth) setMonth(newMonth);
  }

  // In the second mode, the total debt comes from the route and stays the same whatever month is
  // selected; only the amount beside it follows the list. The labels serve as React keys, so the
  // two in a pair must differ.
  const stats = showsOnlyThisMonth
    ? ([
        ['本月待还(元)', formatTotal('remainBeRepayAmount')],
        ['本月已还(元)', formatTotal('payedAmount')],
      ] as const)
    : ([
        ['全部待还(元)', allBeRepayAmount],
        [`${formatMonth(month)}应还`, formatTotal('remainBeRepayAmount')],
      ] as const);
  // Goes together with `blueBanner` below: the text colour has to change with the background to
  // stay readable.
  const color = showsOnlyThisMonth ? Colors.text1 : Colors.text5;
  // The banner and the list share one source, so changing a filter changes `params` and, through
  // the list's summary, the totals above it.
  return (
    <View style={styles.page}>
      <QVHeader title={showsOnlyThisMonth ? '本月账单' : '全部待还'} />
      <View style={[styles.banner, showsOnlyThisMonth && styles.blueBanner]}>
        {stats.map(([label, amount]) => (
          <View key={label} style={styles.stat}>
            <Text style={[styles.label, { color }]}>{label}</Text>
            <Text style={[styles.amount, { color }]}>{amount}</Text>
          </View>
        ))}
      </View>
      <View style={styles.filters}>
        <DropdownFilter
          placeholder="全部申请"
          dataSource={applyTypeOptions}
          value={selectedType}
          onPress={setSelectedType}
        />
        {showsOnlyThisMonth ? (
          <DropdownFilter
            placeholder="全部账单状态"
            dataSource={toFilterOptions(statesResult.data, '全部账单状态')}
            load={statesResult.reload}
            value={selectedState}
            onPress={setSelectedState}
          />
        ) : (
          <Touchable accessibilityRole="button" onPress={selectMonth} style={styles.month}>
            <View style={styles.monthBox}>
              <Text style={styles.monthText}>{formatMonth(month)}</Text>
              <Picture name="iconDateGray" size={px2dp(28)} />
            </View>
          </Touchable>
        )}
      </View>
      <FinanceRecordList {...lists.lendiva.queryLogisticsBillList} params={params} {...listProps}>
        {(bill: LoanBill) => <LoanBillCard bill={bill} />}
      </FinanceRecordList>
    </View>
  );
}

/**
 * `blueBanner` only overrides the background, so it must come after `banner` in the style array.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  banner: { flexDirection: 'row', paddingVertical: px2dp(32), backgroundColor: Colors.fill1 },
  blueBanner: { backgroundColor: Colors.primary4 },
  stat: { flex: 1, alignItems: 'center', gap: px2dp(8) },
  label: { fontSize: px2dp(26) },
  amount: { fontSize: px2dp(44), fontWeight: 'bold' },
  filters: { flexDirection: 'row', alignItems: 'center', backgroundColor: Colors.fill1 },
  month: { flex: 1, alignItems: 'center' },
  monthBox: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(10),
    paddingHorizontal: px2dp(24),
    paddingVertical: px2dp(10),
    borderRadius: px2dp(30),
    backgroundColor: Colors.primary1,
  },
  monthText: { fontSize: px2dp(28), color: Colors.primary4 },
});
