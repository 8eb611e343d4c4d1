import { useEffect, useRef, useState } from 'react';
import { Animated, Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

import { Spinner } from '../loading/Loading';
import { PictureMessage } from '../messages/PictureMessage';

type ZoomablePictureProps = {
  uri: string;
  width: number;
  isCurrent: boolean;
  /** Whether the picture may start to load. The visible picture loads first, because the connection may be poor. */
  canLoad: boolean;
  /** Called when the picture has loaded or failed to load. */
  onLoadEnd: () => void;
  onTap: () => void;
  /**
   * Called with `true` while the picture is zoomed or touched with two fingers: dragging then moves the picture instead
   * of switching to the next one.
   */
  onSwipeBlockedChange: (blocksSwipe: boolean) => void;
};

const maxScale = 4;
/** How far a finger may move during a tap, in points. */
const maxTapDistance = 12;
// Android kills an app that renders a 26-megapixel picture. Three times the size of the screen is enough for zooming.
// React Native's types lack `resizeMultiplier`.
const resizeProps = { resizeMethod: 'resize', resizeMultiplier: 3 } as const;
const clamp = (value: number, limit: number) => Math.min(limit, Math.max(-limit, value));

/** Stores the zoom and the position of the picture. It can only be moved as far as it extends beyond the screen. */
function useZoomTransform(width: number, height: number) {
  const [animatedValues] = useState(() => ({
    scale: new Animated.Value(1),
    translateX: new Animated.Value(0),
    translateY: new Animated.Value(0),
  }));
  const transformRef = useRef({ scale: 1, x: 0, y: 0 });

  function setTransform(scale: number, x: number, y: number) {
    const [maxX, maxY] = [(width * (scale - 1)) / 2, (height * (scale - 1)) / 2];
    transformRef.current = { scale, x: clamp(x, Math.max(0, maxX)), y: clamp(y, Math.max(0, maxY)) };
    animatedValues.scale.setValue(scale);
    animatedValues.translateX.setValue(transformRef.current.x);
    animatedValues.translateY.setValue(transformRef.current.y);
  }
  return { animatedValues, transformRef, setTransform };
}

/** One picture of a `PictureGallery`: pinch or double-tap to zoom, drag to move, tap to close. */
export function ZoomablePicture({
  uri,
  width,
  isCurrent,
  canLoad,
  onLoadEnd,
  onTap,
  onSwipeBlockedChange,
}: ZoomablePictureProps) {
  const { height } = useWindowDimensions();
  const { animatedValues, transformRef, setTransform } = useZoomTransform(width, height);
  const isMultiTouchRef = useRef(false);
  const [isZoomed, setIsZoomed] = useState(false);
  const [hasStartedLoading, setHasStartedLoading] = useState(canLoad);
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  // Loading is not interrupted if `canLoad` becomes false.
  if (canLoad && !hasStartedLoading) setHasStartedLoading(true);

  function finish(result: 'loaded' | 'failed') {
    setState(result);
    onLoadEnd();
  }

  function finishZoom(scale: number) {
    const finalScale = scale < 1.05 ? 1 : Math.min(scale, maxScale);
    setTransform(finalScale, transformRef.current.x, transformRef.current.y);
    setIsZoomed(finalScale > 1);
  }
  useEffect(() => {
    if (!isCurrent) {
      setTransform(1, 0, 0);
      setIsZoomed(false);
    }
    // Only `isCurrent` matters: the picture is reset to its normal size when the user switches to another one.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [isCurrent]);

  const reportZoom = () => onSwipeBlockedChange(transformRef.current.scale > 1);
  const pinchGesture = Gesture.Pinch()
    .onChange(({ scaleChange }) =>
      setTransform(transformRef.current.scale * scaleChange, transformRef.current.x, transformRef.current.y),
    )
    // Report this at once, because Android passes the touches to the row of pictures as soon as one of the fingers has
    // moved sideways.
    .onTouchesDown(({ numberOfTouches }) => {
      isMultiTouchRef.current = numberOfTouches > 1;
      if (isMultiTouchRef.current) onSwipeBlockedChange(true);
    })
    .onEnd(() => finishZoom(transformRef.current.scale))
    .onFinalize(reportZoom)
    // An iPhone does not report the end of a two-finger touch if the fingers have not moved.
    .onTouchesUp(({ numberOfTouches }) => void (numberOfTouches || reportZoom()))
    .onTouchesCancelled(reportZoom);
  const dragGesture = Gesture.Pan()
    .enabled(isZoomed)
    .onChange(({ changeX, changeY }) =>
      setTransform(transformRef.current.scale, transformRef.current.x + changeX, transformRef.current.y + changeY),
    );
  // A quick swipe is not a tap.
  const doubleTapGesture = Gesture.Tap()
    .numberOfTaps(2)
    .maxDistance(maxTapDistance)
    .onEnd((_, success) => {
      if (!success) return;
      finishZoom(transformRef.current.scale > 1 ? 1 : 2.5);
      onSwipeBlockedChange(transformRef.current.scale > 1);
    });
  const singleTapGesture = Gesture.Tap()
    .maxDistance(maxTapDistance)
    .onEnd((_, success) => success && !isMultiTouchRef.current && onTap());
  const gesture = Gesture.Simultaneous(
    pinchGesture,
    dragGesture,
    Gesture.Exclusive(doubleTapGesture, singleTapGesture),
  );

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
                transform: [
                  { translateX: animatedValues.translateX },
                  { translateY: animatedValues.translateY },
                  { scale: animatedValues.scale },
                ],
              },
            ]}
          >
            {hasStartedLoading ? (
              <Image
                source={{ uri }}
                resizeMode="contain"
                {...resizeProps}
                onLoad={() => finish('loaded')}
                onError={() => finish('failed')}
                style={styles.picture}
              />
            ) : null}
          </Animated.View>
        )}
        {state === 'loading' ? (
          <View style={styles.spinner}>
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
  spinner: { ...StyleSheet.absoluteFill, pointerEvents: 'none', alignItems: 'center', justifyContent: 'center' },
});
