/*
 * Edits a start and an end day in a sheet and passes them on only if they form a valid range. Each
 * field opens the host's date picker, whose answer replaces one end of a local draft. On submit
 * the draft is validated: an error is shown in the sheet, which stays open, and otherwise the
 * sheet closes and the page receives the range.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { DataModule } from '@/app/host';
import { Colors, px2dp } from '@/app/theme';
import { BottomSheet, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { validateDateRange } from '../reports';

type ReportTimeRangeSheetProps = {
  startDate: string;
  endDate: string;
  /** Called to close the sheet. */
  onChange: (field: 'isShowTimeSelect', value: false) => unknown;
  confirm: (startDate: string, endDate: string) => unknown;
};

/**
 * An empty `defaultTime` means that no day is chosen yet, so the picker starts at today. Days must
 * stay zero-padded, because `validateDateRange` compares them as text: '2026-12-05' sorts before
 * '2026-12-10', but '2026-12-5' would sort after it.
 */
const selectDate = (defaultTime: string) =>
  DataModule.selectDate({
    format: 'yyyy-MM-dd',
    title: '选取日期',
    themeColor: Colors.primary4,
    showFocusDateInfo: 0,
    defaultTime: defaultTime || dayjs().format('YYYY-MM-DD'),
  });

/** A sheet for selecting the date range that a list covers. It is open for as long as it is mounted. */
export function ReportTimeRangeSheet({ startDate, endDate, onChange, confirm }: ReportTimeRangeSheetProps) {
  // Index 0 is the start and index 1 the end, with an empty string for a day that is not chosen.
  // The props are read only on mount.
  const [range, setRange] = useState([startDate, endDate]);
  const [warning, setWarning] = useState('');
  const close = () => onChange('isShowTimeSelect', false);
  const [start, end] = range;

  function submit() {
    // Empty ends are refused, so after 清空 both days must be picked again. Today is accepted, and
    // so is a range of a single day.
    const errorMessage = validateDateRange(start, end);
    if (errorMessage) return setWarning(errorMessage);
    close();
    confirm(start, end);
  }
  async function changeDate(index: number) {
    const day = await selectDate(range[index]);
    // Without a day the range stays as it was. The updater works on the latest range, since it may
    // have changed while the picker was open. For index 1, '2026-12-10' turns ['2026-12-05', '']
    // into ['2026-12-05', '2026-12-10'].
    if (day) setRange((previous) => previous.map((item, otherIndex) => (otherIndex === index ? day : item)));
  }
  const renderField = (index: number, placeholder: string) => (
    <Touchable accessibilityRole="button" onPress={() => changeDate(index)} style={styles.field}>
      <Text style={[styles.text, !range[index] && styles.placeholder]}>{range[index] || placeholder}</Text>
    </Touchable>
  );
  return (
    <BottomSheet visible onClose={close} title="选择时间" confirmButton={{ text: '完成', onClick: submit }}>
      <View style={styles.fields}>
        {renderField(0, '开始时间')}
        <Text style={styles.text}>至</Text>
        {renderField(1, '结束时间')}
      </View>
      <View style={styles.footer}>
        <Text style={styles.warning}>{warning}</Text>
        <Touchable accessibilityRole="button" onPress={() => setRange(['', ''])} style={styles.clearButton}>
          <Picture name="iconDeleteGray" size={px2dp(28)} />
          <Text style={styles.clearButtonText}>清空</Text>
        </Touchable>
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  fields: { flexDirection: 'row', alignItems: 'center', gap: px2dp(20), padding: px2dp(32) },
  field: { flex: 1, paddingVertical: px2dp(20), borderRadius: px2dp(8), backgroundColor: Colors.fill3 },
  text: { fontSize: px2dp(30), color: Colors.text6, textAlign: 'center' },
  placeholder: { color: Colors.text3 },
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: px2dp(32),
    paddingBottom: px2dp(48),
  },
  warning: { flexShrink: 1, fontSize: px2dp(26), color: Colors.danger4 },
  clearButton: { flexDirection: 'row', alignItems: 'center', gap: px2dp(8) },
  clearButtonText: { fontSize: px2dp(26), color: Colors.text3 },
});
