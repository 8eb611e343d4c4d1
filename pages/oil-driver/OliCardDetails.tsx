import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { goBack, goTo, msg, type ScreenProps, useBusEvent } from '@/app/navigation';
import { AsyncStorage, cache } from '@/app/storage';
import { Colors, px2dp } from '@/app/theme';
import { _ } from '@/app/utils';
import { Text, Touchable } from '@/common';
import { CardFace } from '@/common/cards';
import { PayCodeView, usePayCode } from '@/common/paycode';

import { askOwnWriteOff, tellOwnWriteOff } from './ownCards';
import { faceOf, issueCode } from './payCards';

/** Paying with one card: its code for the attendant, and what becomes of it. */
export function OliCardDetails({ route }: ScreenProps<'OliCardDetails'>) {
  const { oilCardType } = route.params;
  const cardData = { ...route.params.cardData, accountCarownerId: route.params.cardData.id };
  const [serviceNumber, setServiceNumber] = useState('');
  useEffect(() => {
    void AsyncStorage.getItem<string>(cache.SERVICE_NUMBER).then((number) => setServiceNumber(number ?? ''));
  }, []);

  const code = usePayCode(
    {
      issue: () => issueCode(cardData, oilCardType),
      ask: askOwnWriteOff,
      take(found, pumpOilNo) {
        const onPaid = () => {
          msg.emit('router: refreshRoute', { routeName: 'OilCardPlatform' });
          goTo('WriteOffDetails', { pumpOilNo, backRouteName: 'OilCardPlatform' });
        };
        return tellOwnWriteOff(found, 'ended', { onPaid, onShort: goBack });
      },
    },
    cardData.id ?? null,
  );
  useBusEvent('setUpQrCodeInterval', () => void code.renew());

  const records = { text: '交易记录', onClick: () => goTo('OliCardTransactionsRecord', { cardData, oilCardType }) };
  const own = [
    { text: '申请拨油', onClick: () => goTo('OilCardRecharge', { cardData }) },
    { text: '共享', onClick: () => goTo('OilCardShareRecord', { cardData }) },
  ];
  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        <CardFace {...faceOf(cardData, oilCardType)} footer={oilCardType === 1 ? [records, ...own] : [records]} />
        <View style={styles.panel}>
          <PayCodeView {...code} onRenew={code.renew} />
          {code.phase === 'shown' && (
            <Text style={styles.text}>
              剩余刷新时间 <Text style={styles.seconds}>{code.seconds}s</Text>
            </Text>
          )}
        </View>
      </ScrollView>
      {serviceNumber ? (
        <Touchable accessibilityRole="button" onPress={() => _.callPhone(serviceNumber)} style={styles.service}>
          <Text style={styles.serviceText}>{`客服电话：${serviceNumber}`}</Text>
        </Touchable>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { padding: px2dp(32), gap: px2dp(28) },
  panel: { alignItems: 'center', padding: px2dp(48), borderRadius: px2dp(24), backgroundColor: Colors.fill1 },
  text: { marginTop: px2dp(28), fontSize: px2dp(28), color: Colors.text4 },
  seconds: { color: Colors.primary4, fontVariant: ['tabular-nums'] },
  service: { padding: px2dp(32), alignItems: 'center' },
  serviceText: { fontSize: px2dp(28), color: Colors.text4 },
});
