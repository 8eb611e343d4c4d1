import { useEffect, useState } from 'react';

import { api } from '@/app/api';
import { goBack, goTo, remountPages, type ScreenProps, useBusEvent, useOnAppReturn } from '@/app/navigation';
import { AsyncStorage, cache } from '@/app/storage';
import { CardFace } from '@/business/cards';
import { CardCodePage, usePayCode } from '@/business/paycode';

import { askOwnWriteOff, tellOwnWriteOff } from './ownCards';
import { faceOf, issueCode, type PayCard } from './payCards';

/** Payment with one fuel card: shows the pay code for the station attendant, then the result of the payment. */
export function OliCardDetails({ route }: ScreenProps<'OliCardDetails'>) {
  const { oilCardType } = route.params;
  const { id } = route.params.cardData;
  /**
   * The card after the last reload. The page may stay open overnight, so it reloads the card when the driver returns to
   * the app.
   */
  const [renewed, setRenewed] = useState<PayCard>();
  const cardData = { ...(renewed?.id === id ? renewed : route.params.cardData), accountCarownerId: id };
  const [serviceNumber, setServiceNumber] = useState('');
  useEffect(() => {
    void AsyncStorage.getItem<string>(cache.SERVICE_NUMBER).then((number) => setServiceNumber(number ?? ''));
  }, []);

  useOnAppReturn(async () => {
    // Agreement cards work on credit and have no balance, so they need no reload.
    if (oilCardType === 2) return;
    const cards = await api.oil.listDriverCard<PayCard[] | null>({});
    if (cards.success) setRenewed(cards.data?.find((card) => card.id === id));
  });

  const code = usePayCode(
    {
      requestCode: () => issueCode(cardData, oilCardType),
      fetchPayment: askOwnWriteOff,
      handlePayment(found, pumpOilNo) {
        const onPaid = () => {
          remountPages('OilCardPlatform');
          goTo('WriteOffDetails', { pumpOilNo, backRouteName: 'OilCardPlatform' });
        };
        return tellOwnWriteOff(found, 'ended', { onPaid, onShort: goBack });
      },
    },
    cardData.id ?? null,
  );
  useBusEvent('setUpQrCodeInterval', () => void code.replaceCode());

  const records = { text: '交易记录', onClick: () => goTo('OliCardTransactionsRecord', { cardData, oilCardType }) };
  const own = [
    { text: '申请拨油', onClick: () => goTo('OilCardRecharge', { cardData }) },
    { text: '共享', onClick: () => goTo('OilCardShareRecord', { cardData }) },
  ];
  return (
    <CardCodePage
      cardFace={
        <CardFace {...faceOf(cardData, oilCardType)} footer={oilCardType === 1 ? [records, ...own] : [records]} />
      }
      code={code}
      serviceNumber={serviceNumber}
    />
  );
}
