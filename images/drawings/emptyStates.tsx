/*
 * Composes the drawings for empty states from the shared parts. `drawEmptyState` gives a drawing
 * its square grid, and `Backdrop` puts the common background behind its shapes. `empty17` and
 * `empty18` use a wider grid and lay out a similar background themselves, because the coordinates
 * of `Backdrop` are fixed. SVG paints in document order, so moving a shape up or down in a drawing
 * changes what it covers.
 */
import { Circle, Ellipse, Path, Rect } from '../svg';

import {
  Backdrop,
  Badge,
  Cloud,
  DocumentPage,
  type Drawing,
  IdCard,
  MagnifyingGlass,
  Office,
  palette,
  Truck,
} from './parts';

/**
 * Fixes the grid at 240 by 240, for which `Backdrop` is laid out: its disc and ground line are
 * centred on x 120. The square also means that `Picture` derives equal sides when it gets only a
 * width or only a height. `fillsBox` stays unset, so a box of another shape shows the whole
 * drawing with space around it. `Shapes` is kept as a component, so its elements are created when
 * it renders, not when the module loads.
 */
const drawEmptyState = (Shapes: Drawing['Shapes']): Drawing => ({ width: 240, height: 240, Shapes });

/** An open, empty carton. */
const cartonDrawing = drawEmptyState(() => (
  <Backdrop>
    <Path d="M66 108h108v76a10 10 0 0 1-10 10H76a10 10 0 0 1-10-10z" fill={palette.main} />
    <Path d="M66 108h108l-12-20H78z" fill={palette.deep} />
    <Path d="M66 108l12-20-30-10-16 20a4 4 0 0 0 2 6z" fill={palette.mid} />
    <Path d="M174 108l-12-20 30-10 16 20a4 4 0 0 1-2 6z" fill={palette.mid} />
    <Rect x={84} y={162} width={36} height={6} rx={3} fill={palette.white} opacity={0.7} />
    <Rect x={84} y={174} width={22} height={6} rx={3} fill={palette.white} opacity={0.7} />
    <Circle cx={120} cy={58} r={7} fill={palette.accent} />
    <Circle cx={98} cy={70} r={4} fill={palette.mid} />
    <Circle cx={144} cy={74} r={5} fill={palette.soft} />
    <Path d="M120 42V30" stroke={palette.soft} strokeWidth={4} strokeLinecap="round" />
  </Backdrop>
));

/** No connection: a cloud with its plug pulled out. */
const offlineDrawing = drawEmptyState(() => (
  <Backdrop>
    <Path d="M76 150a34 34 0 0 1-2-68 50 50 0 0 1 93-12 41 41 0 0 1 5 80z" fill={palette.main} />
    <Path
      d="M93 107a40 40 0 0 1 54 0M104 121a24 24 0 0 1 32 0"
      stroke={palette.white}
      strokeWidth={8}
      strokeLinecap="round"
      fill="none"
    />
    <Circle cx={120} cy={135} r={6} fill={palette.white} />
    <Path d="M120 150v18" stroke={palette.soft} strokeWidth={6} strokeLinecap="round" />
    <Path d="M120 182v12M60 196h120" stroke={palette.soft} strokeWidth={6} strokeLinecap="round" />
    <Badge glyph="x-bold" x={152} y={126} size={42} />
  </Backdrop>
));

/**
 * The pale card comes first so that the `IdCard` covers most of it. It spans 70 to 194 across and
 * 70 to 150 down, and the `IdCard` spans 46 to 178 and 92 to 180, so a strip 22 high at the top
 * and 16 wide on the right stays visible. The badge has its default size of 52 and reaches from
 * 152, 138 to 204, 190, over the lower right corner of the card.
 */
const idCardDrawing = drawEmptyState(() => (
  <Backdrop>
    <Rect x={70} y={70} width={124} height={80} rx={11} fill={palette.soft} />
    <IdCard x={46} y={92} />
    <Badge glyph="shield-check-fill" x={152} y={138} />
  </Backdrop>
));

