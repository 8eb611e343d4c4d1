/*
 * Builds 128 by 128 avatars as `Drawing` objects: a fixed size plus a `Shapes` component that
 * renders the SVG content later. The role avatars share one figure and pass it colours and
 * optional props, while the plain avatar and the car tile spell out their own shapes. Later shapes
 * cover earlier ones, so the order of the elements is part of the picture.
 */
import { Circle, Ellipse, Path, Rect } from '../svg';

import { type Drawing, Glyph, palette, PositionedGroup, Truck } from './parts';

const skinColor = '#FFD9BC';
const hairColor = '#3B4A6B';

type PersonOptions = {
  backgroundColor: string;
  shirtColor: string;
  /**
   * A cap replaces the full hair shape. Its brim is drawn in `hairColor`, whatever colour is given
   * here.
   */
  capColor?: string;
  hasTie?: boolean;
  hasHeadset?: boolean;
  collarColor?: string;
  /**
   * Write the name in single quotes with the ending -fill or -bold. `collect.ts` scans the source
   * text of this folder for that pattern to decide which outlines to copy.
   */
  badgeGlyph?: string;
};

/** A person in a disc. A cap, a headset, a tie or a badge shows the role. */
function drawPerson({
  backgroundColor,
  shirtColor,
  capColor,
  hasTie,
  hasHeadset,
  collarColor = palette.white,
  badgeGlyph,
}: PersonOptions): Drawing {
  return {
    width: 128,
    height: 128,
    // The shirt's lower edge is an arc of radius 64 along the rim of the disc, so the two radii
    // must change together. The headset follows the cap or hair because its band crosses the head.
    // The badge, centred on (104, 102) with radius 22, reaches x = 126 and so stays within the
    // box.
    Shapes: () => (
      <>
        <Circle cx={64} cy={64} r={64} fill={backgroundColor} />
        <Path d="M20.700 111.1a44 36 0 0 1 86.6 0A64 64 0 0 1 20.7 111.1z" fill={shirtColor} />
        <Path d="M53 68h22v14a11 11 0 0 1-22 0z" fill="#F5C4A1" />
        <Path d="M50 80l14 14 14-14 5 4-12 18-7-8-7 8-12-18z" fill={collarColor} />
        {hasTie ? <Path d="M60 93h8l-2 6 5 20-7 8-7-8 5-20z" fill={palette.accent} /> : null}
        <Ellipse cx={64} cy={50} rx={21} ry={24} fill={skinColor} />
        {capColor ? (
          <>
            <Path d="M40 42a24 22 0 0 1 48 0z" fill={capColor} />
            <Path d="M38 42h54a5 5 0 0 1 0 7c-18-4-36-4-54 0a3.500 3.5 0 0 1 0-7z" fill={hairColor} />
          </>
        ) : (
          <Path d="M41 50c-4-22 8-31 23-31s28 9 23 31c-2-9-6-14-9-16-9 5-22 5-28 1-4 3-7 7-9 15z" fill={hairColor} />
        )}
        {hasHeadset ? (
          <>
            <Path d="M40 52a24 26 0 0 1 48 0" stroke={palette.deep} strokeWidth={5} fill="none" />
            <Rect x={35} y={47} width={10} height={17} rx={5} fill={palette.deep} />
            <Rect x={83} y={47} width={10} height={17} rx={5} fill={palette.deep} />
            <Path d="M88 62c0 9-7 12-16 12" stroke={palette.deep} strokeWidth={4} strokeLinecap="round" fill="none" />
          </>
        ) : null}
        {badgeGlyph ? (
          <>
            <Circle cx={104} cy={102} r={22} fill={palette.white} />
            <Circle cx={104} cy={102} r={19} fill={palette.accent} />
            <Glyph glyph={badgeGlyph} x={92} y={90} size={24} fill={palette.white} />
          </>
        ) : null}
      </>
    ),
  };
}

export const people = {
  avatarDefault: {
    width: 128,
    height: 128,
    Shapes: () => (
      <>
        <Circle cx={64} cy={64} r={64} fill={palette.pale} />
        <Circle cx={64} cy={50} r={22} fill={palette.mid} />
        <Path d="M24 114a40 36 0 0 1 80 0 64 64 0 0 1-80 0z" fill={palette.mid} />
      </>
    ),
  },
  avatarDriver: drawPerson({ backgroundColor: palette.pale, shirtColor: palette.main, capColor: palette.deep }),
  iconDefaultDriver: drawPerson({ backgroundColor: palette.pale, shirtColor: palette.mid, capColor: palette.deep }),
  avatarDriverYellow: drawPerson({ backgroundColor: '#FFF3D6', shirtColor: '#F2A33A', capColor: '#D98416' }),
  avatarCarOwner: drawPerson({ backgroundColor: '#FFF0DC', shirtColor: palette.navy, badgeGlyph: 'key-fill' }),
  avatarCarManager: drawPerson({
    backgroundColor: '#E3F6EA',
    shirtColor: '#35B36A',
    capColor: '#24965A',
    badgeGlyph: 'truck-fill',
  }),
  avatarSlice: drawPerson({ backgroundColor: '#ECEBFD', shirtColor: '#6671E7', hasTie: true }),
  avatarSupplySharing: drawPerson({
    backgroundColor: '#FFF0DC',
    shirtColor: palette.accent,
    collarColor: '#FFF7E8',
    badgeGlyph: 'package-fill',
  }),
  avatarDispatcher: drawPerson({ backgroundColor: palette.pale, shirtColor: '#5C7CC9', hasHeadset: true }),
  avatarCar: {
    width: 128,
    height: 128,
    // The truck's drawing is about 150 by 84 units, so 14 + 75 × 0.67 and 36 + 42 × 0.67 both come
    // to about 64, the middle of the tile.
    Shapes: () => (
      <>
        <Rect x={0} y={0} width={128} height={128} rx={16} fill={palette.mist} />
        <PositionedGroup x={14} y={36} scale={0.67}>
          <Truck />
        </PositionedGroup>
      </>
    ),
  },
} satisfies Record<string, Drawing>;
