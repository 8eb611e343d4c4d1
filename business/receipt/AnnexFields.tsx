import { type ReactNode, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { type AttachedFile, fileUrlOf, joinFileIds, QVVideoViewer, Text, toFileIds, Touchable, Upload } from '@/common';

import { ExampleTile } from './ExampleTile';
import { FieldTitle } from './FieldTitle';
import { type AnnexItem, isFileItem, isRequiredItem, isVideoItem, itemTypeOf } from './records';
import { ValueField } from './ValueField';

type AnnexFieldsProps = {
  items?: readonly AnnexItem[] | null;
  onChange: (items: AnnexItem[]) => unknown;
  /** The maximum number of pictures and of videos per item. */
  limits?: { pictures: number; videos: number };
  /** The verb on the tiles that add files. */
  verb?: string;
  /** Called before photos are taken. The camera's next photos belong to the item at this position. */
  onBeforeAddPhotos: (index: number) => unknown;
  /** Opens an album of earlier watermark photos, for the items that accept them. */
  onOpenAlbum?: () => unknown;
  /** The upload directory on the file service. */
  uploadDirectory?: string;
  /**
   * Whether the platform specifies for each item where its pictures come from, as in reports on a vehicle's condition.
   * Otherwise, the user always chooses between the watermark camera and the album.
   */
  hasPictureSources?: boolean;
};

function filesOfItem({ fileUrl, localPaths = '' }: AnnexItem): AttachedFile[] {
  const paths = localPaths.split(',');
  return toFileIds(fileUrl).map((fileId, i) => ({ fileId, path: paths[i] }));
}

const unlimitedCount = 100;
/**
 * Returns where the pictures of an item come from. The user chooses the source, unless the item's settings specify it.
 */
const specifiedSourceOf = ({ fileUploadRoad }: AnnexItem) => {
  if (fileUploadRoad === 2) return 'WatermarkCamera';
  return (fileUploadRoad ?? 1) === 1 ? 'beSelect' : 'image';
};

const noteOf = (item: AnnexItem, limit: number) => {
  const { itemProperty } = item;
  const requirement = typeof itemProperty === 'object' ? itemProperty?.name : undefined;
  return `(${requirement ?? (isRequiredItem(item) ? '必填' : '选填')}${itemTypeOf(item) !== 1 || limit >= unlimitedCount ? '' : `，最多${limit}个`})`;
};

/**
 * Shows an item's examples and files in one row. If they don't fit, the row scrolls to its end, to show the newest file
 * and the tile for adding files.
 */
function FileRow({ children }: { children: ReactNode }) {
  const scrollViewRef = useRef<ScrollView>(null);
  const widthRef = useRef(0);
  function handleWidthChange(newWidth: number) {
    if (newWidth > widthRef.current) scrollViewRef.current?.scrollToEnd({ animated: false });
    widthRef.current = newWidth;
  }
  return (
    <ScrollView
      ref={scrollViewRef}
      horizontal
      keyboardShouldPersistTaps="handled"
      onContentSizeChange={handleWidthChange}
    >
      {children}
    </ScrollView>
  );
}

/**
 * The form fields for the items that the platform asks for in a report. An item is either a value to fill in, or a set
 * of pictures or videos.
 */
export function AnnexFields({
  items,
  onChange,
  onBeforeAddPhotos,
  onOpenAlbum,
  limits = { pictures: 3, videos: 1 },
  verb = '添加',
  uploadDirectory = 'appDriver',
  hasPictureSources,
}: AnnexFieldsProps) {
  const [videoUrl, setVideoUrl] = useState('');
  if (!items?.length) return null;

  const pictureSourceOf = (item: AnnexItem) => (hasPictureSources ? specifiedSourceOf(item) : 'beSelect');
  const changeItem = (index: number, fields: Partial<AnnexItem>) =>
    onChange(items.map((item, i) => (i === index ? { ...item, ...fields } : item)));
  const createFilesHandler = (index: number) => (files: AttachedFile[]) =>
    changeItem(index, {
      fileUrl: joinFileIds(files),
      localPaths: files.map((file) => file.path ?? '').join(),
    });

  return (
    <View style={styles.items}>
      {items.map((item, index) => (
        <View key={index}>
          <FieldTitle title={item.itemName} note={noteOf(item, limits.pictures)} required={isRequiredItem(item)}>
            {onOpenAlbum && itemTypeOf(item) === 1 && pictureSourceOf(item) !== 'image' ? (
              <Touchable
                accessibilityRole="button"
                hitSlop={12}
                onPress={() => {
                  onBeforeAddPhotos(index);
                  onOpenAlbum();
                }}
              >
                <Text style={styles.album}>水印相册</Text>
              </Touchable>
            ) : null}
          </FieldTitle>
          {isFileItem(item) ? (
            <FileRow>
              {toFileIds(item.exampleFile).map((fileId, _, exampleIds) => (
                <ExampleTile key={fileId} fileId={fileId} isVideo={isVideoItem(item)} exampleIds={exampleIds} />
              ))}
              <Upload
                fileList={filesOfItem(item)}
                onChange={createFilesHandler(index)}
                onTouchAdd={() => onBeforeAddPhotos(index)}
                onTouchImage={isVideoItem(item) ? ({ fileId }) => setVideoUrl(fileUrlOf(fileId)) : undefined}
                action={`upload?dirName=${uploadDirectory}`}
                style={styles.uploadRow}
                {...(isVideoItem(item)
                  ? { icon: 'video', title: `${verb}视频`, selectType: 'video', limit: limits.videos }
                  : {
                      icon: 'camera',
                      title: `${verb}图片`,
                      selectType: pictureSourceOf(item),
                      limit: limits.pictures,
                      preview: true,
                    })}
              />
            </FileRow>
          ) : (
            <ValueField item={item} onChange={(value) => changeItem(index, { value })} />
          )}
        </View>
      ))}
      <QVVideoViewer visible={Boolean(videoUrl)} source={{ uri: videoUrl }} closeIcon onClose={() => setVideoUrl('')} />
    </View>
  );
}

const styles = StyleSheet.create({
  items: { gap: px2dp(16) },
  album: { marginLeft: px2dp(16), fontSize: px2dp(26), lineHeight: px2dp(40), color: Colors.primary4 },
  uploadRow: { width: 'auto', flexWrap: 'nowrap' },
});
