import type { AxiosRequestConfig } from 'axios';

import { getAbortSignal, hidesErrorTip, isBackgroundTask, isRefetch } from '@/app/navigation';
import type { ServerReply } from '@/app/utils/reply';

import { client } from './client';

export { getChangeCount, markDataOutdated } from './changes';
export { getPlatformTime } from './clock';
export { priorityAdapter } from './priorityAdapter';
export {
  createLostReply,
  createRefusal,
  createSuccessReply,
  findLostReply,
  type FullReply,
  requireData,
  type ServerReply,
} from '@/app/utils/reply';
export { endSessionAndGoToLogin, setSessionHandlers, showSessionExpired } from './session';
export { type UploadedFile, uploadImage, uploadVideo, uploadVoice } from './uploads';

type RequestOptions = AxiosRequestConfig;
type Fields = Record<string, unknown>;

/**
 * A read request is cancelled when the user cancels the task that it belongs to. A change is not: it can't be undone,
 * and its late reply still reloads the page that is open by then.
 */
function sendRequest<Data>(request: RequestOptions) {
  const taskSignal = getAbortSignal();
  const signal = request.changesData ? undefined : taskSignal;
  const taskOptions = { isRefetch: isRefetch(), isQuiet: hidesErrorTip(), isInBackground: isBackgroundTask() };
  return client.request<ServerReply<Data>>({ taskSignal, signal, ...taskOptions, ...request });
}
const fetchReply = async <Data>(request: RequestOptions) => (await sendRequest<Data>(request)).data;

// Paths are relative to the base URL. If no reply arrives, these functions show an error message and reject.

export const fetchGet = <Data = unknown>(url: string, params?: object, options?: RequestOptions) =>
  fetchReply<Data>({ url, params, ...options });

export const fetchPost = <Data = unknown>(url: string, data?: unknown, options?: RequestOptions) =>
  fetchReply<Data>({ method: 'post', url, data, ...options });

export const fetchPostImg = fetchPost;

/** Sends the fields twice: in the query and in the body. */
export const fetchPostUrl = <Data = unknown>(path: string, params: Fields = {}, options?: RequestOptions) => {
  const query = Object.entries(params).map((pair) => pair.map((text) => encodeURIComponent(String(text))).join('='));
  return fetchPost<Data>(`${path}?${query.join('&')}`, params, options);
};

export const fetchPostFormData = <Data = unknown>(path: string, params: Fields = {}, options?: RequestOptions) => {
  const form = new FormData();
  for (const [name, value] of Object.entries(params)) form.append(name, value as string | Blob);
  return fetchPost<Data>(path, form, options);
};

export const fetchPut = <Data = unknown>(url: string, data?: unknown, options?: RequestOptions) =>
  fetchReply<Data>({ method: 'put', url, data, ...options });

export const fetchDel = <Data = unknown>(url: string, options?: RequestOptions) =>
  fetchReply<Data>({ method: 'delete', url, ...options });

/** Returns the whole response, including status and headers. */
export const fetchGetPlus = <Data = unknown>(url: string, options?: RequestOptions) =>
  sendRequest<Data>({ url, ...options });
