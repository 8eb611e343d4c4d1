/*
 * Draws the tiles of an upload grid: one for an attached file, and one that adds more. The tiles
 * don't hold the list. Presses go up through callbacks, and `Upload` has the page change the list
 * and passes it down again. The one piece of state is whether the phone's copy of a picture failed
 * to load. Both kinds of tile apply the caller's `itemStyle` after the shared base style, so the
 * same value keeps them equal in size.
 */
import { useState } from 'react';
import { PixelRatio, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { Colors, px2dp, splitLineColorLightGray } from '@/app/theme';
import { Picture, type PictureName } from '@/images';

import { Image } from '../base/Image';
import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';
import type { Action } from '../buttons/useGuardedPress';

import { type AttachedFile, fileUrlOf } from './files';

/**
 * "camera" has no entry, so like an empty or unknown name it falls back to the grey camera in
 * `AddTile`.
 */
const icons: Record<string, PictureName | undefined> = { cameraCoffee: 'iconCameraCoffee', video: 'iconVideoGray' };

type FileTileProps = {
  file: AttachedFile;
  isVideo: boolean;
  onPress: () => unknown;
  /**
   * Without this callback the tile has no delete bar. `Upload` leaves it out for the type "view".
   */
  onRemove?: () => unknown;
  itemStyle?: StyleProp<ViewStyle>;
};

/** An attached file, with a bar to delete it if that is allowed. */
export function FileTile({ file: { fileId, path }, isVideo, onPress, onRemove, itemStyle }: FileTileProps) {
  // The draft of a form may be kept longer than the phone's copy of the file. The tile then loads the file from the
  // file service.
  const [isLocalFileMissing, setIsLocalFileMissing] = useState(false);
  // Once the local path has failed, the tile stays with the file service while it is mounted, so a
  // second error changes nothing. Videos show a play icon and don't load this address.
  const uri = path && !isLocalFileMissing ? path : fileUrlOf(fileId, 202);
  return (
    <View style={[styles.tile, itemStyle]}>
      <Touchable accessibilityRole="button" accessibilityLabel="查看" onPress={onPress} style={styles.viewButton}>
        {isVideo ? <Picture name="iconPlayGray" size={32} /> : null}
        {isVideo ? null : (
          <Image source={{ uri }} resizeMode="cover" onError={() => setIsLocalFileMissing(true)} style={styles.photo} />
        )}
      </Touchable>
      {onRemove ? (
        <Touchable accessibilityRole="button" onPress={onRemove} style={styles.deleteButton}>
          <Text style={styles.deleteButtonText}>删除</Text>
        </Touchable>
      ) : null}
    </View>
  );
}

/** The appearance of the tile that adds files. */
export type AddTileAppearance = {
  title?: string;
  /** "camera", "cameraCoffee" or "video". */
  icon?: string;
  itemStyle?: StyleProp<ViewStyle>;
  /**
   * Styles the icon, not the tile.
   */
  addImgStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
};

/**
 * An empty title hides the caption, but screen readers still get a label.
 */
export function AddTile({ title, icon = '', onPress, ...props }: AddTileAppearance & { onPress: Action }) {
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={title || '添加'}
      dismissesKeyboard
      onPress={onPress}
      style={[styles.tile, styles.addTile, props.itemStyle]}
    >
      <Picture name={icons[icon] ?? 'iconCameraGray'} size={px2dp(56)} style={props.addImgStyle} />
      {title ? <Text style={[styles.addTileText, props.titleStyle]}>{title}</Text> : null}
    </Touchable>
  );
}

/**
 * The delete bar lies over the bottom 44 of the tile's 202 design pixels, so the picture keeps its
 * size whether or not the bar is there.
 */
const styles = StyleSheet.create({
  tile: {
    width: px2dp(202),
    height: px2dp(202),
    marginRight: px2dp(15),
    marginBottom: px2dp(15),
    borderRadius: px2dp(8),
    overflow: 'hidden',
  },
  viewButton: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#eceff4' },
  photo: { width: '100%', height: '100%' },
  deleteButton: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: px2dp(44),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  deleteButtonText: { fontSize: px2dp(24), color: Colors.text1 },
  addTile: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#F5F5F5',
    borderWidth: 1 / PixelRatio.get(),
    borderColor: splitLineColorLightGray,
  },
  addTileText: { marginTop: px2dp(8), fontSize: px2dp(24), color: Colors.text3 },
});
