/*
 * Draws sample photos for truck pictures, placeholders for absent photos and two wide backgrounds.
 * The samples share a frame and caption around content that the caller supplies, while the
 * placeholders place their parts from the requested size and scale. As elsewhere in this folder,
 * `Shapes` paints in source order.
 */
import { type ReactNode } from 'react';

import { Circle, Ellipse, fontFamily, Path, Rect, Text } from '../svg';

import { Cloud, type Drawing, Glyph, Office, palette, Truck } from './parts';

/** An example of how to photograph a truck or a part of it: in the middle, with nothing cut off. */
const drawExample = (caption: string, content: ReactNode): Drawing => ({
  width: 320,
  height: 200,
  // The content lies above the ground band, which starts at y = 146, and below the corner marks
  // and caption. Let it end near y = 152, as the wheels do in the samples, so that it seems to
  // stand on the band and stays clear of the caption.
  Shapes: () => (
    <>
      <Rect x={4} y={4} width={312} height={192} rx={12} fill={palette.mist} />
      <Rect x={4} y={146} width={312} height={50} rx={12} fill={palette.line} />
      {content}
      <Path
        d="M28 48V28h20M292 48V28h-20M28 152v20h20M292 152v20h-20"
        stroke={palette.deep}
        strokeWidth={5}
        strokeLinecap="round"
        fill="none"
      />
      <Text x={160} y={188} fontSize={20} fontFamily={fontFamily} textAnchor="middle" fill="#6B7A99">
        {caption}
      </Text>
    </>
  ),
});

/** Shown if a truck or a shop has no picture of its own. */
const drawPhotoPlaceholder = (width: number, height: number, scale: number): Drawing => ({
  width,
  height,
  fillsBox: true,
  // The truck is centred by half its size, 75 by 42 units, times `scale`. At 750 by 562 and scale
  // 2.6 it starts at (180, 171.8), and the shadow lies at its lower edge, y = 390.2. `scale` is
  // not derived from the width: the shadow is 192 × `scale` wide, so at width 240 the value 1.1
  // gives 211 and still fits.
  Shapes: () => (
    <>
      <Rect x={0} y={0} width={width} height={height} fill={palette.mist} />
      <Cloud x={width * 0.16} y={height * 0.2} scale={scale} />
      <Cloud x={width * 0.68} y={height * 0.14} scale={scale * 0.8} />
      <Ellipse cx={width / 2} cy={height / 2 + 42 * scale} rx={96 * scale} ry={6 * scale} fill={palette.pale} />
      <Truck
        x={width / 2 - 75 * scale}
        y={height / 2 - 42 * scale}
        scale={scale}
        bodyColor={palette.soft}
        cabColor={palette.pale}
      />
    </>
  ),
});

export const trade = {
  exampleTruckHead: drawExample(
    '车头正面，车牌清晰',
    <>
      <Rect x={112} y={40} width={96} height={98} rx={12} fill={palette.main} />
      <Rect x={122} y={52} width={76} height={34} rx={6} fill={palette.white} />
      <Rect x={138} y={112} width={44} height={14} rx={3} fill={palette.accent} />
      <Circle cx={126} cy={104} r={7} fill={palette.white} />
      <Circle cx={194} cy={104} r={7} fill={palette.white} />
      <Rect x={114} y={138} width={18} height={14} rx={4} fill={palette.navy} />
      <Rect x={188} y={138} width={18} height={14} rx={4} fill={palette.navy} />
    </>,
  ),
  exampleTruckBody: drawExample('车身侧面，拍全整车', <Truck x={70} y={52} scale={1.2} />),
  exampleMileage: drawExample(
    '仪表盘里程数清晰',
    <>
      <Rect x={80} y={44} width={160} height={96} rx={16} fill={palette.navy} />
      <Glyph glyph="gauge-fill" x={124} y={42} size={72} fill={palette.soft} />
      <Text x={160} y={130} fontSize={20} fontFamily={fontFamily} textAnchor="middle" fill={palette.white}>
        128600 km
      </Text>
    </>,
  ),
  defaultCar: drawPhotoPlaceholder(750, 562, 2.6),
  defaultCarMin: drawPhotoPlaceholder(240, 240, 1.1),
  MerchantTimeBack: {
    width: 702,
    height: 80,
    fillsBox: true,
    // The clock is 96 high in a band of 80, so it reaches 8 units past both the upper and the
    // lower edge.
    Shapes: () => (
      <>
        <Rect x={0} y={0} width={702} height={80} fill="#FFF3E0" />
        <Glyph glyph="clock-fill" x={596} y={-8} size={96} fill="#FFE0B3" />
      </>
    ),
  },
  serviceShopBg: {
    width: 750,
    height: 250,
    fillsBox: true,
    // The truck comes after the office because the two overlap, which puts it in front.
    Shapes: () => (
      <>
        <Rect x={0} y={0} width={750} height={250} fill={palette.main} />
        <Circle cx={640} cy={70} r={170} fill={palette.white} opacity={0.1} />
        <Cloud x={360} y={40} scale={1.6} />
        <Office x={480} y={96} scale={1} />
        <Truck x={580} y={118} scale={0.9} bodyColor={palette.accent} cabColor={palette.pale} />
      </>
    ),
  },
} satisfies Record<string, Drawing>;
