import axios, { AxiosError, type AxiosRequestConfig, type InternalAxiosRequestConfig } from 'axios';

type SentFields = Record<string, unknown>;
type Reply = object | string | number | Error;
type MockReply = Reply | ((fields: SentFields) => Reply | Promise<Reply>);

const mockReplies = new Map<string, MockReply>();
type SentRequest = [path: string, fields: SentFields];
const requests: SentRequest[] = [];
const changes: SentRequest[] = [];
const unexpectedPaths = new Set<string>();

type FallbackReply = (path: string, request: AxiosRequestConfig, sentFields: SentFields) => Promise<Reply>;
let fallbackReply: FallbackReply | undefined;
/** Sets a function that replies to the requests for which a test has set up no reply. */
export const setFallbackReply = (reply?: FallbackReply) => void (fallbackReply = reply);

/**
 * Sets the platform's replies for one test, by path without the server's address. `requests` collects all requests, and
 * `changes` only those that change something. A reply can be:
 * - an object, such as `{ data }` for a success
 * - a string: the raw body
 * - a number: an HTTP error
 * - an `Error`: a failed connection
 * - a function that receives what was sent, and returns one of these
 */
export function mockPlatform(replies: Record<string, MockReply> = {}) {
  for (const [path, reply] of Object.entries(replies)) mockReplies.set(path, reply);
  return { requests, changes };
}

/**
 * Removes the replies. Fails if the app has sent a request that the test had not set up, even if the page ignored the
 * error.
 */
export function verifyAndResetMockPlatform() {
  const formattedPaths = [...unexpectedPaths].join(', ');
  mockReplies.clear();
  requests.length = changes.length = 0;
  unexpectedPaths.clear();
  if (formattedPaths)
    throw new Error(`The app sent requests without a mock reply: ${formattedPaths}. Add replies to mockPlatform().`);
}

function fieldsOf(body: unknown): SentFields {
  if (body instanceof FormData) return Object.fromEntries(body as unknown as Iterable<[string, unknown]>);
  if (typeof body !== 'string' || !body) return (body ?? {}) as SentFields;
  try {
    return JSON.parse(body) as SentFields;
  } catch {
    return Object.fromEntries(new URLSearchParams(body));
  }
}

async function replyTo(url: string, request: AxiosRequestConfig) {
  const { params, data: body, changesData } = request;
  const { pathname, searchParams } = new URL(url, 'http://platform/');
  const path = pathname.slice(1);
  const bodyFields = fieldsOf(body);
  // The body can also be a plain list, which is passed on unchanged.
  const sentFields = Array.isArray(bodyFields)
    ? bodyFields
    : { ...Object.fromEntries(searchParams), ...params, ...bodyFields };
  requests.push([path, sentFields as SentFields]);
  if (changesData) changes.push([path, sentFields as SentFields]);

  const mockReply = mockReplies.get(path);
  if (mockReply === undefined && fallbackReply) return fallbackReply(path, request, sentFields as SentFields);
  if (mockReply === undefined) {
    unexpectedPaths.add(path);
    throw new Error(`There is no mock reply for ${path}`);
  }
  const reply = typeof mockReply === 'function' ? await mockReply(sentFields as SentFields) : mockReply;
  if (reply instanceof Error) throw reply;
  // A few services send plain lists.
  if (typeof reply !== 'object' || Array.isArray(reply)) return reply;
  const success = !('success' in reply) || reply.success === true;
  // The app gets a copy, as it would over a network, so that its changes don't affect the test's reply.
  return JSON.parse(JSON.stringify({ success, code: success ? 200 : 500, msg: '', data: null, ...reply })) as object;
}

const headersOf = (reply: unknown) => ({
  'content-type': typeof reply === 'string' ? 'text/html' : 'application/json',
});

async function axiosAdapter(config: InternalAxiosRequestConfig) {
  try {
    const data = await replyTo(axios.getUri({ url: config.url }), config).catch((error: Error) => {
      throw new AxiosError(error.message, undefined, config);
    });
    const text = typeof data === 'string' ? data : JSON.stringify(data);
    const body = config.responseType === 'blob' ? new Blob([text]) : data;
    const headers = headersOf(data);
    const request = { responseURL: config.url };
    if (typeof data !== 'number') return { data: body, status: 200, statusText: 'OK', headers, config, request };
    const response = { data: '', status: data, statusText: '', headers: {}, config };
    throw new AxiosError(`Request failed with status code ${data}`, undefined, config, null, response);
  } catch (error) {
    throw axios.isAxiosError(error) ? error : new AxiosError((error as Error).message, undefined, config);
  }
}

async function mockFetch(url: unknown, { body: data, ...request }: RequestInit = {}) {
  const reply = await replyTo(String(url), { ...(request as AxiosRequestConfig), data });
  const status = typeof reply === 'number' ? reply : 200;
  const text = typeof reply === 'string' ? reply : JSON.stringify(reply);
  const body = {
    json: async () => JSON.parse(text) as unknown,
    text: async () => text,
    blob: async () => new Blob([text]),
  };
  const headers: unknown = headersOf(reply);
  return { ok: status < 300, status, url: String(url), headers, ...body } as Response;
}

/** Replaces only the code that opens connections, so that all our own code above it runs for real. */
export function installMockPlatform() {
  axios.defaults.adapter = axiosAdapter;
  globalThis.fetch = mockFetch;
}
