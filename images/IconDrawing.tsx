import { memo } from 'react';

import { type IconDefinition } from './icons/iconStyles';
import { outlineOf } from './outlines';
import { fontFamily, Path, Rect, Svg, Text } from './svg';

type IconDrawingProps = { icon: IconDefinition; color?: string };

/** Draws an icon from the icon tables. The glyph and the background shape use a grid of 256 by 256. */
export const IconDrawing = memo(function IconDrawing({ icon, color }: IconDrawingProps) {
  const { glyph, backgroundColor, inset = 0, roundness = 1 } = icon;
  const backgroundSize = 256 - 2 * inset;
  const outline = glyph ? outlineOf(glyph) : undefined;
  const [paleOutline, solidOutline] = Array.isArray(outline) ? outline : [undefined, outline];
  const glyphColor = backgroundColor ? icon.color : (color ?? icon.color);
  // Set on each path: on phones, a group around the paths would add another view to every icon.
  const pathProps = { fill: glyphColor, transform: backgroundColor ? 'translate(56.32 56.32) scale(0.56)' : undefined };

  return (
    // Without `overflow`, an icon whose width is not a whole number of pixels would have the edge of its round
    // background cut off.
    <Svg width="100%" height="100%" viewBox="0 0 256 256" style={{ overflow: 'visible' }}>
      {backgroundColor ? (
        <Rect
          x={inset}
          y={inset}
          width={backgroundSize}
          height={backgroundSize}
          rx={(backgroundSize / 2) * roundness}
          fill={color ?? backgroundColor}
        />
      ) : null}
      {paleOutline ? <Path d={paleOutline} {...pathProps} opacity={0.2} /> : null}
      {solidOutline ? <Path d={solidOutline} {...pathProps} /> : null}
      {icon.text ? (
        <Text
          x={128}
          y={182}
          fill={glyphColor}
          fontSize={152}
          fontWeight="500"
          fontFamily={fontFamily}
          textAnchor="middle"
        >
          {icon.text}
        </Text>
      ) : null}
    </Svg>
  );
});
