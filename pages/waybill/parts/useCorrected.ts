import { useEffect, useRef, useState } from 'react';

import { api } from '@/app/api';
import { useNewest } from '@/app/host';
import { messageBox, tip } from '@/app/navigation';
import { useRecord } from '@/common';

import { correctionsOf, receiptsFrom, type ReviewDetail, shownOf } from './review';

/**
 * Receipts that somebody corrects while their driver may do the same: what is new comes in below one's own corrections,
 * and one is told to look again. `agreed` asks for them anew before they are sent; after any news it gives nothing.
 * Where `endsBy` takes the news for the end of the work, nothing more is told; it also gets what was `seen` until then.
 * While he is waiting for the answer to what he has sent, his own changes are no news to him.
 */
export function useCorrected(
  receipts: ReviewDetail,
  transportId: string,
  freightUnit?: string | number,
  endsBy?: (now: ReviewDetail, seen: string) => boolean,
  isWaiting = false,
) {
  const [detail, change, newest] = useRecord(() => receipts);
  const [known] = useState(() => ({ receipts, onto: correctionsOf(receipts) }));

  /** Whether nothing in them is new to the user: what he has sent himself comes back as well. */
  function takeIn(now: ReviewDetail) {
    const { receipts: former, onto } = known;
    known.receipts = now;
    if (shownOf(now) === shownOf(former)) return true;
    known.onto = correctionsOf(now);
    const seen = shownOf(newest());
    if (shownOf(change((mine) => onto(now, mine))) === seen) return true;
    if (endsBy?.(now, seen)) return false;
    // A notice would not keep a second tap from approving what nobody has read.
    messageBox({ title: '提示', text: '回单已更新，请重新核对', okText: '确定', isClickBg: false });
    return false;
  }
  const renew = useNewest(() => void takeIn(receipts));
  const shown = shownOf(receipts);
  const taken = useRef(shown);
  useEffect(() => {
    if (isWaiting || taken.current === shown) return;
    taken.current = shown;
    renew.current();
  }, [shown, isWaiting, renew]);

  async function agreed() {
    const reply = await api.dispatch.getCallBackOrder<ReviewDetail | null>({ transportId });
    if (!reply.success) return void tip(reply.msg);
    if (takeIn(receiptsFrom(reply.data, transportId, freightUnit))) return newest();
  }
  /** What was sent without an answer may be there: it counts as corrected, also when it is set back. */
  const keepSent = () => void known.onto(known.receipts, newest());
  return { detail, change, agreed, keepSent };
}
