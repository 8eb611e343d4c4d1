import { type ClientRequest, request } from 'node:http';

import { File } from 'expo-file-system';
import { DeviceEventEmitter, NativeModules, Platform } from 'react-native';

type Header = [name: string, value: string];
type FormPart = { headers: Record<string, string> | Header[]; string?: string; uri?: string };
/** What React Native passes to the phone's own HTTP client. The client reads the files of a form itself. */
type RequestBody = { string?: string; base64?: string; formData?: FormPart[] };
type HttpRequest = { method?: string; url: string; headers: Header[]; body?: Buffer };
/** `url` is the final address, after redirects. */
type HttpResponse = { status: number; headers: Record<string, string>; body: Buffer; url: string };

const toHeaderList = (headers: Record<string, string> | Header[] = {}) =>
  Array.isArray(headers) ? headers : Object.entries(headers);

// Accessing `DeviceEventEmitter` loads it. Do it now, because a reply can arrive after the test has ended, when Jest no
// longer loads modules.
const deviceEvents = DeviceEventEmitter;

const pendingRequests = new Set<ClientRequest>();
/** Whether the app is waiting for a reply. */
export const hasPendingRequests = () => pendingRequests.size > 0;

let ignoresRequests = false;
/**
 * Aborts all open requests without notifying the app. `permanently` is set after the last test: new requests are then
 * ignored, too.
 */
export function abortRequests(permanently = false) {
  ignoresRequests = permanently;
  pendingRequests.forEach((clientRequest) =>
    clientRequest
      .removeAllListeners()
      .on('error', () => {})
      .destroy(),
  );
  pendingRequests.clear();
}

