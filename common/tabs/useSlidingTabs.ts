import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, type LayoutChangeEvent, Platform } from 'react-native';

import { getAnimationDuration } from '@/app/host';

/** A tab. It can have other fields, which are also passed to the handlers. */
export type TabItem = { name: string; disabled?: boolean };

export type SlidingTabsProps<Item extends TabItem> = {
  list?: readonly Item[];
  /**
   * The index of the initially selected tab. Later changes are ignored, because the component stores the selection
   * itself.
   */
  current?: number;
  /** How long the indicator takes to slide to the selected tab, in milliseconds. */
  duration?: number | string;
  /** Called for every tap on a tab. */
  onClick?: (item: Item, index: number) => unknown;
  /** Called when the user taps a tab that is not disabled. */
  onChange?: (item: Item, index: number) => unknown;
};

type TabLayout = { x: number; width: number };

export const defaultTabs: readonly TabItem[] = [{ name: '全部' }];

/** Stores which tab is selected, and slides an indicator to it. */
export function useSlidingTabs<Item extends TabItem>(
  { current = 0, duration = 200, onClick, onChange }: SlidingTabsProps<Item>,
  indicatorOffsetOf: (tabLayout: TabLayout) => number,
) {
  const [selectedIndex, setSelectedIndex] = useState(current);
  const [tabLayouts, setTabLayouts] = useState<TabLayout[]>([]);
  const [offset] = useState(() => new Animated.Value(0));
  const isIndicatorPlacedRef = useRef(false);

  const selectedLayout = tabLayouts[selectedIndex] as TabLayout | undefined;
  const targetOffset = selectedLayout && indicatorOffsetOf(selectedLayout);
  const slideDurationMs = isIndicatorPlacedRef.current ? parseInt(String(duration), 10) || 0 : 0;
  useEffect(() => {
    if (targetOffset === undefined) return;
    const timing = {
      toValue: targetOffset,
      duration: getAnimationDuration(slideDurationMs),
      easing: Easing.linear,
      useNativeDriver: Platform.OS !== 'web',
    };
    Animated.timing(offset, timing).start();
    isIndicatorPlacedRef.current = true;
    // A new duration alone must not move anything.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [targetOffset, offset]);

  return {
    selectedIndex,
    select: setSelectedIndex,
    offset,
    selectedLayout,
    createLayoutHandler:
      (index: number) =>
      ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
        setTabLayouts((previous) => Object.assign([...previous], { [index]: { x: layout.x, width: layout.width } })),
    pressTab(item: Item, index: number) {
      onClick?.(item, index);
      if (item.disabled) return;
      setSelectedIndex(index);
      onChange?.(item, index);
    },
  };
}
