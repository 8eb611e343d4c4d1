/*
 * Draws the larger artwork: page headers, home page tiles, onboarding slides, a street and a
 * number of single pictures. The draw functions run when the module loads and return a size plus a
 * `Shapes` component; gradients are requested later, when `Shapes` renders. Callers pass extra
 * content as React nodes, placed in the coordinates of the whole drawing and painted over its
 * background. Positions are therefore tied to the stated width and height, and changing a size
 * means checking the content too.
 */
import { type ReactNode } from 'react';

import { Circle, Ellipse, fontFamily, G, Path, Rect, Text } from '../svg';

import { AppName, launchDrawing, Logo } from './logo';
import { Badge, Cloud, DocumentPage, type Drawing, Glyph, Office, palette, Truck, useGradient } from './parts';

/**
 * With no options at all, a header gets the pale blue gradient, the stronger bands and no
 * decoration.
 */
type HeaderOptions = {
  fromColor?: string;
  /**
   * The gradient is given an end opacity of 0, so this colour tints the fade and does not show at
   * full strength at the bottom.
   */
  toColor?: string;
  /** The part of the height that stays dark, for white text. */
  darkFraction?: number;
  /**
   * Painted last, above the bands, and not scaled with the header's height. Choose its coordinates
   * for a box 750 wide and as high as the header.
   */
  decoration?: ReactNode;
};

/** The background of a page's header: pale blue that fades into the page, with two bands of road across it. */
function drawHeader(
  height: number,
  { fromColor = '#BFD4FF', toColor = '#EEF4FF', darkFraction = 0, decoration }: HeaderOptions = {},
): Drawing {
  // This component is created once for each call of `drawHeader`. Calling `drawHeader` during a
  // render would make a new component type every time, and React would then remount the whole
  // drawing.
  function Shapes() {
    // `useGradient` is a hook, so it has to run inside the component and without conditions. A
    // `darkFraction` of 0.55 on a height of 560 puts the start of the fade at 308. Any value other
    // than 0 also lowers the opacity of the bands from 0.35 to 0.1.
    const { gradient, gradientFill } = useGradient(fromColor, toColor, { startOffset: darkFraction, endOpacity: 0 });
    return (
      <>
        {gradient}
        <Rect x={0} y={0} width={750} height={height} fill={gradientFill} />
        <G opacity={darkFraction ? 0.1 : 0.35}>
          <Path d={`M430 0c-20 ${height * 0.3} 150 ${height * 0.4} 320 ${height * 0.46}V0z`} fill={palette.white} />
          <Path d={`M560 0c0 ${height * 0.18} 90 ${height * 0.24} 190 ${height * 0.27}V0z`} fill={palette.white} />
        </G>
        {decoration}
      </>
    );
  }
  // The bands are relative curves that end at the right edge: 430 + 320 and 560 + 190 both give
  // 750. Only their depth follows the height, for example 0.46 × 520 = 239 for the larger one, so
  // a different width would need new curves.
  return { width: 750, height, fillsBox: true, Shapes };
}

/** A tile of the home page in a soft colour. An icon in the lower right corner shows what the tile offers. */
function drawTile(height: number, fromColor: string, toColor: string, glyph: string, glyphColor: string): Drawing {
  function Shapes() {
    const { gradient, gradientFill } = useGradient(fromColor, toColor, { isDiagonal: true });
    // Two sizes cover the tall and the small tiles. At height 304 the icon is 170 wide and starts
    // at (162, 130); at height 144 it is 104 wide and starts at (228, 36). In both cases its box
    // ends 8 units from the right edge and 4 from the lower edge. The pale circle behind it grows
    // with the same value.
    const size = height > 200 ? 170 : 104;
    return (
      <>
        {gradient}
        <Rect x={0} y={0} width={340} height={height} rx={16} fill={gradientFill} />
        <Circle cx={300} cy={height - 20} r={size * 0.68} fill={palette.white} opacity={0.35} />
        <Glyph glyph={glyph} x={332 - size} y={height - size - 4} size={size} fill={glyphColor} />
      </>
    );
  }
  return { width: 340, height, fillsBox: true, Shapes };
}

