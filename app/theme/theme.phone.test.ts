import type * as Toolkit from 'react-native';

import type * as Theme from '.';

// Sizes are fixed when the app starts, but a phone may be folded later, and a tablet's screen may be split.
test.each([
  ['a small phone', 320, 640, 320],
  ['a phone', 412, 915, 412],
  ['a phone in landscape', 915, 412, 412],
  ['an unfolded phone', 690, 829, 360],
  ['an unfolded phone with an enlarged display size', 508, 610, 360],
  ['a tablet in landscape', 1280, 800, 360],
  ['a web view that has no size yet', 0, 0, 390],
  ['a web view that has no height yet', 390, 0, 390],
])('chooses the layout width for %s', (_, width, height, expectedWidth) => {
  jest.isolateModules(() => {
    const { Dimensions } = jest.requireActual<typeof Toolkit>('react-native');
    const scales = { scale: 2, fontScale: 1 };
    Dimensions.set({ window: { width, height, ...scales }, screen: { width: 390, height: 844, ...scales } });
    expect(jest.requireActual<typeof Theme>('.').px2dp(750)).toBe(expectedWidth);
  });
});
