import axios, { type AxiosAdapter } from 'axios';

/** Of the five requests that a phone sends to one host at a time, so many may be what the app asks by itself. */
const places = 3;
/** Milliseconds after which such a question gives up its place: where the network hangs, it would keep it for long. */
const patience = 40_000;

const send = axios.getAdapter(axios.defaults.adapter);
const waiting: (() => void)[] = [];
let taken = 0;

/** What the app asks `quietly` waits for a place, so that nothing that the user asks for waits behind it. */
export const inTurn: AxiosAdapter = async (request) => {
  if (!request.isByItself || request.isChange) return send(request);
  if (taken < places) taken++;
  else await new Promise<void>((go) => waiting.push(go));
  try {
    return await send({ ...request, timeout: patience });
  } finally {
    // The newest first: after a return, the page in front asks when counts and messages have asked already.
    const next = waiting.pop();
    if (next) next();
    else taken--;
  }
};
