import { type IncomingMessage, type RequestListener, type ServerResponse } from 'node:http';
import { setTimeout } from 'node:timers/promises';

import { type Data } from '../data';
import { type Call, type Handlers, RawReply, Refusal, refuse } from '../handlers';

import { sendFile } from './files';
import { sendAppFile } from './sendAppFile';

/**
 * `delayMs` is the time in milliseconds between a handler's result and the reply. `numbersAsStrings` sends each number
 * as a string.
 */
export type ServerState = {
  data: Data;
  handlers: Handlers;
  dist?: string;
  delayMs: number;
  numbersAsStrings?: boolean;
};

/**
 * Returns the URL that the app used to reach the sandbox. Cloud workspaces replace the `Host` header. If there are
 * several proxies, the app's values come first, as in "https,http".
 */
function sandboxUrlOf({ headers }: IncomingMessage) {
  const [protocol, host] = ['proto', 'host'].map((name) => String(headers[`x-forwarded-${name}`] ?? '').split(',')[0]);
  return `${protocol === 'https' ? 'https' : 'http'}://${host || headers.host}`;
}

async function readBody(request: IncomingMessage): Promise<unknown> {
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk as Buffer);
  const bytes = Buffer.concat(chunks);
  if (!bytes.length) return undefined;

  const type = request.headers['content-type'] ?? '';
  try {
    if (/^(multipart\/form-data|application\/x-www-form-urlencoded)/i.test(type)) {
      return await new Response(bytes, { headers: { 'content-type': type } }).formData();
    }
    return JSON.parse(bytes.toString()) as unknown;
  } catch {
    return refuse(`请求内容无法读取（${type || '无 Content-Type'}）`, 400);
  }
}

const simpleTypes = ['string', 'number', 'boolean'];

/** Returns the values of the query and the body as strings. Joins the entries of a list with commas. */
function paramsOf(query: URLSearchParams, body: unknown): Call['params'] {
  const params: Call['params'] = {};
  const addValue = (value: unknown, field: string) => {
    // A list can also be sent as "ids[]=1&ids[]=2".
    const name = field.replace(/\[\d*\]$/, '');
    const previousValues = name !== field && params[name] ? [params[name]] : [];
    const values = [value].flat().filter((entry) => simpleTypes.includes(typeof entry));
    if (values.length) params[name] = [...previousValues, ...values].join(',');
  };
  query.forEach(addValue);
  if (body instanceof FormData) body.forEach(addValue);
  else if (body && !Array.isArray(body)) Object.entries(body).forEach(([name, value]) => addValue(value, name));
  return params;
}

function createCall(request: IncomingMessage, data: Data, params: Call['params'], body: unknown): Call {
  const enterpriseId = request.headers['enterpriseid'] as string | undefined;
  return {
    params,
    body,
    enterpriseId,
    data,
    sandboxUrl: sandboxUrlOf(request),
    get session() {
      const token = request.headers['x-auth-token'];
      return data.sessions.find((session) => session.token === token) ?? refuse('您的账号信息已失效，请登录', 401);
    },
    get caller() {
      const { userId } = this.session;
      return data.people.find((person) => person.userId === userId) ?? refuse('账号不存在', 401);
    },
    get enterprise() {
      const { userId } = this.session;
      const isMember = data.members.some((member) => member.userId === userId && member.enterpriseId === enterpriseId);
      const ownEnterprise = isMember && data.enterprises.find((enterprise) => enterprise.enterpriseId === enterpriseId);
      return ownEnterprise || refuse('您暂无所属企业，请先加入企业');
    },
  };
}

/** Returns the values in a path for the "{name}" parts of a route, or null if the path does not match the route. */
function matchRoute(route: string, requestedRoute: string): Record<string, string> | null {
  const routeParts = route.split('/');
  const values = requestedRoute.split('/');
  if (routeParts.length !== values.length) return null;
  const namesAndValues = routeParts.map((part, index) => [/^\{(.+)\}$/.exec(part)?.[1], values[index]] as const);
  if (namesAndValues.some(([name, value], index) => !name && value !== routeParts[index])) return null;
  return Object.fromEntries(
    namesAndValues.flatMap(([name, value]) => (name ? [[name, decodeURIComponent(value)]] : [])),
  );
}

function findHandler(handlers: Handlers, requestedRoute: string) {
  if (Object.hasOwn(handlers, requestedRoute)) return { handler: handlers[requestedRoute], values: {} };
  for (const route of Object.keys(handlers).filter((key) => key.includes('{'))) {
    const values = matchRoute(route, requestedRoute);
    if (values) return { handler: handlers[route], values };
  }
  return null;
}

