import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo } from '@/app/navigation';
import { createSuccessReply, findLostReply, type ServerReply } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { CardFace } from '@/business/cards';
import { bizComponents, Loading, Notice, PictureMessage, QVEmpty, Text, useServerData } from '@/common';
import { Picture } from '@/images';

import { type PayCard, type PayCardType, toCardFaceProps } from './payCards';

type CardWithType = { card: PayCard; oilCardType: PayCardType };
const withType = (oilCardType: PayCardType) => (card: PayCard) => ({ card, oilCardType });

/**
 * Two lists: the agreement cards, which work on credit, and the driver's own cards, which have a balance. A list is
 * undefined if the platform refused the request for it.
 */
type CardLists = (CardWithType[] | undefined)[];
const joinLists = (cardLists: CardLists) => cardLists.flatMap((cards) => cards ?? []);

/**
 * Loads both kinds of cards. If the platform refuses to return one kind, passes the other kind to `onPartialResult` and
 * returns a failure, so that the page shows that cards are missing.
 */
async function loadPayCards(onPartialResult: (loadedLists: CardLists) => void): Promise<ServerReply<CardWithType[]>> {
  const [agreementReply, ownReply] = await Promise.all([
    api.oil.getAgreementOilCard({ pageNo: 1, pageSize: 100 }),
    api.oil.listDriverCard({}),
  ]);
  const lostReply = findLostReply(agreementReply, ownReply);
  if (lostReply) return lostReply;
  const cardLists = [
    agreementReply.success ? (agreementReply.data?.records ?? []).map(withType(2)) : undefined,
    ownReply.success ? (ownReply.data ?? []).map(withType(1)) : undefined,
  ];
  if (agreementReply.success && ownReply.success) return createSuccessReply(joinLists(cardLists));
  onPartialResult(cardLists);
  return { ...(agreementReply.success ? ownReply : agreementReply), success: false, data: undefined };
}

const PayBadge = () => (
  <View>
    <View style={styles.badge}>
      <Picture name="iconQrCodeWhite" size={px2dp(36)} />
      <Text style={styles.badgeText}>去加油</Text>
      <Picture name="iconRightWhite" size={px2dp(24)} />
    </View>
    <Text style={styles.hint}>出示二维码</Text>
  </View>
);

/** The driver's fuel cards for the platform's stations. A tap on a card opens its pay code. */
export function OilCardPlatform() {
  const [cardLists, setCardLists] = useState<CardLists>([]);
  // If the platform refuses the request for one kind of card, keep the cards of that kind that were loaded earlier.
  const updateLists = (loadedLists: CardLists) =>
    setCardLists((previous) => loadedLists.map((cards, index) => cards ?? previous[index]));
  const { data, loading, reload } = useServerData(loadPayCards, updateLists);
  const cards = data ?? (joinLists(cardLists).length ? joinLists(cardLists) : undefined);
  return (
    <View style={styles.page}>
      <bizComponents.RechargeHeader
        leftTitle="Kestrun用油"
        leftBackStyle={styles.back}
        rightText="油卡订单"
        RightClick={() => goTo('Order')}
      />
      {!cards && loading ? <Loading /> : null}
      {!cards && !loading ? (
        <PictureMessage
          picture="network_error"
          lines="油卡加载失败"
          button={{ text: '重新加载', onClick: reload }}
          style={styles.message}
        />
      ) : null}
      {cards?.length === 0 ? <QVEmpty emptyImg="empty02" desc="您暂时还没有油卡噢~" boxStyle={styles.message} /> : null}
      <ScrollView contentContainerStyle={styles.cards}>
        {cards && !data ? <Notice text="部分油卡加载失败，点击重试" onPress={reload} /> : null}
        {cards?.map(({ card, oilCardType }) => (
          <CardFace
            key={`${oilCardType} ${card.id}`}
            {...toCardFaceProps(card, oilCardType)}
            cardClick={() => goTo('OliCardDetails', { cardData: card, oilCardType })}
            afterAmount={<PayBadge />}
          />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  back: { backgroundColor: 'rgba(0,0,0,0.1)' },
  message: { marginTop: px2dp(180) },
  cards: { padding: px2dp(32), gap: px2dp(28) },
  badge: { flexDirection: 'row', alignItems: 'center', gap: px2dp(8) },
  badgeText: { fontSize: px2dp(30), fontWeight: '500', color: '#FFF' },
  hint: { marginTop: px2dp(4), fontSize: px2dp(24), color: 'rgba(255,255,255,0.8)', textAlign: 'right' },
});
