import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { DataModule } from '@/app/host';
import { tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Picture } from '@/images';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';

import { OptionChips } from './FilterCheck';
import { type FilterOption, toggleOption } from './filterOptions';
import { endBeforeStartMessage, getQuickRangeDates } from './ranges';
import { Section, type SectionTitleProps } from './Section';

type DateField = 'startTime' | 'endTime';

type FilterTimeProps = SectionTitleProps & {
  /** Quick ranges. Without them, only the two date fields are shown. */
  list?: readonly FilterOption[];
  /** The name under which the page stores the quick ranges. */
  listName?: string;
  /** "YYYY-MM-DD", or empty. */
  startTime?: string;
  endTime?: string;
  /** The page's setter, called with a name ("startTime", "endTime" or `listName`) and the new value. */
  onChange(name: string, value: unknown): unknown;
  /** The placeholders of the two date fields, and the text between the fields. */
  labels?: { start: string; separator: string; end: string };
  style?: StyleProp<ViewStyle>;
  dataStyle?: StyleProp<ViewStyle>; // sic
};

/** A filter section for a date range, with optional quick ranges and two date fields. */
export function FilterTime({
  list = [],
  listName = 'timesArr',
  onChange,
  labels = { start: '开始日期', separator: '至', end: '结束日期' },
  ...props
}: FilterTimeProps) {
  const dates: Record<DateField, string> = { startTime: props.startTime ?? '', endTime: props.endTime ?? '' };

  function toggleRange(index: number) {
    const options = toggleOption(list, index);
    const [start, end] = (options[index].isClick && getQuickRangeDates(options[index])) || ['', ''];
    onChange(listName, options);
    onChange('startTime', start);
    onChange('endTime', end);
  }

  async function selectDate(fieldName: DateField) {
    const title = fieldName === 'startTime' ? labels.start : labels.end;
    const date = await DataModule.selectDate({ format: 'yyyy-MM-dd', title, defaultTime: dates[fieldName] });
    if (!date) return;
    const { startTime, endTime }: typeof dates = { ...dates, [fieldName]: date };
    if (startTime && endTime && endTime < startTime) return tip(endBeforeStartMessage);
    // The user has selected a date, so the quick range no longer applies.
    if (list.some(({ isClick }) => isClick))
      onChange(
        listName,
        list.map((option) => ({ ...option, isClick: false })),
      );
    onChange(fieldName, date);
  }

  const renderField = (fieldName: DateField, placeholder: string) => (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={`${placeholder} ${dates[fieldName]}`.trim()}
      onPress={() => selectDate(fieldName)}
      style={[styles.field, props.dataStyle]}
    >
      <Text style={[styles.date, !dates[fieldName] && styles.placeholder]}>{dates[fieldName] || placeholder}</Text>
      <Picture name="base-icon-calendar-fill" size={px2dp(28)} color={Colors.text2} />
    </Touchable>
  );
  return (
    <Section title={props.title} subTit={props.subTit} style={props.style}>
      {list.length > 0 ? <OptionChips list={list} onPress={toggleRange} /> : null}
      <View style={styles.row}>
        {renderField('startTime', labels.start)}
        <Text style={styles.separator}>{labels.separator}</Text>
        {renderField('endTime', labels.end)}
      </View>
    </Section>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginTop: px2dp(12), marginHorizontal: '1%' },
  field: {
    flex: 1,
    height: px2dp(72),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: px2dp(24),
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill4,
  },
  date: { fontSize: px2dp(28), color: Colors.text5 },
  placeholder: { color: Colors.text3 },
  separator: { marginHorizontal: px2dp(16), fontSize: px2dp(28), color: Colors.text4 },
});
