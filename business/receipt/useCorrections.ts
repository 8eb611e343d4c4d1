import { useEffect, useRef, useState } from 'react';

import { useLatest } from '@/app/host';
import { tip } from '@/app/navigation';
import type { FullReply, ServerReply } from '@/app/request';
import { mayHaveSucceeded, showAlert, useFormRecord } from '@/common';

import { type Conflict, mergeReceipts } from './versions';

const names: Record<string, string | undefined> = {
  roughWeight: '毛重',
  tarWeight: '皮重',
  netWeight: '数量',
  mileage: '里程',
  createTime: '报备时间',
  boxNo: '箱号',
};
const told = ({ field, currentValue, ownValue }: Conflict) =>
  names[field] ? `${names[field]}已被改为${String(currentValue || '空')}，您填写的是${String(ownValue || '空')}。` : '';

type Options<Receipts> = {
  /** Requests the current receipts from the platform. */
  loadReceipts: () => Promise<FullReply<Receipts>>;
  /** Returns why the receipts can't be sent, or undefined if they can. `known` contains the platform's receipts. */
  validate: (receipts: Receipts, known: Receipts) => string | undefined;
  /**
   * Returns a string with everything that the user has to check before sending, such as weights and photos. If it
   * changes on the platform, the user is told. By default, the user is told only about conflicts with their own
   * changes.
   */
  reviewSummaryOf?: (receipts: Receipts) => string;
  /**
   * If the platform's receipts (`now`) show that a request has succeeded without a reply, tells the user and returns
   * true.
   */
  showEarlierSuccess?: (
    now: Receipts,
    /** The receipts that the form showed before. */
    seen: Receipts,
    /** Says which fields both the user and somebody else have changed. */
    differs: string,
  ) => boolean;
};

/**
 * Manages the receipts in a form. The driver and the reviewer may correct the same receipts at the same time: see
 * `mergeReceipts`. `present` contains the receipts that the page loaded last.
 */
export function useCorrections<Receipts extends object>(present: Receipts, options: Options<Receipts>) {
  const { loadReceipts, validate, reviewSummaryOf = () => '', showEarlierSuccess } = options;
  const [receipts, changeReceipts, newest] = useFormRecord(() => present);
  const [known] = useState(() => ({
    now: present,
    /** The platform's receipts at the time when the user was last told about changes. */
    told: present,
    unanswered: [] as Receipts[],
  }));
  const [isSending, setSending] = useState(false);

  /** Merges the platform's receipts into the form, and tells the user what is new. */
  function tellNews(now: Receipts) {
    const seen = newest();
    const { merged, conflicts } = mergeReceipts(now, seen, [known.now, ...known.unanswered]);
    changeReceipts(() => merged);
    known.unanswered = known.unanswered.map((sent) => mergeReceipts(now, sent, [known.now]).merged);
    known.now = now;
    if (!conflicts.length && reviewSummaryOf(merged) === reviewSummaryOf(seen)) return;
    known.told = now;
    const undone = conflicts.filter(({ isCombined }) => !isCombined);
    const differs = undone.map(told).join('');
    if (showEarlierSuccess?.(now, seen, differs)) return;
    const news = `回单已更新，请重新核对${undone.length ? `。${differs}再次提交将以您填写的为准` : ''}`;
    // A toast would not prevent a second tap from sending data that the user has not read.
    showAlert(news, { isClickBg: false });
  }
  const renew = useLatest(() => tellNews(present));
  const taken = useRef(present);
  useEffect(() => {
    // Changes that the user is sending right now must not be reported to them as new changes.
    if (isSending || taken.current === present) return;
    taken.current = present;
    renew.current();
  }, [present, isSending, renew]);

  /** If the receipts can't be sent, tells the user why and returns true. */
  function showFailureReason() {
    const fault = validate(newest(), known.now);
    if (fault) tip(fault);
    return Boolean(fault);
  }
  /** Returns the reply, or undefined if nothing was sent. In that case, the user has been told why. */
  async function send(deliver: (receipts: Receipts) => Promise<ServerReply>) {
    const { told: before } = known;
    const now = await loadReceipts();
    if (!now.success) return void tip(now.msg);
    tellNews(now.data);
    // The user has to read all changes first, including any that appeared because the page reloaded while
    // `loadReceipts` was running.
    if (known.told !== before || showFailureReason()) return;
    const sent = newest();
    let reply: ServerReply | undefined;
    setSending(true);
    try {
      return (reply = await deliver(sent));
    } finally {
      if (!reply || mayHaveSucceeded(reply)) known.unanswered.push(sent);
      // After a success, `isSending` stays true, because the user leaves the page.
      setSending(Boolean(reply?.success));
    }
  }
  return { receipts, changeReceipts, showFailureReason, send };
}
