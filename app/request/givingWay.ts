import axios, { type AxiosAdapter, AxiosError } from 'axios';

import { noReply } from '@/app/utils/noReply';

/** Phones send no more than four or five requests to one host at a time; the others wait. */
const places = 4;
/** Milliseconds that the user waits behind them. */
const patience = 1000;

const send = axios.getAdapter(axios.defaults.adapter);
/** What the app has asked by itself, as long as no reply has come. */
const own = new Set<AbortController>();
let onTheirWay = 0;

const makeWay = () => onTheirWay > places && own.forEach((stop) => stop.abort());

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
 * Where the network hangs, what the user asks for would wait behind what the app has asked `quietly`: that gives way then,
 * and counts as lost.
 */
export const givingWay: AxiosAdapter = async (request) => {
  const isOwn = request.isAnew && request.isQuiet && !request.isChange;
  const timer = request.isAnew ? undefined : setTimeout(makeWay, patience);
  onTheirWay++;
  try {
    return await (isOwn ? sendOwn : send)(request);
  } finally {
    onTheirWay--;
    clearTimeout(timer);
  }
};
