import axios, { AxiosError, type InternalAxiosRequestConfig } from 'axios';

type Sent = Record<string, unknown>;
type Answer = object | Error | ((sent: Sent) => object | Promise<object>);

const answers = new Map<string, Answer>();
const asked: [path: string, sent: Sent][] = [];
const refused = new Set<string>();

/**
 * Answers the app's requests in one test, by path without the server's address. An answer is a reply, an `Error` for a
 * failed connection, or a function of what was sent. A plain `{ data }` counts as a success.
 */
export function platform(paths: Record<string, Answer> = {}) {
  for (const [path, answer] of Object.entries(paths)) answers.set(path, answer);
  return { asked };
}

/** Forgets the answers; a request that no test had set up is a failure, even when the screen swallowed it. */
export function closePlatform() {
  const paths = [...refused].join(', ');
  answers.clear();
  asked.length = 0;
  refused.clear();
  if (paths) throw new Error(`The app asked what the test has not set up: ${paths}`);
}

function fieldsOf(body: unknown): Sent {
  if (body instanceof FormData) return Object.fromEntries(body as unknown as Iterable<[string, unknown]>);
  if (typeof body !== 'string' || !body) return (body ?? {}) as Sent;
  try {
    return JSON.parse(body) as Sent;
  } catch {
    return Object.fromEntries(new URLSearchParams(body));
  }
}

async function replyTo(address: string, params: object, body: unknown) {
  const { pathname, searchParams } = new URL(address, 'http://platform/');
  const path = pathname.slice(1);
  const fields = fieldsOf(body);
  // A bare list or value is a body too, and goes to the answer as it is.
  const sent = Array.isArray(fields) ? fields : { ...Object.fromEntries(searchParams), ...params, ...fields };
  asked.push([path, sent as Sent]);

  const answer = answers.get(path);
  if (!answer) {
    refused.add(path);
    throw new Error(`The test has not set up ${path}`);
  }
  const reply = typeof answer === 'function' ? await answer(sent as Sent) : answer;
  if (reply instanceof Error) throw reply;
  const success = !('success' in reply) || reply.success === true;
  return { success, code: success ? 200 : 500, msg: '', data: null, ...reply };
}

/** Stands where the HTTP client would open a connection, so that everything of ours above it runs for real. */
axios.defaults.adapter = async (config: InternalAxiosRequestConfig) => {
  try {
    const data = await replyTo(axios.getUri({ ...config, params: undefined }), config.params ?? {}, config.data);
    return { data, status: 200, statusText: 'OK', headers: {}, config };
  } catch (error) {
    throw new AxiosError((error as Error).message, undefined, config);
  }
};

globalThis.fetch = async (address, { body } = {}) => {
  const reply = await replyTo(String(address), {}, body);
  return { ok: true, status: 200, json: async () => reply, text: async () => JSON.stringify(reply) } as Response;
};
