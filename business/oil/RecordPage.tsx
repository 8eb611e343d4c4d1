import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useDeviceEvent } from '@/app/navigation';
import { Colors } from '@/app/theme';
import {
  getPastMonthRange,
  HeaderButton,
  type ListHandle,
  QVHeader,
  QVListView,
  QVSearchBar,
  SearchFilterBar,
  toDateTimeRange,
  useDebouncedValue,
  useListSummary,
  useStateWithDailyDefault,
} from '@/common';
import { type FilterSections, type FilterSelection } from '@/common/filter/sections';
import { type HeaderButtonProps } from '@/common/header/HeaderButton';
import { type QVListViewProps } from '@/common/lists/QVListView';
import type { PictureName } from '@/images';

import { PeriodBar, type Total } from './PeriodBar';
import { getCurrentMonth, getMonthRange, type Period } from './records';

/**
 * The period, the search text and the filter options that the user has selected. `selection` is undefined until the
 * user first confirms or resets the filter.
 */
export type RecordFilterValues<Sections> = Period & { text: string; selection?: FilterSelection<Sections> };

type Summary = Record<string, string | number | undefined>;

export type RecordPageProps<Row, Params, Sections extends FilterSections> = {
  title: string;
  action?: HeaderButtonProps;
  /** Whether the user selects a range of days or one month. */
  periodKind?: 'days' | 'month';
  /** The format in which a month is shown. */
  monthFormat?: string;
  /** Returns the start and end of a month, as sent to the service. */
  toPeriod?: (month: string) => Period;
  /**
   * The placeholder of the search field, which says what can be searched for. If omitted, the search field is hidden.
   */
  searchPlaceholder?: string;
  sections?: Sections;
  listSource: Pick<
    QVListViewProps<Row, Params>,
    'url' | 'methods' | 'dataPropsName' | 'rowType' | 'accepts' | 'keyProps' | 'pageSize'
  >;
  toRequestFields: (values: RecordFilterValues<Sections>) => Params;
  /** Reads the totals of the records from the latest reply. */
  toTotals?: (data: Summary) => readonly Total[];
  picture?: PictureName;
  renderRow: (row: Row) => ReactNode;
  emptyText: string;
};

/** A page with the records of an account: the period, a search and a filter, the totals, and the rows. */
export function RecordPage<Row, Params extends object, const Sections extends FilterSections>(
  props: RecordPageProps<Row, Params, Sections>,
) {
  const { title, action, periodKind = 'days', searchPlaceholder, sections, renderRow, emptyText } = props;
  const [period, setPeriod] = useStateWithDailyDefault<Period | string>(() =>
    periodKind === 'days' ? getPastMonthRange() : getCurrentMonth(),
  );
  const [typedText, setTypedText] = useState('');
  const [selection, setSelection] = useState<FilterSelection<Sections>>();
  const text = useDebouncedValue(typedText).trim();
  const listRef = useRef<ListHandle>(null);
  const { summary, listProps } = useListSummary<Summary>();
  // A form on top of this page has allocated money, so reload the list.
  useDeviceEvent('refrashOilAllocationList', () => listRef.current?._init());

  const range = typeof period === 'string' ? (props.toPeriod ?? getMonthRange)(period) : toDateTimeRange(period);
  const renderBar = (filterButton?: ReactNode) => (
    <PeriodBar
      period={period}
      onPeriodChange={setPeriod}
      monthFormat={props.monthFormat}
      filterButton={filterButton}
      totals={props.toTotals?.(summary ?? {})}
      picture={props.picture}
    />
  );
  return (
    <View style={styles.page}>
      <QVHeader title={title} renderRight={action && (() => <HeaderButton {...action} />)} />
      {searchPlaceholder ? <QVSearchBar placeholder={searchPlaceholder} onChange={setTypedText} /> : null}
      {sections ? (
        <SearchFilterBar
          sections={sections}
          submitOnReset
          countedSections="requested"
          renderBar={renderBar}
          onChange={(_, newSelection) => setSelection(newSelection)}
        />
      ) : (
        renderBar()
      )}
      <View style={styles.list}>
        <QVListView
          ref={listRef}
          {...props.listSource}
          params={props.toRequestFields({ ...range, text, selection })}
          {...listProps}
          renderRow={renderRow}
          // There is no URL until the app knows whose records to request. Until then, the list must not say that it is
          // empty.
          emptyText={props.listSource.url && emptyText}
          emptyImg="empty01"
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  list: { flex: 1 },
});
