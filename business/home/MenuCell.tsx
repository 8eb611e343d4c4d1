import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { type MenuNode, store } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { fileUrlOf, Text, Touchable } from '@/common';
import { Picture, type PictureName } from '@/images';

type MenuCellProps = {
  entry: MenuNode;
  /** One of the app's own pictures, for entries that have no picture from the platform. */
  picture?: PictureName;
  columns?: number;
  /** The width and height of the picture, in design pixels. */
  size?: number;
  /** Whether to show the entry's name and description next to the picture. */
  showsDescription?: boolean;
  /** Shown in the corner of the picture. */
  badge?: ReactNode;
  /** Replaces the default action, which opens the entry if the user has the permission. */
  onClick?: (entry: MenuNode) => unknown;
  style?: StyleProp<ViewStyle>;
};

/** An entry of the platform's menus, with its picture and name. A tap opens it. */
export function MenuCell({
  entry,
  picture,
  columns = 4,
  size = 80,
  showsDescription,
  badge,
  style,
  ...props
}: MenuCellProps) {
  const { onClick = (menuNode) => store.authorityStore.goToAndAuthority(menuNode) } = props;
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={entry.name}
      onPress={() => onClick(entry)}
      style={[styles.cell, { width: `${100 / columns}%` }, showsDescription && styles.row, style]}
    >
      <View>
        {picture || entry.icon ? (
          <Picture
            source={picture ? { picture } : { uri: fileUrlOf(entry.icon ?? '') }}
            width={px2dp(size)}
            height={px2dp(size)}
          />
        ) : (
          <View style={{ width: px2dp(size), height: px2dp(size) }} />
        )}
        {badge}
      </View>
      {showsDescription ? (
        <View style={styles.textColumn}>
          <Text numberOfLines={1} style={styles.title}>
            {entry.name}
          </Text>
          {entry.description ? (
            <Text numberOfLines={2} style={styles.description}>
              {entry.description}
            </Text>
          ) : null}
        </View>
      ) : (
        <Text numberOfLines={1} style={styles.name}>
          {entry.name}
        </Text>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  cell: { alignItems: 'center', paddingHorizontal: px2dp(8) },
  row: { flexDirection: 'row', paddingLeft: px2dp(28), paddingRight: px2dp(12) },
  name: { marginTop: px2dp(12), fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text5 },
  textColumn: { flex: 1, marginLeft: px2dp(16) },
  title: { fontSize: px2dp(28), lineHeight: px2dp(40), fontWeight: 'bold', color: Colors.text6 },
  description: { marginTop: px2dp(4), fontSize: px2dp(22), lineHeight: px2dp(30), color: Colors.text3 },
});
