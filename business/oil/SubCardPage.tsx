/*
 * Shows a company's or organisation's sub-cards as a list with optional tabs, search and filter.
 * The page holds the selected tab, the search text and the filter, and the caller's
 * `toRequestFields` turns them into the request parameters of the list at each render. The summary
 * that comes back with the list feeds the warning and the count above it. Each row is a
 * `ManagedCard`, which receives all props of the page, and the `refreshOilCardList` event makes
 * the list start again.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ListSource } from '@/app/api/endpoint';
import { useDeviceEvent } from '@/app/navigation';
import { AsyncStorage, type cache } from '@/app/storage';
import { Colors, px2dp } from '@/app/theme';
import {
  HeaderButton,
  type ListHandle,
  Loading,
  QVHeader,
  QVListView,
  QVTabs,
  type SearchBarHandle,
  SearchFilterBar,
  Text,
  useListSummary,
} from '@/common';
import { normalizeDigits } from '@/common/base/numberInput';
import { type SearchFilterBarProps } from '@/common/filter/SearchFilterBar';
import type { FilterSections, FilterSelection } from '@/common/filter/sections';
import { type HeaderButtonProps } from '@/common/header/HeaderButton';
import { Picture } from '@/images';

import { type CardManagement, ManagedCard } from './ManagedCard';
import type { OilSubCard } from './records';
import type { CardTab } from './SelectCardsPage';

/** There is no URL until the app knows whose cards to request. */
type ListTab<Params = never> = CardTab & Partial<ListSource<OilSubCard, Params>>;
/**
 * What `toRequestFields` can build a request from. `selection` is undefined until the filter bar
 * first reports a change.
 */
type CardFilterValues<Sections> = {
  text: string;
  tab: ListTab;
  tabIndex: number;
  selection?: FilterSelection<Sections>;
  /** Whether the user has confirmed the filter, even without selecting anything in it. */
  isFilterConfirmed: boolean;
};

/**
 * Includes the props of `CardManagement`, because the page passes its whole props object on to
 * every `ManagedCard`.
 */
type SubCardPageProps<Params, Sections extends FilterSections> = CardManagement &
  Pick<SearchFilterBarProps<Sections>, 'actionText' | 'unconfirmedSelection'> & {
    action: HeaderButtonProps;
    /**
     * Typed as a list with at least one entry, so that `tabs[0]` can serve as the fallback. With a
     * single tab, the tab bar is hidden.
     */
    tabs: readonly [ListTab<Params>, ...ListTab<Params>[]];
    /** The storage key for the last selected tab. */
    tabStorageKey?: (typeof cache)[keyof typeof cache];
    /** The sections of the filter. If omitted, the search field is hidden, too. */
    sections?: Sections;
    /**
     * Runs while the page renders, so it must not have side effects.
     */
    toRequestFields: (values: CardFilterValues<Sections>) => Params;
    /** Returns the warning about cards with a low balance. */
    formatLowBalanceWarning?: (tab: ListTab, count: number) => string | false;
    /**
     * Receives "--" until the summary has arrived, then the total, or 0 if the summary has none.
     */
    formatCount?: (count: number | string) => string;
    /**
     * Used only if the tab has a URL. Without one, no request can have been made, so the page does
     * not claim that there are no cards.
     */
    emptyText?: string;
  };

/**
 * Returns the selected tab and a setter that also stores it. The index is undefined while the
 * stored one is still being read; without a key there is nothing to read, and it starts at 0.
 */
function useStoredTabIndex(key: SubCardPageProps<object, FilterSections>['tabStorageKey']) {
  const [tabIndex, setTabIndex] = useState<number | undefined>(key ? undefined : 0);
  useEffect(() => {
    // Anything that is not a number falls back to the first tab: "1" gives 1, while null and "abc"
    // both give 0.
    if (key) void AsyncStorage.getItem<string>(key).then((storedIndex) => setTabIndex(Number(storedIndex) || 0));
  }, [key]);
  function selectTab(index: number) {
    // The state changes first, so the tab switches without waiting for the storage.
    setTabIndex(index);
    if (key) void AsyncStorage.setItem(key, String(index));
  }
  return [tabIndex, selectTab] as const;
}

