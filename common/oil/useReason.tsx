/*
 * Puts a box for a reason in front of a request. `ask` stores an id, which makes `box` appear;
 * confirming sends the id with the reason, and the reply decides which tip is shown.
 */
import { type ReactNode, useState } from 'react';

import { tip } from '@/app/navigation';
import type { ServerReply } from '@/app/request';

import { withProgress } from '../data/withProgress';

import { ReasonBox } from './ReasonBox';

type Reasoned = {
  title: string;
  note?: string;
  placeholder: string;
  send: (id: string, reason: string) => Promise<ServerReply>;
  /** Said when it is done. */
  doneText?: string;
};

/** Takes an allocation back once the user has said why; draw `box` beside the list. */
export function useReason({ send, doneText, ...box }: Reasoned): {
  ask: (id: string) => void;
  box: ReactNode;
} {
  const [asked, setAsked] = useState<string>();
  // Cleared only after a success. A refusal or a closed box leaves the text in place for the next
  // `ask`, whichever id that is for.
  const [reason, setReason] = useState('');

  async function confirm() {
    if (!asked) return;
    // Closes the box before the request starts, so it can't be confirmed again meanwhile. `send`
    // still gets the id, since `asked` is a constant of this render.
    setAsked(undefined);
    const reply = await withProgress('提交中...', () => send(asked, reason));
    if (!reply.success) return tip(reply.msg);
    setReason('');
    tip(doneText);
  }
  return {
    ask: setAsked,
    box: asked ? (
      <ReasonBox
        {...box}
        reason={reason}
        onReason={setReason}
        onClose={() => setAsked(undefined)}
        onConfirm={confirm}
      />
    ) : null,
  };
}
