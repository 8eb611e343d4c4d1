import { useRef, useState } from 'react';

import { useEffectOnce } from '@/app/host';
import { tip, useReloadOnFocus, withPageLock } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Picker, useRequestTracker } from '@/common';

import { allianceOrderApi } from './allianceOrderApi';
import { allPickUpPointsOption, type OrderOption, type SelectedMerchant, toPickUpPointOption } from './allianceOrders';
import type { Merchant } from './apiTypes';

const noMerchant: SelectedMerchant = { allianId: '', allianName: '' };

/**
 * Loads the merchants that the user works for, and the pick-up points of the selected merchant. `onMerchantChange` is
 * called whenever a merchant becomes the selected one.
 */
export function useMerchants(onMerchantChange: () => void) {
  const { userId } = useStore().userStore.userBaseInfo;
  /** Undefined until the merchants have loaded. */
  const [merchants, setMerchants] = useState<Merchant[]>();
  const [merchant, setMerchant] = useState(noMerchant);
  const [pickUpPoints, setPickUpPoints] = useState<OrderOption[]>([]);
  const [isLoading, setIsLoading] = useState(true);
  /** Whether a request has failed. `useReloadOnFocus` then repeats it, for example when the network is back. */
  const [hasFailed, setHasFailed] = useState(false);
  /** Why the platform refuses to return the merchants. */
  const [failureReason, setFailureReason] = useState<string>();
  const isMountedRef = useRef(true);

  const requestTracker = useRequestTracker();

  async function selectMerchant({ id, merchantName }: Merchant) {
    setMerchant({ allianId: id, allianName: merchantName ?? '' });
    setPickUpPoints([]);
    onMerchantChange();
    // The platform remembers the selected merchant and returns its pick-up points, so the request doesn't name a
    // merchant.
    const reply = await requestTracker.getLatest(
      'points',
      allianceOrderApi.getCurrentAddress({ pageNo: 1, pageSize: 99 }),
    );
    if (reply?.success) setPickUpPoints((reply.data?.result ?? []).map(toPickUpPointOption));
    else if (reply) setHasFailed(true);
  }

  async function changeMerchant(newMerchant: Merchant) {
    const reply = await allianceOrderApi.setAlliance(newMerchant.id);
    if (!reply.isLost && !reply.success) return tip(reply.msg);
    // Any pending reply with the previously selected merchant is now outdated, so ignore it.
    requestTracker.forget('last');
    if (reply.success) return selectMerchant(newMerchant);
    // If no reply arrived, the app can't tell which merchant the platform is using, so select none.
    setMerchant(noMerchant);
  }

  function openMerchantPicker(allMerchants = merchants ?? [], selectedMerchant = merchant) {
    if (!allMerchants.length) return;
    const names = allMerchants.map(({ merchantName }) => merchantName ?? '--');
    Picker.init({
      pickerTitleText: '选择商户',
      pickerCancelBtnText: '取消',
      pickerConfirmBtnText: '确定',
      pickerData: names,
      selectedValue: [selectedMerchant.allianName || names[0]],
      pickerRowHeight: 40,
      // Allow only one change at a time, because the page and the platform have to use the same merchant.
      onPickerConfirm: (_, [index]) => withPageLock(() => changeMerchant(allMerchants[index])),
    });
    Picker.show();
  }

  async function loadMerchants() {
    const listReply = await allianceOrderApi.getAllianceList({ userId });
    if (!isMountedRef.current) return;
    setFailureReason(listReply.isLost ? undefined : listReply.msg);
    if (!listReply.success) return setHasFailed(true);
    const allMerchants = listReply.data ?? [];
    setMerchants(allMerchants);
    const lastSelectedMerchantReply = await requestTracker.getLatest('last', allianceOrderApi.chooseAlliance());
    if (!lastSelectedMerchantReply) return;
    if (!lastSelectedMerchantReply.success) return setHasFailed(true);
    // The reply is a plain id, which may be a number: only ids in named fields are converted to strings.
    const lastSelectedMerchant = allMerchants.find(({ id }) => id === String(lastSelectedMerchantReply.data ?? ''));
    if (lastSelectedMerchant) await selectMerchant(lastSelectedMerchant);
    else openMerchantPicker(allMerchants, noMerchant);
  }
  async function load() {
    setIsLoading(true);
    setHasFailed(false);
    await loadMerchants();
    if (isMountedRef.current) setIsLoading(false);
  }
  useEffectOnce(() => {
    isMountedRef.current = true;
    void load();
    return () => {
      isMountedRef.current = false;
      Picker.hide();
    };
  });

  useReloadOnFocus(() => hasFailed && void load());

  return {
    isLoading,
    load,
    failureReason,
    merchants,
    merchant,
    pickUpPoints: merchants?.length ? [allPickUpPointsOption, ...pickUpPoints] : [],
    openMerchantPicker: () => openMerchantPicker(),
  };
}
