import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { screenWidth } from '@/app/theme';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';
import { AppModal } from '../overlays/AppModal';

type Box = { x: number; y: number; width: number; height: number };

type QVToolTipProps = {
  width?: number;
  /** For a menu, pass a function. It receives `closeAndRun`, which closes the bubble and then runs an action. */
  content: ReactNode | ((closeAndRun: (action: () => unknown) => void) => ReactNode);
  /** The label of the button for screen readers. */
  label?: string;
  /** Style of the box around the element that opens the bubble. */
  toggleWrapperProps?: StyleProp<ViewStyle>;
  /** The element that opens the bubble, such as a question mark. */
  children: ReactNode;
};

const margin = 12;
const measure = (view: View | null) =>
  new Promise<Box>((resolve) =>
    view ? view.measureInWindow((x, y, width, height) => resolve({ x, y, width, height })) : undefined,
  );

/**
 * Shows an explanation or a menu in a bubble that opens when the user taps `children`. A tap outside the bubble closes
 * it.
 */
export function QVToolTip({ width = 220, content, label = '说明', toggleWrapperProps, children }: QVToolTipProps) {
  const triggerRef = useRef<View>(null);
  const layerRef = useRef<View>(null);
  const [triggerBox, setTriggerBox] = useState<Box | null>(null);
  const [layerBox, setLayerBox] = useState<Box | null>(null);

  function close() {
    setTriggerBox(null);
    setLayerBox(null);
  }
  // The bubble closes before the selected action runs: the action may open a page, and the bubble would otherwise stay
  // open on the covered page.
  const pendingActionRef = useRef<() => unknown>(undefined);
  useEffect(() => {
    if (triggerBox) return;
    const action = pendingActionRef.current;
    pendingActionRef.current = undefined;
    action?.();
  }, [triggerBox]);
  function closeAndRun(action: () => unknown) {
    pendingActionRef.current = action;
    close();
  }
  const triggerCenter = triggerBox && layerBox ? triggerBox.x - layerBox.x + triggerBox.width / 2 : 0;
  const left = Math.max(margin, Math.min(triggerCenter - width / 2, (layerBox?.width ?? screenWidth) - width - margin));
  const triggerBottom = triggerBox && layerBox ? triggerBox.y - layerBox.y + triggerBox.height : 0;
  // The bubble is below the tapped element, unless the element is near the bottom of the screen.
  const isBelow = !layerBox || triggerBottom < layerBox.height * 0.75;
  const position = isBelow
    ? { top: triggerBottom + 8 }
    : { bottom: (layerBox?.height ?? 0) - triggerBottom + (triggerBox?.height ?? 0) + 8 };

  return (
    <View ref={triggerRef} collapsable={false} style={toggleWrapperProps}>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel={label}
        hitSlop={12}
        onPress={async () => setTriggerBox(await measure(triggerRef.current))}
      >
        {children}
      </Touchable>
      {triggerBox ? (
        <AppModal onRequestClose={close}>
          <Pressable
            ref={layerRef}
            accessibilityLabel="关闭"
            onLayout={async () => setLayerBox(await measure(layerRef.current))}
            onPress={close}
            style={StyleSheet.absoluteFill}
          >
            <View style={[styles.bubble, { left, width }, position, !layerBox && styles.invisible]}>
              <View style={[styles.arrow, isBelow ? styles.up : styles.down, { left: triggerCenter - left - 5 }]} />
              {typeof content === 'string' ? (
                <Text style={styles.text}>{content}</Text>
              ) : typeof content === 'function' ? (
                content(closeAndRun)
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

const bubbleColor = 'rgba(20,24,33,0.92)';
const styles = StyleSheet.create({
  bubble: {
    position: 'absolute',
    paddingHorizontal: 12,
    paddingVertical: 10,
    borderRadius: 8,
    backgroundColor: bubbleColor,
  },
  invisible: { opacity: 0 },
  arrow: {
    position: 'absolute',
    width: 0,
    height: 0,
    borderLeftWidth: 5,
    borderRightWidth: 5,
    borderColor: 'transparent',
  },
  up: { top: -5, borderBottomWidth: 5, borderBottomColor: bubbleColor },
  down: { bottom: -5, borderTopWidth: 5, borderTopColor: bubbleColor },
  text: { fontSize: 13, lineHeight: 20, color: '#fff' },
});
