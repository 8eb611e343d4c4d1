import { useEffect, useRef, useState } from 'react';
import { Animated, Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

import { Spinner } from '../loading/Loading';
import { PictureMessage } from '../messages/PictureMessage';

type ZoomablePictureProps = {
  uri: string;
  width: number;
  isShown: boolean;
  /** Whether the picture may start to load. The visible picture loads first, because the connection may be poor. */
  mayLoad: boolean;
  /** Called when the picture has loaded or failed to load. */
  onFinish: () => void;
  onTap: () => void;
  /**
   * Called with `true` while the picture is zoomed or touched with two fingers: dragging then moves the picture instead
   * of switching to the next one.
   */
  onZoom: (isZoomed: boolean) => void;
};

const most = 4;
/** How far a finger may move during a tap, in points. */
const steady = 12;
// Android kills an app that renders a 26-megapixel picture. Three times the size of the screen is enough for zooming.
// React Native's types lack `resizeMultiplier`.
const shrunk = { resizeMethod: 'resize', resizeMultiplier: 3 } as const;
const between = (value: number, edge: number) => Math.min(edge, Math.max(-edge, value));

/** Stores the zoom and the position of the picture. It can only be moved as far as it extends beyond the screen. */
function useStand(width: number, height: number) {
  const [drawn] = useState(() => ({
    scale: new Animated.Value(1),
    translateX: new Animated.Value(0),
    translateY: new Animated.Value(0),
  }));
  const now = useRef({ scale: 1, x: 0, y: 0 });

  function place(scale: number, x: number, y: number) {
    const [widest, highest] = [(width * (scale - 1)) / 2, (height * (scale - 1)) / 2];
    now.current = { scale, x: between(x, Math.max(0, widest)), y: between(y, Math.max(0, highest)) };
    drawn.scale.setValue(scale);
    drawn.translateX.setValue(now.current.x);
    drawn.translateY.setValue(now.current.y);
  }
  return { drawn, now, place };
}

/** One picture of a `PictureGallery`: pinch or double-tap to zoom, drag to move, tap to close. */
export function ZoomablePicture({ uri, width, isShown, mayLoad, onFinish, onTap, onZoom }: ZoomablePictureProps) {
  const { height } = useWindowDimensions();
  const { drawn, now, place } = useStand(width, height);
  const isPinched = useRef(false);
  const [isZoomed, setIsZoomed] = useState(false);
  const [hasBegun, setHasBegun] = useState(mayLoad);
  const [state, setState] = useState<'loading' | 'there' | 'failed'>('loading');
  // Loading is not interrupted if `mayLoad` becomes false.
  if (mayLoad && !hasBegun) setHasBegun(true);

  function finish(next: 'there' | 'failed') {
    setState(next);
    onFinish();
  }

  function settle(scale: number) {
    const rest = scale < 1.05 ? 1 : Math.min(scale, most);
    place(rest, now.current.x, now.current.y);
    setIsZoomed(rest > 1);
  }
  useEffect(() => {
    if (!isShown) {
      place(1, 0, 0);
      setIsZoomed(false);
    }
    // Only `isShown` matters: the picture is reset to its normal size when the user switches to another one.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [isShown]);

  const letGo = () => onZoom(now.current.scale > 1);
  const pinch = Gesture.Pinch()
    .onChange(({ scaleChange }) => place(now.current.scale * scaleChange, now.current.x, now.current.y))
    // Report this at once, because Android passes the touches to the row of pictures as soon as one of the fingers has
    // moved sideways.
    .onTouchesDown(({ numberOfTouches }) => {
      isPinched.current = numberOfTouches > 1;
      if (isPinched.current) onZoom(true);
    })
    .onEnd(() => settle(now.current.scale))
    .onFinalize(letGo)
    // An iPhone does not report the end of a two-finger touch if the fingers have not moved.
    .onTouchesUp(({ numberOfTouches }) => void (numberOfTouches || letGo()))
    .onTouchesCancelled(letGo);
  const drag = Gesture.Pan()
    .enabled(isZoomed)
    .onChange(({ changeX, changeY }) => place(now.current.scale, now.current.x + changeX, now.current.y + changeY));
  // A quick swipe is not a tap.
  const twice = Gesture.Tap()
    .numberOfTaps(2)
    .maxDistance(steady)
    .onEnd((_, done) => {
      if (!done) return;
      settle(now.current.scale > 1 ? 1 : 2.5);
      onZoom(now.current.scale > 1);
    });
  const once = Gesture.Tap()
    .maxDistance(steady)
    .onEnd((_, done) => done && !isPinched.current && onTap());
  const gesture = Gesture.Simultaneous(pinch, drag, Gesture.Exclusive(twice, once));

  return (
    <GestureDetector gesture={gesture} touchAction={isZoomed ? 'none' : 'pan-x'}>
      <View style={[styles.page, { width, height }]}>
        {state === 'failed' ? (
          <PictureMessage picture="pic_error" lines="图片加载失败" />
        ) : (
          <Animated.View
            style={[
              styles.picture,
              {
                transform: [{ translateX: drawn.translateX }, { translateY: drawn.translateY }, { scale: drawn.scale }],
              },
            ]}
          >
            {hasBegun ? (
              <Image
                source={{ uri }}
                resizeMode="contain"
                {...shrunk}
                onLoad={() => finish('there')}
                onError={() => finish('failed')}
                style={styles.picture}
              />
            ) : null}
          </Animated.View>
        )}
        {state === 'loading' ? (
          <View style={styles.wait}>
            <Spinner size={32} color="#fff" />
          </View>
        ) : null}
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
  wait: { ...StyleSheet.absoluteFill, pointerEvents: 'none', alignItems: 'center', justifyContent: 'center' },
});
