import { useRef, useState } from 'react';

import { api } from '@/app/api';
import { goTo, tip } from '@/app/navigation';
import { needed } from '@/app/request';
import { cache, SyncStorage } from '@/app/storage';
import { sheetGone } from '@/common';
import { type PayCode, PayQuestionSheet, type Standing, usePayCode } from '@/common/paycode';
import type { StationBarHandle } from '@/common/stations';

import { type DriverCards, hasUsable, isOrganisation, type PetroOrder, refuelStates } from '../records';
import { usePetroCard } from '../usePetroCard';

import { LatelyStationBar } from './LatelyStationBar';
import { type PetroCode, PetroCodePanel } from './PetroCodePanel';
import { RefuelFrame } from './RefuelFrame';
import { WriteOffPayingView } from './WriteOffPayingView';

type PetroRefuellingProps = {
  cards: DriverCards;
  /** A refuel that still waits for the driver's word. */
  waiting?: PetroOrder;
  onReload: () => Promise<unknown>;
};

const { asks, failed, paid, expired } = refuelStates;

/** What a payment takes at the bank, and some seconds more. */
const payingTime = 20_000;
/** When the platform still asks so long after it has heard his word, the word was lost there. */
const longestPayment = 600_000;
/**
 * On which refuel the driver has given his word, and how long it counts. The platform goes on asking while the money is on
 * its way, and he may have left the page or ended the app meanwhile: asked a second time, he would think that he has to pay
 * twice.
 */
type Word = { serialNo: string; givenAt: number; until: number };
const lastWord = () => SyncStorage.getItem<Word>(cache.CONFIRMED_REFUEL) ?? { serialNo: '', givenAt: 0, until: 0 };
function isAnswered(serialNo: string) {
  const word = lastWord();
  // A clock that is set back meanwhile must not keep the question away.
  return word.serialNo === serialNo && Math.abs(Date.now() - word.givenAt) < word.until - word.givenAt;
}
function keepWord(serialNo: string, countsFor: number) {
  const givenAt = Date.now();
  SyncStorage.setItem(cache.CONFIRMED_REFUEL, { serialNo, givenAt, until: givenAt + countsFor } satisfies Word);
}

type Refuel = { order: PetroOrder; stage: 'asked' | 'answered' | 'paying' };

/** Refuelling at the oil company's stations: the code, the driver's word on what the station books, the payment. */
export function PetroRefuelling({ cards, waiting, onReload }: PetroRefuellingProps) {
  const card = usePetroCard();
  const { account, system, permission } = card;
  /** What came with the newest code of each account: one card never shows the money of another. */
  const [details, setDetails] = useState<Record<string, PetroCode>>({});
  const [refuel, setRefuel] = useState<Refuel>();
  const told = useRef('');
  const stations = useRef<StationBarHandle>(null);

  async function issue(): Promise<PayCode | undefined> {
    if (!account) return;
    const { userAccountId } = account;
    const reply = await needed(api.rebate.queryCodeAndBalance<PetroCode>(userAccountId));
    if (!reply.success) return void tip(reply.msg);
    setDetails((all) => ({ ...all, [userAccountId]: reply.data }));
    return { text: reply.data.payCode, no: reply.data.serialNo };
  }

  async function ask(no: string) {
    const reply = await api.rebate.verificationResult<PetroOrder | null>(no);
    if (reply.success && reply.data) return reply.data;
    if (!reply.code) return;
    if (!reply.success && reply.msg !== told.current) tip((told.current = reply.msg));
    // Unless he sees a refuel on this page, one of which the platform says nothing does not keep him from the next code.
    return refuel ? null : { serialNo: no };
  }

  function take(found: PetroOrder, serialNo: string): Standing {
    const status = found.verificationStatus?.code;
    if (status === asks) {
      const asked: Refuel = { order: { ...found, serialNo }, stage: 'asked' };
      if (!isAnswered(serialNo)) setRefuel((now) => (now?.stage === 'answered' ? now : asked));
      return 'booked';
    }
    const isBooked = code.no === serialNo;
    const isExpired = status === expired && isBooked;
    if (status !== failed && status !== paid && !isExpired) return isBooked && status !== undefined ? 'booked' : 'open';
    SyncStorage.removeItem(cache.CONFIRMED_REFUEL);
    setRefuel(undefined);
    if (isExpired) {
      tip('本次加油已过期，请使用新的付款码');
      return 'replace';
    }
    void sheetGone().then(() => goTo('OilPlatformQVAddOilFeedBack', { serialNo }));
    return 'ended';
  }

  const paysHere = system?.systemState && hasUsable(cards) && account && permission;
  const { serialNo: no, givenAt: bookedAt } = waiting ? { ...waiting, givenAt: Date.now() } : lastWord();
  const code = usePayCode(
    { issue, ask, take, pause: 2500, keptAs: cache.BOOKED_PETRO_REFUEL },
    paysHere ? account.userAccountId : null,
    { no, bookedAt },
  );

  async function answer(status: 1 | 2) {
    if (refuel?.stage !== 'asked' || isAnswered(refuel.order.serialNo)) return;
    const { order } = refuel;
    const { serialNo, amount } = order;
    keepWord(serialNo, payingTime);
    setRefuel({ order, stage: 'answered' });
    let reply;
    try {
      reply = await api.rebate.payConfirm({ payAmount: amount, serialNo, status });
    } finally {
      // Unless the refuel has ended meanwhile.
      if (lastWord().serialNo === serialNo) {
        // After a refusal the platform's next answer brings the question back. Without a reply, also to who has left, his
        // word may have been heard.
        keepWord(serialNo, reply?.success ? longestPayment : reply?.code ? 0 : payingTime);
        setRefuel(reply?.success ? { order, stage: status === 1 ? 'paying' : 'answered' } : undefined);
        if (reply && !reply.success) tip(reply.code ? reply.msg : '网络异常，正在查询付款结果');
      }
    }
  }

  if (refuel?.stage === 'paying') return <WriteOffPayingView order={refuel.order} />;
  return (
    <RefuelFrame
      kind={0}
      onReload={() => Promise.all([stations.current?.find(), onReload(), card.load(), code.renew()])}
    >
      <PetroCodePanel
        {...card}
        cards={cards}
        detail={account ? details[account.userAccountId] : undefined}
        code={code}
      />
      {isOrganisation(account) ? null : (
        <LatelyStationBar
          ref={stations}
          kind={0}
          onRecords={() =>
            account
              ? goTo('OilPlatformTransactionRecord', {
                  enterpriseId: account.enterpriseId,
                  userAccountId: account.userAccountId,
                })
              : tip(account === null ? '暂无油卡' : '油卡尚未加载，请稍后重试')
          }
        />
      )}
      <PayQuestionSheet
        visible={refuel?.stage === 'asked'}
        amount={refuel?.order.amount}
        rows={[
          ['加油油站', refuel?.order.stationName],
          ['加油单价', `¥${refuel?.order.oilPrice ?? ''}`],
          ['加油升数', `${refuel?.order.oilCount ?? ''}L`],
        ]}
        note="注：请确认是否本人加油，确认付款之后无法退款"
        refuseHint="（非本人加油请拒绝付款）"
        onAnswer={answer}
      />
    </RefuelFrame>
  );
}
