import { useEffect, useState } from 'react';

import { useLatest } from '@/app/host';
import { runDetached, runInBackground, tip } from '@/app/navigation';
import { getChangeCount, type ServerReply } from '@/app/request';
import { requiresLoginOrCertification } from '@/app/utils/isPlatformReply';

import { isSame } from './isSame';
import { useAutoRefetch } from './useAutoRefetch';

/**
 * The latest request: its number (`id`), the value of `getChangeCount()` when it was sent (`changeCountAtRequest`), the
 * time of its reply (`repliedAt`), and whether it failed.
 */
type LatestRequest = { id: number; changeCountAtRequest?: number; repliedAt?: number; failed: boolean };
type LoadState<Data> = { data?: Data; loading: boolean; failed: boolean };

/**
 * Loads data from the platform when the component mounts and when the value of `dependencies` changes. Reloads it when
 * `reload()` is called, and automatically whenever it may be outdated.
 * - `data` stays if a reload fails. If it is undefined after a successful request, the platform has no data.
 * - `failureReason` says why the latest request has failed: the platform's reason, or an empty string if no reply
 *   arrived.
 */
export function useServerData<Data>(
  sendRequest: () => Promise<ServerReply<Data>>,
  dependencies?: unknown,
  showError: (reason: string) => unknown = tip,
) {
  const requestKey = JSON.stringify(dependencies);
  const [state, setState] = useState<LoadState<Data>>({ loading: true, failed: false });
  const [failureReason, setFailureReason] = useState<string>();
  const [latestRequest] = useState<LatestRequest>({ id: 0, failed: false });
  const sendRequestRef = useLatest(sendRequest);

  const [{ reload, refetch }] = useState(() => {
    async function load(isRefetch: boolean) {
      const requestId = ++latestRequest.id;
      Object.assign(latestRequest, { changeCountAtRequest: getChangeCount(), repliedAt: undefined, failed: false });
      // Whether this reload stays invisible: existing data, or the message that loading failed, is shown until
      // something newer arrives.
      const isSilentReload = (previous: LoadState<Data>) =>
        isRefetch && (previous.data !== undefined || previous.failed);
      setState((previous) => (isSilentReload(previous) ? previous : { ...previous, loading: true }));
      const reply = await (isRefetch ? runInBackground(sendRequestRef.current) : runDetached(sendRequestRef.current));
      if (requestId !== latestRequest.id) return;

      Object.assign(latestRequest, { repliedAt: Date.now(), failed: !reply.success });
      setFailureReason(reply.success ? undefined : reply.isLost ? '' : reply.msg || '加载失败，请稍后重试');
      if (!reply.success && !isRefetch && !requiresLoginOrCertification(reply)) showError(reply.msg);
      setState((previous) => {
        if (!reply.success)
          return { ...previous, loading: false, failed: previous.failed || !isSilentReload(previous) };
        const data = reply.data ?? undefined;
        return { data: isSame(data, previous.data) ? previous.data : data, loading: false, failed: false };
      });
    }
    return { reload: () => load(false), refetch: () => load(true) };
  });
  useEffect(() => {
    setState({ loading: true, failed: false });
    void reload();
    return () => void latestRequest.id++;
  }, [reload, latestRequest, requestKey]);

  const contentState = {
    getChangeCountAtRequest: () => latestRequest.changeCountAtRequest,
    getReplyTime: () => latestRequest.repliedAt,
    hasFailed: () => latestRequest.failed,
    refetch,
  };
  useAutoRefetch(contentState, failureReason, state.data !== undefined);
  return { ...state, failureReason, reload };
}
