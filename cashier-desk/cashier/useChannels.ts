/*
 * Fetches the order's payment channels, adds the payer's cards or factoring options to those that
 * need them, and keeps the list and the selection in state. A load runs in two stages, the channel
 * list and then one request per qualifying channel, and both are published together. Loads share a
 * counter, so an overtaken load changes nothing. A failed load empties the list and opens a dialog
 * whose answer decides between another load and leaving the view.
 */
import { useRef, useState } from 'react';

import { useEffectOnce } from '@/app/host';

import { useCashier } from '../context';
import { paths } from '../paths';
import { useReloadOnReturn } from '../useReloadOnReturn';

import {
  type Channel,
  type FactoringOptions,
  getInitialSelection,
  groupOf,
  type PaymentCard,
  type PaymentSelection,
} from './channels';

/**
 * Loads the payment channels of the order, with the payer's bank cards or factoring options, and manages the selection.
 */
export function useChannels() {
  const { request, requestParam, dialog, viewGoBack } = useCashier();
  const { sign, businessCode, buyerId, buyerType } = requestParam;
  const [cashierList, setCashierList] = useState<Channel[]>([]);
  const [selection, setSelection] = useState<PaymentSelection>();
  const [isRefreshing, setIsRefreshing] = useState(true);
  const latestRequestIdRef = useRef(0);

  async function addPayerOptions(channel: Channel): Promise<Channel> {
    const group = groupOf(channel);
    // Bank channels need the extra request only if `buyerType` is 1, and `Number` lets both 1 and
    // "1" match. Other channels come back as the same object, without a reply status.
    if (group !== 'factoring' && !(group === 'bank' && Number(buyerType) === 1)) return channel;
    const { paymentBrandCode, guidePlanId, channelTypeCode } = channel;
    const { data, ...reply } = await request.get<(PaymentCard & FactoringOptions)[]>(paths.queryCustomerPayVoucher, {
      params: {
        businessCode,
        paymentBrandCode,
        guidePlanId,
        channelTypeCode,
        clientType: 'APP',
        customerId: buyerId,
        customerType: buyerType,
      },
    });
    const updatedChannel = {
      ...channel,
      success: reply.success,
      isReplyLost: reply.isLost,
      msg: reply.msg || '未知错误',
    };
    if (group === 'factoring') return { ...updatedChannel, factoringOptions: data?.[0] };
    return { ...updatedChannel, cards: data ?? [], activity: channel.activityDTOS ?? [] };
  }

  /** Reloads the channels, which also resets the selection. Only the latest reply counts. */
  async function load() {
    // If a second load starts while the first is waiting, the first holds 1 and the counter is 2,
    // so the first stops before it touches state or opens a dialog.
    const requestId = ++latestRequestIdRef.current;
    setIsRefreshing(true);
    const params = { sign, paymentCode: 'APPZF' };
    const reply = await request.get<Channel[]>(paths.pullCashierV2List, { params });
    const channels = reply.success ? await Promise.all((reply.data ?? []).map(addPayerOptions)) : [];
    if (requestId !== latestRequestIdRef.current) return;

    setIsRefreshing(false);
    setCashierList(channels);
    setSelection(getInitialSelection(channels));
    if (reply.success) return;
    // Stays `false` when a reply did arrive, and spreading `false` adds nothing, so that dialog
    // has only the button that goes back.
    const retryOptions = reply.isLost && {
      confirmButtonText: '重试',
      cancelButtonText: '返回',
      showCancelButton: true,
    };
    const dialogOptions = {
      title: '请求异常',
      message: reply.msg,
      confirmButtonText: '返回',
      showCancelButton: false,
      ...retryOptions,
    };
    const isConfirmed = await dialog.open(dialogOptions);
    if (isConfirmed && retryOptions) await load();
    else if (isConfirmed !== undefined) viewGoBack();
  }

  /** Reloads the payer's cards or plans for one channel, after the first request got no reply. Keeps the selection. */
  async function reloadPayerOptions(channel: Channel) {
    // The channel is matched by identity below. If a full load has replaced the list in the
    // meantime, no entry matches and the newer list stays as it is.
    const updatedChannel = await addPayerOptions(channel);
    if (!updatedChannel.isReplyLost)
      setCashierList((previous) => previous.map((other) => (other === channel ? updatedChannel : other)));
  }

  useEffectOnce(() => {
    const requestIdRef = latestRequestIdRef;
    void load();
    // A reply that arrives after the view has closed is ignored.
    return () => void requestIdRef.current++;
  });
  useReloadOnReturn(load);
  return { cashierList, selection, setSelection, isRefreshing, load, reloadPayerOptions };
}
