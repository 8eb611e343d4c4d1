/*
 * Edits a single string made of a day and a time of day, separated by a space, through two
 * separate pickers. Each picker replaces its own part and puts the string together again with the
 * other one. The day has to be chosen first.
 */
import { StyleSheet, View } from 'react-native';

import { DataModule, showWheelPicker } from '@/app/host';
import { tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { FieldTitle } from '@/business/receipt';
import { RowValue, Touchable } from '@/common';

/**
 * Two digits, so that the entries look like the parts of a time: a count of 24 gives '00' to '23'.
 */
const paddedNumbersBelow = (count: number) =>
  Array.from({ length: count }, (_, number) => String(number).padStart(2, '0'));
const columns = [paddedNumbersBelow(24), paddedNumbersBelow(60), paddedNumbersBelow(60)];

type ReportTimeProps = { value?: string; onChange: (time: string) => void };

/** The fields for the time of a report: first the day, then the time of day. */
export function ReportTime({ value = '', onChange }: ReportTimeProps) {
  // The default in the parameter list only covers undefined, so null is caught here. An empty
  // string gives an empty day and an empty time.
  const [day = '', time = ''] = (value ?? '').split(' ');

  async function selectDay() {
    const newDay = await DataModule.selectDate({ format: 'yyyy-MM-dd', title: '选择日期', defaultTime: day });
    // Changing the day keeps the time already chosen, or sets midnight if there is none. If no day
    // comes back, the value stays as it was.
    if (newDay) onChange(`${newDay} ${time || '00:00:00'}`);
  }
  function selectTime() {
    // Without a day the result would begin with a space, and the next render would read an empty
    // day from it.
    if (!day) return tip('请先选择日期');
    showWheelPicker({
      title: '选择时间',
      columns,
      selectedTexts: time.split(':'),
      // Hours, minutes and seconds in the order of `columns`: '08', '30' and '00' become
      // '08:30:00', which `split` takes apart again for the preselection.
      onConfirm: (parts) => onChange(`${day} ${parts.join(':')}`),
    });
  }

  const renderField = (text: string, placeholder: string, onPress: () => unknown) => (
    <Touchable accessibilityRole="button" onPress={onPress} style={styles.field}>
      <RowValue value={text} placeholder={placeholder} style={styles.text} />
    </Touchable>
  );
  return (
    <View>
      <FieldTitle title="报备时间" required />
      <View style={styles.fields}>
        {renderField(day, '选择日期', selectDay)}
        {renderField(time, '选择时间', selectTime)}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fields: { flexDirection: 'row', gap: px2dp(20) },
  field: {
    flex: 1,
    height: px2dp(92),
    justifyContent: 'center',
    paddingHorizontal: px2dp(20),
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill3,
  },
  text: { textAlign: 'center' },
});
