import { useRef, useState } from 'react';

import { useEffectOnce } from '@/app/host';
import { tip, useReloadOnFocus, withPageLock } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Picker, useLatestReplies } from '@/common';

import { allianceOrderApi } from './allianceOrderApi';
import { type ChosenMerchant, everyPoint, type OrderOption, pointOption } from './allianceOrders';

type Merchant = { id: string; merchantName?: string };
type Points = { result?: { id: string; selfAddressName: string }[] | null } | null;

const none: ChosenMerchant = { allianId: '', allianName: '' };

/**
 * Loads the merchants that the user works for, and the pick-up points of the selected merchant. `onTake` is called
 * whenever a merchant becomes the selected one.
 */
export function useMerchants(onTake: () => void) {
  const { userId } = useStore().userStore.userBaseInfo;
  /** Undefined until the merchants have loaded. */
  const [merchants, setMerchants] = useState<Merchant[]>();
  const [merchant, setMerchant] = useState(none);
  const [points, setPoints] = useState<OrderOption[]>([]);
  const [isStarting, setIsStarting] = useState(true);
  /** Whether a request has failed. `useReloadOnFocus` then repeats it, for example when the network is back. */
  const [isLost, setIsLost] = useState(false);
  /** Why the platform refuses to return the merchants. */
  const [fault, setFault] = useState<string>();
  const isHere = useRef(true);

  const replies = useLatestReplies();

  async function take({ id, merchantName }: Merchant) {
    setMerchant({ allianId: id, allianName: merchantName ?? '' });
    setPoints([]);
    onTake();
    // The platform remembers the selected merchant and returns its pick-up points, so the request doesn't name a
    // merchant.
    const reply = await replies.getLatest(
      'points',
      allianceOrderApi.getCurrentAddress<Points>({ pageNo: 1, pageSize: 99 }),
    );
    if (reply?.success) setPoints((reply.data?.result ?? []).map(pointOption));
    else if (reply) setIsLost(true);
  }

  async function change(one: Merchant) {
    const reply = await allianceOrderApi.setAlliance(one.id);
    if (reply.code && !reply.success) return tip(reply.msg);
    // Any pending reply with the previously selected merchant is now outdated, so ignore it.
    replies.forget('last');
    if (reply.success) return take(one);
    // If no reply arrived, the app can't tell which merchant the platform is using, so select none.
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
      // Allow only one change at a time, because the page and the platform have to use the same merchant.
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
    const last = await replies.getLatest('last', allianceOrderApi.chooseAlliance<string | number | null>());
    if (!last) return;
    if (!last.success) return setIsLost(true);
    // The reply is a plain id, which may be a number: only ids in named fields are converted to strings.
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

  useReloadOnFocus(() => isLost && void start());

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
