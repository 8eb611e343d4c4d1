/*
 * Lets the user tick cards of several kinds and sends them to a form as the 'oilCardList' event.
 * `asked` holds the tab and the search text and decides which of two requests feeds the list: the
 * whole kind or the hits. `chosen` is kept apart from it, so the choice survives a change of tab
 * or search, and the sheet at the bottom lists it in full. Cards are compared by `keyOf`, because
 * a card that is loaded again need not be the same object.
 */
import { useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { goToNamed, sendEvent } from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import { Colors, listCard, px2dp } from '@/app/theme';
import { Picture } from '@/images';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';
import { Submit } from '../buttons/Submit';
import { useServerData } from '../data/useServerData';
import { Check } from '../forms/Check';
import { QVHeader } from '../header/QVHeader';
import { BottomSheet } from '../layers/BottomSheet';
import { LoadFailed } from '../loading/LoadFailed';
import { Loading } from '../loading/Loading';
import { QVEmpty } from '../messages/QVEmpty';
import { QVSafeAreaView } from '../page/QVSafeAreaView';
import { QVSearchBar, type SearchBarHandle } from '../search/QVSearchBar';
import { QVTabs } from '../tabs/QVTabs';

import { holdersOf, numberOf, type OilSubCard } from './records';

/** One kind of cards; `code` is what the service calls it. */
export type CardTab = { name: string; code: number; placeholder: string };

type CardPickPageProps = {
  /** Chosen already, with the amounts that were typed for them. */
  cardList?: readonly OilSubCard[];
  /** The form that takes them. */
  form: string;
  /**
   * The type demands at least one tab, because the first one is asked for at the start. A single
   * tab draws no tab bar.
   */
  tabs: readonly [CardTab, ...CardTab[]];
  /** All cards of a kind that fit a text. */
  load: (tab: number, search: string) => Promise<ServerReply<OilSubCard[]>>;
  /**
   * Must give every card a key of its own. Undefined equals undefined, so cards without a key
   * would be ticked and removed together.
   */
  keyOf?: (card: OilSubCard) => string | undefined;
  /** What a listed card is called. */
  nameOf?: (card: OilSubCard) => string;
  /** What it is called in the line of all that are chosen. */
  briefOf?: (card: OilSubCard) => string;
};

type CardLineProps = {
  card: OilSubCard;
  name?: string;
  isChosen?: boolean;
  onClick?: () => void;
  onDelete?: () => void;
};

/**
 * Serves both lists. With `onClick` the whole row is a button and has a check box with the same
 * handler; with only `onDelete` the row itself is disabled and just the delete picture can be
 * pressed.
 */
const CardLine = ({ card, name = numberOf(card), isChosen, onClick, onDelete }: CardLineProps) => (
  <Touchable accessibilityRole={onClick && 'button'} disabled={!onClick} onPress={onClick} style={styles.row}>
    {onClick ? <Check checked={isChosen} onCheck={onClick} /> : null}
    {onDelete ? (
      <Touchable accessibilityRole="button" accessibilityLabel={`删除 ${name}`} hitSlop={12} onPress={onDelete}>
        <Picture name="iconDeleteRed" />
      </Touchable>
    ) : null}
    <View style={styles.texts}>
      <Text numberOfLines={1} style={styles.number}>
        {name}
      </Text>
      {holdersOf(card).map((holder, index) => (
        <Text key={index} numberOfLines={1} style={styles.text}>
          {holder}
        </Text>
      ))}
    </View>
    <View style={styles.balance}>
      <Text style={styles.number}>{`¥ ${card.balanceMoney ?? ''}`}</Text>
      <Text style={styles.text}>油卡余额</Text>
    </View>
  </Touchable>
);

/**
 * What `found` resolves to without a search text. It spares the service a request whose result
 * would not be shown, as the list then comes from `all`.
 */
const nothing: ServerReply<OilSubCard[]> = { success: true, code: 200, msg: '', data: [] };

/** Picks cards of all kinds for one allocation, and hands them to its form. */
export function CardPickPage({
  cardList = [],
  form,
  tabs,
  load,
  keyOf = (card) => card.uniqueKey,
  nameOf = numberOf,
  briefOf = nameOf,
}: CardPickPageProps) {
  // `cardList` counts only on the first render; later changes to the prop do not reach the choice.
  const [chosen, setChosen] = useState(cardList);
  // Tab and text sit in one object so that both change in one update. Otherwise a render could ask
  // for the new tab with the old text.
  const [asked, setAsked] = useState({ tab: tabs[0], search: '' });
  const [isOpen, setIsOpen] = useState(false);
  const bar = useRef<SearchBarHandle>(null);
  const { bottom } = useSafeAreaInsets();
  const all = useServerData(() => load(asked.tab.code, ''), asked.tab.code);
  const found = useServerData(async () => (asked.search ? load(asked.tab.code, asked.search) : nothing), asked);
  // `run` comes from the same request as the cards, so a retry repeats the one on screen.
  const { data: cards, loading, failed, run } = asked.search ? found : all;

  const isChosen = (card: OilSubCard) => chosen.some((one) => keyOf(one) === keyOf(card));
  // Builds a new array each time, which the list needs to notice the change through `extraData`.
  // From [A, B], a tap on A leaves [B], and another tap gives [B, A], as new cards go to the end.
  const toggle = (card: OilSubCard) =>
    setChosen(isChosen(card) ? chosen.filter((one) => keyOf(one) !== keyOf(card)) : [...chosen, card]);
  // Picking a card also ends the search, so the whole kind is back for the next pick. Deleting in
  // the sheet calls `toggle` alone and leaves the search as it is.
  function choose(card: OilSubCard) {
    toggle(card);
    endSearch();
  }
  // Also runs when the bar reports a clear. The check avoids a new `asked` object, and with it
  // another render, when no search is active.
  function endSearch() {
    bar.current?.clear();
    if (asked.search) setAsked({ ...asked, search: '' });
  }
  // The same text again would only set equal values, so it repeats the request instead: after
  // '12', a search for ' 12 ' runs it once more. An empty text without an active search reloads
  // the whole kind.
  function search(text: string) {
    if (text.trim() === asked.search) return run();
    setAsked({ ...asked, search: text.trim() });
  }
  // Clears the search but not `chosen`, so one allocation can hold cards of several kinds.
  function changeTab(tab: CardTab) {
    bar.current?.clear();
    setAsked({ tab, search: '' });
  }
  // Sends a copy, because `chosen` may still be the caller's own `cardList`. An empty choice is
  // sent too, as an empty array.
  function confirm() {
    sendEvent('oilCardList', [...chosen]);
    goToNamed(form);
  }

  // The loading, failure and empty views appear only while the list has no cards. The line of
  // chosen names is cut at its head, so the latest pick stays readable. Deletions in the sheet
  // change `chosen` at once, so closing it in either way keeps them.
  return (
    <QVSafeAreaView style={styles.page}>
      <QVHeader title="选择油卡" />
      <QVSearchBar ref={bar} placeholder={asked.tab.placeholder} showAction onSearch={search} onClear={endSearch} />
      {tabs.length > 1 ? <QVTabs list={tabs} onChange={changeTab} /> : null}
      <FlatList
        data={cards ?? []}
        extraData={chosen}
        initialNumToRender={20}
        keyboardShouldPersistTaps="handled"
        keyExtractor={(card, index) => keyOf(card) ?? String(index)}
        renderItem={({ item }) => (
          <CardLine card={item} name={nameOf(item)} isChosen={isChosen(item)} onClick={() => choose(item)} />
        )}
        ListEmptyComponent={
          loading ? (
            <Loading />
          ) : failed ? (
            <LoadFailed onRetry={run} />
          ) : (
            <QVEmpty emptyImg="empty01" desc="您暂时还没有油卡噢~" />
          )
        }
        style={styles.list}
      />
      <View style={[styles.foot, { paddingBottom: Math.max(bottom, px2dp(16)) }]}>
        <Touchable
          accessibilityRole="button"
          disabled={!chosen.length}
          onPress={() => setIsOpen(true)}
          style={styles.texts}
        >
          <View style={styles.line}>
            <Text style={styles.number}>{`已选数量：${chosen.length || ''}`}</Text>
            {chosen.length ? <Picture name="iconTop" size={px2dp(24)} /> : null}
          </View>
          <Text numberOfLines={1} ellipsizeMode="head" style={styles.text}>
            {chosen.map(briefOf).join(',')}
          </Text>
        </Touchable>
        <Submit
          text={`确定(${chosen.length})`}
          onClick={confirm}
          boxStyle={styles.button}
          btnTextStyle={styles.buttonText}
        />
      </View>
      <BottomSheet
        visible={isOpen}
        onClose={() => setIsOpen(false)}
        height="60%"
        title={`选择数量：${chosen.length}`}
        confirm={{ text: '确认', onClick: () => setIsOpen(false) }}
      >
        <FlatList
          data={chosen}
          keyExtractor={(card, index) => keyOf(card) ?? String(index)}
          renderItem={({ item }) => <CardLine card={item} name={nameOf(item)} onDelete={() => toggle(item)} />}
        />
      </BottomSheet>
    </QVSafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.fill4 },
  list: { flex: 1 },
  row: { ...listCard, flexDirection: 'row', alignItems: 'center', gap: px2dp(16), padding: px2dp(24) },
  texts: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: px2dp(8) },
  number: { fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: '500', color: Colors.text6 },
  text: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
  balance: { alignItems: 'flex-end' },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(20),
    paddingHorizontal: px2dp(32),
    paddingTop: px2dp(16),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
    backgroundColor: Colors.fill1,
  },
  button: { width: px2dp(240), height: px2dp(84), borderRadius: px2dp(42) },
  buttonText: { fontSize: px2dp(30) },
});
