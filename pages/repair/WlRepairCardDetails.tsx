import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { useLatest } from '@/app/host';
import {
  goBack,
  goBackFrom,
  goTo,
  hidesErrorTip,
  remountPages,
  type ScreenProps,
  showMessageBox,
  tip,
  useBusEvent,
  useOnAppReturn,
} from '@/app/navigation';
import { requireData } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { CardFace } from '@/business/cards';
import { CardCodePage, type CodeStatus, type PayCode, usePayCode } from '@/business/paycode';
import { LoadFailed, Loading, mayHaveSucceeded, Text, useServerData } from '@/common';

import type { WriteOff } from './apiTypes';
import { canPay, type OwnerCard, parseWriteOffNo, toCardFaceProps } from './ownerCards';

type WriteOffResult = WriteOff & { isRequestRefused?: boolean; reason?: string };

async function fetchWriteOff(maintenancelNo: string): Promise<WriteOffResult | undefined> {
  const reply = await api.repair.verificationSuccess({ maintenancelNo }); // sic
  // "操作成功" only means that the request succeeded. The payment may still have failed.
  if (reply.success) return { ...reply.data, reason: /成功$/.test(reply.msg) ? '' : reply.msg };
  // If no reply arrived, the request is repeated.
  return reply.isLost ? undefined : { isRequestRefused: true, reason: reply.msg };
}

const showResultDialog = (title: string, text: string, okText: string, okFn: () => unknown) =>
  showMessageBox({ title, text, okText, okFn, isClickBg: false });

function closeAfterPayment() {
  remountPages('WlRepair');
  goBack();
}

/** How many times and until when a shared card can still be used. */
const ShareLimits = ({ card: { empowerNum, empowerEndTime } }: { card: OwnerCard }) => (
  <View style={styles.limits}>
    <Text style={styles.limit}>{Number(empowerNum) ? `剩余${empowerNum}次可用` : ''}</Text>
    <Text style={styles.limit}>{empowerEndTime ? `${empowerEndTime}到期` : ''}</Text>
  </View>
);

/** Payment with one repair card: shows the pay code for the station, then the result of the payment. */
export function WlRepairCardDetails({ route }: ScreenProps<'WlRepairCardDetails'>) {
  const { id } = route.params.cardData;
  const [card, setCard] = useState<OwnerCard>();
  const [hasLoadFailed, setHasLoadFailed] = useState(false);
  const hotlineResult = useServerData(() => api.user.getConfigValue({ codes: ['kjgskfdh'] }));

  async function loadCard() {
    setHasLoadFailed(false);
    const reply = await requireData(api.repair.repairGetAuthById({ id }));
    if (reply.success) return setCard(reply.data);
    // If a background reload gets no reply, the page keeps showing the card as it was.
    if (hidesErrorTip() && mayHaveSucceeded(reply)) return;
    tip(reply.msg || '连接错误');
    // If the platform refuses to return the card, the card can't be used, so the page closes. If no reply arrived, the
    // user can try again.
    if (mayHaveSucceeded(reply)) setHasLoadFailed(true);
    else goBackFrom(route.key);
  }
  const loadCardRef = useLatest(loadCard);
  useEffect(() => void loadCardRef.current(), [id, loadCardRef]);
  // A page with the card's records has closed. Reload only the card, because the pay code is renewed automatically.
  useBusEvent('setUpWlRepairQrCodeInterval', () => void loadCard());
  useOnAppReturn(loadCard);

  async function requestCode(): Promise<PayCode | undefined> {
    const reply = await requireData(api.repair.maincode({ id }));
    if (!reply.success) return void tip(reply.msg);
    const codeNo = parseWriteOffNo(reply.data);
    // The page needs the number in the code to poll for the payment, so a code without a number is of no use.
    return codeNo ? { text: reply.data, codeNo } : undefined;
  }
  function handleWriteOff(writeOff: WriteOffResult, _: string, isCodeReplaced: boolean): CodeStatus {
    const { writeOffStatus, writeOffAmount, isRequestRefused, reason } = writeOff;
    // The platform may have deleted a code that was replaced. The code on the page is still valid.
    if (isRequestRefused && isCodeReplaced) return 'open';
    if (isRequestRefused) showResultDialog('未知错误', reason ?? '', '确定', goBack);
    else if (writeOffStatus === 1)
      showResultDialog('提 示', `核销金额：${writeOffAmount ?? ''}元`, '确定', closeAfterPayment);
    else if (writeOffStatus === 3)
      showResultDialog('提 示', reason || '核销失败', '重试', () => Promise.all([loadCard(), payCode.replaceCode()]));
    else return writeOffStatus === 4 ? 'pending' : 'open';
    return 'ended';
  }
  const isUsable = card && canPay(card);
  const payCode = usePayCode(
    { requestCode, fetchPayment: fetchWriteOff, handlePayment: handleWriteOff },
    isUsable ? id : null,
  );

  if (!card) return hasLoadFailed ? <LoadFailed onRetry={loadCard} /> : <Loading />;
  const isSharedWithUser = card.type === 2;
  // The records of an owner's own card can only be found by the card's account, so they can't be opened if the account
  // is unknown.
  const createButton = (text: string, routeName: 'WlRepairTradeRecord' | 'WlRepairShareRecord') => ({
    text,
    onClick: isSharedWithUser || card.accountCarownerId ? () => goTo(routeName, { cardData: card }) : undefined,
  });
  const transactionsButton = createButton('交易记录', 'WlRepairTradeRecord');
  const cardSharesButton = createButton('共享检修卡', 'WlRepairShareRecord');
  return (
    <CardCodePage
      cardFace={
        <CardFace
          {...toCardFaceProps(card)}
          footer={isSharedWithUser || !isUsable ? [transactionsButton] : [transactionsButton, cardSharesButton]}
        />
      }
      codeState={isUsable ? payCode : undefined}
      title={isSharedWithUser ? `授权司机：${card.driverName ?? ''} ${card.driverMobile ?? ''}` : '车主修理卡二维码'}
      serviceNumber={hotlineResult.data?.[0]?.keys ?? ''}
    >
      {isSharedWithUser ? <ShareLimits card={card} /> : null}
    </CardCodePage>
  );
}

const styles = StyleSheet.create({
  limits: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginTop: px2dp(32),
    paddingTop: px2dp(24),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
  },
  limit: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text4 },
});
