import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { config, readSystemInfo } from '@/app/config';
import { msg } from '@/app/navigation';
import { AppRoot } from '@/app/root/AppRoot';
import { AsyncStorage, cache } from '@/app/storage';
import type { AccountName } from '@/sandbox/accounts';

import { createSession } from '../browser/session';
import { addCleanup } from '../cleanups';
import { startSandboxProcess } from '../startSandboxProcess';

import { hasPendingRequests } from './network';

const wait = (milliseconds: number) => act(() => new Promise((resolve) => setTimeout(resolve, milliseconds)));

/** Waits until the app has received all replies and sends no more requests. */
export async function waitForIdle() {
  const deadline = Date.now() + 10_000;
  for (let idleCheckCount = 0; idleCheckCount < 2 && Date.now() < deadline;) {
    await wait(10);
    idleCheckCount = hasPendingRequests() ? 0 : idleCheckCount + 1;
  }
}

/** Starts a sandbox, and makes the app use it. Returns the sandbox's address. */
export async function startSandboxForApp() {
  const { urlPromise, stop } = startSandboxProcess();
  addCleanup(stop);
  config.envApi = `${await urlPromise}/setting/versionConfig/getVersionConfig`;
  return urlPromise;
}

/** Starts the app, and keeps the data that is already on the phone. */
export async function startApp() {
  // The app's first request includes the device information. Load it now: in a new clone, Jest first has to compile the
  // code for it, and the request would time out.
  await readSystemInfo();
  render(<AppRoot />);
  await waitForIdle();
}

/** Starts the newly installed app, with its own sandbox. */
export async function openFreshApp() {
  await startSandboxForApp();
  await startApp();
}

/** Starts the app on the phone of a user who has used it before. Returns the address of its sandbox. */
export async function openApp(account: AccountName) {
  const sandboxUrl = await startSandboxForApp();
  const storedEntries = { ...(await createSession(sandboxUrl, account)), [cache.START_APP_COUNT]: 2 };
  await Promise.all(Object.entries(storedEntries).map(([name, value]) => AsyncStorage.setItem(name, value)));
  await startApp();
  return sandboxUrl;
}

/** Opens a route in the same way as the platform's menus. */
export async function openRoute(routeName: string, params: object = {}) {
  await act(async () => msg.emit('router: goToNext', { ...params, routeName }));
  await waitForIdle();
}

export const goBack = () => act(async () => msg.emit('router: back'));

/** Taps the newest element with exactly this text, or the element at `index`. */
export async function tap(text: string, index = -1) {
  const elements = await screen.findAllByText(text);
  await act(async () => void fireEvent.press(elements.at(index)!));
  await waitForIdle();
}
