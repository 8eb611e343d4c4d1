import axios, { type AxiosAdapter, AxiosError } from 'axios';

import { noReply } from '@/app/utils/noReply';

/** Milliseconds in which no request ends where the network hangs; a slow one still answers now and then. */
const patience = 8000;

const send = axios.getAdapter(axios.defaults.adapter);
/** What the app has asked by itself, as long as no reply has come. */
const own = new Set<AbortController>();
let ended = 0;

function watchPlaces() {
  const ahead = [...own];
  let before = ended;
  return setInterval(() => {
    if (ended === before) ahead.forEach((stop) => stop.abort());
    before = ended;
  }, patience);
}

const sendOwn: AxiosAdapter = async (request) => {
  const stop = new AbortController();
  request.signal?.addEventListener?.('abort', () => stop.abort());
  own.add(stop);
  try {
    return await send({ ...request, signal: stop.signal });
  } catch (error) {
    throw axios.isCancel(error) && !request.signal?.aborted ? new AxiosError(noReply, undefined, request) : error;
  } finally {
    own.delete(stop);
  }
};

/**
 * Phones send no more than four or five requests to one host at a time. Where the network hangs, what somebody waits for
 * would stand behind what the app has asked `quietly`: that gives way then, and counts as lost.
 */
export const lowPriority: AxiosAdapter = async (request) => {
  const isOwn = request.isUnattended && !request.isChange;
  const timer = isOwn ? undefined : watchPlaces();
  try {
    return await (isOwn ? sendOwn : send)(request);
  } finally {
    ended++;
    clearInterval(timer);
  }
};
