import { NavigationContext, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { type RefObject, useContext, useEffect, useState } from 'react';

import { useLatest } from '@/app/host';
import { reportReload, runDetached, watchChanges } from '@/app/navigation';
import { changeCount } from '@/app/request';

import { useStaleNotice } from '../page/StaleNotice';

/**
 * Milliseconds after which content counts as outdated when its page regains focus, because other users may have changed
 * it.
 */
const glance = 5000;

/**
 * Milliseconds to wait before each automatic retry of a request that got no reply. Often, only one or two requests get
 * lost.
 */
const pauses = [2000, 4000];

const isPast = (time = Date.now()) => Math.abs(Date.now() - time) > glance;

type Content = {
  /**
   * The value of `changeCount()` when the shown content was requested: if it is higher now, the content is outdated.
   * Undefined if nothing has been requested yet.
   */
  changeCountAtRequest: () => number | undefined;
  /** When the latest reply arrived, in milliseconds; undefined while the request is pending. */
  repliedAt: () => number | undefined;
  hasFailed: () => boolean;
  refetch: () => unknown;
};

function watcher(content: RefObject<Content>, navigation?: NavigationProp<ParamListBase>) {
  let isExpired = false;
  let coveredAt = 0;
  let isLeft = false;
  let isAsking = false;

  async function renewChanged() {
    await content.current.refetch();
    // If the reload fails, retry once. Otherwise, users who have just changed something would still see the old
    // content, and might make the change again.
    if (content.current.hasFailed() && navigation?.isFocused() !== false) await content.current.refetch();
  }
  function look() {
    const { changeCountAtRequest, repliedAt, hasFailed, refetch } = content.current;
    const seen = changeCountAtRequest();
    if (seen === undefined || navigation?.isFocused() === false) return;
    // Reload older content even if the user left this page only for a moment: the page that they visited may have shown
    // them newer data.
    const hasAged = coveredAt > 0 && (isPast(coveredAt) || isPast(repliedAt()));
    const isChanged = seen < changeCount();
    const isOld = isExpired || hasAged || isChanged || hasFailed();
    isExpired = false;
    coveredAt = 0;
    if (!isOld) return;
    // `runDetached`: the reload continues even if the user cancels the task that triggered it.
    if (isChanged) reportReload(runDetached(renewChanged));
    else return runDetached(refetch);
  }
  async function askSoon() {
    if (isAsking) return;
    isAsking = true;
    for (const pause of pauses) {
      await new Promise((resolve) => setTimeout(resolve, pause));
      if (isLeft || !content.current.hasFailed()) break;
      await look();
    }
    // Reset this only after the page has processed the last failure. Otherwise that failure would start the retries
    // again, and they would never end while there is no network.
    setTimeout(() => (isAsking = false));
  }
  return {
    askSoon: () => void runDetached(askSoon),
    markOutdated() {
      isExpired = true;
      look();
    },
    watch() {
      isLeft = false;
      const stops = [
        () => (isLeft = true),
        watchChanges(look),
        navigation?.addListener('focus', look),
        navigation?.addListener('blur', () => void (coveredAt = Date.now())),
      ];
      return () => stops.forEach((stop) => stop?.());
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
 * arrived. `isShown` says whether the page still shows older content. If so, a notice says that the content may be
 * outdated.
 *
 * Returns a function that marks the content as outdated. Call it when the page learns of a change in another way.
 */
export function useAutoRefetch(content: Content, failureReason: string | undefined, isShown: boolean) {
  const navigation = useContext(NavigationContext);
  const latest = useLatest(content);
  const [{ watch, askSoon, markOutdated }] = useState(() => watcher(latest, navigation));
  useEffect(watch, [watch]);
  useEffect(() => {
    if (failureReason === '') askSoon();
  }, [failureReason, askSoon]);
  useStaleNotice(isShown ? failureReason : undefined, content.refetch);
  return markOutdated;
}
