import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';

import { Text } from '../base/Text';
import { SearchFilterBar } from '../filter/SearchFilterBar';
import { wholeDays } from '../filter/sections';

type Options = readonly { name: string; val: number | string }[];
type RecordFilterProps = {
  /** The states to choose from, or how to load them; without them only the time narrows the list. */
  states?: Options | (() => Promise<Options | undefined>);
  onChange: (chosen: { state: string; startTime: string; endTime: string }) => unknown;
};

const created = { title: '申请时间', ranges: ['昨天', '近三天', '近七天', '近15天'], todayOnTop: true } as const;
const sectionsOf = (options: NonNullable<RecordFilterProps['states']>) => ({
  created,
  state: { title: '状态', options },
});

/** Narrows a list of applications by when they were made and how they stand. */
export const RecordFilter = ({ states, onChange }: RecordFilterProps) => (
  <SearchFilterBar
    sections={states ? sectionsOf(states) : ({ created } as unknown as ReturnType<typeof sectionsOf>)}
    renderBar={(filterKey) => (
      <View style={styles.bar}>
        <Text style={styles.hint}>{states ? '按时间、状态筛选' : '按时间筛选'}</Text>
        {filterKey}
      </View>
    )}
    onChange={(_text, choices) => onChange({ ...wholeDays(choices.created), state: String(choices.state ?? '') })}
  />
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: px2dp(32),
    paddingRight: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  hint: { flex: 1, fontSize: px2dp(26), color: Colors.text3 },
});
