/*
 * Mounts the map and the document view, then calls the callbacks handed to their inner page
 * component, as if the page in the web view had reported. The effect is read from that component's
 * next props or from the screen.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppState } from 'react-native';

import { PdfView } from './documents/PdfView';
import PdfViewerPage from './documents/PdfViewerPage';
import MapPage from './map/MapPage';
import { MapView } from './map/MapView';

type PageProps = {
  commands: { id: number; name: string }[];
  dom: { onRenderProcessGone(): void };
  onOpen(): void;
  onDone(id: number): void;
  onDrawn(): void;
};
// In any other state, `remount` would only wait for the app to become active.
beforeEach(() => void Object.assign(AppState, { currentState: 'active' }));

const getPageProps = (type: unknown) =>
  screen.UNSAFE_getByType(type as typeof PdfViewerPage).props as unknown as PageProps;

test("if the phone kills the map's page, the new page gets all commands again", async () => {
  const createCommand = (id: number, name: string) => ({ id, name, argument: {} });
  const props = { commands: [createCommand(1, 'DRAW_LINE_AND_CAR_MOVE')], onDone: () => {} };
  const { rerender } = render(<MapView {...props} />);
  const getCommandNames = () => getPageProps(MapPage).commands.map(({ name }) => name);
  await act(async () => getPageProps(MapPage).onOpen());
  await act(async () => getPageProps(MapPage).onDone(1));
  expect(getCommandNames()).toEqual([]);

  rerender(<MapView {...props} commands={[createCommand(2, 'setCenter')]} />);
  await act(async () => getPageProps(MapPage).dom.onRenderProcessGone());
  // The new page has not opened yet, so even command 2 has to wait for its `onOpen`.
  expect(getCommandNames()).toEqual([]);
  await act(async () => getPageProps(MapPage).onOpen());
  expect(getCommandNames()).toEqual(['DRAW_LINE_AND_CAR_MOVE', 'setCenter']);
});

test('does not reopen a document endlessly if it is too much for the phone', async () => {
  render(<PdfView url="https://platform.test/a.pdf" />);
  const openPage = () => act(async () => getPageProps(PdfViewerPage).onOpen());
  await openPage();
  await act(async () => getPageProps(PdfViewerPage).onDrawn());
  // The page opens again and again without another `onDrawn`, until the view shows the retry text
  // instead.
  for (let count = 0; count < 4; count++) await openPage();
  fireEvent.press(screen.getByText('手机内存不足，文件打不开，点击重试'));
  // `getPageProps` throws if no page is mounted, so this proves that the tap brought it back.
  await openPage();
});
