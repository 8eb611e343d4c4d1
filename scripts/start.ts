// Starts the sandbox and the app for development. Ctrl-C stops both. With --phone, other devices can use them, too.
import { networkInterfaces } from 'node:os';
import { parseArgs } from 'node:util';

import { accounts, loginPassword, smsCode } from '../sandbox/accounts';

import { forwardPorts } from './forwardPorts';
import { findFreePort, sandboxSettings, startProgram, waitForReply } from './servers';

const { phone } = parseArgs({ options: { phone: { type: 'boolean' } } }).values;
const [sandboxPort, appPort] = [await findFreePort(8700), await findFreePort(8081)];
if (phone && appPort !== 8081) {
  console.error('A phone looks for the app at port 8081, which another program has taken: end that first.');
  process.exit(1);
}
const [forSandbox, forApp] = phone ? [['--phone'], []] : [[], ['--localhost']];
const platform = `http://localhost:${sandboxPort}`;
const app = `http://localhost:${appPort}`;

const programs = [
  startProgram(
    'tsx',
    ['watch', '--clear-screen=false', 'sandbox/index.ts', '--port', String(sandboxPort), ...forSandbox],
    {},
  ),
  startProgram('expo', ['start', '--port', String(appPort), ...forApp], sandboxSettings(platform)),
];
// Ctrl-C in the terminal reaches all programs. Those that are still running a moment later are killed.
const stop = () => void setTimeout(() => programs.forEach((program) => program.kill()), 1000).unref();
process.on('SIGINT', stop).on('SIGTERM', stop);
programs.forEach((program) => program.on('exit', stop));

if (phone) void forwardPorts([appPort, sandboxPort]);
await waitForReply(`${app}/status`, programs[1]);
const people = Object.values(accounts).map(({ mobile, name, description }) => `  ${mobile}  ${name}（${description}）`);
const here = Object.values(networkInterfaces()).flatMap((value) => value ?? []);
const outside = here.filter(({ internal, family }) => phone && !internal && family === 'IPv4');
const places = [app, ...outside.map(({ address }) => `http://${address}:${appPort}`)];
console.log(`
Tarnvik runs at ${places.join(', ')}

Sample accounts, each with the SMS code ${smsCode} or the password ${loginPassword}:
${people.join('\n')}
`);
