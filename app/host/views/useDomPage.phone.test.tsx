import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppState } from 'react-native';

import PdfPage from './documents/PdfPage';
import { PdfView } from './documents/PdfView';
import MapPage from './map/MapPage';
import { MapView } from './map/MapView';

type Page = {
  commands: { id: number; name: string }[];
  dom: { onRenderProcessGone(): void };
  onOpen(): void;
  onDone(id: number): void;
  onDrawn(): void;
};
beforeEach(() => void Object.assign(AppState, { currentState: 'active' }));

const page = (type: unknown) => screen.UNSAFE_getByType(type as typeof PdfPage).props as unknown as Page;

test("if the phone kills the map's page, the new page gets all commands again", async () => {
  const command = (id: number, name: string) => ({ id, name, argument: {} });
  const given = { commands: [command(1, 'DRAW_LINE_AND_CAR_MOVE')], onDone: () => {} };
  const { rerender } = render(<MapView {...given} />);
  const waiting = () => page(MapPage).commands.map(({ name }) => name);
  await act(async () => page(MapPage).onOpen());
  await act(async () => page(MapPage).onDone(1));
  expect(waiting()).toEqual([]);

  rerender(<MapView {...given} commands={[command(2, 'setCenter')]} />);
  await act(async () => page(MapPage).dom.onRenderProcessGone());
  expect(waiting()).toEqual([]);
  await act(async () => page(MapPage).onOpen());
  expect(waiting()).toEqual(['DRAW_LINE_AND_CAR_MOVE', 'setCenter']);
});

test('does not reopen a document endlessly if it is too much for the phone', async () => {
  render(<PdfView url="https://platform.test/a.pdf" />);
  const open = () => act(async () => page(PdfPage).onOpen());
  await open();
  await act(async () => page(PdfPage).onDrawn());
  for (let times = 0; times < 4; times++) await open();
  fireEvent.press(screen.getByText('手机内存不足，文件打不开，点击重试'));
  await open();
});
