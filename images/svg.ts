export { Circle, Defs, Ellipse, G, LinearGradient, Path, Rect, Stop, Svg, Text } from 'react-native-svg';

/** Phones take their own font without a name. */
export const font = undefined;
