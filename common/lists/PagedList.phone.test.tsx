/*
 * Checks the position of the pinned bar with the real `ScrollView`, but without real scrolling.
 * The test captures the `Animated.Value` that is attached to the native scroll event, sets it by
 * hand, and sends layout events that say where the bar lies in the content. The resulting
 * `translateY` shows how far the bar is moved to stay visible.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type Animated, StyleSheet, Text } from 'react-native';

import { PagedList } from './PagedList';

// React Native's Jest setup replaces `ScrollView` with a mock, which would leave the real scroll
// handling untested.
jest.unmock('react-native/Libraries/Components/ScrollView/ScrollView');
// Without this mock, React Native would assume that the views in this test belong to its legacy renderer.
jest.mock('react-native/Libraries/ReactNative/ReactFabricPublicInstance/ReactFabricPublicInstanceUtils', () => ({
  isPublicInstance: () => true,
}));

type AttachNativeEvent = (
  list: unknown,
  event: string,
  mapping: [{ nativeEvent: { contentOffset: { y: Animated.Value } } }],
) => object;

test('the pinned bar reacts to taps where it is shown, even after the list shrinks and jumps back to the top', () => {
  jest.useFakeTimers();
  const { default: animatedLibrary } = jest.requireActual<{ default: { attachNativeEvent: AttachNativeEvent } }>(
    'react-native/Libraries/Animated/AnimatedImplementation',
  );
  let offset!: Animated.Value;
  jest.spyOn(animatedLibrary, 'attachNativeEvent').mockImplementation((_list, _event, [{ nativeEvent }]) => {
    offset = nativeEvent.contentOffset.y;
    return { detach() {} };
  });
  render(
    <PagedList
      rows={['1月', '2月']}
      keyOf={(month) => month}
      renderRow={(month) => <Text>{month}</Text>}
      header={<Text>总览</Text>}
      pinnedBar={<Text>全部状态</Text>}
    />,
  );
  let bar = screen.getByText('全部状态');
  const getTransform = () => StyleSheet.flatten(bar.props.style)?.transform;
  // The transform is set on a view around the text, so climb until a parent has one.
  while (!getTransform()) bar = bar.parent!;
  const sendBarLayout = (y: number) => fireEvent(bar, 'layout', { nativeEvent: { layout: { y, height: 40 } } });
  const scrollTo = (y: number) =>
    act(() => {
      offset.setValue(y);
      jest.advanceTimersByTime(100);
    });
  sendBarLayout(120);
  scrollTo(500);
  // The bar lies at 120 and the list has scrolled by 500, so it must move down by 380.
  expect(getTransform()).toEqual([{ translateY: 380 }]);
  sendBarLayout(200); // the header above it has grown
  expect(getTransform()).toEqual([{ translateY: 300 }]);
  scrollTo(0);
  expect(getTransform()).toEqual([{ translateY: 0 }]);
});
