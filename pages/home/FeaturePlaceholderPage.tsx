/*
 * Shows an empty page with a picture and a text that depend on the route parameters.
 */
import { StyleSheet, View } from 'react-native';

import type { ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { QVHeader } from '@/common/header/QVHeader';
import { QVEmpty } from '@/common/messages/QVEmpty';

/**
 * "as const" keeps the picture names as literal types instead of widening them to string.
 */
const placeholders = {
  developmentAuthority: { emptyImg: 'empty18', title: '您没有该功能权限', desc: '请联系企业管理员开通' },
  inDevelopment: { emptyImg: 'empty17', title: '该功能尚在开发中', desc: '敬请期待' },
} as const;

/** Shown instead of a feature that does not exist yet, or that the user has no permission for. */
export function FeaturePlaceholderPage({ route }: ScreenProps<'FeaturePlaceholderPage'>) {
  // Any type other than 'developmentAuthority' leads to the text for features in development. In a
  // tab, the left side of the header renders nothing; otherwise it is left to QVHeader.
  const { type, name, isTab } = route.params;
  return (
    <View style={styles.page}>
      <QVHeader title={name} renderLeft={isTab ? () => null : undefined} />
      <QVEmpty
        {...(type === 'developmentAuthority' ? placeholders.developmentAuthority : placeholders.inDevelopment)}
        boxStyle={styles.empty}
        imgStyle={styles.picture}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  empty: { marginTop: px2dp(200) },
  picture: { width: px2dp(520), height: px2dp(320) },
});
