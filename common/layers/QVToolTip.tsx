import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { screenWidth } from '@/app/theme';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';
import { AppModal } from '../overlays/AppModal';

type Box = { x: number; y: number; width: number; height: number };

type QVToolTipProps = {
  width?: number;
  /** For a menu, pass a function. It receives `choose`, which closes the bubble and then runs an action. */
  content: ReactNode | ((choose: (then: () => unknown) => void) => ReactNode);
  /** The label of the button for screen readers. */
  label?: string;
  /** Style of the box around the element that opens the bubble. */
  toggleWrapperProps?: StyleProp<ViewStyle>;
  /** The element that opens the bubble, such as a question mark. */
  children: ReactNode;
};

const margin = 12;
const boxOf = (view: View | null) =>
  new Promise<Box>((resolve) =>
    view ? view.measureInWindow((x, y, width, height) => resolve({ x, y, width, height })) : undefined,
  );

/**
 * Shows an explanation or a menu in a bubble that opens when the user taps `children`. A tap outside the bubble closes
 * it.
 */
export function QVToolTip({ width = 220, content, label = '说明', toggleWrapperProps, children }: QVToolTipProps) {
  const trigger = useRef<View>(null);
  const layer = useRef<View>(null);
  const [mark, setMark] = useState<Box | null>(null);
  const [origin, setOrigin] = useState<Box | null>(null);

  function close() {
    setMark(null);
    setOrigin(null);
  }
  // The bubble closes before the selected action runs: the action may open a page, and the bubble would otherwise stay
  // open on the covered page.
  const chosen = useRef<() => unknown>(undefined);
  useEffect(() => {
    if (mark) return;
    const then = chosen.current;
    chosen.current = undefined;
    then?.();
  }, [mark]);
  function choose(then: () => unknown) {
    chosen.current = then;
    close();
  }
  const middle = mark && origin ? mark.x - origin.x + mark.width / 2 : 0;
  const left = Math.max(margin, Math.min(middle - width / 2, (origin?.width ?? screenWidth) - width - margin));
  const bottom = mark && origin ? mark.y - origin.y + mark.height : 0;
  // The bubble is below the tapped element, unless the element is near the bottom of the screen.
  const isBelow = !origin || bottom < origin.height * 0.75;
  const place = isBelow ? { top: bottom + 8 } : { bottom: (origin?.height ?? 0) - bottom + (mark?.height ?? 0) + 8 };

  return (
    <View ref={trigger} collapsable={false} style={toggleWrapperProps}>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel={label}
        hitSlop={12}
        onPress={async () => setMark(await boxOf(trigger.current))}
      >
        {children}
      </Touchable>
      {mark ? (
        <AppModal onRequestClose={close}>
          <Pressable
            ref={layer}
            accessibilityLabel="关闭"
            onLayout={async () => setOrigin(await boxOf(layer.current))}
            onPress={close}
            style={StyleSheet.absoluteFill}
          >
            <View style={[styles.bubble, { left, width }, place, !origin && styles.unplaced]}>
              <View style={[styles.tip, isBelow ? styles.above : styles.below, { left: middle - left - 5 }]} />
              {typeof content === 'string' ? (
                <Text style={styles.text}>{content}</Text>
              ) : typeof content === 'function' ? (
                content(choose)
              ) : (
                content
              )}
            </View>
          </Pressable>
        </AppModal>
      ) : null}
    </View>
  );
}

const dark = 'rgba(20,24,33,0.92)';
const styles = StyleSheet.create({
  bubble: { position: 'absolute', paddingHorizontal: 12, paddingVertical: 10, borderRadius: 8, backgroundColor: dark },
  unplaced: { opacity: 0 },
  tip: {
    position: 'absolute',
    width: 0,
    height: 0,
    borderLeftWidth: 5,
    borderRightWidth: 5,
    borderColor: 'transparent',
  },
  above: { top: -5, borderBottomWidth: 5, borderBottomColor: dark },
  below: { bottom: -5, borderTopWidth: 5, borderTopColor: dark },
  text: { fontSize: 13, lineHeight: 20, color: '#fff' },
});
