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
type Load<Inputs extends unknown[], Data> = (...inputs: Inputs) => Promise<ServerReply<Data>>;
/** Everything that `useServerData` returns, for a widget whose page loads the data. */
export type ServerData<Data> = ReturnType<typeof useReply<[], Data>>;
type LoadState<Data> = { data?: Data; loading: boolean; failed: boolean };

/**
 * Calls `load` with `inputs` when the component mounts, and again when an input changes: the inputs are compared as JSON.
 * Reloads the data when `reload()` is called, and automatically whenever it may be outdated.
 * - `data` stays if a reload fails. If it is undefined after a successful request, the platform has no data.
 * - `failureReason` says why the latest request has failed: the platform's reason, or an empty string if no reply
 *   arrived.
 */
export const useServerData = <Inputs extends unknown[], Data>(load: Load<Inputs, Data>, ...inputs: NoInfer<Inputs>) =>
  useReply(load, inputs, tip);

/** Like `useServerData`, but a failure shows no toast. */
export const useServerDataWithoutToast = <Inputs extends unknown[], Data>(
  load: Load<Inputs, Data>,
  ...inputs: NoInfer<Inputs>
) => useReply(load, inputs, () => {});

function useReply<Inputs extends unknown[], Data>(
  load: Load<Inputs, Data>,
  inputs: Inputs,
  showError: (reason: string) => unknown,
) {
  const requestKey = JSON.stringify(inputs);
  const [state, setState] = useState<LoadState<Data>>({ loading: true, failed: false });
  const [failureReason, setFailureReason] = useState<string>();
  const [latestRequest] = useState<LatestRequest>({ id: 0, failed: false });
  const sendRequestRef = useLatest(() => load(...inputs));

  const [{ reload, refetch }] = useState(() => {
    async function sendRequest(isRefetch: boolean) {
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
    return { reload: () => sendRequest(false), refetch: () => sendRequest(true) };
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
