import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { BottomSheet, Text } from '@/common';
import { SelectableTag } from '@/common/tags/SelectableTag';

import { reimbursementOptions, reviewStateOptions } from '../costs';

export type ReportFilterOption = { code: number | null; name: string };
type FilterValues = { applyStateObj: ReportFilterOption; whetherReimburseObj: ReportFilterOption };
type ReportStatusSheetProps = FilterValues & {
  /** Sets one of the page's filters. With `isShowTypeSelect` and `false`, closes the sheet. */
  onChange: (field: keyof FilterValues | 'isShowTypeSelect', value: ReportFilterOption | false) => unknown;
};

export const allOption: ReportFilterOption = { code: null, name: '全部' };
const withAllOption = (options: { name: string; val: number }[]) => [
  allOption,
  ...options.map(({ name, val }) => ({ code: val, name })),
];
const groups = [
  ['状态', 'applyStateObj', withAllOption(reviewStateOptions)],
  ['是否报销', 'whetherReimburseObj', withAllOption(reimbursementOptions)],
] as const;

/** A sheet to filter a list of reports by review state and reimbursement. It is open for as long as it is mounted. */
export function ReportStatusSheet({ onChange, ...initialFilters }: ReportStatusSheetProps) {
  const [filters, setFilters] = useState<FilterValues>(initialFilters);
  const close = () => onChange('isShowTypeSelect', false);
  function confirm() {
    for (const [, field] of groups) onChange(field, filters[field]);
    close();
  }
  return (
    <BottomSheet visible onClose={close} title="筛选" confirmButton={{ text: '确定', onClick: confirm }}>
      {groups.map(([title, field, options]) => (
        <View key={field} style={styles.group}>
          <Text style={styles.title}>{title}</Text>
          <View style={styles.tags}>
            {options.map((option) => (
              <SelectableTag
                key={option.name}
                name={option.name}
                isSelected={filters[field].code === option.code}
                onPress={() => setFilters((previous) => ({ ...previous, [field]: option }))}
                style={styles.tag}
              />
            ))}
          </View>
        </View>
      ))}
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  group: { paddingHorizontal: px2dp(32), paddingBottom: px2dp(32) },
  title: { paddingVertical: px2dp(20), fontSize: px2dp(30), fontWeight: 'bold', color: Colors.text6 },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: px2dp(20) },
  tag: { width: px2dp(215), justifyContent: 'center', paddingVertical: px2dp(16) },
});
