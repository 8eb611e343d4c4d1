/*
 * Shows each item as a titled upload grid and turns every change in a grid into a new item array
 * for the parent, which owns the items. An item keeps its files as joined strings; they are split
 * into file objects for `Upload` and joined again on the way back. The position in the array ties
 * a grid to its item, both for changes and for the camera. The only local state is the address of
 * the video being played.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { px2dp } from '@/app/theme';

import { type AttachedFile, fileAddress, fileIds, joinFiles } from '../upload/files';
import { Upload } from '../upload/Upload';
import { QVVideoViewer } from '../viewers/QVVideoViewer';

import { ExampleTile } from './ExampleTile';
import { FieldTitle } from './FieldTitle';
import { type AnnexItem, isRequired, isVideo } from './records';

type AnnexFieldsProps = {
  items?: readonly AnnexItem[] | null;
  onChange: (items: AnnexItem[]) => unknown;
  /** Before photos are taken: says for which item the camera's next photos are. */
  onArm: (position: number) => unknown;
  /** The screen's own route, to which the camera returns. */
  routerFrom: string;
};

/**
 * Ids and thumbnails are paired by position. With three ids and the thumbnails "a,,c", the second
 * file gets no `imageBase64` property at all, and the same holds for every file if the string is
 * empty.
 */
function filesOfItem({ fileUrl, imageBase64s = '' }: AnnexItem): AttachedFile[] {
  const thumbnails = imageBase64s.split(',');
  return fileIds(fileUrl).map((fileId, i) => ({ fileId, ...(thumbnails[i] && { imageBase64: thumbnails[i] }) }));
}

/**
 * A name in `itemProperty` takes precedence over 必填 or 选填. A required picture item without a name
 * gives "(必填，最多3个)"; a video item leaves out the count. The `?.` is needed because `typeof null`
 * is also "object".
 */
const noteOf = (item: AnnexItem) => {
  const { itemProperty } = item;
  const named = typeof itemProperty === 'object' ? itemProperty?.name : undefined;
  return `(${named ?? (isRequired(item) ? '必填' : '选填')}${isVideo(item) ? '' : '，最多3个'})`;
};

/** The pictures and videos that the platform wants with a report, each with its example. */
export function AnnexFields({ items, onChange, onArm, routerFrom }: AnnexFieldsProps) {
  const [film, setFilm] = useState<string>();
  // Has to stay below `useState`, because React requires the same hooks in each render, even when
  // there are no items.
  if (!items?.length) return null;

  // Replaces only the item at this position and keeps the other objects as they are. A file
  // without a thumbnail adds an empty entry, as in "a,,c", so that `filesOfItem` can match the
  // thumbnails to their ids again.
  const change = (position: number) => (files: AttachedFile[]) =>
    onChange(
      items.map((item, i) => {
        if (i !== position) return item;
        return { ...item, fileUrl: joinFiles(files), imageBase64s: files.map((file) => file.imageBase64 ?? '').join() };
      }),
    );

  // The picture limit of 3 must agree with the number in `noteOf`. A tap on a video sets `film`,
  // which opens the one viewer shared by all items; picture grids get `preview` instead.
  return (
    <View style={styles.items}>
      {items.map((item, position) => (
        <View key={position}>
          <FieldTitle title={item.itemName} note={noteOf(item)} required={isRequired(item)} />
          <View style={styles.files}>
            {item.exampleFile ? <ExampleTile fileId={item.exampleFile} isVideo={isVideo(item)} /> : null}
            <Upload
              fileList={filesOfItem(item)}
              onChange={change(position)}
              onTouchAdd={() => onArm(position)}
              onTouchImage={isVideo(item) ? ({ fileId }) => setFilm(fileAddress(fileId)) : undefined}
              routerFrom={routerFrom}
              action="upload?dirName=appDriver"
              style={styles.grid}
              {...(isVideo(item)
                ? { icon: 'video', title: '添加视频', selectType: 'video', limit: 1 }
                : { icon: 'camera', title: '添加图片', selectType: 'beSelect', limit: 3, preview: true })}
            />
          </View>
        </View>
      ))}
      <QVVideoViewer
        visible={film !== undefined}
        source={film === undefined ? undefined : { uri: film }}
        closeIcon
        onClose={() => setFilm(undefined)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  items: { gap: px2dp(16) },
  files: { flexDirection: 'row' },
  grid: { flex: 1, width: 'auto' },
});
