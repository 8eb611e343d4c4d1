/*
 * Lays out the cards that useLinkedCards supplies, for views that differ in what a row offers. The
 * caller draws the right end of each row and may add a press handler and a footer. Until the hook
 * returns a list, a loading indicator stands in for both the list and the footer. An empty list
 * shows a hint, with the footer still below it.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { px2dp } from '@/app/theme';
import { Image, QVEmpty, Text, Touchable } from '@/common';

import { CashierHeader } from '../components/CashierHeader';
import { CashierLoading } from '../components/CashierLoading';
import { type LinkedCard, useCashier } from '../context';

import { formatCardName, useLinkedCards } from './cards';

type BankCardsPageProps = {
  header: string;
  /**
   * Makes the whole row pressable. Leave it out if renderRight draws its own button.
   */
  onSelect?: (card: LinkedCard) => void;
  renderRight: (card: LinkedCard) => ReactNode;
  footer?: ReactNode;
};

/** A page with the user's linked bank cards. */
export function BankCardsPage({ header, onSelect, renderRight, footer }: BankCardsPageProps) {
  const { viewGoBack } = useCashier();
  // An empty array is truthy, so a user without cards gets the hint and not the loading indicator.
  const cards = useLinkedCards();
  return (
    <View style={styles.page}>
      <CashierHeader title={header} onLeftMenuPress={() => viewGoBack()} />
      {cards ? (
        <ScrollView contentContainerStyle={styles.list}>
          {cards.length ? null : <QVEmpty emptyImg="empty13" desc="您还没有绑定银行卡，付款时可以添加" />}
          {cards.map((card) => {
            // Shared by both kinds of row. The card number serves as the key in either case, so it
            // has to be unique within the list.
            const content = (
              <>
                <Image source={{ uri: card.icon ?? '' }} resizeMode="contain" style={styles.icon} />
                <Text style={styles.name}>{formatCardName(card)}</Text>
                {renderRight(card)}
              </>
            );
            // A row that can't be selected is not a disabled button, because the buttons in it would then count as
            // disabled, too.
            return onSelect ? (
              <Touchable key={card.cardNo} onPress={() => onSelect(card)} style={styles.card}>
                {content}
              </Touchable>
            ) : (
              <View key={card.cardNo} style={styles.card}>
                {content}
              </View>
            );
          })}
          {footer}
        </ScrollView>
      ) : (
        <CashierLoading />
      )}
    </View>
  );
}

/**
 * The icon's fixed width keeps the names aligned, and `flex: 1` on the name pushes whatever
 * renderRight returns to the right edge.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#F5F5F5' },
  list: { padding: px2dp(24), gap: px2dp(20) },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    height: px2dp(140),
    paddingHorizontal: px2dp(32),
    borderRadius: px2dp(20),
    backgroundColor: '#FFF',
  },
  icon: { width: px2dp(64), height: px2dp(64) },
  name: { flex: 1, marginLeft: px2dp(24), fontSize: px2dp(32), color: '#111' },
});
