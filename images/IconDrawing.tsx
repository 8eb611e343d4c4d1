import { memo } from 'react';

import { type IconArt } from './icons/looks';
import { outlineOf } from './outlines';
import { font, Path, Rect, Svg, Text } from './svg';

type IconDrawingProps = { art: IconArt; color?: string };

/** Draws an icon from the icon tables. The glyph and the background shape use a grid of 256 by 256. */
export const IconDrawing = memo(function IconDrawing({ art, color }: IconDrawingProps) {
  const { glyph, plate, inset = 0, round = 1 } = art;
  const side = 256 - 2 * inset;
  const outline = glyph ? outlineOf(glyph) : undefined;
  const [pale, full] = Array.isArray(outline) ? outline : [undefined, outline];
  const ink = plate ? art.color : (color ?? art.color);
  // Set on each path: on phones, a group around the paths would add another view to every icon.
  const look = { fill: ink, transform: plate ? 'translate(56.32 56.32) scale(0.56)' : undefined };

  return (
    // Without `overflow`, an icon whose width is not a whole number of pixels would have the edge of its round
    // background cut off.
    <Svg width="100%" height="100%" viewBox="0 0 256 256" style={{ overflow: 'visible' }}>
      {plate ? (
        <Rect x={inset} y={inset} width={side} height={side} rx={(side / 2) * round} fill={color ?? plate} />
      ) : null}
      {pale ? <Path d={pale} {...look} opacity={0.2} /> : null}
      {full ? <Path d={full} {...look} /> : null}
      {art.word ? (
        <Text x={128} y={182} fill={ink} fontSize={152} fontWeight="500" fontFamily={font} textAnchor="middle">
          {art.word}
        </Text>
      ) : null}
    </Svg>
  );
});
