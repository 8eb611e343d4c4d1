import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Picture, type PictureName } from '@/images';

import { useHeaderInsetStyle } from '../page/safeArea';

import { BackButton } from './BackButton';

type PictureHeaderProps = {
  background: PictureName;
  title: PictureName;
  /** Whether the page is a tab, which has no back button. */
  isTab?: boolean;
  onBack?: () => unknown;
};

/**
 * The header of a list page that is the home page of a feature: a background picture, the back button, and the title as
 * a picture.
 */
export function PictureHeader({ background, title, isTab, onBack }: PictureHeaderProps) {
  const insetStyle = useHeaderInsetStyle();
  return (
    <View style={[styles.head, insetStyle]}>
      <Picture name={background} width="100%" height={px2dp(100) + insetStyle.paddingTop} style={styles.background} />
      {isTab ? (
        <View style={styles.titleBox}>
          <Picture name={title} />
        </View>
      ) : (
        <BackButton title={title} onClick={onBack} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  head: { backgroundColor: Colors.fill1 },
  background: { position: 'absolute', top: 0, left: 0 },
  titleBox: { height: px2dp(100), flexDirection: 'row', alignItems: 'center', marginLeft: px2dp(32) },
});
