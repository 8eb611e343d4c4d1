import { useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { goToByName, sendDeviceEvent } from '@/app/navigation';
import { type ServerReply, successReply } from '@/app/request';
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
import { cardLabel, type OilSubCard } from './records';
import { SelectedCardsBar } from './SelectedCardsBar';

/** One kind of card; `code` is the service's number for it. */
export type CardTab = { name: string; code: number; placeholder: string };

type SelectCardsPageProps = {
  /** The cards that are already selected, with the amounts that were typed for them. */
  cardList?: readonly OilSubCard[];
  /** The route of the form that receives the cards. */
  formRoute: string;
  tabs: readonly [CardTab, ...CardTab[]];
  /** Loads the cards of a kind that match `search`, or all of them if it is empty. */
  loadCards: (tab: number, search: string) => Promise<ServerReply<OilSubCard[]>>;
  keyOf?: (card: OilSubCard) => string | undefined;
  nameOf?: (card: OilSubCard) => string;
  /** The text for a card in the line that lists all selected cards. */
  shortNameOf?: (card: OilSubCard) => string;
  /** Whether to search on each keystroke. If so, the confirm button is hidden while the search field isn't empty. */
  searchesWhileTyping?: boolean;
  /** Shown if a search finds nothing. */
  noResultsText?: string;
};

const noCards = '您暂时还没有油卡噢~';
const nothing: ServerReply<OilSubCard[]> = successReply([]);

/** Lets the user select cards of all kinds for one allocation, and passes them to the allocation form. */
export function SelectCardsPage({
  cardList = [],
  formRoute,
  tabs,
  loadCards,
  keyOf = (card) => card.uniqueKey ?? card.userAccountId,
  nameOf = cardLabel,
  shortNameOf = nameOf,
  searchesWhileTyping = false,
  noResultsText = noCards,
}: SelectCardsPageProps) {
  const [chosen, setChosen] = useState(cardList);
  const [asked, setAsked] = useState({ tab: tabs[0], search: '' });
  const bar = useRef<SearchBarHandle>(null);
  const all = useServerData(() => loadCards(asked.tab.code, ''), asked.tab.code);
  const found = useServerData(async () => {
    if (!asked.search) return nothing;
    return loadCards(asked.tab.code, asked.search);
  }, asked);
  const { data: cards, loading, failed, failureReason, reload } = asked.search ? found : all;

  const isChosen = (card: OilSubCard) => chosen.some((oilSubCard) => keyOf(oilSubCard) === keyOf(card));
  const toggle = (card: OilSubCard) =>
    setChosen(isChosen(card) ? chosen.filter((oilSubCard) => keyOf(oilSubCard) !== keyOf(card)) : [...chosen, card]);
  function choose(card: OilSubCard) {
    toggle(card);
    // 确定 is hidden during this kind of search, so end the search.
    if (searchesWhileTyping) endSearch();
    // Clear only the search field. The results stay, so that the user can select more of them.
    else bar.current?.clear();
  }
  function endSearch() {
    bar.current?.clear();
    if (asked.search) setAsked({ ...asked, search: '' });
  }
  function search(text: string) {
    if (text.trim() === asked.search) return reload();
    setAsked({ ...asked, search: text.trim() });
  }
  function changeTab(tab: CardTab) {
    bar.current?.clear();
    setAsked({ tab, search: '' });
  }
  function confirm() {
    sendDeviceEvent('oilCardList', [...chosen]);
    goToByName(formRoute);
  }

  return (
    <View style={styles.page}>
      <QVHeader title="选择油卡" />
      <QVSearchBar
        ref={bar}
        placeholder={asked.tab.placeholder}
        {...(searchesWhileTyping ? { onChange: search } : { showAction: true, onSearch: search, onSubmit: search })}
        onClear={endSearch}
      />
      {tabs.length > 1 ? <QVTabs list={tabs} onChange={changeTab} /> : null}
      {asked.search && cards?.length ? <Text style={styles.found}>{`共搜索到${cards.length}个结果`}</Text> : null}
      <FlatList
        data={cards ?? []}
        extraData={chosen}
        initialNumToRender={20}
        keyboardShouldPersistTaps="handled"
        keyExtractor={(card, index) => keyOf(card) ?? String(index)}
        renderItem={({ item }) => (
          <CardListItem card={item} name={nameOf(item)} isSelected={isChosen(item)} onClick={() => choose(item)} />
        )}
        ListEmptyComponent={
          loading ? (
            <Loading text={asked.search && '搜索中...'} />
          ) : failed ? (
            <LoadFailed reason={failureReason} onRetry={reload} />
          ) : (
            <QVEmpty emptyImg="empty01" desc={asked.search ? noResultsText : noCards} />
          )
        }
        style={styles.list}
      />
      {searchesWhileTyping && asked.search ? null : (
        <SelectedCardsBar
          selectedCards={chosen}
          keyOf={keyOf}
          nameOf={nameOf}
          shortNameOf={shortNameOf}
          onDelete={toggle}
          onConfirm={confirm}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  list: { flex: 1 },
  found: {
    paddingHorizontal: px2dp(32),
    paddingTop: px2dp(20),
    fontSize: px2dp(26),
    lineHeight: px2dp(36),
    color: Colors.text3,
  },
});
