/*
 * Checks that `PictureShow` blocks turning while two fingers are down and allows it again once
 * both are lifted without a zoom.
 */
import { act, render, screen } from '@testing-library/react-native';
import { FlatList } from 'react-native';
import { GestureDetector, type LegacyPinchGesture } from 'react-native-gesture-handler';

import { PictureShow } from './PictureShow';

test('pictures turn again after two fingers that have zoomed nothing, of whose end an iPhone tells nobody', () => {
  render(<PictureShow addresses={['file:///1.jpg', 'file:///2.jpg']} first={0} onClose={() => {}} />);
  const touch = (event: 'onTouchesDown' | 'onTouchesUp', numberOfTouches: number) => {
    // Looked up again for each touch, so that the handlers belong to the latest render.
    const [pinch] = screen
      .UNSAFE_getAllByType(GestureDetector)[0]
      .props.gesture.toGestureArray() as LegacyPinchGesture[];
    act(() => pinch.handlers[event]?.({ numberOfTouches } as never, {} as never));
    return screen.UNSAFE_getByType(FlatList).props.scrollEnabled as boolean;
  };
  expect([touch('onTouchesDown', 1), touch('onTouchesDown', 2)]).toEqual([true, false]);
  // With one finger still down the row stays blocked.
  expect([touch('onTouchesUp', 1), touch('onTouchesUp', 0)]).toEqual([false, true]);
});
