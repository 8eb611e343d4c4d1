/*
 * Exercises the signing rules of `ContractDocumentView` on React Native when the contract's URL
 * does not return a PDF. Each test serves its reply from a real HTTP server, lets `PdfViewerPage`
 * request it, and then calls the handlers that were passed to the mocked WebView, as the phone
 * would do. The outcome that every test checks is whether the sign button is disabled.
 */
import { createServer, type RequestListener } from 'node:http';
import type { AddressInfo } from 'node:net';

import { act, render, screen, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { WebView } from 'react-native-webview';

import PdfViewerPage from '@/app/host/views/documents/PdfViewerPage';
import { addCleanup } from '@/test/cleanups';

import { ContractDocumentView } from './parts/ContractDocumentView';

// The mock draws nothing, but its element stays in the tree, so its `source` and handlers can
// still be read from its props.
jest.mock('react-native-webview', () => ({ WebView: () => null }));

/**
 * Opens a contract from a local server that replies with `handleRequest`. Resolves with the contract's URL after the
 * app has requested it.
 */
async function openContract(handleRequest: RequestListener) {
  const server = createServer(handleRequest);
  addCleanup(() => void server.close());
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  // Port 0 makes the system pick a free port, so the real one has to be read from the listening
  // server.
  const contractUrl = `http://127.0.0.1:${(server.address() as AddressInfo).port}/合同?id=a|b`;
  render(<ContractDocumentView contract={{ contractNo: 'HT1', contractUrl }} isReadOnly={false} />);
  const pdfElement = await waitFor(() => screen.UNSAFE_getByType(PdfViewerPage));
  // None of the replies in these tests is a PDF, so `readDocument` must reject. `act` also applies
  // the state updates that follow, so callers see the resulting view.
  await act(() => expect(pdfElement.props.readDocument(contractUrl)).rejects.toThrow());
  return contractUrl;
}
const getWebViewProps = () =>
  screen.UNSAFE_queryByType(WebView)?.props as Record<string, (event: object) => unknown> | undefined;
const isSignButtonDisabled = () =>
  screen.getByRole('button', { name: '同意并签署' }).props.accessibilityState?.disabled;
/**
 * Without a WebView, the optional chain makes this do nothing.
 */
const sendShownMessage = () =>
  act(async () => getWebViewProps()?.onMessage({ nativeEvent: { data: 'tarnvik: shown' } }));

test('an HTML contract is shown exactly as it was downloaded, and can be signed once it is displayed', async () => {
  let requestCount = 0;
  const contractUrl = await openContract((_, reply) => {
    reply.setHeader('Content-Type', 'text/html');
    // 合同 in the encoding that older pages use.
    reply.end(Buffer.concat([Buffer.from('<meta charset="gb2312"><p>'), Buffer.from('bacfcdac', 'hex')]));
    requestCount++;
  });
  expect(getWebViewProps()?.source).toEqual({
    html: expect.stringContaining('<p>合同'),
    baseUrl: new URL(contractUrl).href,
  });
  expect(isSignButtonDisabled()).toBe(true);
  // Phones differ in how they encode URLs. The contract must load even if the phone reports its URL in another
  // encoding.
  const encodedUrl = encodeURI(contractUrl).replace('|', '%7C');
  // A URL parser keeps the `|` of the query, while `encodedUrl` contains `%7C`, so comparing the
  // two as plain strings would fail.
  expect(getWebViewProps()?.onShouldStartLoadWithRequest({ url: encodedUrl, isTopFrame: true })).toBe(true);
  await sendShownMessage();
  expect([isSignButtonDisabled(), requestCount]).toEqual([false, 1]);
});

test('an HTML contract that redirects before it is displayed cannot be signed', async () => {
  jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  await openContract((_, reply) =>
    reply.setHeader('Content-Type', 'text/html').end('<script>location = "/login"</script>'),
  );
  // Moving to another URL has to cancel signing for good: the message sent next is the one that
  // enables the button in the test above.
  await act(async () => getWebViewProps()?.onShouldStartLoadWithRequest({ url: 'http://127.0.0.1/login' }));
  await sendShownMessage();
  expect(isSignButtonDisabled()).toBe(true);
});

const htmlHeaders = { 'Content-Type': 'text/html' };
// The login page arrives with status 200 after a redirect, the error page is HTML with status 403,
// and the XML has status 200 but is not HTML.
test.each<[string, RequestListener]>([
  [
    'a login page',
    ({ url }, reply) =>
      url === '/login'
        ? reply.writeHead(200, htmlHeaders).end('<p>登录')
        : reply.writeHead(302, { Location: '/login' }).end(),
  ],
  ['an error page', (_, reply) => reply.writeHead(403, htmlHeaders).end('<p>无权限')],
  ['an XML file', (_, reply) => reply.end('<xml/>')],
])(
  "if the contract's URL leads to %s, the app does not show it, and nothing can be signed",
  async (_, handleRequest) => {
    await openContract(handleRequest);
    expect([getWebViewProps(), isSignButtonDisabled()]).toEqual([undefined, true]);
  },
);
