import { screenWidth } from '@/app/theme';
import { Picture, type PictureName, type PictureProps } from '@/images';

import { type IconSize, iconSizes } from './sizes';

/** The kit's own vector icons; every other name is a glyph of its font. */
type VectorName = Extract<PictureName, `qvor-icon-${string}`>;
export type KitIconName = VectorName | Extract<PictureName, `base-icon-${string}`>;

type Rest = Pick<PictureProps, 'style' | 'accessibilityLabel'> & { color?: string };

/** An icon of the kit, by size name or in design pixels. */
export function Icon({ name, size = 'md', ...rest }: Rest & { name: KitIconName; size?: IconSize | number }) {
  return (
    <Picture name={name} size={typeof size === 'number' ? (screenWidth * size) / 750 : iconSizes[size]} {...rest} />
  );
}

type VectorProps = Rest & { size?: number };

/** One of the kit's vector icons, in points. */
export function QvorIcon({ name, size = 44, ...rest }: VectorProps & { name: VectorName }) {
  return <Picture name={name} size={size} {...rest} />;
}
