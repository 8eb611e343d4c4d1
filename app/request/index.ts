import type { AxiosRequestConfig, AxiosResponse } from 'axios';

import { unlessGivenUp } from '@/app/navigation';

import { isByItself, manner } from './changes';
import { client } from './client';
import type { ServerReply } from './reply';

export { changesSoFar, isByItself, noteChange, quietly } from './changes';
export { onSessionEvents, tellExpired } from './client';
export { failureOf, type FullReply, needed, type ServerReply } from './reply';
export { type Uploaded, uploadImage, UploadStopped, uploadVideo, uploadVoice } from './uploads';

type Options = AxiosRequestConfig;
type Fields = Record<string, unknown>;

type Ask<Data> = (work: Options) => Promise<AxiosResponse<ServerReply<Data>>>;

/** A request ends with the press that it is part of, when that is given up. */
const answerTo = <Data>(ask: Ask<Data>) => (isByItself() ? ask({}) : unlessGivenUp((signal) => ask({ signal })));

const bodyOf = async <Data>(ask: Ask<Data>) => (await answerTo(ask)).data;

// Paths stand below the base address. Each of these rejects when no reply came, after the user was told.

export const fetchGet = <Data = unknown>(path: string, params?: object, options?: Options) =>
  bodyOf<Data>((work) => client.get(path, { params, ...work, ...manner(), ...options }));

export const fetchPost = <Data = unknown>(path: string, body?: unknown, options?: Options) =>
  bodyOf<Data>((work) => client.post(path, body, { ...work, ...options }));

export const fetchPostImg = fetchPost;

/** Sends the fields twice, in the query and in the body. */
export const fetchPostUrl = <Data = unknown>(path: string, params: Fields = {}, options?: Options) => {
  const query = Object.entries(params).map((pair) => pair.map((text) => encodeURIComponent(String(text))).join('='));
  return bodyOf<Data>((work) => client.post(`${path}?${query.join('&')}`, params, { ...work, ...options }));
};

export const fetchPostFormData = <Data = unknown>(path: string, params: Fields = {}, options?: Options) => {
  const form = new FormData();
  for (const [name, value] of Object.entries(params)) form.append(name, value as string | Blob);
  return bodyOf<Data>((work) => client.post(path, form, { ...work, ...options }));
};

export const fetchPut = <Data = unknown>(path: string, body?: unknown, options?: Options) =>
  bodyOf<Data>((work) => client.put(path, body, { ...work, ...options }));

export const fetchDel = <Data = unknown>(path: string, options?: Options) =>
  bodyOf<Data>((work) => client.delete(path, { ...work, ...options }));

/** The whole response, with its status and headers. */
export const fetchGetPlus = <Data = unknown>(path: string, options?: Options) =>
  answerTo<Data>((work) => client.get(path, { ...work, ...options }));
