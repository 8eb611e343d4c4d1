/*
 * Renders one bank channel as a collapsible panel that lists the payer's cards and ends with a
 * button for adding another. The selection lives in the parent: pressing a card builds a selection
 * from the channel and the card and hands it to `onSelect`, and the `selection` prop then decides
 * which row is checked. Pressing the head toggles the panel, unless the channel has failed; then
 * the parent is told instead.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { useCashier } from '../context';
import { formatCardName } from '../individual-service/cards';

import { ActivityTags } from './ActivityTags';
import { CashierCollapse } from './CashierCollapse';
import { type Channel, type PaymentSelection, selectionForCard } from './channels';
import { PayTypeRow } from './PayTypeRow';

const AddBankCardButton = ({ onPress }: { onPress: () => void }) => (
  <Touchable accessibilityRole="button" onPress={onPress} style={styles.addButton}>
    <Picture name="iconAddBlue" size={px2dp(36)} />
    <Text style={styles.addText}>添加银行卡</Text>
  </Touchable>
);

type BankChannelProps = {
  channel: Channel;
  logo: string;
  selection?: PaymentSelection;
  onSelect: (selection: PaymentSelection) => void;
  onFailedChannelPress: (channel: Channel) => void;
};

/** A bank's payment channel. It expands to show the payer's cards. */
export function BankChannel({ channel, logo, selection, onSelect, onFailedChannelPress }: BankChannelProps) {
  const { viewNavigate } = useCashier();
  const { cards = [], activity } = channel;
  // Compares object identity, so the selection has to hold the same channel object that the list
  // passes in. An equal copy would leave the card unchecked.
  const isSelected = selection?.channel === channel;
  // Finds the card by its number in this channel's own list, so the rows below can compare by
  // identity. A number that is not in the list leaves no card marked.
  const selectedCard = isSelected ? cards.find(({ cardNo }) => cardNo === selection.fields.cardNo) : undefined;
  // A channel counts as failed only if `success` is exactly false; without the flag it still
  // opens. The promotions go into the collapsed content and onto each card row, so the body shows
  // them itself only when there are no cards.
  return (
    <CashierCollapse
      isCollapsed
      collapsedSubContent={
        <View style={styles.details}>
          {selectedCard ? <Text style={styles.selectedCard}>{`已选 ${formatCardName(selectedCard)}`}</Text> : null}
          <ActivityTags activityList={activity} />
        </View>
      }
      renderHeadLeft={(toggle) => (
        <PayTypeRow
          icon={logo}
          label={channel.paymentBrandName}
          onChecked={() => (channel.success === false ? onFailedChannelPress(channel) : toggle())}
          style={styles.head}
        />
      )}
      style={styles.panel}
    >
      {cards.length ? null : (
        <View style={styles.details}>
          <ActivityTags activityList={activity} />
        </View>
      )}
      <View style={styles.cards}>
        {cards.map((card) => (
          <PayTypeRow
            key={card.cardNo}
            isCheck
            icon={card.icon ?? ''}
            label={formatCardName(card)}
            checked={card === selectedCard}
            onChecked={() => onSelect(selectionForCard(channel, card))}
          >
            <ActivityTags activityList={activity} />
          </PayTypeRow>
        ))}
        <AddBankCardButton onPress={() => viewNavigate('IdentityInformationForSign', channel.channelTypeCode)} />
      </View>
    </CashierCollapse>
  );
}

const styles = StyleSheet.create({
  panel: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: '#EEE' },
  head: { borderTopWidth: 0 },
  details: { marginTop: px2dp(-20), paddingBottom: px2dp(24) },
  selectedCard: { marginLeft: px2dp(64), fontSize: px2dp(26), lineHeight: px2dp(36), color: '#888' },
  cards: { marginLeft: px2dp(64) },
  addButton: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(16),
    minHeight: px2dp(100),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: '#EEE',
  },
  addText: { fontSize: px2dp(28), color: Colors.primary4 },
});
