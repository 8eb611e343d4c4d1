/*
 * Draws short texts as pictures: card headings, tags, buttons, stamps and medals. Headings and
 * chips work out their width from the number of characters before anything is rendered, because a
 * `Drawing` needs its size up front. Stamps and medals have a fixed box instead, so their text
 * must be short enough to fit. The table at the end calls these functions once, when the module
 * loads.
 */
import { Circle, fontFamily, G, Path, Rect, Text } from '../svg';

import { type Drawing, Glyph, palette } from './parts';

/**
 * Counts every character as a full square, which suits Chinese text. Latin letters are usually
 * narrower, so mixed text gets spare room at the right: 'Velmor油惠' has 8 characters and counts as
 * 288 units at size 36.
 */
const widthOf = (text: string, size: number) => text.length * size;

/** The heading of a card, underlined with a short coloured stroke. */
function drawTitle(text: string, textColor = '#111111', size = 36): Drawing {
  // Four characters at size 36 give 4 × 36 + 4 = 148 units.
  const width = widthOf(text, size) + 4;
  return {
    width,
    height: 48,
    // The stroke comes first so that the letters lie over it. The baseline stays at 36 and the
    // height at 48 for any `size`, so larger text grows upwards and has only 36 units of room
    // above the baseline.
    Shapes: () => (
      <>
        <Rect x={0} y={32} width={size * 1.6} height={10} rx={5} fill={palette.soft} />
        <Text x={0} y={36} fontSize={size} fontWeight="700" fontFamily={fontFamily} fill={textColor}>
          {text}
        </Text>
      </>
    ),
  };
}

/** A large heading for dark backgrounds, without the underline that `drawTitle` draws. */
const drawHeadline = (text: string, textColor: string, size: number): Drawing => ({
  width: widthOf(text, size),
  height: size * 1.3,
  // The baseline lies one font size below the top, and the remaining 0.3 leaves room below it: at
  // size 52 the drawing is 67.6 high, with 15.6 under the baseline.
  Shapes: () => (
    <Text x={0} y={size} fontSize={size} fontWeight="700" fontFamily={fontFamily} fill={textColor}>
      {text}
    </Text>
  ),
});

type ChipOptions = {
  fill: string;
  textColor?: string;
  /**
   * The font size, from which the chip's height, padding and icon are also derived.
   */
  size?: number;
  glyph?: string;
  /**
   * Without it the border takes the colour of `fill`, so it cannot be seen but still takes up the
   * same space.
   */
  borderColor?: string;
  isPill?: boolean;
};

/** Short text in a rounded box: a tag, or a small button. */
function drawChip(
  text: string,
  { fill, textColor = palette.white, size = 22, glyph, borderColor, isPill }: ChipOptions,
): Drawing {
  const height = size * 1.7;
  // An icon moves the text right by 1.2 font sizes. At size 20 the text begins at 12 without an
  // icon and at 36 with one.
  const textX = size * 0.6 + (glyph ? size * 1.2 : 0);
  // Three characters at size 20 with an icon give 36 + 60 + 12 = 108 units, and 84 without the
  // icon.
  const width = textX + widthOf(text, size) + size * 0.6;
  return {
    width,
    height,
    // The rectangle is inset by 1 because half of its 2 unit stroke falls outside its edge and
    // would otherwise be cut off. For a pill, the radius is half the inset height, which makes the
    // ends full semicircles.
    Shapes: () => (
      <>
        <Rect
          x={1}
          y={1}
          width={width - 2}
          height={height - 2}
          rx={isPill ? height / 2 - 1 : 7}
          fill={fill}
          stroke={borderColor ?? fill}
          strokeWidth={2}
        />
        {glyph ? <Glyph glyph={glyph} x={size * 0.5} y={size * 0.33} size={size * 1.05} fill={textColor} /> : null}
        <Text x={textX} y={size * 1.21} fontSize={size} fontWeight="500" fontFamily={fontFamily} fill={textColor}>
          {text}
        </Text>
      </>
    ),
  };
}

/** A rubber stamp, slightly tilted. */
function drawStamp(text: string, color: string): Drawing {
  return {
    width: 120,
    height: 120,
    // The rings are made of two half arcs each, since a single SVG arc cannot return to its own
    // starting point. The band is filled with white to hide the rings behind the text. It is 118
    // wide, so at font size 26 it holds four Chinese characters (104) but not five (130).
    Shapes: () => (
      <G transform="rotate(-18 60 60)" opacity={0.8}>
        <Path d="M60 6a54 54 0 1 1 0 108a54 54 0 1 1 0-108z" fill="none" stroke={color} strokeWidth={4} />
        <Path d="M60 16a44 44 0 1 1 0 88a44 44 0 1 1 0-88z" fill="none" stroke={color} strokeWidth={1.5} />
        <Rect x={1} y={42} width={118} height={36} rx={4} fill={palette.white} stroke={color} strokeWidth={3} />
        <Text x={60} y={69} fontSize={26} fontWeight="700" fontFamily={fontFamily} textAnchor="middle" fill={color}>
          {text}
        </Text>
      </G>
    ),
  };
}

