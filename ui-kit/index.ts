export { Icon, type IconSize, type KitIconName, iconSizes, QvorIcon } from './icons';
