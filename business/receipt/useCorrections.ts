import { useEffect, useRef, useState } from 'react';

import { useLatest } from '@/app/host';
import { tip } from '@/app/navigation';
import type { FullReply, ServerReply } from '@/app/request';
import { mayHaveSucceeded, showAlert, useFormRecord } from '@/common';

import { cardFieldLabelOf } from './records';
import { type Conflict, mergeReceipts } from './versions';

function formatConflict({ field, currentValue, ownValue }: Conflict) {
  const label = cardFieldLabelOf(field);
  return label ? `${label}已被改为${String(currentValue || '空')}，您填写的是${String(ownValue || '空')}。` : '';
}

type Options<Receipts> = {
  /** Requests the current receipts from the platform. */
  loadReceipts: () => Promise<FullReply<Receipts>>;
  /**
   * Returns why the receipts can't be sent, or undefined if they can. `currentReceipts` contains the platform's
   * receipts.
   */
  validate: (receipts: Receipts, currentReceipts: Receipts) => string | undefined;
  /**
   * Returns a string with everything that the user has to check before sending, such as weights and photos. If it
   * changes on the platform, the user is told. By default, the user is told only about conflicts with their own
   * changes.
   */
  reviewSnapshotOf?: (receipts: Receipts) => string;
  /**
   * If the platform's receipts (`currentReceipts`) show that a request has succeeded without a reply, tells the user
   * and returns true.
   */
  notifyIfAlreadyDone?: (
    currentReceipts: Receipts,
    /** The receipts in the user's form, before the platform's changes were merged into it. */
    ownReceipts: Receipts,
    /** Says which fields both the user and somebody else have changed. */
    conflictText: string,
  ) => boolean;
};

/**
 * Manages the receipts in a form. The driver and the reviewer may correct the same receipts at the same time: see
 * `mergeReceipts`. `loadedReceipts` contains the receipts that the page loaded last.
 */
export function useCorrections<Receipts extends object>(loadedReceipts: Receipts, options: Options<Receipts>) {
  const { loadReceipts, validate, reviewSnapshotOf = () => '', notifyIfAlreadyDone } = options;
  const [receipts, changeReceipts, getLatest] = useFormRecord(() => loadedReceipts);
  const [versions] = useState(() => ({
    currentReceipts: loadedReceipts,
    /** The platform's receipts at the time when the user was last told about changes. */
    announcedReceipts: loadedReceipts,
    unansweredReceipts: [] as Receipts[],
  }));
  const [isSending, setSending] = useState(false);

  /** Merges the platform's receipts into the form, and tells the user what is new. */
  function applyCurrentReceipts(currentReceipts: Receipts) {
    const ownReceipts = getLatest();
    const { mergedReceipts, conflicts } = mergeReceipts(currentReceipts, ownReceipts, [
      versions.currentReceipts,
      ...versions.unansweredReceipts,
    ]);
    changeReceipts(() => mergedReceipts);
    versions.unansweredReceipts = versions.unansweredReceipts.map(
      (sentReceipts) => mergeReceipts(currentReceipts, sentReceipts, [versions.currentReceipts]).mergedReceipts,
    );
    versions.currentReceipts = currentReceipts;
    if (!conflicts.length && reviewSnapshotOf(mergedReceipts) === reviewSnapshotOf(ownReceipts)) return;
    versions.announcedReceipts = currentReceipts;
    const directConflicts = conflicts.filter(({ hasCombinedValue }) => !hasCombinedValue);
    const conflictText = directConflicts.map(formatConflict).join('');
    if (notifyIfAlreadyDone?.(currentReceipts, ownReceipts, conflictText)) return;
    const message = `回单已更新，请重新核对${directConflicts.length ? `。${conflictText}再次提交将以您填写的为准` : ''}`;
    // A toast would not prevent a second tap from sending data that the user has not read.
    showAlert(message, { isClickBg: false });
  }
  const applyLoadedReceiptsRef = useLatest(() => applyCurrentReceipts(loadedReceipts));
  const appliedReceiptsRef = useRef(loadedReceipts);
  useEffect(() => {
    // Changes that the user is sending right now must not be reported to them as new changes.
    if (isSending || appliedReceiptsRef.current === loadedReceipts) return;
    appliedReceiptsRef.current = loadedReceipts;
    applyLoadedReceiptsRef.current();
  }, [loadedReceipts, isSending, applyLoadedReceiptsRef]);

  /** If the receipts can't be sent, tells the user why and returns true. */
  function warnIfInvalid() {
    const failureReason = validate(getLatest(), versions.currentReceipts);
    if (failureReason) tip(failureReason);
    return Boolean(failureReason);
  }
  /** Returns the reply, or undefined if nothing was sent. In that case, the user has been told why. */
  async function checkAndSend(sendReceipts: (receipts: Receipts) => Promise<ServerReply>) {
    const { announcedReceipts: previouslyAnnouncedReceipts } = versions;
    const currentReply = await loadReceipts();
    if (!currentReply.success) return void tip(currentReply.msg);
    applyCurrentReceipts(currentReply.data);
    // The user has to read all changes first, including any that appeared because the page reloaded while
    // `loadReceipts` was running.
    if (versions.announcedReceipts !== previouslyAnnouncedReceipts || warnIfInvalid()) return;
    const sentReceipts = getLatest();
    let reply: ServerReply | undefined;
    setSending(true);
    try {
      return (reply = await sendReceipts(sentReceipts));
    } finally {
      if (!reply || mayHaveSucceeded(reply)) versions.unansweredReceipts.push(sentReceipts);
      // After a success, `isSending` stays true, because the user leaves the page.
      setSending(Boolean(reply?.success));
    }
  }
  return { receipts, changeReceipts, warnIfInvalid, checkAndSend };
}
