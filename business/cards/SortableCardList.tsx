/*
 * Shows cards in the order in which they are charged and saves a new order after each drag. A drag
 * appears on screen at once through `unsavedCards`, while the requests wait in a promise chain and
 * go out one by one. When the newest save ends, the list falls back to the accepted order or to
 * the loaded data. Refs hold what a running save must read at its end rather than at its start.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useLatest } from '@/app/host';
import { tip, withPageLock } from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { LoadFailed, Loading, QVEmpty, type ServerData, Text } from '@/common';
import { DragSortList } from '@/common/lists/DragSortList';
import { Picture } from '@/images';

type SortableCardListProps<Card> = {
  result: ServerData<Card[] | null>;
  /** Sends the reordered cards. `sort` is the new position of each card. */
  saveSortOrder: (cards: (Card & { sort: number })[]) => Promise<ServerReply>;
  /**
   * Must be unique and unaffected by a card's position, as it identifies the rows while they are
   * dragged.
   */
  keyOf: (card: Card) => string;
  nameOf: (card: Card) => string | undefined;
  /** The available balance, as text. */
  balanceOf: (card: Card) => string;
  emptyText: string;
};

/** Lets the user decide which of their company-funded cards is used first. Saves each change immediately. */
export function SortableCardList<Card>({
  result,
  saveSortOrder,
  keyOf,
  nameOf,
  balanceOf,
  emptyText,
}: SortableCardListProps<Card>) {
  const { data, loading, failed, failureReason, reload } = result;
  // A save may finish after a reload, so it needs the data current at that moment and not the
  // array its closure captured.
  const dataRef = useLatest(data);
  // The order on screen while a save is under way; undefined once nothing is pending.
  const [unsavedCards, setUnsavedCards] = useState<Card[]>();
  /** The cards in the order that the platform last accepted. Used until the cards are reloaded. */
  const [savedSortOrder, setSavedSortOrder] = useState<{ loadedCards: typeof data; cards: Card[] }>();
  // The array of the newest drag. Saves compare it by identity to find out whether a later drag
  // has overtaken them.
  const latestCardsRef = useRef<Card[]>(undefined);
  // The end of the save queue. It starts out resolved, so the first save needn't wait.
  const lastSaveRef = useRef(Promise.resolve());
  // A pending order comes first, then the accepted one, then the loaded data. The accepted order
  // counts only while `data` is the same array as when it was stored, so a reload replaces it
  // without any cleanup.
  const rows =
    unsavedCards ?? (savedSortOrder && savedSortOrder.loadedCards === data ? savedSortOrder.cards : data) ?? [];

  function changeSortOrder(sortedCards: Card[]) {
    // Positions start at 0: dragging B above A sends B with `sort` 0 and A with 1. The spread
    // creates new objects and leaves the loaded cards unchanged.
    const cards = sortedCards.map((card, index) => ({ ...card, sort: index }));
    latestCardsRef.current = cards;
    setUnsavedCards(cards);
    // Send one change at a time, so that the last one wins.
    const savePromise = lastSaveRef.current.then(async () => {
      const reply = await saveSortOrder(cards);
      // Stores the accepted order first, so that clearing `unsavedCards` below doesn't bring the
      // old order back for a moment.
      if (reply.success) setSavedSortOrder({ loadedCards: dataRef.current, cards });
      else {
        tip(reply.msg || '扣款顺序保存失败');
        // Only the newest change restores the platform's order. If a later drag is waiting, its
        // request carries the complete order anyway, and a reload would be wasted.
        if (latestCardsRef.current === cards) await reload();
      }
      // An overtaken save must not clear the state, or the row the user has just moved would jump
      // back.
      if (latestCardsRef.current === cards) setUnsavedCards(undefined);
    });
    // The queue swallows a rejection so that later saves still run, while the caller gets the
    // original promise and sees the error.
    lastSaveRef.current = savePromise.catch(() => {});
    return savePromise;
  }

  // Loading and failure take over the screen only when there is no data, so a reload keeps the
  // cards visible.
  if (loading && !data) return <Loading />;
  if (failed && !data) return <LoadFailed reason={failureReason} onRetry={reload} />;
  // Covers both an empty array and null data, since `rows` falls back to an empty array.
  if (!rows.length) return <QVEmpty emptyImg="empty01" desc={emptyText} boxStyle={styles.empty} />;
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <Text style={styles.title}>将根据以下顺序扣款</Text>
      <View style={styles.notes}>
        <Text style={styles.note}>注: 扣款失败进行组合扣款</Text>
        <Text style={styles.note}>长按拖动</Text>
      </View>
      <DragSortList
        rows={rows}
        keyOf={keyOf}
        rowHeight={px2dp(162)}
        onSort={(sortedCards) => void withPageLock(() => changeSortOrder(sortedCards))}
        renderRow={(card, index) => (
          <View style={styles.row}>
            <Text style={styles.badge}>{index + 1}</Text>
            <View style={styles.textColumn}>
              <Text numberOfLines={2} style={styles.name}>
                {nameOf(card)}
              </Text>
              <Text style={styles.balance}>{balanceOf(card)}</Text>
            </View>
            <Picture name="iconSequenceGray" />
          </View>
        )}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  empty: { marginTop: px2dp(180) },
  content: { padding: px2dp(24) },
  title: { fontSize: px2dp(34), lineHeight: px2dp(48), fontWeight: 'bold', color: Colors.text6 },
  notes: { flexDirection: 'row', justifyContent: 'space-between', marginTop: px2dp(8), marginBottom: px2dp(24) },
  note: { fontSize: px2dp(26), color: Colors.text3 },
  row: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: px2dp(28),
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill1,
  },
  badge: {
    width: px2dp(44),
    fontSize: px2dp(26),
    lineHeight: px2dp(44),
    borderRadius: px2dp(8),
    color: Colors.primary4,
    textAlign: 'center',
    backgroundColor: Colors.primary1,
    overflow: 'hidden',
  },
  textColumn: { flex: 1, marginHorizontal: px2dp(24) },
  name: { fontSize: px2dp(30), lineHeight: px2dp(40), fontWeight: '500', color: Colors.text6 },
  balance: { marginTop: px2dp(4), fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text4 },
});
