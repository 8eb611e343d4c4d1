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
  refresh,
  type ScreenProps,
  tip,
  useBusEvent,
  useOnReturn,
} from '@/app/navigation';
import { requireData } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { CardFace } from '@/business/cards';
import { CardCodePage, type PayCode, type Standing, usePayCode } from '@/business/paycode';
import { LoadFailed, Loading, mayHaveSucceeded, Text, useServerData } from '@/common';

import { faceOf, mayPay, type OwnCard, writeOffNo } from './ownCards';

type WriteOff = { writeOffStatus?: number; writeOffAmount?: number | string; isRefused?: boolean; reason?: string };

async function ask(maintenancelNo: string): Promise<WriteOff | undefined> {
  const reply = await api.repair.verificationSuccess<WriteOff | null>({ maintenancelNo }); // sic
  // "操作成功" means that the request succeeded: the payment may still have failed.
  if (reply.success) return { ...reply.data, reason: /成功$/.test(reply.msg) ? '' : reply.msg };
  // Without a reply the question is asked again.
  return reply.code ? { isRefused: true, reason: reply.msg } : undefined;
}

const tell = (title: string, text: string, okText: string, okFn: () => unknown) =>
  messageBox({ title, text, okText, okFn, isClickBg: false });

function leavePaid() {
  refresh('WlRepair');
  goBack();
}

/** How long a shared card may still be used. */
const ShareLimits = ({ card: { empowerNum, empowerEndTime } }: { card: OwnCard }) => (
  <View style={styles.limits}>
    <Text style={styles.limit}>{Number(empowerNum) ? `剩余${empowerNum}次可用` : ''}</Text>
    <Text style={styles.limit}>{empowerEndTime ? `${empowerEndTime}到期` : ''}</Text>
  </View>
);

/** Paying with one repair card: its code for the station, and what becomes of it. */
export function WlRepairCardDetails({ route }: ScreenProps<'WlRepairCardDetails'>) {
  const { id } = route.params.cardData;
  const [card, setCard] = useState<OwnCard>();
  const [isLost, setIsLost] = useState(false);
  const hotline = useServerData(() => api.user.getConfigValue<{ keys?: string }[] | null>({ codes: ['kjgskfdh'] }));

  async function load() {
    setIsLost(false);
    const reply = await requireData(api.repair.repairGetAuthById<OwnCard>({ id }));
    if (reply.success) return setCard(reply.data);
    // On his return the card that is there stays.
    if (hidesErrorTip() && mayHaveSucceeded(reply)) return;
    tip(reply.msg || '连接错误');
    // A card that the platform refuses is no use; one that only did not load can be asked for again.
    if (mayHaveSucceeded(reply)) setIsLost(true);
    else closePage(route.key);
  }
  const start = useLatest(load);
  useEffect(() => void start.current(), [id, start]);
  // A record page has closed; the code is renewed by itself then.
  useBusEvent('setUpWlRepairQrCodeInterval', () => void load());
  useOnReturn(load);

  async function issue(): Promise<PayCode | undefined> {
    const reply = await requireData(api.repair.maincode<string>({ id }));
    if (!reply.success) return void tip(reply.msg);
    const no = writeOffNo(reply.data);
    // A payment with a code that has no number could not be followed.
    return no ? { text: reply.data, no } : undefined;
  }
  function take(found: WriteOff, _: string, isReplaced: boolean): Standing {
    const { writeOffStatus, writeOffAmount, isRefused, reason } = found;
    // The platform may have forgotten a code that was replaced; the one on the screen is good.
    if (isRefused && isReplaced) return 'open';
    if (isRefused) tell('未知错误', reason ?? '', '确定', goBack);
    else if (writeOffStatus === 1) tell('提 示', `核销金额：${writeOffAmount ?? ''}元`, '确定', leavePaid);
    else if (writeOffStatus === 3)
      tell('提 示', reason || '核销失败', '重试', () => Promise.all([load(), code.renew()]));
    else return writeOffStatus === 4 ? 'booked' : 'open';
    return 'ended';
  }
  const isUsable = card && mayPay(card);
  const code = usePayCode({ issue, ask, take }, isUsable ? id : null);

  if (!card) return isLost ? <LoadFailed onRetry={load} /> : <Loading />;
  const isShared = card.type === 2;
  // The records of an own card are found by its account alone.
  const key = (text: string, to: 'WlRepairTradeRecord' | 'WlRepairShareRecord') => ({
    text,
    onClick: isShared || card.accountCarownerId ? () => goTo(to, { cardData: card }) : undefined,
  });
  const records = key('交易记录', 'WlRepairTradeRecord');
  const shares = key('共享检修卡', 'WlRepairShareRecord');
  return (
    <CardCodePage
      face={<CardFace {...faceOf(card)} footer={isShared || !isUsable ? [records] : [records, shares]} />}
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
