/*
 * Lets the user pick one option in each of two filter groups and hands the choices to the page
 * only on confirm. Taps change a local draft that starts from the page's current filters. Closing
 * the sheet in another way reports no filter, so the page keeps the ones it had.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { px2dp } from '@/app/theme';
import { BottomSheet } from '@/common';
import { OptionTiles } from '@/common/picking/OptionTiles';

import { reimbursementOptions, reviewStateOptions } from '../costs';

export type ReportFilterOption = { code: number | null; name: string };
type FilterValues = { applyStateObj: ReportFilterOption; whetherReimburseObj: ReportFilterOption };
type ReportStatusSheetProps = FilterValues & {
  /** Sets one of the page's filters. With `isShowTypeSelect` and `false`, closes the sheet. */
  onChange: (field: keyof FilterValues | 'isShowTypeSelect', value: ReportFilterOption | false) => unknown;
};

/**
 * Tiles are matched by `code` with strict equality, so a page without a filter must pass null
 * here. With undefined, no tile would appear selected.
 */
export const allOption: ReportFilterOption = { code: null, name: '全部' };
const withAllOption = (options: { name: string; val: number }[]) => [
  allOption,
  ...options.map(({ name, val }) => ({ code: val, name })),
];
/**
 * The second entry is both a key of the draft and the first argument of `onChange`. `as const`
 * keeps it a literal type, which `filters[field]` needs.
 */
const groups = [
  ['状态', 'applyStateObj', withAllOption(reviewStateOptions)],
  ['是否报销', 'whetherReimburseObj', withAllOption(reimbursementOptions)],
] as const;

/** A sheet to filter a list of reports by review state and reimbursement. It is open for as long as it is mounted. */
export function ReportStatusSheet({ onChange, ...initialFilters }: ReportStatusSheetProps) {
  const [filters, setFilters] = useState<FilterValues>(initialFilters);
  const close = () => onChange('isShowTypeSelect', false);
  function confirm() {
    // Reports both groups, changed or not, and asks the page to close only after them.
    for (const [, field] of groups) onChange(field, filters[field]);
    close();
  }
  return (
    <BottomSheet visible onClose={close} title="筛选" confirmButton={{ text: '确定', onClick: confirm }}>
      <View style={styles.groups}>
        {groups.map(([title, field, options]) => (
          <OptionTiles
            key={field}
            title={title}
            isSingleChoice
            options={options}
            isSelected={({ code }) => code === filters[field].code}
            onPress={(option) => setFilters((previous) => ({ ...previous, [field]: option }))}
          />
        ))}
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ groups: { paddingBottom: px2dp(32) } });
