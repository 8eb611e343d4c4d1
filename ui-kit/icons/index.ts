export { Icon, type KitIconName, QvorIcon } from './Icon';
export { type IconSize, iconSizes } from './sizes';
