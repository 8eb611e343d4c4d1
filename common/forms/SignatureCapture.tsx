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
  const paper = useRef<View>(null);
  // A stroke that begins at the edge of the screen must not trigger the back gesture.
  useNoSwipeBack();
  useImperativeHandle(ref, () => ({
    save: async () => (strokes.length ? capture(paper, { format: 'png' }) : undefined),
    clear: () => setStrokes([]),
  }));

  const at = ({ nativeEvent: { locationX, locationY } }: GestureResponderEvent) =>
    `${locationX.toFixed(1)},${locationY.toFixed(1)}`;
  function begin(event: GestureResponderEvent) {
    if (!strokes.length) onBegin?.();
    // Begin with a line from the point to itself, so that a short touch draws a dot.
    setStrokes([...strokes, `M${at(event)}L${at(event)}`]);
  }
  const draw = (event: GestureResponderEvent) =>
    setStrokes((previous) => [...previous.slice(0, -1), `${previous.at(-1) ?? `M${at(event)}`}L${at(event)}`]);

  return (
    <View
      ref={paper}
      collapsable={false}
      accessibilityLabel="签名区"
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={begin}
      onResponderMove={draw}
      style={[styles.paper, style]}
    >
      {/* `pointerEvents="none"`, because touch positions must be relative to the field, not to a stroke. */}
      <View pointerEvents="none" style={StyleSheet.absoluteFill}>
        <Svg width="100%" height="100%">
          {strokes.map((line, i) => (
            <Path key={i} d={line} stroke="#111111" strokeWidth={4} strokeLinecap="round" fill="none" />
          ))}
        </Svg>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Without `touchAction`, browsers would move or zoom the page when a second finger touches the field.
  paper: { flex: 1, backgroundColor: '#fff', touchAction: 'none' } as ViewStyle,
});
