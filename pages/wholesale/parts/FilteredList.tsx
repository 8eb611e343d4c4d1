/*
 * Keeps the last search text and filter selection and turns them into the parameters of a list.
 * The search bar reports both together through onChange, and the new state makes toRequestFields
 * run again for the list below. The remaining props go to the list unchanged.
 */
import { type Ref, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { px2dp } from '@/app/theme';
import { type ListHandle, QVListView, SearchFilterBar } from '@/common';
import type { SearchFilterBarProps } from '@/common/filter/SearchFilterBar';
import {
  type FilterSections,
  type FilterSelection,
  getInitialValues,
  toFilterSelection,
} from '@/common/filter/sections';
import type { QVListViewProps } from '@/common/lists/QVListView';
import type { PictureName } from '@/images';

type FilteredListProps<Row, Params, Sections extends FilterSections> = Pick<
  QVListViewProps<Row, Params>,
  'url' | 'methods' | 'dataPropsName' | 'rowType' | 'accepts' | 'isPagination' | 'keyProps' | 'renderRow'
> & {
  /**
   * Not taken out of the props below, so it travels with listProps and gives the caller the handle
   * of the inner list.
   */
  ref?: Ref<ListHandle>;
  /** The placeholder of the search field. Without it, there is only the filter. */
  placeholder?: string;
  sections?: Sections;
  /** Returns the fields to send. */
  toRequestFields: (text: string, selection: FilterSelection<Sections>) => Params;
  emptyImg?: PictureName;
};

/** A list of records of the wholesale service, with a search and a filter above it. */
export function FilteredList<Row, Params extends object, const Sections extends FilterSections>(
  props: FilteredListProps<Row, Params, Sections>,
) {
  // Without sections, the empty object leaves the bar with nothing to filter by.
  const { placeholder, sections = {} as Sections, toRequestFields, emptyImg = 'empty07', ...listProps } = props;
  // Starts with the initial values of the sections, so the first request already carries the
  // default selection. They are computed only once.
  const [search, setSearch] = useState(() => ({
    text: '',
    selection: toFilterSelection(sections, getInitialValues(sections)),
  }));
  // Used only without a placeholder, when the filter button stands alone and is moved to the
  // right.
  const renderFilterButton: SearchFilterBarProps<Sections>['renderBar'] = (button) => (
    <View style={styles.filter}>{button}</View>
  );
  return (
    <>
      <SearchFilterBar
        placeholder={placeholder}
        sections={sections}
        title="全部筛选"
        submitOnReset
        actionText={placeholder ? '搜索' : '筛选'}
        renderBar={placeholder ? undefined : renderFilterButton}
        onChange={(text, selection) => setSearch({ text, selection })}
      />
      <View style={styles.list}>
        <QVListView
          {...listProps}
          params={toRequestFields(search.text, search.selection)}
          emptyText="暂未搜索到相关信息"
          emptyImg={emptyImg}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  filter: { alignItems: 'flex-end', paddingHorizontal: px2dp(24), paddingVertical: px2dp(12) },
  list: { flex: 1 },
});
