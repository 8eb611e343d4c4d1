/*
 * Turns pinches and double taps on a frame into the width at which the caller renders its content.
 * The listeners are attached once, so they would see only the first `scale` state. They therefore
 * share `currentScale`, and `zoomTo` updates both together.
 */
import { type RefObject, useEffect, useState } from 'react';
import { flushSync } from 'react-dom';

const maxScale = 4;
const doubleTapMs = 300;

const getDistance = ([a, b]: TouchList | Touch[]) => Math.hypot(a.clientX - b.clientX, a.clientY - b.clientY);

/**
 * Lets the user zoom the content of a scrolling frame with two fingers or a double tap. The point under the fingers
 * stays in place.
 */
export function useZoom(frameRef: RefObject<HTMLDivElement | null>) {
  const [frameWidth, setFrameWidth] = useState(0);
  const [scale, setScale] = useState(1);

  useEffect(() => {
    const element = frameRef.current;
    if (!element) return;
    // The observer also reports once when it starts, so the width is 0 only until then.
    const resizeObserver = new ResizeObserver(() => setFrameWidth(element.clientWidth));
    resizeObserver.observe(element);

    let currentScale = 1;
    let pinch: { distance: number; scale: number } | undefined;
    let lastTapTime = 0;

    function zoomTo(requestedScale: number, x: number, y: number) {
      if (!element) return;
      const newScale = Math.min(maxScale, Math.max(1, requestedScale));
      const factor = newScale / currentScale;
      const { left, top } = element.getBoundingClientRect();
      const [offsetX, offsetY] = [x - left, y - top];
      const [scrolledX, scrolledY] = [element.scrollLeft, element.scrollTop];
      currentScale = newScale;
      // The pages must be larger before the frame can scroll that far.
      flushSync(() => setScale(newScale));
      // Scrolled by 100 with the fingers 50 from the edge, doubling the scale gives (100 + 50) * 2
      // - 50 = 250: content point 150 is now at 300, still 50 from the edge.
      element.scrollLeft = (scrolledX + offsetX) * factor - offsetX;
      element.scrollTop = (scrolledY + offsetY) * factor - offsetY;
    }

    const handleTouchStart = ({ touches }: TouchEvent) => {
      pinch = touches.length === 2 ? { distance: getDistance(touches), scale: currentScale } : undefined;
    };
    const handleTouchMove = (event: TouchEvent) => {
      if (!pinch || event.touches.length !== 2) return;
      event.preventDefault();
      const [firstTouch, secondTouch] = event.touches;
      // Measured from the start of the pinch, not from the last move: from scale 1, fingers that
      // go from 100 to 150 apart request 1.5.
      const requestedScale = (pinch.scale * getDistance(event.touches)) / pinch.distance;
      zoomTo(
        requestedScale,
        (firstTouch.clientX + secondTouch.clientX) / 2,
        (firstTouch.clientY + secondTouch.clientY) / 2,
      );
    };
    const handleClick = ({ clientX, clientY, timeStamp }: MouseEvent) => {
      const isDoubleTap = timeStamp - lastTapTime < doubleTapMs;
      // After a double tap, a third quick tap starts a new pair instead of zooming again.
      lastTapTime = isDoubleTap ? 0 : timeStamp;
      if (isDoubleTap) zoomTo(currentScale > 1 ? 1 : 2.5, clientX, clientY);
    };
    element.addEventListener('touchstart', handleTouchStart, { passive: true });
    // `preventDefault` has no effect in a passive listener.
    element.addEventListener('touchmove', handleTouchMove, { passive: false });
    element.addEventListener('click', handleClick);
    return () => {
      resizeObserver.disconnect();
      element.removeEventListener('touchstart', handleTouchStart);
      element.removeEventListener('touchmove', handleTouchMove);
      element.removeEventListener('click', handleClick);
    };
  }, [frameRef]);

  return { width: frameWidth * scale };
}
