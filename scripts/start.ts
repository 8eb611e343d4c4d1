// Starts the sandbox and the app for development. Ctrl-C stops both. With --phone, other devices can use the app, too.
import { networkInterfaces } from 'node:os';
import { parseArgs } from 'node:util';

import { accounts, loginPassword, smsCode } from '../sandbox/accounts';

import { keepPortForwarded } from './keepPortForwarded';
import { clonePortOf, findFreePort, sandboxSettings, startProgram, waitForReply } from './servers';

const { phone } = parseArgs({ options: { phone: { type: 'boolean' } } }).values;
// While the sandbox starts or restarts, its port is free, and another clone must not take it.
const [sandboxPort, appPort] = [await findFreePort(clonePortOf('sandbox')), await findFreePort(8081)];
if (phone && appPort !== 8081) {
  console.error('Phones load the app from port 8081, but another program is using this port. Stop that program first.');
  process.exit(1);
}
const appUrl = `http://localhost:${appPort}`;

const programs = [
  startProgram(
    'tsx',
    ['watch', '--clear-screen=false', 'sandbox/index.ts', '--port', String(sandboxPort)],
    {},
    // Only Expo may read the keyboard. `tsx watch` would sometimes get Ctrl-C instead, and restart the sandbox.
    'ignore',
  ),
  startProgram('expo', ['start', '--port', String(appPort), ...(phone ? [] : ['--localhost'])], {
    ...sandboxSettings,
    SANDBOX_PORT: String(sandboxPort),
    // The QR code opens the app on a phone. Without --phone, it would contain an address that phones can't reach.
    EXPO_NO_QR_CODE: phone ? '0' : '1',
  }),
];
// Ctrl-C in the terminal reaches all programs. Those that are still running a moment later are killed.
const stopPrograms = () => void setTimeout(() => programs.forEach((program) => program.kill()), 1000).unref();
process.on('SIGINT', stopPrograms).on('SIGTERM', stopPrograms);
programs.forEach((program) => program.on('exit', stopPrograms));
// If Expo can't start, this script fails, and must not leave the sandbox running.
process.on('exit', () => programs.forEach((program) => program.kill()));

if (phone) void keepPortForwarded(appPort);
// The development server forwards this request to the sandbox, so both are running when the reply arrives.
await waitForReply(`${appUrl}/sandbox/contract`, programs[1]);
// Expo prints its help at about the same time. Wait a moment, so that the help doesn't push the accounts off the screen.
await new Promise((resolve) => setTimeout(resolve, 1000));
const accountLines = Object.values(accounts).map(
  ({ mobile, name, description }) => `  ${mobile}  ${name}（${description}）`,
);
const networkAddresses = Object.values(networkInterfaces()).flatMap((value) => value ?? []);
const externalAddresses = networkAddresses.filter(({ internal, family }) => phone && !internal && family === 'IPv4');
const appUrls = [appUrl, ...externalAddresses.map(({ address }) => `http://${address}:${appPort}`)];
console.log(`
Tarnvik is running at ${appUrls.join(', ')}

Sample accounts. Select the role first, then log in with the SMS code ${smsCode} or the password ${loginPassword}:
${accountLines.join('\n')}
`);
