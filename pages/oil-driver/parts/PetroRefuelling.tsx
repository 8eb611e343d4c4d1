import { useRef, useState } from 'react';

import { api } from '@/app/api';
import { goTo, tip } from '@/app/navigation';
import { sheetGone } from '@/common/layers/afterSheet';
import { type PayCode, PayQuestionSheet, type Standing, usePayCode } from '@/common/paycode';

import { type DriverCards, hasUsable, isOrganisation, type PetroOrder } from '../records';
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

type Refuel = { order: PetroOrder; stage: 'asked' | 'answered' | 'paying' };

/** Refuelling at the oil company's stations: the code, the driver's word on what the station books, the payment. */
export function PetroRefuelling({ cards, waiting, onReload }: PetroRefuellingProps) {
  const card = usePetroCard();
  const { account, system, permission } = card;
  const [detail, setDetail] = useState<PetroCode>();
  const [refuel, setRefuel] = useState<Refuel>();
  /** The refuel on which the driver has given his word; he is not asked again while that is under way. */
  const answered = useRef('');
  /** The refuel that a station has booked; it is followed to its end, whatever happens to the driver's answer. */
  const booked = useRef(waiting?.serialNo);
  const told = useRef('');

  async function issue(): Promise<PayCode | undefined> {
    if (!account) return;
    const reply = await api.rebate.queryCodeAndBalance<PetroCode>(account.userAccountId);
    if (!reply.success) return void tip(reply.msg);
    setDetail(reply.data);
    return { text: reply.data.payCode, no: reply.data.serialNo };
  }

  async function ask(no: string) {
    const reply = await api.rebate.verificationResult<PetroOrder>(no);
    if (reply.success) return reply.data;
    if (reply.msg !== told.current) tip((told.current = reply.msg));
  }

  function take(found: PetroOrder, serialNo: string): Standing {
    const status = found.verificationStatus?.code;
    if (status === 2) {
      booked.current = serialNo;
      if (answered.current !== serialNo) setRefuel({ order: { ...found, serialNo }, stage: 'asked' });
      return 'booked';
    }
    if (status !== 3 && status !== 4) return booked.current === serialNo ? 'booked' : 'open';
    answered.current = '';
    booked.current = undefined;
    setRefuel(undefined);
    void sheetGone().then(() => goTo('OilPlatformQVAddOilFeedBack', { serialNo }));
    return 'ended';
  }

  const paysHere = system?.systemState && hasUsable(cards) && account && permission;
  const about = paysHere ? account.userAccountId : (waiting?.serialNo ?? null);
  const code = usePayCode({ issue, ask, take, pause: 2500 }, about, waiting?.serialNo);

  async function answer(status: 1 | 2) {
    if (!refuel || answered.current) return;
    const { order } = refuel;
    const { serialNo, amount } = order;
    answered.current = serialNo;
    setRefuel({ order, stage: 'answered' });
    const reply = await api.rebate.payConfirm({ payAmount: amount, serialNo, status });
    if (answered.current !== serialNo) return;
    if (reply.success) return status === 1 ? setRefuel({ order, stage: 'paying' }) : undefined;
    // Whether it counts is for the platform to say: its next answer brings the result, or the question back.
    answered.current = '';
    setRefuel(undefined);
    tip(reply.msg);
  }

  if (refuel?.stage === 'paying') return <WriteOffPayingView order={refuel.order} />;
  return (
    <RefuelFrame kind={0} onReload={() => Promise.all([onReload(), card.load(), code.renew()])}>
      <PetroCodePanel {...card} cards={cards} detail={detail} code={code} />
      {isOrganisation(account) ? null : (
        <LatelyStationBar
          kind={0}
          onRecords={() =>
            account
              ? goTo('OilPlatformTransactionRecord', {
                  enterpriseId: account.enterpriseId,
                  userAccountId: account.userAccountId,
                })
              : tip('暂无油卡')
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
