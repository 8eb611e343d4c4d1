/*
 * Provides the colours and shapes from which the drawings are composed. Most shapes are drawn from
 * their own origin and handed to `PositionedGroup`, which scales and moves them into place;
 * `Backdrop` has fixed coordinates instead. `Badge` puts a `Glyph` on a disc, and `Glyph` gets its
 * path from `outlineOf`, as the icons do.
 */
import { type ReactNode, useId } from 'react';

import { outlineOf } from '../outlines';
import { Circle, Defs, Ellipse, G, LinearGradient, Path, Rect, Stop } from '../svg';

/** A drawing and its size in design pixels. With `fillsBox`, it is cropped at the edges instead of shrunk. */
export type Drawing = { width: number; height: number; fillsBox?: boolean; Shapes: () => ReactNode };

/**
 * Shared by many drawings, so a new value here recolours all that use it. `as const` keeps each
 * colour as a literal type.
 */
export const palette = {
  mist: '#EFF4FE',
  pale: '#DCE7FD',
  soft: '#B8CEFB',
  mid: '#84A9F8',
  main: '#4F84F6',
  deep: '#2A64F4',
  navy: '#2B4379',
  white: '#FFFFFF',
  line: '#D5E0F5',
  accent: '#FFA640',
} as const;

type PositionProps = { x?: number; y?: number; scale?: number; children?: ReactNode };

export function PositionedGroup({ x = 0, y = 0, scale = 1, children }: PositionProps) {
  // The scale applies first and the move second, so `x` and `y` are not scaled. With x 18 and
  // scale 0.9, a point at 9 lands at 18 + 8.1 = 26.1.
  return <G transform={`translate(${x} ${y}) scale(${scale})`}>{children}</G>;
}

/** The background of every drawing for an empty state: a pale disc, a ground line and two clouds. */
export function Backdrop({ children }: { children: ReactNode }) {
  // The children come last, so they cover the background. The coordinates fit a grid of 240 by 240
  // only.
  return (
    <>
      <Circle cx={120} cy={112} r={88} fill={palette.mist} />
      <Cloud x={18} y={58} scale={0.9} />
      <Cloud x={182} y={36} scale={0.7} />
      <Ellipse cx={120} cy={200} rx={92} ry={9} fill={palette.pale} />
      {children}
    </>
  );
}

export function Cloud(position: PositionProps) {
  return (
    <PositionedGroup {...position}>
      <Path d="M9 24a9 9 0 0 1 0-18 13 13 0 0 1 24-2 10 10 0 0 1 3 20z" fill={palette.pale} />
    </PositionedGroup>
  );
}

/** A glyph from the icon set, as part of a drawing. */
export function Glyph({
  glyph,
  x,
  y,
  size,
  fill,
}: {
  glyph: string;
  x: number;
  y: number;
  /**
   * Width and height in units of the drawing. Outlines use a grid of 256, so a size of 72 gives a
   * scale of 0.28125.
   */
  size: number;
  fill: string;
}) {
  const outline = outlineOf(glyph);
  // A pair holds the pale part first. A single outline counts as solid, and without an outline
  // nothing is drawn.
  const [paleOutline, solidOutline] = Array.isArray(outline) ? outline : [undefined, outline];
  return (
    <PositionedGroup x={x} y={y} scale={size / 256}>
      {paleOutline ? <Path d={paleOutline} fill={fill} opacity={0.2} /> : null}
      {solidOutline ? <Path d={solidOutline} fill={fill} /> : null}
    </PositionedGroup>
  );
}

/**
 * A badge that shows what to do, or what is wrong. By default, it is the only part of a drawing that has a warm colour.
 */
export function Badge({
  glyph,
  x,
  y,
  size = 52,
  fill = palette.accent,
}: {
  glyph: string;
  /**
   * The left edge of the coloured disc. The white rim reaches 4 units further on every side.
   */
  x: number;
  y: number;
  size?: number;
  fill?: string;
}) {
  // For size 52 at x 152, the centre is at 178 and the rim has a radius of 30. The glyph is 31.2
  // wide and starts at 162.4, which leaves a fifth of the size free on each side.
  const radius = size / 2;
  return (
    <>
      <Circle cx={x + radius} cy={y + radius} r={radius + 4} fill={palette.white} />
      <Circle cx={x + radius} cy={y + radius} r={radius} fill={fill} />
      <Glyph glyph={glyph} x={x + size * 0.2} y={y + size * 0.2} size={size * 0.6} fill={palette.white} />
    </>
  );
}

/** A page of a document with writing on it, 92 by 116. */
export function DocumentPage({
  lineCount = 4,
  headingColor = palette.main,
  ...position
}: PositionProps & { lineCount?: number; headingColor?: string }) {
  // Lines are 16 apart from y 42, and the last is shorter, like the end of a paragraph. Five still
  // fit into the height of 116; a sixth would start at y 122. With a count of 0, only the heading
  // is left.
  return (
    <PositionedGroup {...position}>
      <Path
        d="M8 0h58l26 26v82a8 8 0 0 1-8 8H8a8 8 0 0 1-8-8V8a8 8 0 0 1 8-8z"
        fill={palette.white}
        stroke={palette.soft}
        strokeWidth={2}
      />
      <Path d="M66 0l26 26H74a8 8 0 0 1-8-8z" fill={palette.soft} />
      <Rect x={14} y={20} width={32} height={8} rx={4} fill={headingColor} />
      {Array.from({ length: lineCount }, (_, i) => (
        <Rect
          key={i}
          x={14}
          y={42 + i * 16}
          width={i === lineCount - 1 ? 38 : 64}
          height={6}
          rx={3}
          fill={palette.line}
        />
      ))}
    </PositionedGroup>
  );
}

