import { useEffect, useRef, useState } from 'react';

import { useLatest } from '@/app/host';
import { tip } from '@/app/navigation';
import type { FullReply, ServerReply } from '@/app/request';
import { mayHaveSucceeded, showAlert, useFormRecord } from '@/common';

import { type Clash, mergedReceipts } from './versions';

const names: Record<string, string | undefined> = {
  roughWeight: '毛重',
  tarWeight: '皮重',
  netWeight: '数量',
  mileage: '里程',
  createTime: '报备时间',
  boxNo: '箱号',
};
const told = ({ field, now, mine }: Clash) =>
  names[field] ? `${names[field]}已被改为${String(now || '空')}，您填写的是${String(mine || '空')}。` : '';

type Options<Receipts> = {
  /** Asks for them as the platform has them now. */
  ask: () => Promise<FullReply<Receipts>>;
  /** Why they can't be sent as they are, beside those that the platform has. */
  faultOf: (receipts: Receipts, known: Receipts) => string | undefined;
  /** What the user must have read before he sends them; without it he only hears of what he would undo. */
  shownOf?: (receipts: Receipts) => string;
  /** Tells him, with what `differs`, when the news end his work, and whether they do. Until then he had `seen` that. */
  tellEnd?: (now: Receipts, seen: Receipts, differs: string) => boolean;
};

/**
 * Receipts on a form, which their driver and their reviewer may correct at the same time: see `mergedReceipts`. `present` is
 * what the page has loaded last; before anything is sent, the platform is asked once more.
 */
export function useCorrections<Receipts extends object>(present: Receipts, options: Options<Receipts>) {
  const { ask, faultOf, shownOf = () => '', tellEnd } = options;
  const [receipts, change, newest] = useFormRecord(() => present);
  const [known] = useState(() => ({
    now: present,
    /** Those of which he was last told. */
    told: present,
    unanswered: [] as Receipts[],
  }));
  const [isSending, setSending] = useState(false);

  /** Takes them over into the form, and tells the user what in them is new to him. */
  function tellNews(now: Receipts) {
    const seen = newest();
    const { merged, clashes } = mergedReceipts(now, seen, [known.now, ...known.unanswered]);
    change(() => merged);
    known.unanswered = known.unanswered.map((sent) => mergedReceipts(now, sent, [known.now]).merged);
    known.now = now;
    if (!clashes.length && shownOf(merged) === shownOf(seen)) return;
    known.told = now;
    const undone = clashes.filter(({ isNeither }) => !isNeither);
    const differs = undone.map(told).join('');
    if (tellEnd?.(now, seen, differs)) return;
    const news = `回单已更新，请重新核对${undone.length ? `。${differs}再次提交将以您填写的为准` : ''}`;
    // A notice would not keep a second tap from sending what nobody has read.
    showAlert(news, { isClickBg: false });
  }
  const renew = useLatest(() => tellNews(present));
  const taken = useRef(present);
  useEffect(() => {
    // What he is just sending is no news to him.
    if (isSending || taken.current === present) return;
    taken.current = present;
    renew.current();
  }, [present, isSending, renew]);

  /** Tells why they can't be sent as they are, and whether there is a reason. */
  function tellFault() {
    const fault = faultOf(newest(), known.now);
    if (fault) tip(fault);
    return Boolean(fault);
  }
  /** Gives the reply; nothing when they did not go out, which the user has been told. */
  async function send(deliver: (receipts: Receipts) => Promise<ServerReply>) {
    const { told: before } = known;
    const now = await ask();
    if (!now.success) return void tip(now.msg);
    tellNews(now.data);
    // Also what the page has been renewed with meanwhile he has to read first.
    if (known.told !== before || tellFault()) return;
    const sent = newest();
    let reply: ServerReply | undefined;
    setSending(true);
    try {
      return (reply = await deliver(sent));
    } finally {
      if (!reply || mayHaveSucceeded(reply)) known.unanswered.push(sent);
      // After a success he leaves.
      setSending(Boolean(reply?.success));
    }
  }
  return { receipts, change, tellFault, send };
}
