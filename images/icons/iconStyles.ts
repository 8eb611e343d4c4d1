import { Colors } from '@/app/theme/colors';

import type firstLoadGlyphs from './firstLoadGlyphs.json';
import type glyphs from './glyphs.json';

export type GlyphName = keyof typeof glyphs | keyof typeof firstLoadGlyphs;

/**
 * An icon: a glyph in a colour, or a single character instead of the glyph. `backgroundColor` is the colour of the
 * shape behind it, if there is one.
 */
export type IconDefinition = {
  glyph?: GlyphName;
  text?: string;
  color: string;
  backgroundColor?: string;
  /** How round the background shape is: 1 is a disc, 0 is a square. */
  roundness?: number;
  /** Free space around the background shape, on the grid of 256. */
  inset?: number;
  /** The default size, in design pixels. */
  size: number;
};

export const black = Colors.text6;
export const white = Colors.fill1;
export const darkGray = Colors.text4;
export const gray = Colors.text3;
export const lightGray = Colors.text2;
export const blue = Colors.primary4;
export const green = Colors.success4;
export const orange = Colors.warning4;
export const lightOrange = Colors.warning3;
export const red = Colors.danger4;
export const violet = '#6671E7';
export const teal = Colors.auxiliary3;
/** The brown that is used on the pages for drivers. */
export const coffee = '#A5825B';

export const plainIcon = (glyph: GlyphName, color: string, size = 48): IconDefinition => ({ glyph, color, size });

/** A white glyph on a coloured disc, for the subject of a message. */
export const discIcon = (glyph: GlyphName, backgroundColor: string, size = 88): IconDefinition => ({
  glyph,
  color: white,
  backgroundColor,
  roundness: 1,
  size,
});

/** A white glyph in a circle that is as small as the icon set's own circled glyphs. */
export const circledIcon = (glyph: GlyphName, backgroundColor: string, size = 48): IconDefinition => ({
  ...discIcon(glyph, backgroundColor, size),
  inset: 24,
});

/** A coloured glyph on a pale disc, for places, companies and people in lists. */
export const softIcon = (glyph: GlyphName, color: string, size = 88): IconDefinition => ({
  glyph,
  color,
  backgroundColor: `${color}1F`,
  roundness: 1,
  size,
});

/** A character on a small rounded tile, such as 装 for a loading place. */
export const textIcon = (text: string, backgroundColor: string, size = 40): IconDefinition => ({
  text,
  color: white,
  backgroundColor,
  roundness: 0.4,
  size,
});
