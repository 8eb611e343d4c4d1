import { type ReactNode, useState } from 'react';

import { tip } from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import { withProgress } from '@/common';

import { ReasonDialog } from './ReasonDialog';

type ReasonDialogOptions = {
  title: string;
  note?: string;
  placeholder: string;
  send: (id: string, reason: string) => Promise<ServerReply>;
  /** The message to show if the request succeeds. */
  successText?: string;
  /** Whether the reason stays in the text field for the next record, so that the user types it only once. */
  keepsReason?: boolean;
};

/** Recalls an allocation after the user has given a reason. Render `dialog` next to the list. */
export function useReasonDialog({ send, successText, keepsReason, ...dialogProps }: ReasonDialogOptions): {
  openDialog: (id: string) => void;
  dialog: ReactNode;
} {
  const [recordId, setRecordId] = useState<string>();
  const [reason, setReason] = useState('');

  const close = () => setRecordId(undefined);
  const clearReasonUnlessKept = () => keepsReason || setReason('');

  async function confirm() {
    if (!recordId) return;
    close();
    const reply = await withProgress('提交中...', () => send(recordId, reason));
    if (!reply.success) return tip(reply.msg);
    clearReasonUnlessKept();
    tip(successText);
  }
  return {
    openDialog: setRecordId,
    dialog: recordId ? (
      <ReasonDialog
        {...dialogProps}
        reason={reason}
        onReasonChange={setReason}
        onClose={keepsReason ? undefined : close}
        onCancel={() => {
          clearReasonUnlessKept();
          close();
        }}
        onConfirm={confirm}
      />
    ) : null,
  };
}
