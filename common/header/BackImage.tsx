import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { goBack } from '@/app/navigation';
import { px2dp } from '@/app/theme';
import { Picture, type PictureName } from '@/images';

import { Touchable } from '../base/Touchable';

type BackIcon = 'white' | 'close' | (string & {});

const pictures: Record<string, PictureName | undefined> = { white: 'go-back-white', close: 'icon_close_black' };

/** The icon of a back button: a dark arrow, a white arrow ("white") or a cross ("close"). */
export const BackImage = ({ icon }: { icon?: BackIcon }) => (
  <Picture name={pictures[icon ?? ''] ?? 'go-back'} size={px2dp(36)} />
);

type BackImageOnProps = { onClick?: () => unknown; icon?: BackIcon; style?: StyleProp<ViewStyle> };

/** A back button on its own, for custom headers and for pages that show a map or a picture behind it. */
export const BackImageOn = ({ onClick, icon, style }: BackImageOnProps) => (
  <Touchable
    accessibilityRole="button"
    accessibilityLabel={icon === 'close' ? '关闭' : '返回'}
    onPress={() => (onClick ? onClick() : goBack())}
    style={[styles.button, style]}
  >
    <BackImage icon={icon} />
  </Touchable>
);

const styles = StyleSheet.create({
  button: { width: px2dp(88), height: px2dp(88), alignItems: 'center', justifyContent: 'center' },
});
