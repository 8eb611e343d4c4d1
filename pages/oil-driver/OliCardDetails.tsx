import { useEffect, useState } from 'react';

import { goBack, goTo, refresh, type ScreenProps, useBusEvent } from '@/app/navigation';
import { AsyncStorage, cache } from '@/app/storage';
import { CardFace } from '@/common/cards';
import { CardCodePage, usePayCode } from '@/common/paycode';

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
          refresh('OilCardPlatform');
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
    <CardCodePage
      face={<CardFace {...faceOf(cardData, oilCardType)} footer={oilCardType === 1 ? [records, ...own] : [records]} />}
      code={code}
      serviceNumber={serviceNumber}
    />
  );
}
