import { useEffect, useState } from 'react';

import { useLatest } from '@/app/host';
import { runDetached, runInBackground, tip } from '@/app/navigation';
import { changeCount, type ServerReply } from '@/app/request';
import { isRedirected } from '@/app/utils/isPlatformReply';

import { isSame } from './isSame';
import { useAutoRefetch } from './useAutoRefetch';

/**
 * The latest request: its number (`now`), the value of `changeCount()` when it was sent (`changeCountAtRequest`), the
 * time of its reply (`repliedAt`), and whether it failed.
 */
type Turn = { now: number; changeCountAtRequest?: number; repliedAt?: number; failed: boolean };
type Answer<Data> = { data?: Data; loading: boolean; failed: boolean };

/**
 * Loads data from the platform when the component mounts and when the value of `about` changes. Reloads it when
 * `reload()` is called, and automatically whenever it may be outdated.
 * - `data` stays if a reload fails. If it is undefined after a successful request, the platform has no data.
 * - `failureReason` says why the latest request has failed: the platform's reason, or an empty string if no reply
 *   arrived.
 */
export function useServerData<Data>(
  call: () => Promise<ServerReply<Data>>,
  about?: unknown,
  showError: (reason: string) => unknown = tip,
) {
  const requestKey = JSON.stringify(about);
  const [answer, setAnswer] = useState<Answer<Data>>({ loading: true, failed: false });
  const [failureReason, setFault] = useState<string>();
  const [turn] = useState<Turn>({ now: 0, failed: false });
  const latest = useLatest(call);

  const [{ reload, refetch }] = useState(() => {
    async function load(isRefetch: boolean) {
      const mine = ++turn.now;
      Object.assign(turn, { changeCountAtRequest: changeCount(), repliedAt: undefined, failed: false });
      // Whether this reload stays invisible: existing data, or the message that loading failed, is shown until
      // something newer arrives.
      const isUnseen = (before: Answer<Data>) => isRefetch && (before.data !== undefined || before.failed);
      setAnswer((previous) => (isUnseen(previous) ? previous : { ...previous, loading: true }));
      const reply = await (isRefetch ? runInBackground(latest.current) : runDetached(latest.current));
      if (mine !== turn.now) return;

      Object.assign(turn, { repliedAt: Date.now(), failed: !reply.success });
      setFault(reply.success ? undefined : reply.code ? reply.msg || '加载失败，请稍后重试' : '');
      if (!reply.success && !isRefetch && !isRedirected(reply)) showError(reply.msg);
      setAnswer((previous) => {
        if (!reply.success) return { ...previous, loading: false, failed: previous.failed || !isUnseen(previous) };
        const data = reply.data ?? undefined;
        return { data: isSame(data, previous.data) ? previous.data : data, loading: false, failed: false };
      });
    }
    return { reload: () => load(false), refetch: () => load(true) };
  });
  useEffect(() => {
    setAnswer({ loading: true, failed: false });
    void reload();
    return () => void turn.now++;
  }, [reload, turn, requestKey]);

  const age = {
    changeCountAtRequest: () => turn.changeCountAtRequest,
    repliedAt: () => turn.repliedAt,
    hasFailed: () => turn.failed,
    refetch,
  };
  useAutoRefetch(age, failureReason, answer.data !== undefined);
  return { ...answer, failureReason, reload };
}