export const emptyStates = {
  empty01: cartonDrawing,
  empty02: drawEmptyState(() => (
    <Backdrop>
      <Office x={60} y={88} />
      <MagnifyingGlass x={124} y={112} />
    </Backdrop>
  )),
  empty03: drawEmptyState(() => (
    <Backdrop>
      <DocumentPage x={90} y={56} headingColor={palette.soft} lineCount={0} />
      <DocumentPage x={62} y={80} />
      <Badge glyph="minus-bold" x={134} y={156} size={40} />
    </Backdrop>
  )),
  empty04: drawEmptyState(() => (
    <Backdrop>
      <Path d="M34 196h172" stroke={palette.soft} strokeWidth={5} strokeLinecap="round" strokeDasharray="22 14" />
      <Truck x={44} y={108} />
      <Badge glyph="question-mark-bold" x={98} y={50} size={42} />
    </Backdrop>
  )),
  empty05: drawEmptyState(() => (
    <Backdrop>
      <Rect x={70} y={70} width={124} height={80} rx={11} fill={palette.soft} />
      <IdCard x={46} y={92} />
      <Badge glyph="steering-wheel-fill" x={150} y={134} size={56} />
    </Backdrop>
  )),
  empty07: drawEmptyState(() => (
    <Backdrop>
      <DocumentPage x={66} y={72} />
      <MagnifyingGlass x={116} y={114} />
    </Backdrop>
  )),
  empty08: drawEmptyState(() => (
    <Backdrop>
      <Rect x={68} y={64} width={124} height={80} rx={11} fill={palette.soft} />
      <Rect x={48} y={90} width={132} height={88} rx={11} fill={palette.main} />
      <Rect x={48} y={108} width={132} height={16} fill={palette.navy} />
      <Rect x={62} y={148} width={38} height={8} rx={4} fill={palette.white} />
      <Rect x={62} y={162} width={22} height={6} rx={3} fill={palette.white} opacity={0.6} />
      <Badge glyph="wrench-fill" x={148} y={142} size={48} />
    </Backdrop>
  )),
  empty09: drawEmptyState(() => (
    <Backdrop>
      <Rect x={82} y={48} width={76} height={146} rx={14} fill={palette.navy} />
      <Rect x={88} y={56} width={64} height={130} rx={8} fill={palette.white} />
      <Rect x={98} y={124} width={44} height={7} rx={3.5} fill={palette.line} />
      <Rect x={98} y={140} width={44} height={7} rx={3.5} fill={palette.line} />
      <Rect x={98} y={158} width={44} height={14} rx={7} fill={palette.main} />
      <Badge glyph="bell-ringing-fill" x={92} y={60} size={56} />
    </Backdrop>
  )),
  empty10: drawEmptyState(() => (
    <Backdrop>
      <DocumentPage x={58} y={76} lineCount={3} />
      <Badge glyph="handshake-fill" x={126} y={126} size={64} fill={palette.deep} />
      <Circle cx={178} cy={96} r={6} fill={palette.accent} />
    </Backdrop>
  )),
  empty13: idCardDrawing,
  empty14: drawEmptyState(() => (
    <Backdrop>
      <Path d="M42 142l48-18 60 18 48-18v56l-48 18-60-18-48 18z" fill={palette.soft} />
      <Path d="M90 124l60 18v56l-60-18z" fill={palette.pale} />
      <Path d="M120 162c-26-30-40-50-40-70a40 40 0 0 1 80 0c0 20-14 40-40 70z" fill={palette.main} />
      <Circle cx={120} cy={92} r={16} fill={palette.white} />
      <Circle cx={120} cy={92} r={7} fill={palette.accent} />
    </Backdrop>
  )),
  empty16: drawEmptyState(() => (
    <Backdrop>
      <Path d="M34 196h172" stroke={palette.soft} strokeWidth={5} strokeLinecap="round" strokeDasharray="22 14" />
      <Truck x={44} y={108} />
      <Badge glyph="plus-bold" x={150} y={76} size={48} />
    </Backdrop>
  )),
  empty17: {
    width: 520,
    height: 320,
    // Most of the scene is centred on x 260, half of the width. The posts start at y 196, behind
    // the board, which ends at y 204; drawn after the board, their round ends would show on it.
    // Each white stripe is 36 wide and leans 32 to the left on its way down, so the three stay
    // between x 144 and 356, inside the board. The bar at the foot of the cone comes last and
    // hides the cone's lower edge at y 280.
    Shapes: () => (
      <>
        <Ellipse cx={260} cy={150} rx={180} ry={118} fill={palette.mist} />
        <Cloud x={84} y={74} scale={1.4} />
        <Cloud x={392} y={48} scale={1.2} />
        <Ellipse cx={260} cy={284} rx={190} ry={12} fill={palette.pale} />
        <Path d="M166 196v84M354 196v84" stroke={palette.navy} strokeWidth={12} strokeLinecap="round" />
        <Rect x={136} y={140} width={248} height={64} rx={12} fill={palette.main} />
        <Path
          d="M176 140h36l-32 64h-36zM248 140h36l-32 64h-36zM320 140h36l-32 64h-36z"
          fill={palette.white}
          opacity={0.85}
        />
        <Circle cx={176} cy={122} r={15} fill={palette.accent} />
        <Circle cx={344} cy={122} r={15} fill={palette.accent} />
        <Path d="M404 280l22-76a6 6 0 0 1 12 0l22 76z" fill={palette.accent} />
        <Path d="M416 240h32l5 18h-42z" fill={palette.white} />
        <Rect x={392} y={276} width={80} height={10} rx={5} fill={palette.navy} />
      </>
    ),
  },
  empty18: {
    width: 520,
    height: 320,
    // The shackle comes before the body of the lock: its ends reach y 140 and the body starts at y
    // 134, so the joint is hidden. It needs `fill="none"`, because SVG fills a path with black by
    // default. Shackle, body and keyhole are all centred on x 260. The badge spans 312 to 376
    // across, so it overlaps the right edge of the body at x 336.
    Shapes: () => (
      <>
        <Ellipse cx={260} cy={150} rx={180} ry={118} fill={palette.mist} />
        <Cloud x={84} y={84} scale={1.4} />
        <Cloud x={392} y={58} scale={1.2} />
        <Ellipse cx={260} cy={284} rx={150} ry={12} fill={palette.pale} />
        <Path d="M216 140v-30a44 44 0 0 1 88 0v30" stroke={palette.mid} strokeWidth={18} fill="none" />
        <Rect x={184} y={134} width={152} height={136} rx={22} fill={palette.main} />
        <Circle cx={260} cy={190} r={17} fill={palette.white} />
        <Path d="M260 196v34" stroke={palette.white} strokeWidth={13} strokeLinecap="round" />
        <Badge glyph="user-fill" x={312} y={210} size={64} />
      </>
    ),
  },
  empty19: idCardDrawing,
  empty24: offlineDrawing,
  empty25: drawEmptyState(() => (
    <Backdrop>
      <Circle cx={120} cy={92} r={34} fill={palette.mid} />
      <Path d="M56 196a64 64 0 0 1 128 0z" fill={palette.main} />
      <Badge glyph="lock-key-fill" x={146} y={136} />
    </Backdrop>
  )),
  empty26: drawEmptyState(() => (
    <Backdrop>
      <Office x={64} y={86} />
      <Badge glyph="plus-bold" x={146} y={94} size={48} />
    </Backdrop>
  )),
  empty27: drawEmptyState(() => (
    <Backdrop>
      <Truck x={76} y={84} scale={0.62} bodyColor={palette.soft} cabColor={palette.pale} />
      <Truck x={38} y={116} scale={0.94} />
      <Badge glyph="megaphone-fill" x={156} y={66} size={46} />
    </Backdrop>
  )),
  empty29: drawEmptyState(() => (
    <Backdrop>
      <DocumentPage x={70} y={76} lineCount={3} />
      <Path
        d="M86 176c8-12 14-12 14-2s8 6 16-4"
        stroke={palette.deep}
        strokeWidth={4}
        strokeLinecap="round"
        fill="none"
      />
      <Badge glyph="pen-nib-fill" x={136} y={142} size={46} />
    </Backdrop>
  )),
  joinEnterpriseSearch: drawEmptyState(() => (
    <Backdrop>
      <Office x={64} y={86} />
      <Badge glyph="magnifying-glass-bold" x={144} y={96} />
    </Backdrop>
  )),
  network_error: offlineDrawing,
  ic_empty: cartonDrawing,
  ic_error: offlineDrawing,
} satisfies Record<string, Drawing>;
