/*
 * Presents one payment in two views inside the same bottom sheet: the confirmation, with the
 * amount and the card that will pay, and a list in which to pick another card. The caller owns the
 * selection: a tap in the list goes out through `onSelectCard` and comes back as `selectedCard`.
 * The sheet itself keeps only the flag that says which view is showing, and it leaves paying and
 * closing to the caller.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { BottomSheet, Check, Text, Touchable, WideButton } from '@/common';
import { useSheetState } from '@/common/layers/useSheetState';
import { Picture } from '@/images';

import { formatShellCardLabel, type ShellCard } from '../shell';

type ShellPaySheetProps = {
  visible: boolean;
  /**
   * Printed after "¥" exactly as given: "88.5" appears as "¥88.5". Any rounding has to happen
   * before the value gets here.
   */
  amount: string;
  cards: readonly ShellCard[];
  /**
   * If there is none yet, the card row of the confirmation shows just "换卡" and the arrow, which
   * still open the list.
   */
  selectedCard?: ShellCard;
  onSelectCard: (card: ShellCard) => unknown;
  onPay: () => unknown;
  onClose: () => unknown;
};

/** A truck that works for two companies has two cards with the same label, so this also shows which company pays. */
const CardName = ({ card }: { card: ShellCard }) => (
  <View style={styles.name}>
    <Text style={styles.label}>{formatShellCardLabel(card)}</Text>
    {card.entName ? <Text style={styles.company}>{card.entName}</Text> : null}
  </View>
);

/** The last check before the payment: shows the amount and the selected card. */
export function ShellPaySheet({
  visible,
  amount,
  cards,
  selectedCard,
  onSelectCard,
  onPay,
  onClose,
}: ShellPaySheetProps) {
  // False means the confirmation view. The title and the content both follow this one flag, so
  // they can't disagree.
  const [isSelecting, setIsSelecting] = useSheetState(visible, false);
  return (
    <BottomSheet visible={visible} onClose={onClose} title={isSelecting ? '选择油卡' : '确认支付'}>
      {isSelecting ? (
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
          {cards.map((card) => (
            <Touchable
              key={card.userAccountId}
              accessibilityRole="radio"
              aria-checked={card.userAccountId === selectedCard?.userAccountId}
              onPress={() => {
                // The confirmation view draws `selectedCard`, not the tapped card, so the caller
                // has to pass the new card back before the change becomes visible there.
                onSelectCard(card);
                setIsSelecting(false);
              }}
              style={styles.card}
            >
              <CardName card={card} />
              <Check checked={card.userAccountId === selectedCard?.userAccountId} />
            </Touchable>
          ))}
        </ScrollView>
      ) : (
        <View style={styles.content}>
          <Text style={styles.amount}>{`¥${amount}`}</Text>
          <Touchable accessibilityRole="button" onPress={() => setIsSelecting(true)} style={styles.card}>
            {selectedCard ? <CardName card={selectedCard} /> : null}
            <Text style={styles.change}>换卡</Text>
            <Picture name="iconRightGray02" />
          </Touchable>
          <WideButton text="确认支付" onClick={onPay} style={styles.button} />
        </View>
      )}
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { padding: px2dp(32) },
  amount: { fontSize: px2dp(64), lineHeight: px2dp(88), fontWeight: 'bold', color: Colors.text6, textAlign: 'center' },
  card: {
    minHeight: px2dp(104),
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  name: { flex: 1, gap: px2dp(4), paddingVertical: px2dp(16) },
  label: { fontSize: px2dp(30), color: Colors.text5 },
  company: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
  change: { fontSize: px2dp(28), color: Colors.text3 },
  button: { marginTop: px2dp(40) },
});
