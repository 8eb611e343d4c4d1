/*
 * Builds drawings of document pages on a grid of 320 by 200. `drawDocumentPage` turns a few
 * options into a frame, a heading, ruled lines and, if wanted, a glyph panel or a seal; only
 * `documentFace` is drawn by hand. Line positions are worked out once, when the module loads, and
 * `Shapes` uses them at each render.
 */
import { Circle, fontFamily, Path, Rect, Text } from '../svg';

import { type Drawing, Glyph } from './parts';

type DocumentPageOptions = {
  /** The heading of the drawing: the name by which users know this document page. */
  name: string;
  backgroundColor?: string;
  /** The icon next to the lines. */
  glyph?: string;
  /**
   * By default, a page has a seal only if it has no glyph: the seal is centred on 262, 146, inside
   * the glyph panel, which spans 212 to 296 across and 66 to 174 down.
   */
  hasSeal?: boolean;
  /**
   * Lines are 26 apart from y 78, so four end at y 156. A sixth would be at y 208, below the page.
   */
  lineCount?: number;
};

const textColor = '#6B7A99';

/** A page of a document as it should be photographed: complete, straight, and with every line readable. */
function drawDocumentPage({
  name,
  backgroundColor = '#E9F1FB',
  glyph,
  hasSeal = !glyph,
  lineCount = 4,
}: DocumentPageOptions): Drawing {
  // The glyph panel starts at x 212. Lines that end at 196 reach 200.5 with their round caps,
  // which leaves a gap.
  const lineEnd = glyph ? 196 : 292;
  // Every second line is 40 shorter. Without a glyph, the first two are `M28 78H292` and `M28
  // 104H252`. Each starts with an absolute move, so they can be joined into a single path without
  // a separator.
  const linePaths = Array.from(
    { length: lineCount },
    (_, index) => `M28 ${78 + index * 26}H${index % 2 ? lineEnd - 40 : lineEnd}`,
  );
  return {
    width: 320,
    height: 200,
    Shapes: () => (
      <>
        <Rect x={4} y={4} width={312} height={192} rx={12} fill={backgroundColor} stroke="#C9D6EA" strokeWidth={2} />
        <Text
          x={160}
          y={44}
          fontSize={22}
          fontWeight="600"
          fontFamily={fontFamily}
          textAnchor="middle"
          fill={textColor}
        >
          {name}
        </Text>
        <Path d={linePaths.join('')} stroke="#C3D0E6" strokeWidth={9} strokeLinecap="round" />
        {glyph ? <Rect x={212} y={66} width={84} height={108} rx={6} fill="#FFFFFF" stroke="#C9D6EA" /> : null}
        {glyph ? <Glyph glyph={glyph} x={218} y={84} size={72} fill="#A9BBD9" /> : null}
        {hasSeal ? (
          <Circle cx={262} cy={146} r={26} stroke="#F08A7B" strokeWidth={4} fill="none" opacity={0.8} />
        ) : null}
      </>
    ),
  };
}

/**
 * Spreading a glyph option into a call also shortens the lines and turns the default seal off.
 */
const truckGlyphOption = { glyph: 'truck-fill' };
const portraitGlyphOption = { glyph: 'user-fill' };
const paleGreen = '#EAF6EF';
const paleOrange = '#FDF3E6';

/** Drawings of document pages, which show what to photograph until there is a photo. */
export const documents = {
  idcard1: drawDocumentPage({ name: '身份证人像面', ...portraitGlyphOption }),
  idcard2: drawDocumentPage({ name: '身份证国徽面', lineCount: 3 }),
  documentDriverLicence: drawDocumentPage({ name: '驾驶证主页', ...portraitGlyphOption }),
  documentDriverLicenceSecond: drawDocumentPage({ name: '驾驶证副页' }),
  documentQualification: drawDocumentPage({
    name: '从业资格证主页',
    backgroundColor: paleGreen,
    ...portraitGlyphOption,
  }),
  documentQualificationSecond: drawDocumentPage({ name: '从业资格证副页', backgroundColor: paleGreen }),
  documentVehicleLicence: drawDocumentPage({ name: '行驶证主页正面' }),
  documentVehicleLicenceBack: drawDocumentPage({ name: '行驶证主页背面', ...truckGlyphOption }),
  documentVehicleSecond: drawDocumentPage({ name: '行驶证副页正面', lineCount: 4, hasSeal: false }),
  documentVehicleSecondBack: drawDocumentPage({ name: '行驶证副页背面', lineCount: 2, hasSeal: false }),
  documentTransport: drawDocumentPage({ name: '道路运输证正面', backgroundColor: paleGreen }),
  documentTransportBack: drawDocumentPage({ name: '道路运输证背面', backgroundColor: paleGreen, ...truckGlyphOption }),
  documentAgent: drawDocumentPage({ name: '待理证正面', backgroundColor: paleGreen }),
  documentAgentBack: drawDocumentPage({ name: '待理证背面', backgroundColor: paleGreen, lineCount: 2 }),
  documentCommercialPolicy: drawDocumentPage({ name: '商业险保单', backgroundColor: paleOrange }),
  documentCompulsoryPolicy: drawDocumentPage({ name: '交强险保单', backgroundColor: paleOrange }),
  documentConformity: drawDocumentPage({ name: '车辆合格证', backgroundColor: paleGreen }),
  documentInvoice: drawDocumentPage({ name: '购车发票', backgroundColor: paleOrange }),
  documentBusinessLicence: drawDocumentPage({ name: '营业执照', backgroundColor: paleOrange }),
  documentFace: {
    width: 320,
    height: 200,
    // Painted from back to front: the shoulders, the head, the hair over the head, then the corner
    // marks. The shoulders end at y 196, exactly the lower edge of the background.
    Shapes: () => (
      <>
        <Rect x={4} y={4} width={312} height={192} rx={12} fill="#E9F1FB" />
        <Path d="M90 196a70 60 0 0 1 140 0z" fill="#84A9F8" />
        <Circle cx={160} cy={92} r={46} fill="#FFD9BC" />
        <Path
          d="M113 88c-6-44 18-58 47-58s53 14 47 58c-6-18-12-26-20-30-18 8-40 8-54 0-8 6-14 14-20 30z"
          fill="#3B4A6B"
        />
        <Path
          d="M62 44V24h24M258 44V24h-24M62 156v20h24M258 156v20h-24"
          stroke="#2A64F4"
          strokeWidth={5}
          strokeLinecap="round"
          fill="none"
        />
      </>
    ),
  },
} satisfies Record<string, Drawing>;
