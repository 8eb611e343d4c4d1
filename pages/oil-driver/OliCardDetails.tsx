import { useEffect, useState } from 'react';

import { api } from '@/app/api';
import { goBack, goTo, remountPages, type ScreenProps, useBusEvent, useOnAppReturn } from '@/app/navigation';
import { AsyncStorage, cache } from '@/app/storage';
import { CardFace } from '@/business/cards';
import { CardCodePage, usePayCode } from '@/business/paycode';

import { type PayCard, requestPayCode, toCardFaceProps } from './payCards';
import { fetchPlatformStationWriteOff, handlePlatformStationWriteOff } from './platformStationWriteOff';

/** Payment with one fuel card: shows the pay code for the station attendant, then the result of the payment. */
export function OliCardDetails({ route }: ScreenProps<'OliCardDetails'>) {
  const { oilCardType } = route.params;
  const { id } = route.params.cardData;
  /**
   * The card after the last reload. The page may stay open overnight, so it reloads the card when the driver returns to
   * the app.
   */
  const [reloadedCard, setReloadedCard] = useState<PayCard>();
  const cardData = { ...(reloadedCard?.id === id ? reloadedCard : route.params.cardData), accountCarownerId: id };
  const [serviceNumber, setServiceNumber] = useState('');
  useEffect(() => {
    void AsyncStorage.getItem<string>(cache.SERVICE_NUMBER).then((number) => setServiceNumber(number ?? ''));
  }, []);

  useOnAppReturn(async () => {
    // Agreement cards work on credit and have no balance, so they need no reload.
    if (oilCardType === 2) return;
    const reply = await api.oil.listDriverCard({});
    if (reply.success) setReloadedCard(reply.data?.find((card) => card.id === id));
  });

  const payCode = usePayCode(
    {
      requestCode: () => requestPayCode(cardData, oilCardType),
      fetchPayment: fetchPlatformStationWriteOff,
      handlePayment(writeOff, pumpOilNo) {
        const onSuccessMessageClose = () => {
          remountPages('OilCardPlatform');
          goTo('WriteOffDetails', { pumpOilNo, backRouteName: 'OilCardPlatform' });
        };
        return handlePlatformStationWriteOff(writeOff, 'ended', {
          onSuccessMessageClose,
          onFailureMessageClose: goBack,
        });
      },
    },
    cardData.id ?? null,
  );
  useBusEvent('setUpQrCodeInterval', () => void payCode.replaceCode());

  const recordsButton = {
    text: '交易记录',
    onClick: () => goTo('OliCardTransactionsRecord', { cardData, oilCardType }),
  };
  const ownCardButtons = [
    { text: '申请拨油', onClick: () => goTo('OilCardRecharge', { cardData }) },
    { text: '共享', onClick: () => goTo('OilCardShareRecord', { cardData }) },
  ];
  return (
    <CardCodePage
      cardFace={
        <CardFace
          {...toCardFaceProps(cardData, oilCardType)}
          footer={oilCardType === 1 ? [recordsButton, ...ownCardButtons] : [recordsButton]}
        />
      }
      codeState={payCode}
      serviceNumber={serviceNumber}
    />
  );
}
