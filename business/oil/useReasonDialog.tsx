import { type ReactNode, useState } from 'react';

import { tip } from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import { withProgress } from '@/common';

import { ReasonDialog } from './ReasonDialog';

type Reasoned = {
  title: string;
  note?: string;
  placeholder: string;
  send: (id: string, reason: string) => Promise<ServerReply>;
  /** The message to show if the request succeeds. */
  successText?: string;
  /** Whether the reason stays in the text field for the next record, so that the user types it only once. */
  keepsReason?: boolean;
};

/** Recalls an allocation after the user has given a reason. Render `box` next to the list. */
export function useReasonDialog({ send, successText, keepsReason, ...box }: Reasoned): {
  openDialog: (id: string) => void;
  dialog: ReactNode;
} {
  const [asked, setAsked] = useState<string>();
  const [reason, setReason] = useState('');

  const close = () => setAsked(undefined);
  const forget = () => keepsReason || setReason('');

  async function confirm() {
    if (!asked) return;
    close();
    const reply = await withProgress('提交中...', () => send(asked, reason));
    if (!reply.success) return tip(reply.msg);
    forget();
    tip(successText);
  }
  return {
    openDialog: setAsked,
    dialog: asked ? (
      <ReasonDialog
        {...box}
        reason={reason}
        onReasonChange={setReason}
        onClose={keepsReason ? undefined : close}
        onCancel={() => {
          forget();
          close();
        }}
        onConfirm={confirm}
      />
    ) : null,
  };
}
