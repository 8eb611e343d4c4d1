import { px2dp } from '@/app/theme';
import { Picture, type PictureName, type PictureProps } from '@/images';

import { type IconSize, iconSizes } from './sizes';

export type KitIconName = Extract<PictureName, `${'qvor' | 'base'}-icon-${string}`>;

export type KitIconProps = Pick<PictureProps, 'color' | 'style' | 'accessibilityLabel'> & {
  name: KitIconName;
  /** A named size, or a number of design pixels. */
  size?: IconSize | number;
};

/** An icon from the UI kit, in its own colour by default. */
export function Icon({ size = 'md', ...iconProps }: KitIconProps) {
  return <Picture size={typeof size === 'number' ? px2dp(size) : iconSizes[size]} {...iconProps} />;
}
