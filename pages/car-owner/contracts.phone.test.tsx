import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';

import { act, render, screen, waitFor } from '@testing-library/react-native';
import { WebView } from 'react-native-webview';

import PdfPage from '@/app/host/views/documents/PdfPage';
import { atEnd } from '@/test/undo';

import { ContractDocumentView } from './parts/ContractDocumentView';

jest.mock('react-native-webview', () => ({ WebView: () => null }));

test('a contract that is a web page can be signed once it has come up, not when the phone could not open it', async () => {
  const server = createServer((_, reply) => {
    reply.setHeader('Content-Type', 'text/html;charset=UTF-8');
    reply.end('<p>合同</p>');
  });
  atEnd(() => void server.close());
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const contractUrl = `http://127.0.0.1:${(server.address() as AddressInfo).port}/HT1`;
  render(<ContractDocumentView contract={{ contractNo: 'HT1', contractUrl }} isRead={false} />);

  const pdf = await waitFor(() => screen.UNSAFE_getByType(PdfPage));
  await act(() => expect(pdf.props.readDocument(contractUrl)).rejects.toThrow());
  const end = (code?: number) =>
    act(async () =>
      screen.UNSAFE_getByType(WebView).props.onLoadEnd?.({ nativeEvent: { url: contractUrl, code } } as never),
    );
  const isOff = () => screen.getByRole('button', { name: '同意并签署' }).props.accessibilityState?.disabled;
  expect(isOff()).toBe(true);
  // Android tells of an end before it says that it was a failure.
  await end();
  await end(-2);
  expect(isOff()).toBe(true);
  await end();
  expect(isOff()).toBe(false);
});
