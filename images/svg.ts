export { Circle, Defs, Ellipse, G, LinearGradient, Path, Rect, Stop, Svg, Text } from 'react-native-svg';

/** Not set, so that phones use their system font. */
export const fontFamily = undefined;
