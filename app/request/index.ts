import type { AxiosRequestConfig, AxiosResponse } from 'axios';

import { manner } from './changes';
import { client } from './client';
import type { ServerReply } from './reply';

export { changesSoFar, isByItself, noteChange, quietly } from './changes';
export { onSessionEvents, tellExpired } from './client';
export { failureOf, type FullReply, needed, type ServerReply } from './reply';
export { type Uploaded, uploadImage, uploadVideo, uploadVoice } from './uploads';

type Options = AxiosRequestConfig;
type Fields = Record<string, unknown>;

async function bodyOf<Data>(response: Promise<AxiosResponse<ServerReply<Data>>>) {
  return (await response).data;
}

// Paths stand below the base address. Each of these rejects when no reply came, after the user was told.

export const fetchGet = <Data = unknown>(path: string, params?: object, options?: Options) =>
  bodyOf<Data>(client.get(path, { params, ...manner(), ...options }));

export const fetchPost = <Data = unknown>(path: string, body?: unknown, options?: Options) =>
  bodyOf<Data>(client.post(path, body, options));

export const fetchPostImg = fetchPost;

/** Sends the fields twice, in the query and in the body. */
export const fetchPostUrl = <Data = unknown>(path: string, params: Fields = {}, options?: Options) => {
  const query = Object.entries(params).map((pair) => pair.map((text) => encodeURIComponent(String(text))).join('='));
  return bodyOf<Data>(client.post(`${path}?${query.join('&')}`, params, options));
};

export const fetchPostFormData = <Data = unknown>(path: string, params: Fields = {}, options?: Options) => {
  const form = new FormData();
  for (const [name, value] of Object.entries(params)) form.append(name, value as string | Blob);
  return bodyOf<Data>(client.post(path, form, options));
};

export const fetchPut = <Data = unknown>(path: string, body?: unknown, options?: Options) =>
  bodyOf<Data>(client.put(path, body, options));

export const fetchDel = <Data = unknown>(path: string, options?: Options) => bodyOf<Data>(client.delete(path, options));

/** The whole response, with its status and headers. */
export const fetchGetPlus = <Data = unknown>(path: string, options?: Options) =>
  client.get<ServerReply<Data>>(path, options);