/** Sends a real request, and passes it to `onStart`, so that the caller can abort it. */
const sendRequest = ({ method, url, headers, body }: HttpRequest, onStart: (clientRequest: ClientRequest) => void) =>
  new Promise<HttpResponse>((resolve, reject) => {
    if (ignoresRequests) return;
    const lengthHeader = body && { 'content-length': String(body.length) };
    // Use a new connection for each request. In a new clone, the first test also compiles the app, which takes so long
    // that the sandbox closes idle connections.
    const clientRequest = request(
      url,
      { agent: false, method, headers: { ...Object.fromEntries(headers), ...lengthHeader } },
      (reply) => {
        const { location } = reply.headers;
        if (location) return resolve(sendRequest({ method, url: new URL(location, url).href, headers, body }, onStart));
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
    clientRequest.on('error', reject);
    clientRequest.on('close', () => pendingRequests.delete(clientRequest));
    pendingRequests.add(clientRequest);
    onStart(clientRequest);
    clientRequest.end(body);
  });

const boundary = 'the-border-between-two-parts';

function encodeForm(parts: FormPart[]) {
  const chunks = parts.flatMap(({ headers, string, uri }) => {
    const headerLines = toHeaderList(headers).map((header) => `${header.join(': ')}\r\n`);
    const content = uri === undefined ? Buffer.from(string ?? '') : Buffer.from(new File(uri).bytesSync());
    return [Buffer.from(`--${boundary}\r\n${headerLines.join('')}\r\n`), content, Buffer.from('\r\n')];
  });
  return Buffer.concat([...chunks, Buffer.from(`--${boundary}--\r\n`)]);
}

function toBodyAndHeaders(
  { string, base64, formData }: RequestBody,
  headers: Header[],
): Pick<HttpRequest, 'body' | 'headers'> {
  if (formData) {
    const otherHeaders = headers.filter(([name]) => name.toLowerCase() !== 'content-type');
    return {
      body: encodeForm(formData),
      headers: [...otherHeaders, ['content-type', `multipart/form-data; boundary=${boundary}`]],
    };
  }
  if (base64 !== undefined) return { body: Buffer.from(base64, 'base64'), headers };
  return { body: string === undefined ? undefined : Buffer.from(string), headers };
}

/** Blobs stay on the phone, and the app gets only their names. */
const blobs = new Map<string, string>();
function storeBlob(body: Buffer) {
  const blobId = String(blobs.size);
  blobs.set(blobId, body.toString('base64'));
  return { blobId, offset: 0, size: body.length };
}
Object.assign(NativeModules, {
  FileReaderModule: {
    readAsDataURL: async ({ blobId }: { blobId: string }) => `data:;base64,${blobs.get(blobId)}`,
    readAsText: async ({ blobId, offset, size }: ReturnType<typeof storeBlob>, encoding: string) =>
      new TextDecoder(encoding).decode(Buffer.from(blobs.get(blobId)!, 'base64').subarray(offset, offset + size)),
  },
});

const requestsById = new Map<number, ClientRequest>();
type XhrArgs = Omit<HttpRequest, 'body' | 'headers'> & {
  id: number;
  headers: Header[];
  data: RequestBody;
  responseType: string;
};

async function handleRequest({ id, method, url, headers, data, responseType }: XhrArgs) {
  const emitEvent = (name: string, ...values: unknown[]) => deviceEvents.emit(name, [id, ...values]);
  try {
    const reply = await sendRequest({ method, url, ...toBodyAndHeaders(data, headers) }, (clientRequest) =>
      requestsById.set(id, clientRequest),
    );
    emitEvent('didReceiveNetworkResponse', reply.status, reply.headers, reply.url);
    emitEvent('didReceiveNetworkDataProgress', reply.body.length, reply.body.length);
    const encodeText = () => reply.body.toString(responseType === 'text' ? 'utf8' : 'base64');
    emitEvent('didReceiveNetworkData', responseType === 'blob' ? storeBlob(reply.body) : encodeText());
    emitEvent('didCompleteNetworkResponse', null, false);
  } catch (error) {
    if (requestsById.has(id)) emitEvent('didCompleteNetworkResponse', String(error), false);
  } finally {
    requestsById.delete(id);
  }
}

let lastRequestId = 0;
type IosRequestArgs = {
  method: string;
  url: string;
  headers: Record<string, string>;
  data: RequestBody;
  responseType: string;
};

/** The phone's side of `XMLHttpRequest`. Android and iOS call it in different ways. */
Object.assign(NativeModules.Networking as object, {
  sendRequest:
    Platform.OS === 'ios'
      ? ({ headers, ...args }: IosRequestArgs, onStart: (id: number) => void) => {
          onStart(++lastRequestId);
          void handleRequest({ ...args, id: lastRequestId, headers: toHeaderList(headers) });
        }
      : (method: string, url: string, id: number, headers: Header[], data: RequestBody, responseType: string) =>
          void handleRequest({ method, url, id, headers, data, responseType }),
  abortRequest(id: number) {
    const clientRequest = requestsById.get(id);
    requestsById.delete(id);
    clientRequest?.destroy();
  },
});

type SharedObjectClass = new () => object;
const { SharedObject, modules } = (
  globalThis as unknown as { expo: { SharedObject: SharedObjectClass; modules: object } }
).expo;

class NativeResponse extends SharedObject {
  httpResponse?: HttpResponse;
  get status() {
    return this.httpResponse?.status;
  }
  get statusText() {
    return '';
  }
  get url() {
    return this.httpResponse?.url;
  }
  get redirected() {
    return false;
  }
  get _rawHeaders() {
    return toHeaderList(this.httpResponse?.headers);
  }
  async text() {
    return this.httpResponse?.body.toString();
  }
  async arrayBuffer() {
    return Uint8Array.from(this.httpResponse?.body ?? []).buffer;
  }
}

class NativeRequest extends SharedObject {
  private clientRequest?: ClientRequest;
  constructor(private response: NativeResponse) {
    super();
  }
  async start(url: string, { method, headers }: { method: string; headers: Header[] }, body: Uint8Array | null) {
    const httpRequest = { url, method, headers, body: body ? Buffer.from(body) : undefined };
    this.response.httpResponse = await sendRequest(
      httpRequest,
      (clientRequest) => (this.clientRequest = clientRequest),
    );
  }
  cancel() {
    this.clientRequest?.destroy(new Error('Cancelled'));
  }
}

/** The phone's side of `fetch`, which Expo replaces with its own version. */
Object.assign(modules, { ExpoFetchModule: { NativeRequest, NativeResponse } });
