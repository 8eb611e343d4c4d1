import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type Animated, StyleSheet, Text } from 'react-native';

import { PagedList } from './PagedList';

jest.unmock('react-native/Libraries/Components/ScrollView/ScrollView');
// Without this mock, React Native would assume that the views in this test belong to its legacy renderer.
jest.mock('react-native/Libraries/ReactNative/ReactFabricPublicInstance/ReactFabricPublicInstanceUtils', () => ({
  isPublicInstance: () => true,
}));

type Follow = (list: unknown, event: string, to: [{ nativeEvent: { contentOffset: { y: Animated.Value } } }]) => object;

test('the pinned bar reacts to taps where it is shown, even after the list shrinks and jumps back to the top', () => {
  jest.useFakeTimers();
  const { default: toolkit } = jest.requireActual<{ default: { attachNativeEvent: Follow } }>(
    'react-native/Libraries/Animated/AnimatedImplementation',
  );
  let offset!: Animated.Value;
  jest.spyOn(toolkit, 'attachNativeEvent').mockImplementation((_list, _event, [{ nativeEvent }]) => {
    offset = nativeEvent.contentOffset.y;
    return { detach() {} };
  });
  render(
    <PagedList
      rows={['1月', '2月']}
      keyOf={(month) => month}
      renderRow={(month) => <Text>{month}</Text>}
      header={<Text>总览</Text>}
      pinned={<Text>全部状态</Text>}
    />,
  );
  let bar = screen.getByText('全部状态');
  const moved = () => StyleSheet.flatten(bar.props.style)?.transform;
  while (!moved()) bar = bar.parent!;
  const barAt = (y: number) => fireEvent(bar, 'layout', { nativeEvent: { layout: { y, height: 40 } } });
  const scrollTo = (y: number) =>
    act(() => {
      offset.setValue(y);
      jest.advanceTimersByTime(100);
    });
  barAt(120);
  scrollTo(500);
  expect(moved()).toEqual([{ translateY: 380 }]);
  barAt(200); // the header above it has grown
  expect(moved()).toEqual([{ translateY: 300 }]);
  scrollTo(0);
  expect(moved()).toEqual([{ translateY: 0 }]);
});
