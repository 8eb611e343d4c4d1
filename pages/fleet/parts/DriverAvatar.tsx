/*
 * Draws a round picture of a driver from a file id or a URL, or a stock icon if there is none.
 */
import { StyleSheet, View } from 'react-native';

import { px2dp } from '@/app/theme';
import { fileUrlOf, Image } from '@/common';
import { iconAssets } from '@/images';

type DriverAvatarProps = { fileId?: string; size: number };

/** Shows a driver's picture. `fileId` is a file id or a full URL. */
export function DriverAvatar({ fileId, size }: DriverAvatarProps) {
  // A value with 'http' in it is used as it stands; another id goes through `fileUrlOf`.
  const uri = fileId && (fileId.includes('http') ? fileId : fileUrlOf(fileId, 202));
  const sizeStyle = { width: px2dp(size), height: px2dp(size) };
  return (
    <View style={[styles.face, sizeStyle]}>
      <Image source={uri ? { uri } : iconAssets.iconDefaultDriver} style={sizeStyle} />
    </View>
  );
}

const styles = StyleSheet.create({ face: { overflow: 'hidden', borderRadius: px2dp(100) } });
