/*
 * Shows a selection that belongs to the parent; the only state here is whether the sheet is open.
 * A deletion goes up through onDelete, and the parent's new selectedCards then updates the count,
 * the joined names and the sheet together. The sheet's own confirm button just closes it, while
 * onConfirm is called from the bar.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { BottomSheet, Text, Touchable } from '@/common';
import { Submit } from '@/common/buttons/Submit';
import { Picture } from '@/images';

import { CardListItem } from './CardListItem';
import type { OilSubCard } from './records';

type SelectedCardsBarProps = {
  selectedCards: readonly OilSubCard[];
  /**
   * Supplies the list keys in the sheet; a card without a key falls back to its index.
   */
  keyOf: (card: OilSubCard) => string | undefined;
  nameOf: (card: OilSubCard) => string;
  /** The text for a card in the line that lists all selected cards. */
  shortNameOf: (card: OilSubCard) => string;
  /**
   * The parent must remove the card from selectedCards, since this component keeps no copy.
   * SelectCardsPage passes its toggle function, which removes here because each listed card is
   * selected.
   */
  onDelete: (card: OilSubCard) => void;
  /**
   * Called whatever the count is, so an empty selection can be confirmed too.
   */
  onConfirm: () => unknown;
};

/**
 * The bar at the bottom of a card picker: how many cards are selected, and which. A tap opens a sheet where the user
 * can remove them.
 */
export function SelectedCardsBar({
  selectedCards,
  keyOf,
  nameOf,
  shortNameOf,
  onDelete,
  onConfirm,
}: SelectedCardsBarProps) {
  // The sheet can't be opened while nothing is selected, but deleting the last card inside it
  // leaves it open with a count of 0.
  const [isOpen, setIsOpen] = useState(false);
  // With no cards, the label shows no number, while the button shows 确定(0). The names are cut off
  // at the start, so the cards at the end of the array stay readable.
  return (
    <>
      <View style={styles.footer}>
        <Touchable
          accessibilityRole="button"
          disabled={!selectedCards.length}
          onPress={() => setIsOpen(true)}
          style={styles.textColumn}
        >
          <View style={styles.row}>
            <Text style={styles.number}>{`已选数量：${selectedCards.length || ''}`}</Text>
            {selectedCards.length ? <Picture name="iconTop" size={px2dp(24)} /> : null}
          </View>
          <Text numberOfLines={1} ellipsizeMode="head" style={styles.text}>
            {selectedCards.map(shortNameOf).join(',')}
          </Text>
        </Touchable>
        <Submit
          text={`确定(${selectedCards.length})`}
          onClick={onConfirm}
          boxStyle={styles.button}
          btnTextStyle={styles.buttonText}
        />
      </View>
      <BottomSheet
        visible={isOpen}
        onClose={() => setIsOpen(false)}
        height="60%"
        title={`选择数量：${selectedCards.length}`}
        cancelText=""
        confirmButton={{ text: '确认', onClick: () => setIsOpen(false) }}
      >
        <FlatList
          data={selectedCards}
          keyExtractor={(card, index) => keyOf(card) ?? String(index)}
          renderItem={({ item }) => <CardListItem card={item} name={nameOf(item)} onDelete={() => onDelete(item)} />}
        />
      </BottomSheet>
    </>
  );
}

/**
 * The text column takes the width left by the fixed-width button, so long names are shortened
 * instead of pushing the button away.
 */
const styles = StyleSheet.create({
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(20),
    paddingHorizontal: px2dp(32),
    paddingVertical: px2dp(16),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
    backgroundColor: Colors.fill1,
  },
  textColumn: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: px2dp(8) },
  number: { fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: '500', color: Colors.text6 },
  text: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
  button: { width: px2dp(240), height: px2dp(84), borderRadius: px2dp(42) },
  buttonText: { fontSize: px2dp(30) },
});
