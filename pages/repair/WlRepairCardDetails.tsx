import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { useLatest } from '@/app/host';
import {
  closePage,
  goBack,
  goTo,
  hidesErrorTip,
  messageBox,
  remountPages,
  type ScreenProps,
  tip,
  useBusEvent,
  useOnAppReturn,
} from '@/app/navigation';
import { requireData } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { CardFace } from '@/business/cards';
import { CardCodePage, type PayCode, type PaymentStatus, usePayCode } from '@/business/paycode';
import { LoadFailed, Loading, mayHaveSucceeded, Text, useServerData } from '@/common';

import { faceOf, mayPay, type OwnCard, writeOffNo } from './ownCards';

type WriteOff = { writeOffStatus?: number; writeOffAmount?: number | string; isRefused?: boolean; reason?: string };

async function ask(maintenancelNo: string): Promise<WriteOff | undefined> {
  const reply = await api.repair.verificationSuccess<WriteOff | null>({ maintenancelNo }); // sic
  // "操作成功" only means that the request succeeded. The payment may still have failed.
  if (reply.success) return { ...reply.data, reason: /成功$/.test(reply.msg) ? '' : reply.msg };
  // If no reply arrived, the request is repeated.
  return reply.code ? { isRefused: true, reason: reply.msg } : undefined;
}

const tell = (title: string, text: string, okText: string, okFn: () => unknown) =>
  messageBox({ title, text, okText, okFn, isClickBg: false });

function leavePaid() {
  remountPages('WlRepair');
  goBack();
}

/** How many times and until when a shared card can still be used. */
const ShareLimits = ({ card: { empowerNum, empowerEndTime } }: { card: OwnCard }) => (
  <View style={styles.limits}>
    <Text style={styles.limit}>{Number(empowerNum) ? `剩余${empowerNum}次可用` : ''}</Text>
    <Text style={styles.limit}>{empowerEndTime ? `${empowerEndTime}到期` : ''}</Text>
  </View>
);

/** Payment with one repair card: shows the pay code for the station, then the result of the payment. */
export function WlRepairCardDetails({ route }: ScreenProps<'WlRepairCardDetails'>) {
  const { id } = route.params.cardData;
  const [card, setCard] = useState<OwnCard>();
  const [isLost, setIsLost] = useState(false);
  const hotline = useServerData(() => api.user.getConfigValue<{ keys?: string }[] | null>({ codes: ['kjgskfdh'] }));

  async function load() {
    setIsLost(false);
    const reply = await requireData(api.repair.repairGetAuthById<OwnCard>({ id }));
    if (reply.success) return setCard(reply.data);
    // If a background reload gets no reply, the page keeps showing the card as it was.
    if (hidesErrorTip() && mayHaveSucceeded(reply)) return;
    tip(reply.msg || '连接错误');
    // If the platform refuses to return the card, the card can't be used, so the page closes. If no reply arrived, the
    // user can try again.
    if (mayHaveSucceeded(reply)) setIsLost(true);
    else closePage(route.key);
  }
  const start = useLatest(load);
  useEffect(() => void start.current(), [id, start]);
  // A page with the card's records has closed. Reload only the card, because the pay code is renewed automatically.
  useBusEvent('setUpWlRepairQrCodeInterval', () => void load());
  useOnAppReturn(load);

  async function issue(): Promise<PayCode | undefined> {
    const reply = await requireData(api.repair.maincode<string>({ id }));
    if (!reply.success) return void tip(reply.msg);
    const no = writeOffNo(reply.data);
    // The page needs the number in the code to poll for the payment, so a code without a number is of no use.
    return no ? { text: reply.data, codeNo: no } : undefined;
  }
  function take(found: WriteOff, _: string, isReplaced: boolean): PaymentStatus {
    const { writeOffStatus, writeOffAmount, isRefused, reason } = found;
    // The platform may have deleted a code that was replaced. The code on the page is still valid.
    if (isRefused && isReplaced) return 'open';
    if (isRefused) tell('未知错误', reason ?? '', '确定', goBack);
    else if (writeOffStatus === 1) tell('提 示', `核销金额：${writeOffAmount ?? ''}元`, '确定', leavePaid);
    else if (writeOffStatus === 3)
      tell('提 示', reason || '核销失败', '重试', () => Promise.all([load(), code.replaceCode()]));
    else return writeOffStatus === 4 ? 'booked' : 'open';
    return 'ended';
  }
  const isUsable = card && mayPay(card);
  const code = usePayCode({ requestCode: issue, fetchPayment: ask, handlePayment: take }, isUsable ? id : null);

  if (!card) return isLost ? <LoadFailed onRetry={load} /> : <Loading />;
  const isShared = card.type === 2;
  // The records of an owner's own card can only be found by the card's account, so they can't be opened if the account
  // is unknown.
  const key = (text: string, to: 'WlRepairTradeRecord' | 'WlRepairShareRecord') => ({
    text,
    onClick: isShared || card.accountCarownerId ? () => goTo(to, { cardData: card }) : undefined,
  });
  const records = key('交易记录', 'WlRepairTradeRecord');
  const shares = key('共享检修卡', 'WlRepairShareRecord');
  return (
    <CardCodePage
      cardFace={<CardFace {...faceOf(card)} footer={isShared || !isUsable ? [records] : [records, shares]} />}
      code={isUsable ? code : undefined}
      title={isShared ? `授权司机：${card.driverName ?? ''} ${card.driverMobile ?? ''}` : '车主修理卡二维码'}
      serviceNumber={hotline.data?.[0]?.keys ?? ''}
    >
      {isShared ? <ShareLimits card={card} /> : null}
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
