/*
 * Runs the real script in a child process against a local HTTP server, and checks what it prints
 * and requests. Each test passes `runScript` a function that picks the reply for a path; where it
 * returns nothing, the server refuses. The server also records the paths and how many requests are
 * open at once. The first test goes through all services that the script selects, while the others
 * end at its opening requests.
 */
import { spawn } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { createServer } from 'node:http';
import { type AddressInfo } from 'node:net';

import { lists } from '../app/api/tables/lists';
import { paths } from '../test/paths';

// In a new clone, the first start also compiles the script.
jest.setTimeout(60_000);

const token = 'secret-token';
/**
 * Stands for personal data. Replies contain it as a message, a value and a field name, so the
 * exact comparison of the output fails if the script prints it.
 */
const mobile = '13800000001';
/** How a platform refuses a request without the id of a record. */
const refusal = { success: false, code: 500, msg: `参数错误 ${mobile}` };

/** Runs the script with a platform that gives these replies. All other services refuse the request. */
async function runScript(getReply: (path: string) => object | string | undefined, sentToken = token) {
  const requestedPaths: string[] = [];
  let openRequestCount = 0;
  let maxOpenRequestCount = 0;
  const server = createServer((request, response) => {
    const path = request.url!.slice(1).split('?')[0];
    requestedPaths.push(path);
    maxOpenRequestCount = Math.max(maxOpenRequestCount, ++openRequestCount);
    const reply = getReply(path) ?? refusal;
    // Reply a moment later, so that a parallel request can arrive while this one is open. With an
    // immediate reply, the maximum would always be 1.
    setImmediate(() => {
      openRequestCount--;
      response.statusCode = (reply as { status?: number }).status ?? 200;
      response.end(typeof reply === 'string' ? reply : JSON.stringify(reply));
    });
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const { port } = server.address() as AddressInfo;
  const env = { ...process.env, PLATFORM_URL: `http://127.0.0.1:${port}`, PLATFORM_TOKEN: sentToken };
  // Don't use `spawnSync` here: it would block this process, whose server has to answer the
  // script.
  const script = spawn(process.execPath, ['--import', 'tsx', 'scripts/services.ts'], { env });
  let output = '';
  for (const stream of [script.stdout, script.stderr]) stream.on('data', (text) => (output += String(text)));
  // Unlike "exit", "close" waits for the end of both streams, so the output is complete.
  await new Promise((resolve) => script.on('close', resolve));
  server.close();
  return { output, requestedPaths, maxOpenRequestCount };
}

test('names wrong URLs and unexpected replies, and never calls a service that changes something', async () => {
  const { output, requestedPaths, maxOpenRequestCount } = await runScript((path) => {
    if (path === paths.user.getUserInfo) return { success: true, data: { mobile } };
    // The made-up name gets the same 404 as the wrong URL. The messages differ only in the
    // service's name, which the script removes before it compares them.
    if (path === paths.supply.getCarList || path.includes('noSuch'))
      return { status: 404, message: `No endpoint /${path}`, timestamp: Date.now() };
    if (path === paths.fleet.getCarTypes) return { code: 200, data: [mobile] };
    // The script has to skip the field named by a number and find `records`. Below, `list: null`
    // counts as an empty list, so `types` is not reported.
    if (path === lists.supply.pageReport.url) return { success: true, data: { [mobile]: [{}], records: [{ mobile }] } };
    if (path === lists.supply.sourceHall.url) return { success: true, data: { list: null, types: [{}] } };
  });
  // Sorted, because two services are checked at a time and their lines can come in any order.
  expect(output.trim().split('\n').sort()).toEqual([
    expect.stringMatching(/^Checked \d+ services\.$/),
    `HTTP status 200 without a boolean \`success\`: fleet.getCarTypes, GET ${paths.fleet.getCarTypes}`,
    `the rows are in data.records, not in data.list: lists.supply.pageReport, GET ${lists.supply.pageReport.url}`,
    `unknown URL (404): supply.getCarList, GET ${paths.supply.getCarList}`,
  ]);
  expect(maxOpenRequestCount).toBe(2);

  // The tests of the pages know which services change something or send an SMS.
  const pageTests = readFileSync('pages/refusals.test.tsx', 'utf8');
  const changes = [...pageTests.matchAll(/paths\.(?!files)(\w+)\.(\w+)/g)].map(
    ([, table, name]) => (paths as Record<string, Record<string, string>>)[table][name],
  );
  // If the pattern above found nothing, the last check would pass without testing anything.
  expect(changes.length).toBeGreaterThan(60);
  const forbiddenPaths = [
    ...changes,
    paths.cashier.checkPayPwd,
    paths.passport.listModSysByUserId,
    paths.repair.createQr,
  ];
  // A requested path can have arguments after the service's own path, such as "/0", so compare the
  // beginnings.
  expect(requestedPaths.filter((path) => forbiddenPaths.some((other) => path.startsWith(other)))).toEqual([]);
});

// The codes come from the reply's body if it has one: 401, although the HTTP status is 200. The
// HTML page has none, so its status is shown.
test.each([
  ['the token has expired', { success: false, code: 401, msg: '请登录' }, '401, 401, 401'],
  ['another server replies', '<!doctype html>', '200, 200, 200'],
])('stops at once if %s', async (_, reply, codes) => {
  const { output, requestedPaths } = await runScript(() => reply);
  expect(output).toBe(
    `PLATFORM_URL is wrong, or PLATFORM_TOKEN has expired. The first replies have the codes ${codes}.\n`,
  );
  expect(requestedPaths).toHaveLength(3);
});

// A header can't contain a line break, so `fetch` fails before it sends anything, with an error
// that could quote the token.
test('does not print a token that contains a line break', async () => {
  const { output } = await runScript(() => refusal, `${token}\n${token}`);
  expect(output).toContain('PLATFORM_TOKEN has expired');
  expect(output).not.toContain(token);
});