/** The sub-cards of an account, with all actions that the account's manager can take. */
export function SubCardPage<Params extends object, const Sections extends FilterSections>(
  props: SubCardPageProps<Params, Sections>,
) {
  const { action, tabs, sections, unconfirmedSelection = 'keep' } = props;
  const [tabIndex, selectTab] = useStoredTabIndex(props.tabStorageKey);
  const [text, setText] = useState('');
  const [selection, setSelection] = useState<FilterSelection<Sections>>();
  const [isFilterConfirmed, setIsFilterConfirmed] = useState(false);
  const searchBarRef = useRef<SearchBarHandle>(null);
  const listRef = useRef<ListHandle>(null);
  const { summary, listProps } = useListSummary<{ warnCardNum?: number | string; total?: number }>();
  // The people sent with the event are ignored. The list does not exist while the page is still
  // loading, hence the optional call.
  useDeviceEvent('refreshOilCardList', () => listRef.current?._init());

  // Must stay below all hooks, since React needs the same hook calls in every render. Waiting here
  // also avoids requesting the first tab's cards before the stored tab is known.
  if (tabIndex === undefined) return <Loading />;
  // A stored index can be out of range, for example 2 when there are only two tabs.
  const tab = tabs[tabIndex] ?? tabs[0];
  // Without a summary or a count this is NaN, and `NaN > 0` is false, so no warning appears.
  const lowBalanceCount = Number(summary?.warnCardNum);
  const warning = lowBalanceCount > 0 && props.formatLowBalanceWarning?.(tab, lowBalanceCount);

  function changeTab(_: unknown, index: number) {
    // Clears the text in the bar, while `setText` clears the one used for the request. The bar is
    // absent if there are no `sections`.
    searchBarRef.current?.clear();
    setText('');
    selectTab(index);
  }
  return (
    <View style={styles.page}>
      <QVHeader title="子卡管理" renderRight={() => <HeaderButton {...action} />} />
      {tabs.length > 1 ? <QVTabs list={tabs} current={tabIndex} onChange={changeTab} /> : null}
      {sections ? (
        <SearchFilterBar
          ref={searchBarRef}
          placeholder={tab.placeholder}
          actionText={props.actionText}
          sections={sections}
          unconfirmedSelection={unconfirmedSelection}
          submitOnReset
          onChange={(newText, newSelection, key) => {
            setText(normalizeDigits(newText));
            setSelection(newSelection);
            // A change without a key leaves the flag as it was. "submit" sets it, and any other
            // key resets it.
            if (key) setIsFilterConfirmed(key === 'submit');
          }}
        />
      ) : null}
      {warning ? (
        <View style={styles.warning}>
          <Picture name="iconWaringOrange" />
          <Text style={styles.warningText}>{warning}</Text>
        </View>
      ) : null}
      {props.formatCount ? (
        <Text style={styles.count}>{props.formatCount(summary ? (summary.total ?? 0) : '--')}</Text>
      ) : null}
      <View style={styles.list}>
        <QVListView<OilSubCard, Params>
          ref={listRef}
          url={tab.url}
          methods={tab.methods}
          dataPropsName={tab.dataPropsName}
          keyProps="userAccountId"
          params={props.toRequestFields({ text, tab, tabIndex, selection, isFilterConfirmed })}
          {...listProps}
          renderRow={(card) => <ManagedCard {...props} card={card} />}
          emptyText={tab.url && (props.emptyText ?? '您暂时还没有油卡噢~')}
          emptyImg="empty01"
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  list: { flex: 1 },
  count: {
    paddingHorizontal: px2dp(32),
    paddingTop: px2dp(16),
    fontSize: px2dp(26),
    lineHeight: px2dp(36),
    color: Colors.text4,
  },
  warning: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(12),
    paddingHorizontal: px2dp(32),
    paddingVertical: px2dp(14),
    backgroundColor: '#FFF8EB',
  },
  warningText: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.warning4 },
});
