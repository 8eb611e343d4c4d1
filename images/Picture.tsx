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

type AppearanceProps = {
  /** Sets width and height. */
  size?: number;
  width?: DimensionValue;
  height?: DimensionValue;
  /** Draws an icon in this colour instead of its own. */
  color?: string;
  /** Lets an image file fill its box, even if the edges of the image are cut off. */
  fillsBox?: boolean;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
};
export type PictureProps = AppearanceProps &
  ({ name: PictureName; source?: undefined } | { source: PictureSource; name?: undefined });

/**
 * Shows one of the app's own pictures, or a file. The box has its final size at once, even before the drawing has
 * loaded.
 */
export function Picture({ name, source, ...props }: PictureProps) {
  if (source && 'uri' in source) return <ImageFile uri={source.uri} {...props} />;
  return <DrawnPicture name={name ?? source.picture} {...props} />;
}

function ImageFile({
  uri,
  size = px2dp(48),
  width = size,
  height = size,
  fillsBox,
  style,
  accessibilityLabel,
}: AppearanceProps & { uri: string }) {
  return (
    <Image
      source={{ uri }}
      accessibilityLabel={accessibilityLabel}
      resizeMode={fillsBox ? 'cover' : 'contain'}
      style={[{ width, height }, style as StyleProp<ImageStyle>]}
    />
  );
}

function DrawnPicture({
  name,
  color,
  style,
  accessibilityLabel,
  ...sizeProps
}: AppearanceProps & { name: PictureName }) {
  const definition = useSyncExternalStore(subscribeToPictures, () => findPicture(name));
  useEffect(() => {
    if (!definition) void loadPictures();
  }, [definition]);

  const drawing = definition && 'Shapes' in definition ? definition : undefined;
  const icon = definition && !('Shapes' in definition) ? definition : undefined;
  const defaultSize = drawing ?? { width: icon?.size ?? 48, height: icon?.size ?? 48 };
  const { size, width = size, height = size } = sizeProps;
  // Browsers before Chromium 88 don't support `aspectRatio`.
  const ratio = defaultSize.width / defaultSize.height;
  const sizeStyle = {
    width: width ?? (typeof height === 'number' ? height * ratio : px2dp(defaultSize.width)),
    height: height ?? (typeof width === 'number' ? width / ratio : px2dp(defaultSize.height)),
  };

  return (
    <View
      // Tests find a picture by this name. It is not set on phones, where a box with a test ID needs a native view of
      // its own.
      testID={Platform.OS === 'web' ? name : undefined}
      accessible={Boolean(accessibilityLabel)}
      accessibilityRole={accessibilityLabel ? 'image' : undefined}
      accessibilityLabel={accessibilityLabel}
      style={[sizeStyle, style]}
    >
      {drawing ? (
        <Svg
          width="100%"
          height="100%"
          viewBox={`0 0 ${drawing.width} ${drawing.height}`}
          preserveAspectRatio={drawing.fillsBox ? 'xMidYMid slice' : 'xMidYMid meet'}
        >
          <drawing.Shapes />
        </Svg>
      ) : null}
      {icon ? <IconDrawing icon={icon} color={color} /> : null}
    </View>
  );
}
