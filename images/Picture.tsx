import { useEffect, useSyncExternalStore } from 'react';
import { type DimensionValue, Image, type ImageStyle, type StyleProp, View, type ViewStyle } from 'react-native';

import { px2dp } from '@/app/theme';

import { type IconArt } from './icons/looks';
import { artOf, loadCatalogue, outlineOf, type PictureName, whenLoaded } from './store';
import { G, Path, Svg, Text } from './svg';

/** What a widget takes as a picture: one of the app's own (`imageAssets.empty01`), or a file by its address. */
export type PictureSource = { readonly picture: PictureName } | { readonly uri: string };

type Look = {
  /** Width and height at once. */
  size?: number;
  width?: DimensionValue;
  height?: DimensionValue;
  /** Draws an icon in this colour instead of its own. */
  color?: string;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
};
export type PictureProps = Look &
  ({ name: PictureName; source?: undefined } | { source: PictureSource; name?: undefined });

/** Draws one of the app's pictures, or a file. Its box has its size at once, also while the drawing still comes. */
export function Picture({ name, source, ...look }: PictureProps) {
  if (source && 'uri' in source) return <File uri={source.uri} {...look} />;
  return <Drawn name={name ?? source.picture} {...look} />;
}

function File({
  uri,
  size = px2dp(48),
  width = size,
  height = size,
  style,
  accessibilityLabel,
}: Look & { uri: string }) {
  return (
    <Image
      source={{ uri }}
      accessibilityLabel={accessibilityLabel}
      resizeMode="contain"
      style={[{ width, height }, style as StyleProp<ImageStyle>]}
    />
  );
}

function Drawn({
  name,
  size,
  width = size,
  height = size,
  color,
  style,
  accessibilityLabel,
}: Look & { name: PictureName }) {
  const art = useSyncExternalStore(whenLoaded, () => artOf(name));
  useEffect(() => {
    if (!art) void loadCatalogue();
  }, [art]);
  const own = px2dp(art?.size ?? 48);

  return (
    <View
      testID={name}
      accessible={Boolean(accessibilityLabel)}
      accessibilityLabel={accessibilityLabel}
      style={[{ width: width ?? height ?? own, height: height ?? width ?? own }, style]}
    >
      {art ? <Icon art={art} color={color} /> : null}
    </View>
  );
}

function Icon({ art, color }: { art: IconArt; color?: string }) {
  const { glyph, plate, inset = 0 } = art;
  const side = 256 - 2 * inset;
  const radius = ((art.round ?? 1) * side) / 2;
  const ink = plate ? art.color : (color ?? art.color);
  const outline = glyph ? outlineOf(glyph) : undefined;
  const [pale, full] = Array.isArray(outline) ? outline : [undefined, outline];
  const straight = side - 2 * radius;
  const corner = `a${radius} ${radius} 0 0 1`;

  return (
    <Svg width="100%" height="100%" viewBox="0 0 256 256">
      {plate ? (
        <Path
          fill={color ?? plate}
          d={`M${inset + radius} ${inset}h${straight}${corner} ${radius} ${radius}v${straight}${corner} ${-radius} ${radius}h${-straight}${corner} ${-radius} ${-radius}v${-straight}${corner} ${radius} ${-radius}`}
        />
      ) : null}
      <G fill={ink} transform={plate && glyph ? 'translate(56.32 56.32) scale(0.56)' : undefined}>
        {pale ? <Path d={pale} opacity={0.2} /> : null}
        {full ? <Path d={full} /> : null}
      </G>
      {art.word ? (
        <Text x={128} y={182} fill={ink} fontSize={152} fontWeight="500" textAnchor="middle">
          {art.word}
        </Text>
      ) : null}
    </Svg>
  );
}