/** A truck seen from the side, 150 by 84, facing right. */
export function Truck({
  bodyColor = palette.main,
  cabColor = palette.mid,
  ...position
}: PositionProps & { bodyColor?: string; cabColor?: string }) {
  // The wheels come after the chassis bar, so their white rims stand out against it.
  return (
    <PositionedGroup {...position}>
      <Rect x={0} y={0} width={96} height={60} rx={7} fill={bodyColor} />
      <Path
        d="M14 14v32M30 14v32M46 14v32M62 14v32M78 14v32"
        stroke={palette.white}
        strokeOpacity={0.28}
        strokeWidth={4}
        strokeLinecap="round"
      />
      <Path d="M100 16h22a10 10 0 0 1 9 5l13 21a10 10 0 0 1 2 6v18h-46z" fill={cabColor} />
      <Path d="M110 25h11a5 5 0 0 1 4 2l9 14h-24z" fill={palette.white} />
      <Rect x={0} y={60} width={148} height={8} rx={4} fill={palette.navy} />
      {[28, 118].map((cx) => (
        <G key={cx}>
          <Circle cx={cx} cy={70} r={14} fill={palette.navy} stroke={palette.white} strokeWidth={3} />
          <Circle cx={cx} cy={70} r={5} fill={palette.soft} />
        </G>
      ))}
    </PositionedGroup>
  );
}

/** An office building with a lower wing on the right, 108 by 112. */
export function Office(position: PositionProps) {
  // The wing comes first: the main building covers its left 12 units, from x 56 to 68, so no gap
  // shows.
  return (
    <PositionedGroup {...position}>
      <Rect x={56} y={46} width={52} height={66} rx={5} fill={palette.soft} />
      <Rect x={0} y={0} width={68} height={112} rx={6} fill={palette.main} />
      {[16, 38, 60].map((y) => (
        <G key={y}>
          <Rect x={14} y={y} width={14} height={12} rx={3} fill={palette.pale} />
          <Rect x={40} y={y} width={14} height={12} rx={3} fill={palette.pale} />
        </G>
      ))}
      <Rect x={25} y={86} width={18} height={26} rx={3} fill={palette.white} />
      {[62, 80].map((y) => (
        <Rect key={y} x={78} y={y} width={18} height={8} rx={3} fill={palette.white} />
      ))}
    </PositionedGroup>
  );
}

/** An ID card, 132 by 88. */
export function IdCard({ fill = palette.main, ...position }: PositionProps & { fill?: string }) {
  return (
    <PositionedGroup {...position}>
      <Rect x={0} y={0} width={132} height={88} rx={11} fill={fill} />
      <Rect x={14} y={18} width={44} height={52} rx={7} fill={palette.pale} />
      <Circle cx={36} cy={37} r={9} fill={palette.mid} />
      <Path d="M20 66a16 16 0 0 1 32 0 4 4 0 0 1-4 4H24a4 4 0 0 1-4-4z" fill={palette.mid} />
      <Rect x={72} y={22} width={44} height={8} rx={4} fill={palette.white} />
      <Rect x={72} y={40} width={44} height={6} rx={3} fill={palette.white} opacity={0.55} />
      <Rect x={72} y={56} width={28} height={6} rx={3} fill={palette.white} opacity={0.55} />
    </PositionedGroup>
  );
}

/** A magnifying glass, 84 by 84. */
export function MagnifyingGlass(position: PositionProps) {
  // The handle comes first, so the ring covers its inner end. The lens is partly transparent and
  // lets the shapes behind it show through.
  return (
    <PositionedGroup {...position}>
      <Path d="M56 56l20 20" stroke={palette.accent} strokeWidth={13} strokeLinecap="round" />
      <Circle cx={34} cy={34} r={28} fill={palette.white} fillOpacity={0.72} stroke={palette.deep} strokeWidth={8} />
      <Path d="M19 34a15 15 0 0 1 15-15" stroke={palette.soft} strokeWidth={5} strokeLinecap="round" fill="none" />
    </PositionedGroup>
  );
}

/** A gradient from one colour to another. Render `gradient`, and use `gradientFill` as the fill of the shapes. */
export function useGradient(
  fromColor: string,
  toColor: string,
  { isDiagonal = false, startOffset = 0, endOpacity = 1 } = {},
) {
  // `url(#…)` finds a gradient by its ID in the whole page, so each use needs its own. With a
  // fixed ID, two drawings with different colours could get the same gradient.
  const id = useId();
  // The coordinates are fractions of the box of the shape that is filled, so the gradient adapts
  // to any size. It runs from top to bottom, or to the lower right corner if `isDiagonal` is set.
  const gradient = (
    <Defs>
      <LinearGradient id={id} x1="0" y1="0" x2={isDiagonal ? '1' : '0'} y2="1">
        <Stop offset={startOffset} stopColor={fromColor} />
        <Stop offset="1" stopColor={toColor} stopOpacity={endOpacity} />
      </LinearGradient>
    </Defs>
  );
  return { gradient, gradientFill: `url(#${id})` };
}
