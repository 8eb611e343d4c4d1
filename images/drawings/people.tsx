import { Circle, Ellipse, Path, Rect } from '../svg';

import { type Drawing, Glyph, palette, Positioned, Truck } from './parts';

const skin = '#FFD9BC';
const hair = '#3B4A6B';

type Look = {
  back: string;
  shirt: string;
  cap?: string;
  tie?: boolean;
  headset?: boolean;
  collar?: string;
  sign?: string;
};

/** A person in a disc. A cap, a headset, a tie or a badge shows the role. */
function person({ back, shirt, cap, tie, headset, collar = palette.paper, sign }: Look): Drawing {
  return {
    width: 128,
    height: 128,
    Shapes: () => (
      <>
        <Circle cx={64} cy={64} r={64} fill={back} />
        <Path d="M20.700 111.1a44 36 0 0 1 86.6 0A64 64 0 0 1 20.7 111.1z" fill={shirt} />
        <Path d="M53 68h22v14a11 11 0 0 1-22 0z" fill="#F5C4A1" />
        <Path d="M50 80l14 14 14-14 5 4-12 18-7-8-7 8-12-18z" fill={collar} />
        {tie ? <Path d="M60 93h8l-2 6 5 20-7 8-7-8 5-20z" fill={palette.accent} /> : null}
        <Ellipse cx={64} cy={50} rx={21} ry={24} fill={skin} />
        {cap ? (
          <>
            <Path d="M40 42a24 22 0 0 1 48 0z" fill={cap} />
            <Path d="M38 42h54a5 5 0 0 1 0 7c-18-4-36-4-54 0a3.500 3.5 0 0 1 0-7z" fill={hair} />
          </>
        ) : (
          <Path d="M41 50c-4-22 8-31 23-31s28 9 23 31c-2-9-6-14-9-16-9 5-22 5-28 1-4 3-7 7-9 15z" fill={hair} />
        )}
        {headset ? (
          <>
            <Path d="M40 52a24 26 0 0 1 48 0" stroke={palette.deep} strokeWidth={5} fill="none" />
            <Rect x={35} y={47} width={10} height={17} rx={5} fill={palette.deep} />
            <Rect x={83} y={47} width={10} height={17} rx={5} fill={palette.deep} />
            <Path d="M88 62c0 9-7 12-16 12" stroke={palette.deep} strokeWidth={4} strokeLinecap="round" fill="none" />
          </>
        ) : null}
        {sign ? (
          <>
            <Circle cx={104} cy={102} r={22} fill={palette.paper} />
            <Circle cx={104} cy={102} r={19} fill={palette.accent} />
            <Glyph glyph={sign} x={92} y={90} size={24} fill={palette.paper} />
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
  avatarDriver: person({ back: palette.pale, shirt: palette.main, cap: palette.deep }),
  iconDefaultDriver: person({ back: palette.pale, shirt: palette.mid, cap: palette.deep }),
  avatarDriverYellow: person({ back: '#FFF3D6', shirt: '#F2A33A', cap: '#D98416' }),
  avatarCarOwner: person({ back: '#FFF0DC', shirt: palette.night, sign: 'key-fill' }),
  avatarCarManager: person({ back: '#E3F6EA', shirt: '#35B36A', cap: '#24965A', sign: 'truck-fill' }),
  avatarSlice: person({ back: '#ECEBFD', shirt: '#6671E7', tie: true }),
  avatarSupplySharing: person({ back: '#FFF0DC', shirt: palette.accent, collar: '#FFF7E8', sign: 'package-fill' }),
  avatarDispatcher: person({ back: palette.pale, shirt: '#5C7CC9', headset: true }),
  avatarCar: {
    width: 128,
    height: 128,
    Shapes: () => (
      <>
        <Rect x={0} y={0} width={128} height={128} rx={16} fill={palette.mist} />
        <Positioned x={14} y={36} scale={0.67}>
          <Truck />
        </Positioned>
      </>
    ),
  },
} satisfies Record<string, Drawing>;
