/*
 * Picks the input for one report item by its type: 3 gives a number field, 5 and 6 a field that
 * opens the host's date picker, and other types a text area. Nothing is stored here: each input
 * reports a string through `onChange`, and the value shown is the one in `item`.
 */
import dayjs from 'dayjs';
import { StyleSheet } from 'react-native';

import { DataModule } from '@/app/host';
import { Colors, px2dp } from '@/app/theme';
import { FormSelect, QVTextArea } from '@/common';

import { NumberField } from './NumberField';
import { type AnnexItem, itemTypeOf } from './records';

/**
 * A type without an entry yields undefined, which is how the component tells dates from other
 * values. These patterns are for the host; dayjs writes the same parts as `YYYY` and `DD`.
 */
const dateFormats: Record<number, 'yyyy-MM-dd' | 'yyyy-MM-dd HH:mm:ss' | undefined> = {
  5: 'yyyy-MM-dd',
  6: 'yyyy-MM-dd HH:mm:ss',
};

type ValueFieldProps = { item: AnnexItem; onChange: (value: string) => unknown };

/** The input field for an item whose value is text, a number or a date. */
export function ValueField({ item, onChange }: ValueFieldProps) {
  const value = item.value ?? '';
  const itemType = itemTypeOf(item);
  const format = dateFormats[itemType];

  async function selectDate() {
    if (!format) return;
    const date = await DataModule.selectDate({
      format,
      title: '时间选择',
      themeColor: Colors.primary4,
      showFocusDateInfo: 0,
      defaultTime: dayjs().format('YYYY-MM-DD HH:mm:ss'),
    });
    // An empty answer keeps the earlier value instead of clearing it.
    if (date) onChange(date);
  }

  // `allowsZero` keeps `NumberField` from clearing a typed 0 when the field loses focus.
  if (itemType === 3) {
    return (
      <NumberField
        accessibilityLabel={item.itemName}
        value={value}
        onChange={onChange}
        placeholder="请输入"
        unit={item.unit ?? undefined}
        maxLength={11}
        allowsZero
      />
    );
  }
  if (format) {
    return (
      <FormSelect
        label={itemType === 5 ? '日期' : '时间'}
        placeholder={itemType === 5 ? '选择日期' : '选择时间'}
        selected={{ value }}
        onPress={selectDate}
        style={styles.date}
      />
    );
  }
  return (
    <QVTextArea
      accessibilityLabel={item.itemName}
      value={value}
      onChangeText={onChange}
      placeholder="请输入"
      maxLength={50}
      rows={2}
      containerStyle={styles.text}
    />
  );
}

const styles = StyleSheet.create({
  date: { paddingHorizontal: px2dp(20), borderRadius: px2dp(12), borderBottomWidth: 0, backgroundColor: Colors.fill3 },
  text: { padding: px2dp(16), borderRadius: px2dp(12), backgroundColor: Colors.fill3 },
});
