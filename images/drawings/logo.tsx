import { fontFamily, Path, Rect, Text } from '../svg';

import { type Drawing, palette, PositionedGroup, useGradient } from './parts';

/** The app's logo, 100 by 100: a road to the horizon that forms a T. */
export function Logo({ x = 0, y = 0, scale = 1 }: { x?: number; y?: number; scale?: number }) {
  const { gradient, gradientFill } = useGradient(palette.main, '#1A4FDB');
  return (
    <PositionedGroup x={x} y={y} scale={scale}>
      {gradient}
      <Rect x={0} y={0} width={100} height={100} rx={24} fill={gradientFill} />
      <Rect x={20} y={24} width={60} height={11} rx={5.5} fill={palette.white} />
      <Path d="M45 40h10l11 34a3 3 0 0 1-3 4H37a3 3 0 0 1-3-4z" fill={palette.white} />
      <Path d="M50 45v6M50 57v7M50 70v8" stroke={palette.deep} strokeWidth={3.5} />
    </PositionedGroup>
  );
}

export function AppName({ x, y, size, centered }: { x: number; y: number; size: number; centered?: boolean }) {
  return (
    <Text
      x={x}
      y={y}
      fontSize={size}
      fontWeight="700"
      fontFamily={fontFamily}
      textAnchor={centered ? 'middle' : 'start'}
      fill={palette.navy}
    >
      Tarnvik
    </Text>
  );
}

/**
 * The picture on the launch page. In a browser, `public/index.html` shows the same picture until the app has loaded.
 */
export const launchDrawing: Drawing = {
  width: 750,
  height: 1624,
  Shapes: () => (
    <>
      <Logo x={287} y={560} scale={1.76} />
      <AppName x={375} y={826} size={60} centered />
    </>
  ),
};
