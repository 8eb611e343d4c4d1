// Starts the sandbox and the app for development; Ctrl-C ends both.
import { accounts, password, smsCode } from '../sandbox/accounts';

import { answers, freePort, startProgram } from './servers';

const [sandboxPort, appPort] = [await freePort(8700), await freePort(8081)];
const platform = `http://localhost:${sandboxPort}`;
const app = `http://localhost:${appPort}`;

const programs = [
  startProgram('tsx', ['watch', '--clear-screen=false', 'sandbox/index.ts', '--port', String(sandboxPort)], {}),
  startProgram('expo', ['start', '--port', String(appPort)], {
    EXPO_PUBLIC_VERSION_CONFIG_ADDRESS: `${platform}/setting/versionConfig/getVersionConfig`,
    EXPO_PUBLIC_PLACE_ADDRESS: `${platform}/sandbox/places`,
    EXPO_PUBLIC_CONTRACT_PAGE: `${platform}/sandbox/contract`,
    EXPO_PUBLIC_REGIONAL_SHELL_ENTERPRISE: '2001',
  }),
];
// Ctrl-C reaches all of them from the terminal; who is still there after a moment is ended.
const stop = () => void setTimeout(() => programs.forEach((program) => program.kill()), 1000).unref();
process.on('SIGINT', stop).on('SIGTERM', stop);
programs.forEach((program) => program.on('exit', stop));

await answers(`${app}/status`, programs[1]);
const people = Object.values(accounts).map(({ mobile, name, about }) => `  ${mobile}  ${name}（${about}）`);
console.log(`
Tarnvik runs at ${app}

Sample accounts, each with the SMS code ${smsCode} or the password ${password}:
${people.join('\n')}
`);
