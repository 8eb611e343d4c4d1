/*
 * Drives `PictureGallery` by hand: the tests fire layout, scroll and load events at the mounted
 * views, or call the pinch handlers, and then check which pages are mounted, which images are
 * requested and what the counter shows. Mounting and requesting are checked apart, because a page
 * near the visible one may be mounted long before its image is allowed to load.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { FlatList, Image, ScrollView } from 'react-native';
import { GestureDetector, GestureHandlerRootView, type LegacyPinchGesture } from 'react-native-gesture-handler';

import { screenWidth } from '@/app/theme';

import { PictureGallery } from './PictureGallery';
import { ZoomablePicture } from './ZoomablePicture';

const urls = [1, 2, 3, 4, 5, 6].map((number) => `file:///${number}.jpg`);
/**
 * The mounted pages, including those that still have no `Image`.
 */
const getRenderedUrls = () => screen.UNSAFE_getAllByType(ZoomablePicture).map(({ props }) => props.uri as string);
/**
 * A `ZoomablePicture` mounts its `Image` only once it may load, so a URL in this list has been
 * requested.
 */
const getRequestedUrls = () =>
  screen.UNSAFE_getAllByType(Image).map(({ props }) => (props.source as { uri: string }).uri);

/** Simulates the events that report the size of the row and how far it has been scrolled. */
function scrollRowTo(x: number, width = screenWidth) {
  // The list needs both sizes before it can work out which pages belong to its window.
  const [row, height] = [screen.UNSAFE_getByType(ScrollView), 800];
  fireEvent(row, 'layout', { nativeEvent: { layout: { width, height } } });
  fireEvent(row, 'contentSizeChange', urls.length * width, height);
  const contentSize = { width: urls.length * width, height };
  const nativeEvent = { contentOffset: { x, y: 0 }, contentSize, layoutMeasurement: { width, height } };
  fireEvent(row, 'scroll', { nativeEvent, timeStamp: Date.now() });
}

test('lets the user swipe again after a two-finger touch that did not zoom', () => {
  render(<PictureGallery urls={['file:///1.jpg', 'file:///2.jpg']} initialIndex={0} onClose={() => {}} />);
  const touchAndGetScrollEnabled = (event: 'onTouchesDown' | 'onTouchesUp', numberOfTouches: number) => {
    // The pinch comes first in the composed gesture. It is looked up for each touch, because a
    // render creates new handlers.
    const [pinch] = screen
      .UNSAFE_getAllByType(GestureDetector)[0]
      .props.gesture.toGestureArray() as LegacyPinchGesture[];
    act(() => pinch.handlers[event]?.({ numberOfTouches } as never, {} as never));
    return screen.UNSAFE_getByType(FlatList).props.scrollEnabled as boolean;
  };
  // One finger must leave swiping enabled; the second blocks it before any zoom has happened.
  expect([touchAndGetScrollEnabled('onTouchesDown', 1), touchAndGetScrollEnabled('onTouchesDown', 2)]).toEqual([
    true,
    false,
  ]);
  // An iPhone does not report the end of this gesture, only that the fingers were lifted.
  expect([touchAndGetScrollEnabled('onTouchesUp', 1), touchAndGetScrollEnabled('onTouchesUp', 0)]).toEqual([
    false,
    true,
  ]);
});

test.each(['load', 'error'])('loads the visible picture first, and then the others (event: %s)', async (event) => {
  render(<PictureGallery urls={urls} initialIndex={1} onClose={() => {}} />);
  scrollRowTo(screenWidth);
  // The window of three covers the visible page and one on either side, here indexes 0 to 2.
  await waitFor(() => expect(getRenderedUrls()).toEqual(urls.slice(0, 3)));
  expect(getRequestedUrls()).toEqual([urls[1]]);

  scrollRowTo(2 * screenWidth);
  await waitFor(() => expect(getRenderedUrls()).toContain(urls[3]));
  // The previous picture continues to load.
  expect(getRequestedUrls()).toEqual([urls[1], urls[2]]);

  // The second image is `urls[2]`. A failure must release the waiting pictures too, or one broken
  // file would hold them all up.
  fireEvent(screen.UNSAFE_getAllByType(Image)[1], event);
  expect(getRequestedUrls()).toContain(urls[3]);
});

test('a picture that was already loaded does not have to wait for others', async () => {
  render(<PictureGallery urls={urls} initialIndex={0} onClose={() => {}} />);
  fireEvent(screen.UNSAFE_getByType(Image), 'load');
  scrollRowTo(screenWidth);
  await waitFor(() => expect(getRequestedUrls()).toContain(urls[1]));
  fireEvent(screen.UNSAFE_getAllByType(Image)[1], 'load');
  // Index 5 is far enough away for `urls[1]` to be unmounted, which discards its own loading
  // state.
  scrollRowTo(5 * screenWidth);
  await waitFor(() => expect(getRenderedUrls()).not.toContain(urls[1]));

  scrollRowTo(2 * screenWidth);
  await waitFor(() => expect(getRenderedUrls()).toContain(urls[1]));
  // It is now only a neighbour, but the gallery itself remembers that others may load.
  expect(getRequestedUrls()).toContain(urls[1]);
});

test('keeps showing the same picture if the width of the window changes', () => {
  render(<PictureGallery urls={urls} initialIndex={0} onClose={() => {}} />);
  scrollRowTo(screenWidth);
  const [container, width] = [screen.UNSAFE_getByType(GestureHandlerRootView), screenWidth * 2];
  // Taken before the width changes, to play the late event of the unmounted row below.
  const { onScroll } = screen.UNSAFE_getByType(ScrollView).props as { onScroll: (event: object) => void };
  // On Android, a window that is opening has no width at first.
  for (const newWidth of [0, width]) fireEvent(container, 'layout', { nativeEvent: { layout: { width: newWidth } } });

  scrollRowTo(width, width);
  const { scrollTo } = screen.UNSAFE_getByType(ScrollView).instance as ScrollView;
  expect(scrollTo).toHaveBeenLastCalledWith({ x: width, animated: false });
  // In browsers, the scroll view may still report the end of scrolling after it was unmounted, with a size of 0.
  const emptySize = { width: 0, height: 0 };
  const nativeEvent = { contentOffset: { x: 0, y: 0 }, contentSize: emptySize, layoutMeasurement: emptySize };
  act(() => onScroll({ nativeEvent, timeStamp: Date.now() }));
  // Had the empty event counted, its offset of 0 would have led to 1/6.
  expect(screen.getByText('2/6')).toBeTruthy();
  // Divided by the old width, this offset would give index 4 and thus 5/6.
  scrollRowTo(width * 2, width);
  expect(screen.getByText('3/6')).toBeTruthy();
});
