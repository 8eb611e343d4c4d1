import { NavigationContext, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { type RefObject, useContext, useEffect, useState } from 'react';

import { useLatest } from '@/app/host';
import { extendPageLock, runDetached, watchReloadTriggers } from '@/app/navigation';
import { getChangeCount } from '@/app/request';

import { useStaleNotice } from '../page/StaleNotice';

/**
 * Milliseconds after which content counts as outdated when its page regains focus, because other users may have changed
 * it.
 */
const maxAgeMs = 5000;

/**
 * Milliseconds to wait before each automatic retry of a request that got no reply. Often, only one or two requests get
 * lost.
 */
const retryDelaysMs = [2000, 4000];

const exceedsMaxAge = (time = Date.now()) => Math.abs(Date.now() - time) > maxAgeMs;

type ContentState = {
  /**
   * The value of `getChangeCount()` when the shown content was requested: if it is higher now, the content is outdated.
   * Undefined if nothing has been requested yet.
   */
  getChangeCountAtRequest: () => number | undefined;
  /** When the latest reply arrived, in milliseconds; undefined while the request is pending. */
  getReplyTime: () => number | undefined;
  hasFailed: () => boolean;
  refetch: () => unknown;
};

function createWatcher(contentRef: RefObject<ContentState>, navigation?: NavigationProp<ParamListBase>) {
  let isMarkedOutdated = false;
  let coveredAt = 0;
  let isUnmounted = false;
  let isRetrying = false;

  async function refetchAfterChange() {
    await contentRef.current.refetch();
    // If the reload fails, retry once. Otherwise, users who have just changed something would still see the old
    // content, and might make the change again.
    if (contentRef.current.hasFailed() && navigation?.isFocused() !== false) await contentRef.current.refetch();
  }
  function refetchIfOutdated() {
    const { getChangeCountAtRequest, getReplyTime, hasFailed, refetch } = contentRef.current;
    const countAtRequest = getChangeCountAtRequest();
    if (countAtRequest === undefined || navigation?.isFocused() === false) return;
    // Reload older content even if the user left this page only for a moment: the page that they visited may have shown
    // them newer data.
    const isStale = coveredAt > 0 && (exceedsMaxAge(coveredAt) || exceedsMaxAge(getReplyTime()));
    const hasChanged = countAtRequest < getChangeCount();
    const isOutdated = isMarkedOutdated || isStale || hasChanged || hasFailed();
    isMarkedOutdated = false;
    coveredAt = 0;
    if (!isOutdated) return;
    // `runDetached`: the reload continues even if the user cancels the task that triggered it.
    if (hasChanged) extendPageLock(runDetached(refetchAfterChange));
    else return runDetached(refetch);
  }
  async function retrySoon() {
    if (isRetrying) return;
    isRetrying = true;
    for (const delayMs of retryDelaysMs) {
      await new Promise((resolve) => setTimeout(resolve, delayMs));
      if (isUnmounted || !contentRef.current.hasFailed()) break;
      await refetchIfOutdated();
    }
    // Reset this only after the page has processed the last failure. Otherwise that failure would start the retries
    // again, and they would never end while there is no network.
    setTimeout(() => (isRetrying = false));
  }
  return {
    retrySoon: () => void runDetached(retrySoon),
    refetchWhenFocused() {
      isMarkedOutdated = true;
      refetchIfOutdated();
    },
    watch() {
      isUnmounted = false;
      const cleanups = [
        () => (isUnmounted = true),
        watchReloadTriggers(refetchIfOutdated),
        navigation?.addListener('focus', refetchIfOutdated),
        navigation?.addListener('blur', () => void (coveredAt = Date.now())),
      ];
      return () => cleanups.forEach((cleanup) => cleanup?.());
    },
  };
}

/**
 * Keeps the content of a page up to date. Reloads it:
 * - after every change that this user makes.
 * - when the page regains focus, if the content is more than a few seconds old.
 * - after a failure: first after a short pause, and again when the network is back.
 *
 * A covered page requests nothing until it is focused again.
 *
 * `failureReason` says why the latest request has failed: it is the platform's reason, or an empty string if no reply
 * arrived. `showsContent` says whether the page still shows older content. If so, a notice says that the content may be
 * outdated.
 *
 * Returns a function that reloads the content as soon as the page is focused. Call it when the page learns of a change
 * in another way.
 */
export function useAutoRefetch(content: ContentState, failureReason: string | undefined, showsContent: boolean) {
  const navigation = useContext(NavigationContext);
  const contentRef = useLatest(content);
  const [{ watch, retrySoon, refetchWhenFocused }] = useState(() => createWatcher(contentRef, navigation));
  useEffect(watch, [watch]);
  useEffect(() => {
    if (failureReason === '') retrySoon();
  }, [failureReason, retrySoon]);
  useStaleNotice(showsContent ? failureReason : undefined, content.refetch);
  return refetchWhenFocused;
}
