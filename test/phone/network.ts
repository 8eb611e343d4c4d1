import { type ClientRequest, request } from 'node:http';

import { File } from 'expo-file-system';
import { DeviceEventEmitter, NativeModules, Platform } from 'react-native';

type Header = [name: string, value: string];
type Part = { headers: Record<string, string> | Header[]; string?: string; uri?: string };
/** What React Native passes to the phone's own HTTP client. The client reads the files of a form itself. */
type Body = { string?: string; base64?: string; formData?: Part[] };
type Question = { method?: string; url: string; headers: Header[]; body?: Buffer };
/** `url` is the final address, after redirects. */
type Answer = { status: number; headers: Record<string, string>; body: Buffer; url: string };

const pairs = (headers: Record<string, string> | Header[] = {}) =>
  Array.isArray(headers) ? headers : Object.entries(headers);

// Accessing `DeviceEventEmitter` loads it. Do it now, because a reply can arrive after the test has ended, when Jest no
// longer loads modules.
const events = DeviceEventEmitter;

const asked = new Set<ClientRequest>();
/** Whether the app is waiting for a reply. */
export const hasOpenRequests = () => asked.size > 0;

let isOver = false;
/**
 * Aborts all open requests without notifying the app. `forGood` is set after the last test: new requests are then
 * ignored, too.
 */
export function abortRequests(forGood = false) {
  isOver = forGood;
  asked.forEach((sent) =>
    sent
      .removeAllListeners()
      .on('error', () => {})
      .destroy(),
  );
  asked.clear();
}

/** Sends a real request, and passes it to `begun`, so that the caller can abort it. */
const ask = ({ method, url, headers, body }: Question, begun: (sent: ClientRequest) => void) =>
  new Promise<Answer>((resolve, reject) => {
    if (isOver) return;
    const length = body && { 'content-length': String(body.length) };
    // Use a new connection for each request. In a new clone, the first test also compiles the app, which takes so long
    // that the sandbox closes idle connections.
    const sent = request(
      url,
      { agent: false, method, headers: { ...Object.fromEntries(headers), ...length } },
      (reply) => {
        const { location } = reply.headers;
        if (location) return resolve(ask({ method, url: new URL(location, url).href, headers, body }, begun));
        const chunks: Buffer[] = [];
        reply.on('data', (chunk: Buffer) => chunks.push(chunk));
        reply.on('error', reject);
        reply.on('end', () =>
          resolve({
            status: reply.statusCode ?? 0,
            headers: reply.headers as Record<string, string>,
            body: Buffer.concat(chunks),
            url,
          }),
        );
      },
    );
    sent.on('error', reject);
    sent.on('close', () => asked.delete(sent));
    asked.add(sent);
    begun(sent);
    sent.end(body);
  });

const border = 'the-border-between-two-parts';

function encodeForm(parts: Part[]) {
  const pieces = parts.flatMap(({ headers, string, uri }) => {
    const head = pairs(headers).map((pair) => `${pair.join(': ')}\r\n`);
    const content = uri === undefined ? Buffer.from(string ?? '') : Buffer.from(new File(uri).bytesSync());
    return [Buffer.from(`--${border}\r\n${head.join('')}\r\n`), content, Buffer.from('\r\n')];
  });
  return Buffer.concat([...pieces, Buffer.from(`--${border}--\r\n`)]);
}

function encode({ string, base64, formData }: Body, headers: Header[]): Pick<Question, 'body' | 'headers'> {
  if (formData) {
    const others = headers.filter(([name]) => name.toLowerCase() !== 'content-type');
    return {
      body: encodeForm(formData),
      headers: [...others, ['content-type', `multipart/form-data; boundary=${border}`]],
    };
  }
  if (base64 !== undefined) return { body: Buffer.from(base64, 'base64'), headers };
  return { body: string === undefined ? undefined : Buffer.from(string), headers };
}

/** Blobs stay on the phone, and the app gets only their names. */
const blobs = new Map<string, string>();
function store(body: Buffer) {
  const blobId = String(blobs.size);
  blobs.set(blobId, body.toString('base64'));
  return { blobId, offset: 0, size: body.length };
}
Object.assign(NativeModules, {
  FileReaderModule: {
    readAsDataURL: async ({ blobId }: { blobId: string }) => `data:;base64,${blobs.get(blobId)}`,
    readAsText: async ({ blobId, offset, size }: ReturnType<typeof store>, encoding: string) =>
      new TextDecoder(encoding).decode(Buffer.from(blobs.get(blobId)!, 'base64').subarray(offset, offset + size)),
  },
});

const open = new Map<number, ClientRequest>();
type Request = Omit<Question, 'body' | 'headers'> & { id: number; headers: Header[]; data: Body; responseType: string };

async function send({ id, method, url, headers, data, responseType }: Request) {
  const tell = (name: string, ...values: unknown[]) => events.emit(name, [id, ...values]);
  try {
    const reply = await ask({ method, url, ...encode(data, headers) }, (sent) => open.set(id, sent));
    tell('didReceiveNetworkResponse', reply.status, reply.headers, reply.url);
    tell('didReceiveNetworkDataProgress', reply.body.length, reply.body.length);
    const text = () => reply.body.toString(responseType === 'text' ? 'utf8' : 'base64');
    tell('didReceiveNetworkData', responseType === 'blob' ? store(reply.body) : text());
    tell('didCompleteNetworkResponse', null, false);
  } catch (error) {
    if (open.has(id)) tell('didCompleteNetworkResponse', String(error), false);
  } finally {
    open.delete(id);
  }
}

let last = 0;
type Sent = { method: string; url: string; headers: Record<string, string>; data: Body; responseType: string };

/** The phone's side of `XMLHttpRequest`. Android and iOS call it in different ways. */
Object.assign(NativeModules.Networking as object, {
  sendRequest:
    Platform.OS === 'ios'
      ? ({ headers, ...sent }: Sent, begun: (id: number) => void) => {
          begun(++last);
          void send({ ...sent, id: last, headers: pairs(headers) });
        }
      : (method: string, url: string, id: number, headers: Header[], data: Body, responseType: string) =>
          void send({ method, url, id, headers, data, responseType }),
  abortRequest(id: number) {
    const sent = open.get(id);
    open.delete(id);
    sent?.destroy();
  },
});

type Shared = new () => object;
const { SharedObject, modules } = (globalThis as unknown as { expo: { SharedObject: Shared; modules: object } }).expo;

class NativeResponse extends SharedObject {
  answer?: Answer;
  get status() {
    return this.answer?.status;
  }
  get statusText() {
    return '';
  }
  get url() {
    return this.answer?.url;
  }
  get redirected() {
    return false;
  }
  get _rawHeaders() {
    return pairs(this.answer?.headers);
  }
  async text() {
    return this.answer?.body.toString();
  }
  async arrayBuffer() {
    return Uint8Array.from(this.answer?.body ?? []).buffer;
  }
}

class NativeRequest extends SharedObject {
  private sent?: ClientRequest;
  constructor(private response: NativeResponse) {
    super();
  }
  async start(url: string, { method, headers }: { method: string; headers: Header[] }, body: Uint8Array | null) {
    const question = { url, method, headers, body: body ? Buffer.from(body) : undefined };
    this.response.answer = await ask(question, (sent) => (this.sent = sent));
  }
  cancel() {
    this.sent?.destroy(new Error('Cancelled'));
  }
}

/** The phone's side of `fetch`, which Expo replaces with its own version. */
Object.assign(modules, { ExpoFetchModule: { NativeRequest, NativeResponse } });