/** One of the onboarding slides: a drawing in the middle, and a slogan below it. */
function drawOnboardingSlide(heading: string, slogan: string, scene: ReactNode): Drawing {
  // The white disc and the flat shadow at y = 840 come before the scene, so the scene appears to
  // stand on that shadow. On the first slide, the truck at scale 2.7 ends at about y = 832.
  // Heading and slogan have fixed baselines below it and do not wrap, so both must fit on one
  // line.
  function Shapes() {
    // The rectangle filled with this gradient reaches 400 units past the box on all four sides:
    // 750 + 800 = 1550 and 1624 + 800 = 2424. Where the visible area has other proportions than
    // the slide, the background still covers the strips beside it.
    const { gradient, gradientFill } = useGradient('#DCE8FF', '#FFFFFF');
    return (
      <>
        {gradient}
        <Rect x={-400} y={-400} width={1550} height={2424} fill={gradientFill} />
        <Circle cx={375} cy={610} r={270} fill={palette.white} opacity={0.75} />
        <Ellipse cx={375} cy={840} rx={250} ry={18} fill={palette.pale} />
        {scene}
        <Text
          x={375}
          y={1060}
          fontSize={56}
          fontWeight="700"
          fontFamily={fontFamily}
          textAnchor="middle"
          fill={palette.navy}
        >
          {heading}
        </Text>
        <Text x={375} y={1128} fontSize={30} fontFamily={fontFamily} textAnchor="middle" fill="#7A88A8">
          {slogan}
        </Text>
      </>
    );
  }
  return { width: 750, height: 1624, fillsBox: true, Shapes };
}

/** A street with a company's office on the left. On the right is `newMember`, who is coming to join the company. */
const drawStreet = (newMember: ReactNode): Drawing => ({
  width: 670,
  height: 300,
  // The ground line lies at y = 250, and the grey buildings end there. Content passed as
  // `newMember` should end there too: the figures close their paths at 250, and the truck in
  // `joinEnterpriseDriver` reaches 120 + 84 × 1.55, about 250. It is painted last, so it may
  // overlap the buildings.
  Shapes: () => (
    <>
      <Rect x={0} y={0} width={670} height={300} rx={24} fill={palette.mist} />
      <Cloud x={60} y={48} scale={1.6} />
      <Cloud x={420} y={36} scale={1.9} />
      <Path d="M300 250V150h60v100zM372 250V116h70v134zM454 250v-76h56v76z" fill={palette.pale} />
      <Office x={110} y={92} scale={1.41} />
      <Rect x={0} y={250} width={670} height={8} fill={palette.soft} />
      {newMember}
    </>
  ),
});

/**
 * `y` is not the top of the pump, which begins 160 units higher. For `y` = 300 the icon's box runs
 * from 140 to 370, and horizontally from 500 to 730, which leaves 20 units to the right edge of a
 * header.
 */
const renderGasPump = (fill: string, y: number) => (
  <G opacity={0.35}>
    <Glyph glyph="gas-pump-fill" x={500} y={y - 160} size={230} fill={fill} />
  </G>
);

/**
 * `satisfies` checks that each entry is a `Drawing` and still keeps the exact keys in the type, so
 * a misspelt key is a type error for code that uses this table. A duotone glyph must be written as
 * a `glyph="..."` attribute: the scan in `collect.ts` accepts plain quoted strings only if they
 * end in -fill or -bold.
 */
