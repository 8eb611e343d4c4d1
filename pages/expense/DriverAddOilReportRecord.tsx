/*
 * Shows a driver's fuel and urea reports for a range of dates, narrowed by review state and
 * reimbursement. The range and both options live here: the two sheets change them, and
 * `ReportRecords` receives them in `search`. The options share one state object with the flags
 * that open the sheets, so the status sheet can do all its updates through `change`.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { DataModule, useBackKey } from '@/app/host';
import { goHome } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { HeaderButton, QVHeader, Text, Touchable, useStateWithDailyDefault } from '@/common';
import { TimeRangeSheet } from '@/common/picking/TimeRangeSheet';
import { Picture } from '@/images';

import { getLastDaysRange } from './costs';
import { ReportRecords } from './parts/ReportRecords';
import { allOption, ReportStatusSheet } from './parts/ReportStatusSheet';
import { validateDateRange } from './reports';

/**
 * Drops whatever arguments the header or the back key may pass, because `goHome` can take a page
 * name.
 */
const handleBack = () => goHome();
/**
 * The picker's `yyyy-MM-dd` and dayjs's `YYYY-MM-DD` describe the same format in two notations.
 * Without a current date, the picker starts at today.
 */
const selectDate = (currentDate: string) =>
  DataModule.selectDate({
    format: 'yyyy-MM-dd',
    title: '选取日期',
    themeColor: Colors.primary4,
    showFocusDateInfo: 0,
    defaultTime: currentDate || dayjs().format('YYYY-MM-DD'),
  });
const initialState = {
  isShowTimeSelect: false,
  isShowTypeSelect: false,
  applyStateObj: allOption,
  whetherReimburseObj: allOption,
};

/** Lists all fuel and urea costs that a driver has reported. A menu entry opens this page. */
export function DriverAddOilReportRecord() {
  const [dateRange, setDateRange] = useStateWithDailyDefault(() => getLastDaysRange(15));
  const [state, setState] = useState(initialState);
  const { isShowTimeSelect, isShowTypeSelect, applyStateObj, whetherReimburseObj } = state;
  // `value` is not checked against `field`, so callers must pass a matching pair. The updater
  // function lets several calls in a row build on each other, for example if a sheet sets an
  // option and then closes.
  const change = (field: keyof typeof initialState, value: unknown) =>
    setState((previous) => ({ ...previous, [field]: value }));
  useBackKey(handleBack);

  // The label names the review state only, although the sheet that it opens also sets the
  // reimbursement filter.
  const stateButton = (
    <Touchable
      accessibilityRole="button"
      hitSlop={10}
      onPress={() => change('isShowTypeSelect', true)}
      style={styles.stateButton}
    >
      <Text style={styles.stateText}>{applyStateObj.name}</Text>
      <Picture name="iconDownGray" size={px2dp(20)} />
    </Touchable>
  );
  return (
    <View style={styles.page}>
      <QVHeader
        title="加油记录"
        onLeftMenuPress={handleBack}
        renderRight={() => <HeaderButton text="选择时间" onClick={() => change('isShowTimeSelect', true)} />}
      />
      <ReportRecords
        isFuelOrUrea
        search={{
          dateRange,
          state: applyStateObj.code ?? undefined,
          reimbursement: whetherReimburseObj.code ?? undefined,
        }}
        headingRight={stateButton}
      />
      {isShowTimeSelect ? (
        <TimeRangeSheet
          startDate={dateRange.startTime}
          endDate={dateRange.endTime}
          selectTime={selectDate}
          validate={validateDateRange}
          onClose={() => change('isShowTimeSelect', false)}
          onConfirm={(startTime, endTime) => setDateRange({ startTime, endTime })}
        />
      ) : null}
      {isShowTypeSelect ? (
        <ReportStatusSheet applyStateObj={applyStateObj} whetherReimburseObj={whetherReimburseObj} onChange={change} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  stateButton: { flexDirection: 'row', alignItems: 'center', gap: px2dp(8) },
  stateText: { fontSize: px2dp(26), color: Colors.text4 },
});
