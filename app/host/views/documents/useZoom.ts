import { type RefObject, useEffect, useState } from 'react';
import { flushSync } from 'react-dom';

const largest = 4;
const doubleTap = 300;

const apart = ([one, other]: TouchList | Touch[]) =>
  Math.hypot(one.clientX - other.clientX, one.clientY - other.clientY);

/**
 * Lets the user zoom the content of a scrolling frame with two fingers or a double tap. The point under the fingers
 * stays in place.
 */
export function useZoom(frame: RefObject<HTMLDivElement | null>) {
  const [room, setRoom] = useState(0);
  const [scale, setScale] = useState(1);

  useEffect(() => {
    const element = frame.current;
    if (!element) return;
    const resize = new ResizeObserver(() => setRoom(element.clientWidth));
    resize.observe(element);

    let current = 1;
    let pinch: { distance: number; scale: number } | undefined;
    let lastTap = 0;

    function zoomTo(wanted: number, x: number, y: number) {
      if (!element) return;
      const next = Math.min(largest, Math.max(1, wanted));
      const growth = next / current;
      const { left, top } = element.getBoundingClientRect();
      const [across, down] = [x - left, y - top];
      const [scrolledX, scrolledY] = [element.scrollLeft, element.scrollTop];
      current = next;
      // The pages must be larger before the frame can scroll that far.
      flushSync(() => setScale(next));
      element.scrollLeft = (scrolledX + across) * growth - across;
      element.scrollTop = (scrolledY + down) * growth - down;
    }

    const start = ({ touches }: TouchEvent) => {
      pinch = touches.length === 2 ? { distance: apart(touches), scale: current } : undefined;
    };
    const move = (event: TouchEvent) => {
      if (!pinch || event.touches.length !== 2) return;
      event.preventDefault();
      const [one, other] = event.touches;
      const wanted = (pinch.scale * apart(event.touches)) / pinch.distance;
      zoomTo(wanted, (one.clientX + other.clientX) / 2, (one.clientY + other.clientY) / 2);
    };
    const tap = ({ clientX, clientY, timeStamp }: MouseEvent) => {
      const isSecond = timeStamp - lastTap < doubleTap;
      lastTap = isSecond ? 0 : timeStamp;
      if (isSecond) zoomTo(current > 1 ? 1 : 2.5, clientX, clientY);
    };
    element.addEventListener('touchstart', start, { passive: true });
    element.addEventListener('touchmove', move, { passive: false });
    element.addEventListener('click', tap);
    return () => {
      resize.disconnect();
      element.removeEventListener('touchstart', start);
      element.removeEventListener('touchmove', move);
      element.removeEventListener('click', tap);
    };
  }, [frame]);

  return { width: room * scale };
}