export const scenes = {
  logo: { width: 160, height: 160, Shapes: () => <Logo scale={1.6} /> },
  launch: launchDrawing,
  loginHeader: {
    width: 360,
    height: 100,
    // The logo is 100 units wide at scale 1, so here it takes up 96 units and the name begins 20
    // units after it. `joinTitle` uses the same layout with a logo of 80 units and a gap of 18.
    Shapes: () => (
      <>
        <Logo x={0} y={2} scale={0.96} />
        <AppName x={116} y={69} size={52} />
      </>
    ),
  },

  trackOnMap: {
    width: 670,
    height: 260,
    // The route is one path drawn twice, a wide pale stroke below a narrow blue one, so both `d`
    // strings must stay identical. It runs from (70, 190) to (600, 100). The pins are placed so
    // that the lower middle of their boxes, (72, 194) and (602, 104), meets those ends.
    Shapes: () => (
      <>
        <Rect x={0} y={0} width={670} height={260} rx={16} fill={palette.mist} />
        <Path d="M0 90h670M0 180h670M160 0v260M420 0v260" stroke={palette.white} strokeWidth={10} fill="none" />
        <Path
          d="M70 190c60-120 190 10 280-60s150-90 250-30"
          stroke={palette.soft}
          strokeWidth={18}
          strokeLinecap="round"
          fill="none"
        />
        <Path
          d="M70 190c60-120 190 10 280-60s150-90 250-30"
          stroke={palette.main}
          strokeWidth={6}
          strokeLinecap="round"
          fill="none"
        />
        <Glyph glyph="map-pin-fill" x={34} y={118} size={76} fill={palette.deep} />
        <Glyph glyph="map-pin-fill" x={564} y={28} size={76} fill={palette.accent} />
        <Truck x={290} y={66} scale={0.7} />
      </>
    ),
  },

  page01: drawOnboardingSlide(
    '货源运力 一手掌握',
    '找货、找车、派单，都在这里',
    <>
      <Cloud x={180} y={420} scale={2.4} />
      <Cloud x={500} y={370} scale={1.9} />
      <Truck x={172} y={605} scale={2.7} />
      <Glyph glyph="map-pin-fill" x={320} y={420} size={130} fill={palette.accent} />
    </>,
  ),
  page02: drawOnboardingSlide(
    '运输全程 实时可见',
    '装货、在途、卸货，一路有数',
    <>
      <Path
        d="M200 800c0-130 350-60 350-200s-280-60-280-170"
        stroke={palette.soft}
        strokeWidth={26}
        strokeLinecap="round"
        fill="none"
      />
      <Path
        d="M200 800c0-130 350-60 350-200s-280-60-280-170"
        stroke={palette.white}
        strokeWidth={4}
        strokeDasharray="18 18"
        fill="none"
      />
      <Glyph glyph="map-pin-fill" x={200} y={310} size={140} fill={palette.accent} />
      <Glyph glyph="map-pin-fill" x={130} y={680} size={140} fill={palette.deep} />
      <Truck x={370} y={560} scale={1.5} />
    </>,
  ),
  page03: drawOnboardingSlide(
    '结算清楚 省心省力',
    '运费、加油、保险，一站办好',
    <>
      <DocumentPage x={250} y={390} scale={3.4} lineCount={5} />
      <Badge glyph="coins-fill" x={460} y={640} size={150} />
      <Badge glyph="shield-check-fill" x={160} y={590} size={120} fill={palette.deep} />
    </>,
  ),

  commonPersonHeaderBg: drawHeader(520),
  commonUserHeaderBg: drawHeader(400),
  commonEnterpriseYwHeaderBg: drawHeader(360, {
    decoration: (
      <G opacity={0.9}>
        <Ellipse cx={600} cy={274} rx={140} ry={8} fill={palette.soft} />
        <Office x={486} y={150} scale={1.1} />
        <Truck x={580} y={202} scale={0.86} />
      </G>
    ),
  }),
  bgDiaodu: drawHeader(184, {
    decoration: (
      <G opacity={0.9}>
        <Ellipse cx={590} cy={131} rx={120} ry={5} fill={palette.soft} />
        <Truck x={520} y={58} scale={0.9} />
      </G>
    ),
  }),
  orderHeadBg: drawHeader(178, {
    decoration: (
      <G opacity={0.9}>
        <Ellipse cx={624} cy={150} rx={96} ry={5} fill={palette.soft} />
        <Glyph glyph="clipboard-text-duotone" x={572} y={46} size={104} fill={palette.main} />
      </G>
    ),
  }),
  contractBg: drawHeader(184, {
    decoration: (
      <G opacity={0.9}>
        <Ellipse cx={612} cy={131} rx={90} ry={5} fill={palette.soft} />
        <DocumentPage x={580} y={52} scale={0.68} />
      </G>
    ),
  }),
  carBg: drawHeader(184),
  chezhu_head_bg: drawHeader(312, { fromColor: '#F7DFB8', toColor: '#FFF9EF' }),
  operationStatistics: drawHeader(184, {
    decoration: <Glyph glyph="chart-line-up-duotone" x={590} y={44} size={104} fill={palette.main} />,
  }),
  devicebg: drawHeader(184, {
    decoration: <Glyph glyph="gps-fix-duotone" x={590} y={44} size={104} fill={palette.main} />,
  }),
  bgDriverDetail: drawHeader(382, { fromColor: '#2A64F4', toColor: '#7FA6FA' }),
  goodsOwnerMain: drawHeader(176),
  statisticsBgBlue: drawHeader(360, { fromColor: '#D6E4FF', toColor: palette.white }),
  statisticsBgGreen: drawHeader(360, { fromColor: '#CFF3E4', toColor: palette.white }),
  statisticsBgOrange: drawHeader(360, { fromColor: '#FFE7CF', toColor: palette.white }),
  statisticsChartBackgroundImage: {
    width: 186,
    height: 248,
    // There is no background here, only a translucent white icon, so it needs a coloured surface
    // behind it to be visible. The icon is centred vertically: 44 + 160 / 2 is half of 248.
    Shapes: () => (
      <G opacity={0.4}>
        <Glyph glyph="chart-line-up-duotone" x={0} y={44} size={160} fill={palette.white} />
      </G>
    ),
  },
  oilMiddle: drawHeader(560, {
    fromColor: '#2A64F4',
    toColor: '#7FA6FA',
    darkFraction: 0.55,
    decoration: renderGasPump(palette.white, 300),
  }),
  whoBg: drawHeader(400, {
    fromColor: '#2A64F4',
    toColor: '#5E8CF8',
    darkFraction: 0.4,
    decoration: renderGasPump(palette.white, 240),
  }),
  qvyhBgOrange: drawHeader(764, {
    fromColor: '#FFC98A',
    toColor: '#FFF4E6',
    decoration: renderGasPump(palette.accent, 420),
  }),
  qvDefauleHeadOrange: drawHeader(764, { fromColor: '#FFC98A', toColor: '#FFF4E6' }), // sic
  qvyhBgBlue: drawHeader(603, { decoration: renderGasPump(palette.mid, 280) }),
  shellBgEnt: drawHeader(603, {
    fromColor: '#FFD98C',
    toColor: '#FFF8E6',
    decoration: renderGasPump(palette.accent, 280),
  }),
  truckSaleBg: drawHeader(654, {
    fromColor: '#2A64F4',
    toColor: '#9ABFFB',
    darkFraction: 0.62,
    decoration: (
      <>
        <Ellipse cx={560} cy={322} rx={170} ry={9} fill={palette.deep} opacity={0.3} />
        <Truck x={420} y={190} scale={1.75} bodyColor={palette.accent} cabColor={palette.white} />
      </>
    ),
  }),
  insurance_main_bg1: drawHeader(560, {
    fromColor: '#2A64F4',
    toColor: '#9ABFFB',
    darkFraction: 0.55,
    decoration: <Glyph glyph="shield-check-fill" x={480} y={140} size={250} fill={palette.white} />,
  }),
  selectEnterpriseHeaderBg: drawHeader(240, { decoration: <Office x={560} y={100} scale={1.05} /> }),
  totalBg: {
    width: 750,
    height: 520,
    fillsBox: true,
    // The bars stand on a common base at y = 300, so the third one, 84 high, begins at x = 578 and
    // y = 216. A bar's height is also its React key, so the heights in the list must differ from
    // one another.
    Shapes: () => (
      <>
        <Rect x={0} y={0} width={750} height={520} fill={palette.main} />
        <G opacity={0.1}>
          {[60, 110, 84, 150, 190].map((height, index) => (
            <Rect
              key={height}
              x={470 + index * 54}
              y={300 - height}
              width={30}
              height={height}
              rx={6}
              fill={palette.white}
            />
          ))}
          <Circle cx={60} cy={420} r={190} fill={palette.white} />
        </G>
      </>
    ),
  },
  commonMainServiceBg: {
    width: 702,
    height: 428,
    fillsBox: true,
    // The tinted curve fills the upper right corner and ends in an arc of radius 16. That has to
    // match the `rx` of the white card, or the tint would stick out past the rounded corner or
    // leave a gap.
    Shapes: () => (
      <>
        <Rect x={0} y={0} width={702} height={428} rx={16} fill={palette.white} />
        <Path d="M702 16v170c-90 0-210-60-230-186h214a16 16 0 0 1 16 16z" fill={palette.mist} opacity={0.7} />
      </>
    ),
  },
  homeOilBg: drawTile(304, '#E3EDFF', '#C4D8FF', 'gas-pump-fill', palette.main),
  // Despite their names, the home page shows insurance on the first of these two small tiles and finance on the second.
  homeJrBg: drawTile(144, '#FFF3E0', '#FFE0B3', 'shield-check-fill', palette.accent),
  homeBxBg: drawTile(144, '#E2F7F3', '#BDEBE2', 'coins-fill', '#2BB8A3'),

  ellipseTop: { width: 320, height: 320, Shapes: () => <Ring /> },
  ellipseBottom: { width: 320, height: 320, Shapes: () => <Ring /> },
  joinTitle: {
    width: 300,
    height: 100,
    Shapes: () => (
      <>
        <Logo x={0} y={10} scale={0.8} />
        <AppName x={98} y={65} size={42} />
      </>
    ),
  },
  joinEnterprise: drawStreet(
    <>
      <Circle cx={380} cy={156} r={21} fill={palette.accent} />
      <Path d="M340 250v-18a40 40 0 0 1 80 0v18z" fill={palette.accent} />
      <Circle cx={482} cy={164} r={19} fill={palette.mid} />
      <Path d="M446 250v-18a36 36 0 0 1 72 0v18z" fill={palette.mid} />
      <Badge glyph="plus-bold" x={548} y={186} size={52} fill={palette.deep} />
    </>,
  ),
  joinEnterpriseDriver: drawStreet(
    <>
      <Truck x={334} y={120} scale={1.55} />
      <Glyph glyph="map-pin-fill" x={206} y={20} size={84} fill={palette.accent} />
    </>,
  ),

  loginScanPc: {
    width: 400,
    height: 320,
    // The phone comes after the monitor because it overlaps the monitor's right edge, from x = 272
    // to 320. Its white rectangle is 4 units larger on each side than the blue one and so forms a
    // rim that separates it from the dark screen.
    Shapes: () => (
      <>
        <Ellipse cx={200} cy={150} rx={180} ry={130} fill={palette.mist} />
        <Ellipse cx={200} cy={292} rx={150} ry={10} fill={palette.pale} />
        <Rect x={60} y={60} width={260} height={170} rx={14} fill={palette.navy} />
        <Rect x={70} y={70} width={240} height={150} rx={7} fill={palette.white} />
        <Path d="M168 230h44l8 44h-60z" fill={palette.mid} />
        <Rect x={132} y={270} width={116} height={14} rx={7} fill={palette.mid} />
        <Logo x={160} y={98} scale={0.6} />
        <Rect x={150} y={176} width={80} height={14} rx={7} fill={palette.soft} />
        <Rect x={272} y={136} width={76} height={148} rx={14} fill={palette.white} />
        <Rect x={276} y={140} width={68} height={140} rx={11} fill={palette.main} />
        <Glyph glyph="scan-bold" x={284} y={172} size={52} fill={palette.white} />
        <Badge glyph="check-bold" x={318} y={236} size={46} />
      </>
    ),
  },
  scanFrame: {
    width: 524,
    height: 524,
    // Only the four corners are drawn, and the middle stays transparent. The stroke is 8 wide and
    // centred on the lines at 4 and 520, so its outer edge meets the box at 0 and 524. A line
    // nearer the edge would be cut off.
    Shapes: () => (
      <Path
        d="M4 84V24A20 20 0 0 1 24 4h60M440 4h60a20 20 0 0 1 20 20v60M520 440v60a20 20 0 0 1-20 20h-60M84 520H24a20 20 0 0 1-20-20v-60"
        stroke={palette.main}
        strokeWidth={8}
        strokeLinecap="round"
        fill="none"
      />
    ),
  },
} satisfies Record<string, Drawing>;

/**
 * A soft round glow for `ellipseTop` and `ellipseBottom`. As a function declaration it is hoisted,
 * so the table above can refer to it, and as a component of its own it can call the gradient hook.
 * The smaller translucent disc lightens the middle, which leaves the outer part looking like a
 * ring.
 */
function Ring() {
  const { gradient, gradientFill } = useGradient('#BFD4FF', '#EEF4FF', { endOpacity: 0.2 });
  return (
    <>
      {gradient}
      <Circle cx={160} cy={160} r={160} fill={gradientFill} opacity={0.6} />
      <Circle cx={160} cy={160} r={92} fill={palette.white} opacity={0.5} />
    </>
  );
}
