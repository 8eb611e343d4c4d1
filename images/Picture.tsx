import { useEffect, useSyncExternalStore } from 'react';
import {
  type DimensionValue,
  Image,
  type ImageStyle,
  Platform,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';

import { px2dp } from '@/app/theme';

import { IconDrawing } from './IconDrawing';
import { findPicture, loadPictures, type PictureName, subscribeToPictures } from './store';
import { Svg } from './svg';

/** A picture that can be passed to a widget: one of the app's own (`imageAssets.empty01`), or the URL of a file. */
export type PictureSource = { readonly picture: PictureName } | { readonly uri: string };

type Look = {
  /** Sets width and height. */
  size?: number;
  width?: DimensionValue;
  height?: DimensionValue;
  /** Draws an icon in this colour instead of its own. */
  color?: string;
  /** Lets an image file fill its box, even if the edges of the image are cut off. */
  covers?: boolean;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
};
export type PictureProps = Look &
  ({ name: PictureName; source?: undefined } | { source: PictureSource; name?: undefined });

/**
 * Shows one of the app's own pictures, or a file. The box has its final size at once, even before the drawing has
 * loaded.
 */
export function Picture({ name, source, ...look }: PictureProps) {
  if (source && 'uri' in source) return <File uri={source.uri} {...look} />;
  return <Drawn name={name ?? source.picture} {...look} />;
}

function File({
  uri,
  size = px2dp(48),
  width = size,
  height = size,
  covers,
  style,
  accessibilityLabel,
}: Look & { uri: string }) {
  return (
    <Image
      source={{ uri }}
      accessibilityLabel={accessibilityLabel}
      resizeMode={covers ? 'cover' : 'contain'}
      style={[{ width, height }, style as StyleProp<ImageStyle>]}
    />
  );
}

function Drawn({ name, color, style, accessibilityLabel, ...box }: Look & { name: PictureName }) {
  const art = useSyncExternalStore(subscribeToPictures, () => findPicture(name));
  useEffect(() => {
    if (!art) void loadPictures();
  }, [art]);

  const drawing = art && 'Shapes' in art ? art : undefined;
  const icon = art && !('Shapes' in art) ? art : undefined;
  const own = drawing ?? { width: icon?.size ?? 48, height: icon?.size ?? 48 };
  const { size, width = size, height = size } = box;
  // Browsers before Chromium 88 don't support `aspectRatio`.
  const ratio = own.width / own.height;
  const measured = {
    width: width ?? (typeof height === 'number' ? height * ratio : px2dp(own.width)),
    height: height ?? (typeof width === 'number' ? width / ratio : px2dp(own.height)),
  };

  return (
    <View
      // Tests find a picture by this name. It is not set on phones, where a box with a test ID needs a native view of
      // its own.
      testID={Platform.OS === 'web' ? name : undefined}
      accessible={Boolean(accessibilityLabel)}
      accessibilityRole={accessibilityLabel ? 'image' : undefined}
      accessibilityLabel={accessibilityLabel}
      style={[measured, style]}
    >
      {drawing ? (
        <Svg
          width="100%"
          height="100%"
          viewBox={`0 0 ${drawing.width} ${drawing.height}`}
          preserveAspectRatio={drawing.covers ? 'xMidYMid slice' : 'xMidYMid meet'}
        >
          <drawing.Shapes />
        </Svg>
      ) : null}
      {icon ? <IconDrawing icon={icon} color={color} /> : null}
    </View>
  );
}
