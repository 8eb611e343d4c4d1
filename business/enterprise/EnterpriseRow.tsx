import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Enterprise } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { _ } from '@/app/utils';
import { Text, Touchable } from '@/common';
import { iconAssets, Picture, type PictureSource } from '@/images';

type EnterpriseRowProps = {
  enterprise: Enterprise;
  icon?: PictureSource;
  tag?: PictureSource;
  right?: ReactNode;
  onPress?: () => unknown;
};

const thumbnailParams = '&x-oss-process=image/resize,h_100';

/** A company in a list, with its logo, its name, a tag such as its certification, and optional content on the right. */
export function EnterpriseRow({
  enterprise,
  icon = iconAssets.iconCompanyBlue,
  tag,
  right,
  onPress,
}: EnterpriseRowProps) {
  const { logo, entName, enterpriseName } = enterprise;
  // A row without `onPress` must not be a disabled button, because the row may contain a button that the user can tap.
  const Row = onPress ? Touchable : View;
  return (
    <Row onPress={onPress} style={styles.row}>
      <View style={styles.logo}>
        {logo ? (
          <Picture source={{ uri: _.ovImageUrl(logo) + thumbnailParams }} width={48} height={48} />
        ) : (
          <Picture source={icon} width={28} height={28} />
        )}
      </View>
      <View style={styles.textColumn}>
        <Text numberOfLines={2} style={styles.name}>
          {entName ?? enterpriseName}
        </Text>
        {tag ? <Picture source={tag} height={18} style={styles.tag} /> : null}
      </View>
      {right ?? <Picture source={iconAssets.iconRightGray} width={16} height={16} />}
    </Row>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 80,
    paddingHorizontal: 16,
    paddingVertical: 14,
    backgroundColor: Colors.fill1,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  logo: {
    width: 48,
    height: 48,
    borderRadius: 24,
    overflow: 'hidden',
    backgroundColor: '#ECF3FE',
    alignItems: 'center',
    justifyContent: 'center',
  },
  textColumn: { flex: 1, gap: 6 },
  tag: { alignSelf: 'flex-start' },
  name: { fontSize: px2dp(31), lineHeight: 22, fontWeight: '500', color: Colors.text6 },
});
