import { type ReactNode, useState } from 'react';

import { tip } from '@/app/navigation';
import type { ServerReply } from '@/app/request';

import { mayBeDone, tellRefusal } from '../data/refusal';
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
  ask: (id: string, reload: () => void) => void;
  box: ReactNode;
} {
  const [asked, setAsked] = useState<{ id: string; reload: () => void }>();
  const [reason, setReason] = useState('');

  async function confirm() {
    if (!asked) return;
    const { id, reload } = asked;
    setAsked(undefined);
    const reply = await withProgress('提交中...', () => send(id, reason));
    if (mayBeDone(reply)) reload();
    if (!reply.success) return tellRefusal(reply, reload);
    setReason('');
    tip(doneText);
  }
  return {
    ask: (id, reload) => setAsked({ id, reload }),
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
