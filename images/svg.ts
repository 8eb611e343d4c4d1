export { Defs, G, LinearGradient, Path, Stop, Svg, Text } from 'react-native-svg';
