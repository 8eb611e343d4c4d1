import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { type GestureResponderEvent, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { capture, useNoSwipeBack } from '@/app/host';
import { Path, Svg } from '@/images/svg';

export type SignatureHandle = {
  /** Saves the signature as a picture and returns its path, or undefined if the field is empty. */
  save(): Promise<string | undefined>;
  clear(): void;
};

type SignatureCaptureProps = {
  ref?: Ref<SignatureHandle>;
  /** Called when the user starts the first stroke. */
  onBegin?: () => unknown;
  style?: StyleProp<ViewStyle>;
};

/** A field that the user signs with a finger. */
export function SignatureCapture({ ref, onBegin, style }: SignatureCaptureProps) {
  const [strokes, setStrokes] = useState<string[]>([]);
  const canvasRef = useRef<View>(null);
  // A stroke that begins at the edge of the screen must not trigger the back gesture.
  useNoSwipeBack();
  useImperativeHandle(ref, () => ({
    save: async () => (strokes.length ? capture(canvasRef, { format: 'png' }) : undefined),
    clear: () => setStrokes([]),
  }));

  const pointOf = ({ nativeEvent: { locationX, locationY } }: GestureResponderEvent) =>
    `${locationX.toFixed(1)},${locationY.toFixed(1)}`;
  function startStroke(event: GestureResponderEvent) {
    if (!strokes.length) onBegin?.();
    // Begin with a line from the point to itself, so that a short touch draws a dot.
    setStrokes([...strokes, `M${pointOf(event)}L${pointOf(event)}`]);
  }
  const extendStroke = (event: GestureResponderEvent) =>
    setStrokes((previous) => [
      ...previous.slice(0, -1),
      `${previous.at(-1) ?? `M${pointOf(event)}`}L${pointOf(event)}`,
    ]);

  return (
    <View
      ref={canvasRef}
      collapsable={false}
      accessibilityLabel="签名区"
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={startStroke}
      onResponderMove={extendStroke}
      style={[styles.canvas, style]}
    >
      {/* `pointerEvents="none"`, because touch positions must be relative to the field, not to a stroke. */}
      <View pointerEvents="none" style={StyleSheet.absoluteFill}>
        <Svg width="100%" height="100%">
          {strokes.map((stroke, i) => (
            <Path key={i} d={stroke} stroke="#111111" strokeWidth={4} strokeLinecap="round" fill="none" />
          ))}
        </Svg>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Without `touchAction`, browsers would move or zoom the page when a second finger touches the field.
  canvas: { flex: 1, backgroundColor: '#fff', touchAction: 'none' } as ViewStyle,
});
