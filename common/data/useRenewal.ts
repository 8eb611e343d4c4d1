import { NavigationContext, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { type RefObject, useContext, useEffect, useState } from 'react';

import { useLatest } from '@/app/host';
import { afterChanges, detached, tellRenewal } from '@/app/navigation';
import { changesSoFar } from '@/app/request';

import { useStaleNotice } from '../page/StaleNotice';

/** Milliseconds after which a page that comes back to the front is old: others change things as well. */
const glance = 5000;

/** Milliseconds after which what got no answer is asked for anew by itself: a phone often loses just a few. */
const pauses = [2000, 4000];

const isPast = (time = Date.now()) => Math.abs(Date.now() - time) > glance;

type Content = {
  /** `changesSoFar()` when what is shown was asked for; nothing while that was never done. */
  asked: () => number | undefined;
  /** When the newest answer came, in milliseconds; nothing while it is on its way. */
  answered: () => number | undefined;
  /** Whether the newest question has ended without what it asked for. */
  failed: () => boolean;
  renew: () => unknown;
};

function watcher(content: RefObject<Content>, navigation?: NavigationProp<ParamListBase>) {
  let isExpired = false;
  let coveredAt = 0;
  let isLeft = false;
  let isAsking = false;

  async function renewChanged() {
    await content.current.renew();
    // A single lost reply must not leave there what the user has just changed: he would do it again.
    if (content.current.failed() && navigation?.isFocused() !== false) await content.current.renew();
  }
  function look() {
    const { asked, answered, failed, renew } = content.current;
    const seen = asked();
    if (seen === undefined || navigation?.isFocused() === false) return;
    // However short he was away: there he may have read what has become of this.
    const hasAged = coveredAt > 0 && (isPast(coveredAt) || isPast(answered()));
    const isChanged = seen < changesSoFar();
    const isOld = isExpired || hasAged || isChanged || failed();
    isExpired = false;
    coveredAt = 0;
    if (!isOld) return;
    // Whoever gives up the work that has led here still gets his page renewed.
    if (isChanged) tellRenewal(detached(renewChanged));
    else return detached(renew);
  }
  async function askSoon() {
    if (isAsking) return;
    isAsking = true;
    for (const pause of pauses) {
      await new Promise((resolve) => setTimeout(resolve, pause));
      if (isLeft || !content.current.failed()) break;
      await look();
    }
    // The page has heard of the last loss by then: a dead network is not asked for ever.
    setTimeout(() => (isAsking = false));
  }
  return {
    askSoon: () => void detached(askSoon),
    expire() {
      isExpired = true;
      look();
    },
    watch() {
      isLeft = false;
      const stops = [
        () => (isLeft = true),
        afterChanges(look),
        navigation?.addListener('focus', look),
        navigation?.addListener('blur', () => void (coveredAt = Date.now())),
      ];
      return () => stops.forEach((stop) => stop?.());
    },
  };
}

/**
 * Keeps what a page shows as new as the platform's. It is renewed after every change that this user makes, when the page
 * comes back to the front and is some seconds old, and after a failure: soon, and when the network is back. A covered
 * page asks nothing until it is in front again. A `fault` says why the newest question has failed: by the platform's
 * reason, or an empty text when no reply came. Where something older `isShown`, the page tells of it.
 *
 * Gives what to call when a screen knows of a change by itself.
 */
export function useRenewal(content: Content, fault: string | undefined, isShown: boolean) {
  const navigation = useContext(NavigationContext);
  const latest = useLatest(content);
  const [{ watch, askSoon, expire }] = useState(() => watcher(latest, navigation));
  useEffect(watch, [watch]);
  useEffect(() => {
    if (fault === '') askSoon();
  }, [fault, askSoon]);
  useStaleNotice(isShown ? fault : undefined, content.renew);
  return expire;
}
