import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useLatest } from '@/app/host';
import { closeOlderAndOpen } from '@/app/navigation';

import { waitForSheetRemoval } from '../layers/waitForSheet';
import { QVImageViewer } from '../viewers/QVImageViewer';

import { type AttachedFile, fileUrlOf } from './files';
import { pickAndUpload, type PickOptions } from './pickAndUpload';
import { AddTile, type AddTileAppearance, FileTile } from './tiles';
import { type UploadSource, UploadSourceSheet } from './UploadSourceSheet';

type UploadProps = AddTileAppearance & {
  /** The page stores this list, and passes the new one after `onChange`. */
  fileList?: AttachedFile[];
  onChange?: (files: AttachedFile[]) => unknown;
  /** The directory on the file service that the files are uploaded to. */
  action?: string;
  limit?: number | null;
  /** What the add tile opens: "image", "video", "WatermarkCamera", or "beSelect" for a choice of sources. */
  selectType?: string;
  selectTypeMode?: number;
  /** "view" only shows the files. */
  type?: string;
  style?: StyleProp<ViewStyle>;
  /** Called when the user taps the add tile, before anything is picked. */
  onTouchAdd?: () => unknown;
  onTouchImage?: (file: AttachedFile) => unknown;
  /** Whether the grid itself shows a tapped picture in full-screen mode. */
  preview?: boolean;
};

/** A grid of attached pictures or videos. The user can add more, up to a limit. */
export function Upload({
  fileList = [],
  action = 'upload?dirName=app',
  limit = null,
  selectType = '',
  ...props
}: UploadProps) {
  const [isChoosing, setIsChoosing] = useState(false);
  /** The page that the watermark camera returns to. */
  const ownRoute = useContext(NavigationRouteContext)?.name;
  const [shown, setShown] = useState<number | null>(null);
  // A long upload must not bring back files that the user has removed in the meantime.
  const latest = useLatest({ fileList, onChange: props.onChange });

  const isVideo = selectType === 'video';
  const room = limit === null ? Infinity : limit - fileList.length;
  const isEditable = props.type !== 'view';

  const change = (files: AttachedFile[]) => latest.current.onChange?.(files);
  const add = (files: AttachedFile[]) => change([...latest.current.fileList, ...files]);
  const upload = (options: PickOptions) => pickAndUpload(action, add, options);
  async function take(source: string) {
    const camera = { routerFrom: ownRoute, ...(limit !== null && { imgsLength: room }) };
    if (source === 'WatermarkCamera') return closeOlderAndOpen('WatermarkCamera', camera);
    if (source === 'WatermarkCameraListView') return closeOlderAndOpen('WatermarkCameraHistoryRecords', camera);
    if (source === 'video') return upload({ kind: 'video' });
    return upload(source === 'image' ? { source: 'album', maxCount: room } : {});
  }
  function open() {
    props.onTouchAdd?.();
    if (selectType === 'beSelect') setIsChoosing(true);
    else void take(selectType);
  }
  async function choose(source: UploadSource) {
    await waitForSheetRemoval();
    void take(source);
  }
  function touch(file: AttachedFile, position: number) {
    if (props.preview && !isVideo) setShown(position);
    props.onTouchImage?.(file);
  }

  return (
    <View style={[styles.grid, props.style]}>
      {fileList.map((file, position) => (
        <FileTile
          key={`${file.fileId}-${position}`}
          file={file}
          isVideo={isVideo}
          itemStyle={props.itemStyle}
          onPress={() => touch(file, position)}
          onRemove={isEditable ? () => change(fileList.filter((fileItem) => fileItem !== file)) : undefined}
        />
      ))}
      {isEditable && room > 0 ? (
        <AddTile
          title={props.title}
          icon={props.icon}
          itemStyle={props.itemStyle}
          addImgStyle={props.addImgStyle}
          titleStyle={props.titleStyle}
          onPress={open}
        />
      ) : null}
      {isChoosing ? (
        <UploadSourceSheet
          selectTypeMode={props.selectTypeMode}
          onChange={() => setIsChoosing(false)}
          selectImg={choose}
        />
      ) : null}
      <QVImageViewer
        visible={shown !== null}
        index={shown ?? 0}
        imageUrls={fileList.map(({ fileId }) => ({ url: fileUrlOf(fileId) }))}
        closeIcon
        onClose={() => setShown(null)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ grid: { width: '100%', flexDirection: 'row', flexWrap: 'wrap' } });
