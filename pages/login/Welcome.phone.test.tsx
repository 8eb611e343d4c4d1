/*
 * Starts the whole app on a simulated phone to check two launch situations: leftover secrets from
 * a deleted installation, and a network that becomes available later.
 */
import { act, screen } from '@testing-library/react-native';
import { AppState } from 'react-native';

import { config } from '@/app/config';
import { AsyncStorage, cache } from '@/app/storage';
import { openFreshApp, startApp, startSandboxForApp } from '@/test/phone/app';
import { mockPhone } from '@/test/phone/modules';

test('after the app is reinstalled, nobody is logged in, even though the phone still has the previous session', async () => {
  // The secret outlives the app, while the start count doesn't. The missing count is what makes
  // the launch page clear the session.
  mockPhone.secrets.set(cache.TOKEN_ID, { value: '"former"' });
  await openFreshApp();
  await screen.findByText('同意并继续');
  expect(mockPhone.secrets.size).toBe(0);
  expect(await AsyncStorage.getItem(cache.TOKEN_ID)).toBeNull();
});

test('leaves the network error page by itself once the user has allowed the app to use the network', async () => {
  await startSandboxForApp();
  const originalUrl = config.envApi;
  // Nothing is expected to listen on this port, so the first launch ends on the error page.
  config.envApi = 'http://localhost:1/';
  await startApp();
  await screen.findByText('请检查您的网络，然后点击重试');

  config.envApi = originalUrl;
  const addListenerCalls = jest.mocked(AppState.addEventListener).mock.calls.filter(([event]) => event === 'change');
  // Reports a return to the foreground to the registered listeners. No retry button is pressed.
  await act(async () => addListenerCalls.forEach(([, listener]) => listener('active')));
  await screen.findByText('同意并继续');
});
