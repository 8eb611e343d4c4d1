import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { type GestureResponderEvent, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { capture, useNoSwipeBack } from '@/app/host';
import { Path, Svg } from '@/images/svg';

export type SignatureHandle = {
  /** The path of a picture of what was written, or nothing when nothing was. */
  save(): Promise<string | undefined>;
  clear(): void;
};

type SignatureCaptureProps = {
  ref?: Ref<SignatureHandle>;
  /** The first stroke is being written. */
  onBegin?: () => unknown;
  style?: StyleProp<ViewStyle>;
};

/** A field to sign in with a finger. */
export function SignatureCapture({ ref, onBegin, style }: SignatureCaptureProps) {
  const [strokes, setStrokes] = useState<string[]>([]);
  const paper = useRef<View>(null);
  // A stroke may begin at the phone's edge.
  useNoSwipeBack();
  useImperativeHandle(ref, () => ({
    save: async () => (strokes.length ? capture(paper, { format: 'png' }) : undefined),
    clear: () => setStrokes([]),
  }));

  const at = ({ nativeEvent: { locationX, locationY } }: GestureResponderEvent) =>
    `${locationX.toFixed(1)},${locationY.toFixed(1)}`;
  function begin(event: GestureResponderEvent) {
    if (!strokes.length) onBegin?.();
    // A line to itself makes a dot of a mere touch.
    setStrokes([...strokes, `M${at(event)}L${at(event)}`]);
  }
  const draw = (event: GestureResponderEvent) =>
    setStrokes((all) => [...all.slice(0, -1), `${all.at(-1) ?? `M${at(event)}`}L${at(event)}`]);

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
      {/* Touches count from the field's corner, not from that of a stroke. */}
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
  // Browsers would move or zoom the page below a second finger.
  paper: { flex: 1, backgroundColor: '#fff', touchAction: 'none' } as ViewStyle,
});
