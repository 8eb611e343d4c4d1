import { type StyleProp, View, type ViewStyle } from 'react-native';

import { Picture } from './Picture';
import { type PictureName } from './store';
import { Turning } from './Turning';

type SpinnerProps = {
  size?: number;
  color?: string;
  /** Milliseconds of one turn. */
  period?: number;
  name?: PictureName;
  style?: StyleProp<ViewStyle>;
};

/** The turning ring that tells that something is on its way. */
export function Spinner({ size = 24, color, period = 1000, name = 'loading', style }: SpinnerProps) {
  return (
    <View style={[{ width: size, height: size }, style]}>
      <Turning period={period}>
        <Picture name={name} size={size} color={color} />
      </Turning>
    </View>
  );
}
