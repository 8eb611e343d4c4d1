export { Circle, Defs, Ellipse, G, LinearGradient, Path, Rect, Stop, Svg, Text } from 'react-native-svg';

/** Without a name, phones use their own font. */
export const font = undefined;
