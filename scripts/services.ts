// Calls the platform's services that only read data, and prints those whose URL or reply is not as the app expects.
// app/api/README.md explains how to use it. Replies can contain personal data, so this script only prints their codes
// and the names of their fields.
import { buildRequest, effectOf, type Endpoint, type ListSource, type ServiceTable } from '../app/api/endpoint';
import { cashier } from '../app/api/tables/cashier';
import { lists } from '../app/api/tables/lists';
import { passport } from '../app/api/tables/passport';
import { user } from '../app/api/tables/user';
import { describeForeignResponse, replyCodes } from '../app/utils/isPlatformReply';
import { allEndpoints } from '../test/paths';

/** Lists have a `rowsPath`, such as "data.list". */
type Service = { name: string; verb: string; url: string; rowsPath?: string };
type Body = { success?: boolean; code?: unknown; msg?: unknown; message?: unknown };
/** If no reply has arrived, `status` is the reason, such as "ECONNREFUSED". */
type Reply = { status: number | string; body?: Body };

const { PLATFORM_URL = '', PLATFORM_TOKEN = '', PLATFORM_ENTERPRISE_ID = '' } = process.env;

/** Finds the last name in a URL, before its arguments: "getSale" in "sale/getSale/0?type=0". */
const namePattern = /[^/?]+(?=(\/0)*(\?|$))/;
const nameIn = (url: string) => namePattern.exec(url)![0];
/** If a table lacks "writes" after a GET that changes something, the name still shows that it does not only read. */
const readingNamePattern =
  /^(all|find|get|has|is|list|page|query|statistics)(?![a-z])|(Detail|Info|List|Result|Statistics|Total)s?$/;
/** These services may create a code, a link, a contract or a video stream, count attempts, or start a payment. */
const riskyNamePattern =
  /^(add|check|insert|update)|cancel|codeAnd|confirm|getContract$|jumpTo|logined|nextCard|share|sms|submit|url|video/i;

function findServices() {
  // Several tables can contain the same service. If one of them is the table of lists, its entry replaces the others.
  const services = new Map<string, Service>();
  function addService(name: string, endpoint: Endpoint, rowsPath?: string) {
    // No record has the id 0.
    const { verb, url } = buildRequest(endpoint, Array(9).fill(0));
    const hasReadingName = rowsPath !== undefined || readingNamePattern.test(nameIn(url));
    if (effectOf(endpoint) === 'reads' && hasReadingName && !riskyNamePattern.test(nameIn(url)))
      services.set(`${verb} ${url}`, { name, verb, url, rowsPath });
  }
  for (const [group, table] of Object.entries<ServiceTable>(allEndpoints))
    for (const [name, endpoint] of Object.entries(table)) addService(`${group}.${name}`, endpoint);
  for (const [group, table] of Object.entries<Record<string, ListSource>>(lists))
    for (const [name, { methods, url, dataPropsName }] of Object.entries(table))
      addService(`lists.${group}.${name}`, `${methods} ${url} reads`, dataPropsName);
  return [...services.values()];
}

