import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { DataModule } from '@/app/host';
import { Colors, px2dp } from '@/app/theme';
import { BottomSheet, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { type TrackRangeKind, trackRangeRules, validateRange } from './trackRange';

type DateRange = { startDate: string; endDate: string };
type TrackTimeRangePickerProps = DateRange & {
  /** The precision of the range: to the minute (up to three days), or whole days (up to seven). */
  kind: TrackRangeKind;
  onChange: (key: 'isShowTimeSelect', value: false) => unknown;
  search: (startDate: string, endDate: string) => unknown;
};

/** Lets the user limit a track to a few hours or days. Initially, the current range is selected. */
export function TrackTimeRangePicker({ kind, startDate, endDate, onChange, search }: TrackTimeRangePickerProps) {
  const { maxDays, format, pickerFormat } = trackRangeRules[kind];
  const [range, setRange] = useState<DateRange>({ startDate, endDate });
  const [errorMessage, setErrorMessage] = useState('');
  const close = () => onChange('isShowTimeSelect', false);

  async function selectTime(rangeKey: keyof DateRange) {
    const time = await DataModule.selectDate({
      format: pickerFormat,
      title: '时间选择',
      themeColor: Colors.primary4,
      showFocusDateInfo: 0,
      defaultTime: dayjs().format(format),
      ...(kind === 'days' && { maxTime: dayjs().format(format) }),
    });
    if (time) setRange((previous) => ({ ...previous, [rangeKey]: dayjs(time).format(format) }));
  }
  function confirm() {
    const failureReason = validateRange(kind, range.startDate, range.endDate);
    setErrorMessage(failureReason);
    if (failureReason) return;
    close();
    return search(range.startDate, range.endDate);
  }
  const renderField = (rangeKey: keyof DateRange, placeholder: string) => (
    <Touchable accessibilityRole="button" onPress={() => selectTime(rangeKey)} style={styles.field}>
      <Text style={[styles.time, !range[rangeKey] && styles.placeholder]}>
        {range[rangeKey] ? dayjs(range[rangeKey]).format(format) : placeholder}
      </Text>
    </Touchable>
  );
  return (
    <BottomSheet visible onClose={close} title="选择时间" confirmButton={{ text: '完成', onClick: confirm }}>
      <View style={styles.content}>
        <View style={styles.row}>
          {renderField('startDate', '开始时间')}
          <Text style={styles.text}>至</Text>
          {renderField('endDate', '结束时间')}
        </View>
        <View style={[styles.row, styles.footer]}>
          <Text style={styles.error}>{errorMessage}</Text>
          <Touchable
            accessibilityRole="button"
            hitSlop={10}
            onPress={() => setRange({ startDate: '', endDate: '' })}
            style={styles.clearButton}
          >
            <Picture name="iconDeleteGray" />
            <Text style={styles.text}>清空</Text>
          </Touchable>
        </View>
        <Text style={styles.text}>{`注：最长可选${maxDays}天，最早可查看近30天轨迹`}</Text>
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { padding: px2dp(32) },
  row: { flexDirection: 'row', alignItems: 'center', gap: px2dp(16) },
  footer: { minHeight: px2dp(96) },
  field: {
    flex: 1,
    height: px2dp(84),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill4,
  },
  time: { fontSize: px2dp(27), color: Colors.text6 },
  placeholder: { color: Colors.text3 },
  error: { flex: 1, fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.danger4 },
  clearButton: { flexDirection: 'row', alignItems: 'center', gap: px2dp(6) },
  text: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
});
