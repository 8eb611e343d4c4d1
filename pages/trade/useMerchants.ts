import { useRef, useState } from 'react';

import { useEffectOnce } from '@/app/host';
import { tip, useFresh, withPageLock } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Picker, useLatestReplies } from '@/common';

import { allianceOrderApi } from './allianceOrderApi';
import { type ChosenMerchant, everyPoint, type OrderOption, pointOption } from './allianceOrders';

type Merchant = { id: string; merchantName?: string };
type Points = { result?: { id: string; selfAddressName: string }[] | null } | null;

const none: ChosenMerchant = { allianId: '', allianName: '' };

/**
 * The merchants for whom the user works, the one chosen, which the platform remembers, and its pick-up points. `onTake`
 * runs when another one is chosen.
 */
export function useMerchants(onTake: () => void) {
  const { userId } = useStore().userStore.userBaseInfo;
  /** Nothing while they are not known. */
  const [merchants, setMerchants] = useState<Merchant[]>();
  const [merchant, setMerchant] = useState(none);
  const [points, setPoints] = useState<OrderOption[]>([]);
  const [isStarting, setIsStarting] = useState(true);
  /** Whether an answer got lost: it is asked for again as soon as there is hope. */
  const [isLost, setIsLost] = useState(false);
  /** Why the platform does not tell the merchants. */
  const [fault, setFault] = useState<string>();
  const isHere = useRef(true);

  const replies = useLatestReplies();

  async function take({ id, merchantName }: Merchant) {
    setMerchant({ allianId: id, allianName: merchantName ?? '' });
    setPoints([]);
    onTake();
    // Without the id of a merchant the platform answers for the chosen one.
    const reply = await replies.reply(
      'points',
      allianceOrderApi.getCurrentAddress<Points>({ pageNo: 1, pageSize: 99 }),
    );
    if (reply?.success) setPoints((reply.data?.result ?? []).map(pointOption));
    else if (reply) setIsLost(true);
  }

  async function change(one: Merchant) {
    const reply = await allianceOrderApi.setAlliance(one.id);
    if (reply.code && !reply.success) return tip(reply.msg);
    // What was the last one before no longer counts.
    replies.forget('last');
    if (reply.success) return take(one);
    // Without an answer nobody knows for whom the platform would act now.
    setMerchant(none);
  }

  function ask(all = merchants ?? [], chosen = merchant) {
    if (!all.length) return;
    const names = all.map(({ merchantName }) => merchantName ?? '--');
    Picker.init({
      pickerTitleText: '选择商户',
      pickerCancelBtnText: '取消',
      pickerConfirmBtnText: '确定',
      pickerData: names,
      selectedValue: [chosen.allianName || names[0]],
      pickerRowHeight: 40,
      // One choice at a time: page and platform have to act for the same merchant.
      onPickerConfirm: (_, [position]) => withPageLock(() => change(all[position])),
    });
    Picker.show();
  }

  async function findLast() {
    const list = await allianceOrderApi.getAllianceList<Merchant[] | null>({ userId });
    if (!isHere.current) return;
    setFault(list.code ? list.msg : undefined);
    if (!list.success) return setIsLost(true);
    const all = list.data ?? [];
    setMerchants(all);
    const last = await replies.reply('last', allianceOrderApi.chooseAlliance<string | number | null>());
    if (!last) return;
    if (!last.success) return setIsLost(true);
    // It comes without a name that would make it a text.
    const known = all.find(({ id }) => id === String(last.data ?? ''));
    if (known) await take(known);
    else ask(all, none);
  }
  async function start() {
    setIsStarting(true);
    setIsLost(false);
    await findLast();
    if (isHere.current) setIsStarting(false);
  }
  useEffectOnce(() => {
    isHere.current = true;
    void start();
    return () => {
      isHere.current = false;
      Picker.hide();
    };
  });

  useFresh(() => isLost && void start());

  return {
    isStarting,
    start,
    fault,
    merchants,
    merchant,
    points: merchants?.length ? [everyPoint, ...points] : [],
    ask: () => ask(),
  };
}