async function sendRequest(verb: string, url: string): Promise<Reply> {
  const query = verb === 'GET' ? `${url.includes('?') ? '&' : '?'}pageNo=1&pageSize=10` : '';
  try {
    const response = await fetch(PLATFORM_URL.replace(/\/*$/, '/') + url + query, {
      method: verb,
      headers: {
        'Content-Type': 'application/json',
        'X-Auth-Token': PLATFORM_TOKEN,
        enterpriseId: PLATFORM_ENTERPRISE_ID,
        clientCode: 'qvapp',
      },
      body: verb === 'POST' ? JSON.stringify({ pageNo: 1, pageSize: 10 }) : undefined,
      redirect: 'manual', // Otherwise another server could get the token.
      signal: AbortSignal.timeout(20_000),
    });
    const text = await response.text();
    return { status: response.status, body: /^\s*[[{]/.test(text) ? (JSON.parse(text) as Body) : undefined };
  } catch (error) {
    // The message of the error could contain the token.
    const { name, cause } = error as Error & { cause?: { code?: string } };
    return { status: cause?.code ?? name };
  }
}

const codeOf = ({ status, body }: Reply) => Number(body?.code) || status;
const isSuccess = ({ body }: Reply) => body?.success ?? Number(body?.code) === replyCodes.done;
const messageIn = ({ body }: Reply) => String(body?.msg ?? body?.message ?? '');

/** Describes a refusal without the name of the service, ids and times, so that it can be compared with another one. */
function summarizeRefusal(reply: Reply, url: string) {
  const message = messageIn(reply).replaceAll(nameIn(url), '');
  return `${codeOf(reply)} ${typeof reply.body} ${message.replace(/\w*\d\w*/g, '')}`;
}

const unknownUrlRefusals = new Map<string, Promise<string>>();
/** Returns how the platform refuses a made-up name in the same folder. */
function getUnknownUrlRefusal(verb: string, url: string) {
  const madeUpUrl = url.replace(namePattern, 'noSuchService');
  const request =
    unknownUrlRefusals.get(verb + madeUpUrl) ??
    sendRequest(verb, madeUpUrl).then((reply) => summarizeRefusal(reply, madeUpUrl));
  unknownUrlRefusals.set(verb + madeUpUrl, request);
  return request;
}

/** Returns the path to the first list of records. */
function findRowsPath(value: unknown, path: string[] = []): string | undefined {
  if (Array.isArray(value)) return typeof value[0] === 'object' ? path.join('.') : undefined;
  // A name with digits may be a value, such as a plate number.
  const fields = Object.entries(Object(value) as object).filter(([name]) => /^[a-z]+$/i.test(name));
  return fields.map(([name, field]) => findRowsPath(field, [...path, name])).find(Boolean);
}

async function findProblem({ verb, url, rowsPath }: Service, reply: Reply) {
  const { status, body } = reply;
  if (typeof status === 'string') return `no reply (${status})`;
  if (!isSuccess(reply) && summarizeRefusal(reply, url) === (await getUnknownUrlRefusal(verb, url)))
    return `unknown URL (${codeOf(reply)})`;
  if (status === 405 || /request method/i.test(messageIn(reply))) return `${verb} is wrong`;
  if (typeof body?.success !== 'boolean' && !Array.isArray(body))
    return describeForeignResponse({ status, data: body });
  const getField = (value: unknown, name: string) => (Object(value) as Record<string, unknown>)[name];
  const rows = rowsPath?.split('.').reduce(getField, body);
  // Many services send null instead of an empty list.
  if (!rowsPath || rows === null || Array.isArray(rows)) return;
  const actualPath = findRowsPath(body);
  return actualPath && `the rows are in ${actualPath}, not in ${rowsPath}`;
}

function stop(message: string): never {
  console.error(message);
  process.exit(1);
}

if (!PLATFORM_URL || !PLATFORM_TOKEN) stop('Set PLATFORM_URL and PLATFORM_TOKEN. app/api/README.md explains how.');
// These services return data to everybody who is logged in.
const firstReplies: Reply[] = [];
for (const endpoint of [passport.getButtonByClientCode, cashier.isPayPwd, user.getUserInfo])
  firstReplies.push(await sendRequest('GET', `${endpoint.split(' ')[1]}?clientCode=qvapp`));
if (!firstReplies.some(isSuccess)) {
  const codes = firstReplies.map(codeOf).join(', ');
  stop(`PLATFORM_URL is wrong, or PLATFORM_TOKEN has expired. The first replies have the codes ${codes}.`);
}

const services = findServices();
const queue = services.values();
let missingReplyCount = 0;
async function checkServices() {
  for (const service of queue) {
    const reply = await sendRequest(service.verb, service.url);
    missingReplyCount = typeof reply.status === 'string' ? missingReplyCount + 1 : 0;
    const problem = await findProblem(service, reply);
    if (problem) console.log(`${problem}: ${service.name}, ${service.verb} ${service.url}`);
    if (missingReplyCount >= 10) stop('The platform has stopped replying.');
  }
}
await Promise.all([checkServices(), checkServices()]);
console.log(`Checked ${services.length} services.`);
