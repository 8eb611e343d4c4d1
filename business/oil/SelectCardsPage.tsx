import { useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { goToByName, sendDeviceEvent } from '@/app/navigation';
import { createSuccessReply, type ServerReply } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import {
  LoadFailed,
  Loading,
  QVEmpty,
  QVHeader,
  QVSearchBar,
  QVTabs,
  type SearchBarHandle,
  Text,
  useServerData,
} from '@/common';

import { CardListItem } from './CardListItem';
import { type OilSubCard, plateOrCardNumberOf } from './records';
import { SelectedCardsBar } from './SelectedCardsBar';

/** One kind of card; `code` is the service's number for it. */
export type CardTab = { name: string; code: number; placeholder: string };

type SelectCardsPageProps = {
  /** The cards that are already selected, with the amounts that were typed for them. */
  cardList?: readonly OilSubCard[];
  /** The route of the form that receives the cards. */
  formRoute: string;
  tabs: readonly [CardTab, ...CardTab[]];
  /** Loads the cards of a kind that match `searchText`, or all of them if it is empty. */
  loadCards: (tabCode: number, searchText: string) => Promise<ServerReply<OilSubCard[]>>;
  keyOf?: (card: OilSubCard) => string | undefined;
  nameOf?: (card: OilSubCard) => string;
  /** The text for a card in the line that lists all selected cards. */
  shortNameOf?: (card: OilSubCard) => string;
  /** Whether to search on each keystroke. If so, the confirm button is hidden while the search field isn't empty. */
  searchesWhileTyping?: boolean;
  /** Shown if a search finds nothing. */
  noResultsText?: string;
};

const noCardsText = '您暂时还没有油卡噢~';
const emptyReply: ServerReply<OilSubCard[]> = createSuccessReply([]);

const findCards = async (load: SelectCardsPageProps['loadCards'], tabCode: number, searchText: string) =>
  searchText ? load(tabCode, searchText) : emptyReply;

/** Lets the user select cards of all kinds for one allocation, and passes them to the allocation form. */
export function SelectCardsPage({
  cardList = [],
  formRoute,
  tabs,
  loadCards,
  keyOf = (card) => card.uniqueKey ?? card.userAccountId,
  nameOf = plateOrCardNumberOf,
  shortNameOf = nameOf,
  searchesWhileTyping = false,
  noResultsText = noCardsText,
}: SelectCardsPageProps) {
  const [selectedCards, setSelectedCards] = useState(cardList);
  const [query, setQuery] = useState({ tab: tabs[0], searchText: '' });
  const searchBarRef = useRef<SearchBarHandle>(null);
  const listResult = useServerData(loadCards, query.tab.code, '');
  const searchResult = useServerData(findCards, loadCards, query.tab.code, query.searchText);
  const { data: cards, loading, failed, failureReason, reload } = query.searchText ? searchResult : listResult;

  const isSelected = (card: OilSubCard) => selectedCards.some((other) => keyOf(other) === keyOf(card));
  const toggleCard = (card: OilSubCard) =>
    setSelectedCards(
      isSelected(card) ? selectedCards.filter((other) => keyOf(other) !== keyOf(card)) : [...selectedCards, card],
    );
  function handleCardPress(card: OilSubCard) {
    toggleCard(card);
    // 确定 is hidden during this kind of search, so end the search.
    if (searchesWhileTyping) endSearch();
    // Clear only the search field. The results stay, so that the user can select more of them.
    else searchBarRef.current?.clear();
  }
  function endSearch() {
    searchBarRef.current?.clear();
    if (query.searchText) setQuery({ ...query, searchText: '' });
  }
  function search(text: string) {
    if (text.trim() === query.searchText) return reload();
    setQuery({ ...query, searchText: text.trim() });
  }
  function changeTab(tab: CardTab) {
    searchBarRef.current?.clear();
    setQuery({ tab, searchText: '' });
  }
  function confirm() {
    sendDeviceEvent('oilCardList', [...selectedCards]);
    goToByName(formRoute);
  }

  return (
    <View style={styles.page}>
      <QVHeader title="选择油卡" />
      <QVSearchBar
        ref={searchBarRef}
        placeholder={query.tab.placeholder}
        {...(searchesWhileTyping ? { onChange: search } : { showAction: true, onSearch: search, onSubmit: search })}
        onClear={endSearch}
      />
      {tabs.length > 1 ? <QVTabs list={tabs} onChange={changeTab} /> : null}
      {query.searchText && cards?.length ? (
        <Text style={styles.resultCount}>{`共搜索到${cards.length}个结果`}</Text>
      ) : null}
      <FlatList
        data={cards ?? []}
        extraData={selectedCards}
        initialNumToRender={20}
        keyboardShouldPersistTaps="handled"
        keyExtractor={(card, index) => keyOf(card) ?? String(index)}
        renderItem={({ item }) => (
          <CardListItem
            card={item}
            name={nameOf(item)}
            isSelected={isSelected(item)}
            onClick={() => handleCardPress(item)}
          />
        )}
        ListEmptyComponent={
          loading ? (
            <Loading text={query.searchText && '搜索中...'} />
          ) : failed ? (
            <LoadFailed reason={failureReason} onRetry={reload} />
          ) : (
            <QVEmpty emptyImg="empty01" desc={query.searchText ? noResultsText : noCardsText} />
          )
        }
        style={styles.list}
      />
      {searchesWhileTyping && query.searchText ? null : (
        <SelectedCardsBar
          selectedCards={selectedCards}
          keyOf={keyOf}
          nameOf={nameOf}
          shortNameOf={shortNameOf}
          onDelete={toggleCard}
          onConfirm={confirm}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  list: { flex: 1 },
  resultCount: {
    paddingHorizontal: px2dp(32),
    paddingTop: px2dp(20),
    fontSize: px2dp(26),
    lineHeight: px2dp(36),
    color: Colors.text3,
  },
});
