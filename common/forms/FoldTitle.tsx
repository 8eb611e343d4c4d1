import { LinearGradient } from 'expo-linear-gradient';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Picture } from '@/images';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';

type FoldTitleProps = {
  title?: string;
  /** Whether the section is expanded. Omit it if the section can't be collapsed, so that no arrow is shown. */
  isExpand?: boolean;
  onClick?: () => unknown;
  /** The colours of the stripe, from top to bottom. */
  colors?: readonly [string, string];
  style?: StyleProp<ViewStyle>;
};

/** The heading of a section in a form. Tapping it can collapse the section. */
export const FoldTitle = ({
  title = '货主信息',
  isExpand,
  onClick,
  colors = ['#FDCA85', '#EAA448'],
  style,
}: FoldTitleProps) => (
  <Touchable disabled={!onClick} activeOpacity={0.8} onPress={() => onClick?.()} style={[styles.bar, style]}>
    <LinearGradient colors={colors} style={styles.stripe} />
    <Text style={styles.title}>{title}</Text>
    {typeof isExpand === 'boolean' ? <Picture name={isExpand ? 'iconBottom' : 'iconTop'} size={px2dp(24)} /> : null}
  </Touchable>
);

/** A `FoldTitle` with a blue stripe. */
export const GradientFoldTitle = (props: FoldTitleProps) => <FoldTitle colors={['#4A83F7', '#2B66F6']} {...props} />;

const styles = StyleSheet.create({
  bar: {
    height: px2dp(88),
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: px2dp(32),
    backgroundColor: Colors.fill4,
  },
  stripe: { width: px2dp(6), height: px2dp(32), marginRight: px2dp(16), borderRadius: px2dp(16) },
  title: { flex: 1, marginBottom: px2dp(2), fontSize: px2dp(30), fontWeight: 'bold', color: Colors.text6 },
});
