/*
 * Draws one bill as a card with a tinted head and a centred body. It keeps no state and knows
 * nothing of the company's role: callers word the party, caption and time, while the amount and
 * the settlement state are read from `bill`. A missing amount leaves just the currency sign.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, listCard, px2dp } from '@/app/theme';
import { type CardAction, CardActions, Text } from '@/common';

import type { Bill } from '../settlements';

import { SettlementStateTag } from './SettlementStateTag';
import { sumTextStyle } from './sumTextStyle';

type BillCardProps = {
  bill: Bill;
  /** The company that was paid, or the one that paid. */
  partyText: string;
  caption: string;
  /**
   * Undefined removes the line, whereas an empty string would still render a text element.
   */
  time?: string;
  actions: CardAction[];
};

/** A bill: the company that paid or was paid, the amount, and the time. */
export const BillCard = ({ bill, partyText, caption, time, actions }: BillCardProps) => (
  <View style={styles.card}>
    <View style={styles.head}>
      <Text style={styles.party}>{partyText}</Text>
      <SettlementStateTag state={bill.state?.code} />
    </View>
    <View style={styles.body}>
      <Text style={styles.smallText}>{caption}</Text>
      <Text style={styles.amount}>{`¥${bill.amount ?? ''}`}</Text>
      {time === undefined ? null : <Text style={styles.smallText}>{time}</Text>}
      <CardActions actions={actions} />
    </View>
  </View>
);

/**
 * The hidden overflow keeps the head's background within the card's outline. `flex: 1` on the
 * party text makes a long company name wrap beside the state tag.
 */
const styles = StyleSheet.create({
  card: { ...listCard, overflow: 'hidden' },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(12),
    paddingHorizontal: px2dp(24),
    paddingVertical: px2dp(16),
    backgroundColor: '#ECF3FB',
  },
  party: { flex: 1, fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
  body: { alignItems: 'center', padding: px2dp(24), gap: px2dp(8) },
  smallText: { fontSize: px2dp(26), lineHeight: px2dp(38), color: Colors.text3 },
  amount: sumTextStyle,
});