/** A medal for first, second or third place. */
function drawMedal(rank: string, ribbonColor: string, metalColor: string, rimColor: string): Drawing {
  return {
    width: 44,
    height: 44,
    // The rim is a full disc of radius 15 below the metal disc of radius 12, so 3 units of it
    // remain visible. The ribbons come first so that the medal covers their lower ends.
    Shapes: () => (
      <>
        <Path d="M10 2h9l6 14h-9zM34 2h-9l-6 14h9z" fill={ribbonColor} />
        <Circle cx={22} cy={27} r={15} fill={rimColor} />
        <Circle cx={22} cy={27} r={12} fill={metalColor} />
        <Text
          x={22}
          y={33}
          fontSize={17}
          fontWeight="700"
          fontFamily={fontFamily}
          textAnchor="middle"
          fill={palette.white}
        >
          {rank}
        </Text>
      </>
    ),
  };
}

/**
 * The three role switches differ only in colour. Their size is the same, 153.6 by 40.8: the text
 * begins at 43.2, takes 96, and has 14.4 of padding after it.
 */
const drawRoleSwitch = (fill: string, borderColor: string, textColor: string) =>
  drawChip('切换身份', { fill, textColor, borderColor, glyph: 'arrows-left-right-bold', size: 24, isPill: true });

/**
 * Choose an entry by its caption and colours, not by its key alone. Two stamps carry the same
 * caption, '已拒绝', one in grey and one in red, and `iconStampNoGray` reads '已完成'.
 */
export const textDrawings = {
  wdydText: drawTitle('我的运单'),
  dispatchManagerText: drawTitle('运单管理'),
  expenseAuditText: drawTitle('费用审核'),
  salesmanText: drawTitle('运输订单'),
  sourceTitle: drawTitle('货源服务'),
  qianghuo: drawTitle('抢货源'),
  sourceFabu: drawTitle('发布货源'),
  hydtText: drawTitle('货源大厅'),
  htglText: drawTitle('合同管理'),
  myCarText: drawTitle('车辆管理'),
  carServer: drawTitle('车主服务'),
  sbgfText: drawTitle('定位设备'),
  vehYytjText: drawTitle('运营统计'),
  qiangdan: drawChip('去抢单', { fill: palette.accent, size: 26, isPill: true }),
  lijifabu: drawChip('立即发布', { fill: palette.deep, size: 26, isPill: true }),
  yyText: drawTitle('用油', palette.navy, 40),
  qvyhText: drawTitle('Velmor油惠', palette.navy),
  qvyhTextNew: drawHeadline('Velmor油惠', palette.white, 52),
  bxText: drawTitle('保险', palette.navy, 36),
  jrText: drawTitle('金融', palette.navy, 36),

  iconOne: drawMedal('1', palette.main, '#F5B62E', '#FFDD8A'),
  iconTwo: drawMedal('2', palette.main, '#9FADC2', '#D3DBE7'),
  iconThree: drawMedal('3', palette.main, '#CC8A5C', '#EBC3A5'),

  qyyhAgencySourceTag: drawChip('货源', { fill: '#2A64F4' }),
  qyyhAgencyShenpiTag: drawChip('审批', { fill: '#6671E7' }),
  qyyhAgencyErrorTag: drawChip('异常', { fill: '#FF8916' }),
  iconCaveatLongGreen: drawChip('已认证', {
    fill: '#EDFFE8',
    textColor: '#069D06',
    borderColor: '#8DE380',
    glyph: 'seal-check-fill',
    size: 20,
  }),
  iconCaveatLongGray: drawChip('未认证', {
    fill: '#F5F5F5',
    textColor: '#999999',
    borderColor: '#CCCCCC',
    glyph: 'seal-check-fill',
    size: 20,
  }),
  iconAuth: drawChip('已认证', { fill: '#E8F2FF', textColor: '#2A64F4', borderColor: '#9ABFFB', size: 20 }),
  iconNoAuth: drawChip('未认证', { fill: '#F5F5F5', textColor: '#999999', borderColor: '#CCCCCC', size: 20 }),
  iconTagAgreeBlue: drawStamp('已同意', '#2A64F4'),
  iconInReviewBlue: drawStamp('审核中', '#2A64F4'),
  iconTagRejectGray: drawStamp('已拒绝', '#999999'),
  iconStampCancelGray: drawStamp('已取消', '#999999'),
  iconStampStopGray: drawStamp('已终止', '#999999'),
  iconStampNoGray: drawStamp('已完成', '#999999'),
  iconStampOut: drawStamp('围栏外', '#999999'),
  iconAdoptGreen: drawStamp('已通过', '#10B809'),
  iconStampRed: drawStamp('已拒绝', '#FF4026'),
  iconYunyingGreen: drawChip('运营', { fill: '#10B809', size: 20 }),
  iconStopyunRed: drawChip('停运', { fill: '#FF4026', size: 20 }),

  iconRoleSwitch01: drawRoleSwitch('#FFF7E8', '#FFD494', '#D2690E'),
  iconRoleSwitch02: drawRoleSwitch('#E8F2FF', '#9ABFFB', '#1A46CA'),
  iconRoleSwitch03: drawRoleSwitch('#E6F9F8', '#8FDEDB', '#08827F'),
} satisfies Record<string, Drawing>;
