export { Icon, type KitIconName, type KitIconProps } from './Icon';
export * from './QvorIcon';
export { type IconSize, iconSizes } from './sizes';
