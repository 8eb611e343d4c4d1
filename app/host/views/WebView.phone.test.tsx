/*
 * Replaces the native web view with an empty component, then reads the props it received and calls
 * its callbacks by hand to see which addresses stay in the app.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { WebView as PhoneWebView } from 'react-native-webview';

import { config } from '@/app/config';

import { WebView } from './WebView';

jest.mock('react-native-webview', () => ({ WebView: () => null }));
const getWebViewProps = () => screen.UNSAFE_queryByType(PhoneWebView)?.props;

test("opens third-party pages in the phone's browser, because in the app they could use the camera", async () => {
  config.host = 'https://pay.example/';
  const openUrl = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  const { rerender } = render(<WebView source={{ uri: 'https://evil.example/a' }} />);
  expect(getWebViewProps()).toBeUndefined();

  // URL parsing turns the backslash into a slash, so the host is `pay.example` and the rest is
  // only a path.
  rerender(<WebView source={{ uri: 'https://pay.example\\@evil.example/login' }} />);
  expect(getWebViewProps()?.source).toEqual({ uri: 'https://pay.example/@evil.example/login' });
  // Before the first load ends, a third-party request counts as a redirect and would replace the
  // web view with a notice.
  await act(async () => getWebViewProps()?.onLoadEnd({ nativeEvent: { url: 'https://pay.example/' } }));
  const requestLoad = (url: string) => getWebViewProps()?.onShouldStartLoadWithRequest({ url });
  expect([requestLoad('https://pay.example/b'), requestLoad('https://evil.example/b')]).toEqual([true, false]);
  expect(openUrl.mock.calls).toEqual([['https://evil.example/a'], ['https://evil.example/b']]);
});