const isRecord = (value: unknown) => value !== null && typeof value === 'object' && !Array.isArray(value);

/** Returns null for an empty value, as the platform's services do. */
function emptyToNull(name: string, value: unknown): unknown {
  if (value === undefined || value === '') return null;
  if (!Array.isArray(value)) return value;
  // Keep an empty `list`, because most services use this name for the rows of a page.
  if (!value.length) return name === 'list' ? value : null;
  // All rows of a list have the same fields. Add the missing ones as null.
  const fields = value.filter(isRecord).flatMap((row) => Object.keys(row as object));
  const emptyFields = Object.fromEntries(fields.map((field) => [field, null]));
  return value.map((row: unknown) => (isRecord(row) ? { ...emptyFields, ...(row as object) } : row));
}

/** Many services send numbers as strings. */
const numberToString = (name: string, value: unknown) =>
  typeof value === 'number' ? String(value) : emptyToNull(name, value);

/** These services send ids as numbers, the others as strings. */
const numericIdServicePattern =
  /^(user-app|fleet-app|energy|contract|insurance-business|filereso|shop|message-platform)-api\//;

const toNumber = (value: unknown) =>
  typeof value === 'string' && /^[1-9]\d{0,14}$/.test(value) ? Number(value) : value;

function idToNumber(name: string, value: unknown) {
  if (!/(^i|I)ds?$/.test(name)) return emptyToNull(name, value);
  return Array.isArray(value) ? emptyToNull(name, value.map(toNumber)) : toNumber(emptyToNull(name, value));
}

function getReplacer({ numbersAsStrings }: ServerState, path: string) {
  if (numbersAsStrings) return numberToString;
  return numericIdServicePattern.test(path) ? idToNumber : emptyToNull;
}

async function runHandler({ data, handlers }: ServerState, request: IncomingMessage, { pathname, searchParams }: URL) {
  const requestedRoute = `${request.method} ${pathname.slice(1)}`;
  try {
    const match = findHandler(handlers, requestedRoute);
    if (!match) return { success: false, code: 404, msg: `沙盒中没有 ${requestedRoute}`, data: null };
    const body = await readBody(request);
    const params = { ...paramsOf(searchParams, body), ...match.values };
    const result = await match.handler(createCall(request, data, params, body));
    return result instanceof RawReply ? result : { success: true, code: 200, msg: '操作成功', data: result ?? null };
  } catch (error) {
    const { message } = error as Error;
    if (error instanceof Refusal) return { success: false, code: error.code, msg: message, data: error.data };
    console.error(requestedRoute, error);
    return { success: false, code: 500, msg: `沙盒出错：${message}`, data: null };
  }
}

/** During development, the app can be served from another port. */
function allowOtherOrigins(request: IncomingMessage, response: ServerResponse) {
  response.setHeader('Access-Control-Allow-Origin', request.headers.origin ?? '*');
  response.setHeader('Access-Control-Allow-Headers', request.headers['access-control-request-headers'] ?? '*');
  response.setHeader('Access-Control-Allow-Methods', 'GET, POST, PUT, DELETE');
  response.setHeader('Access-Control-Expose-Headers', 'Content-Range');
  response.setHeader('Access-Control-Max-Age', '600');
  response.setHeader('Vary', 'Origin');
}

async function handleRequest(state: ServerState, request: IncomingMessage, response: ServerResponse) {
  const url = new URL(sandboxUrlOf(request) + request.url);
  const path = url.pathname.slice(1);
  allowOtherOrigins(request, response);

  if (request.method === 'OPTIONS') return response.writeHead(204).end();
  if (path === 'filereso-api/oss/file/viewFile') return sendFile(state.data, request, response, url.searchParams);
  if (state.dist && (await sendAppFile(state.dist, path, request, response))) return;

  const result = await runHandler(state, request, url);
  const { body, type } =
    result instanceof RawReply
      ? result
      : new RawReply(JSON.stringify(result, getReplacer(state, path)), 'application/json');
  // The delay comes after the handler, so a late reply shows the state at the time of its request.
  if (state.delayMs) await setTimeout(state.delayMs);
  // Services reply with status 200 and report failures in the body, but a missing app file must return 404.
  const isMissingFile = 'code' in result && result.code === 404 && /\.\w+$/.test(path);
  response.writeHead(isMissingFile ? 404 : 200, { 'Content-Type': `${type}; charset=utf-8` }).end(body);
}

export function createRequestListener(state: ServerState): RequestListener {
  return (request, response) => {
    handleRequest(state, request, response).catch((error: Error) => {
      if (!response.headersSent) response.writeHead(400, { 'Content-Type': 'text/plain; charset=utf-8' });
      response.end(error.message);
    });
  };
}
