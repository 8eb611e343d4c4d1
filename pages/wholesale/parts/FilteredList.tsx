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

type FilteredListProps<Row, Sections extends FilterSections> = Pick<
  QVListViewProps<Row>,
  'url' | 'methods' | 'dataPropsName' | 'isPagination' | 'keyProps' | 'renderRow'
> & {
  ref?: Ref<ListHandle>;
  /** The placeholder of the search field. Without it, there is only the filter. */
  placeholder?: string;
  sections?: Sections;
  /** Returns the fields to send. */
  fields: (text: string, choices: FilterSelection<Sections>) => object;
  emptyImg?: PictureName;
};

/** A list of records of the wholesale service, with a search and a filter above it. */
export function FilteredList<Row, const Sections extends FilterSections>(props: FilteredListProps<Row, Sections>) {
  const { placeholder, sections = {} as Sections, fields, emptyImg = 'empty07', ...list } = props;
  const [asked, setAsked] = useState(() => ({
    text: '',
    choices: toFilterSelection(sections, getInitialValues(sections)),
  }));
  const onlyFilter: SearchFilterBarProps<Sections>['renderBar'] = (key) => <View style={styles.filter}>{key}</View>;
  return (
    <>
      <SearchFilterBar
        placeholder={placeholder}
        sections={sections}
        title="全部筛选"
        submitOnReset
        actionText={placeholder ? '搜索' : '筛选'}
        renderBar={placeholder ? undefined : onlyFilter}
        onChange={(text, choices) => setAsked({ text, choices })}
      />
      <View style={styles.list}>
        <QVListView<Row>
          {...list}
          params={fields(asked.text, asked.choices)}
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
