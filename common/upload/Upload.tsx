import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useLatest } from '@/app/host';
import { closeOlderAndOpen, showMessageBox, useBusEvent } from '@/app/navigation';

import { waitForSheetRemovalOnIos } from '../layers/waitForSheet';
import { QVImageViewer } from '../viewers/QVImageViewer';

import { type AttachedFile, fileUrlOf } from './files';
import { pickAndUpload, type PickOptions } from './pickAndUpload';
import { AddTile, type AddTileAppearance, FileTile } from './tiles';
import { TruckPlateContext } from './TruckPlateContext';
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
  const [isSourceSheetOpen, setIsSourceSheetOpen] = useState(false);
  /** The page that the watermark camera returns to. */
  const ownRouteName = useContext(NavigationRouteContext)?.name;
  const carNo = useContext(TruckPlateContext);
  const [viewerIndex, setViewerIndex] = useState<number | null>(null);
  // A long upload must not bring back files that the user has removed in the meantime.
  const latestPropsRef = useLatest({ fileList, onChange: props.onChange });

  const isVideo = selectType === 'video';
  const remainingCount = limit === null ? Infinity : limit - fileList.length;
  const isEditable = props.type !== 'view';

  const changeFiles = (files: AttachedFile[]) => latestPropsRef.current.onChange?.(files);
  /** Files that the user has added since the form opened. */
  const [newFileIds] = useState(() => new Set<string>());
  useBusEvent('WaterCameraFile', (photos) => photos.forEach(({ pictureId }) => newFileIds.add(pictureId)));
  function addFiles(files: AttachedFile[]) {
    files.forEach(({ fileId }) => newFileIds.add(fileId));
    return changeFiles([...latestPropsRef.current.fileList, ...files]);
  }
  /**
   * Removes a file. Asks first if it is not new: it may be the only proof, and users who want to enlarge a picture may
   * hit the button.
   */
  function removeFile(file: AttachedFile, index: number) {
    const remove = () =>
      // The list may have changed while the dialog was open.
      changeFiles(latestPropsRef.current.fileList.filter(({ fileId }, i) => i !== index || fileId !== file.fileId));
    if (newFileIds.has(file.fileId)) return remove();
    showMessageBox({
      title: '提示',
      text: `确认删除该${isVideo ? '视频' : '图片'}？`,
      // The coloured button keeps the file, because people who don't read the question tap this one.
      okText: '取消',
      cancelText: '删除',
      cancelFn: remove,
    });
  }
  const upload = (options: PickOptions) => pickAndUpload(action, addFiles, options);
  async function addFromSource(source: string) {
    const cameraParams = { routerFrom: ownRouteName, ...(limit !== null && { imgsLength: remainingCount }) };
    if (source === 'WatermarkCamera') return closeOlderAndOpen('WatermarkCamera', { ...cameraParams, carNo });
    if (source === 'WatermarkCameraListView') return closeOlderAndOpen('WatermarkCameraHistoryRecords', cameraParams);
    if (source === 'video') return upload({ kind: 'video' });
    return upload(source === 'image' ? { source: 'album', maxCount: remainingCount } : {});
  }
  function handleAddPress() {
    props.onTouchAdd?.();
    if (selectType === 'beSelect') setIsSourceSheetOpen(true);
    else void addFromSource(selectType);
  }
  async function handleSourceSelect(source: UploadSource) {
    await waitForSheetRemovalOnIos();
    void addFromSource(source);
  }
  function handleFilePress(file: AttachedFile, index: number) {
    if (props.preview && !isVideo) setViewerIndex(index);
    props.onTouchImage?.(file);
  }

  return (
    <View style={[styles.grid, props.style]}>
      {fileList.map((file, index) => (
        <FileTile
          key={`${file.fileId}-${index}`}
          file={file}
          isVideo={isVideo}
          itemStyle={props.itemStyle}
          onPress={() => handleFilePress(file, index)}
          onRemove={isEditable ? () => removeFile(file, index) : undefined}
        />
      ))}
      {isEditable && remainingCount > 0 ? (
        <AddTile
          title={props.title}
          icon={props.icon}
          itemStyle={props.itemStyle}
          addImgStyle={props.addImgStyle}
          titleStyle={props.titleStyle}
          onPress={handleAddPress}
        />
      ) : null}
      {isSourceSheetOpen ? (
        <UploadSourceSheet
          selectTypeMode={props.selectTypeMode}
          onChange={() => setIsSourceSheetOpen(false)}
          selectImg={handleSourceSelect}
        />
      ) : null}
      <QVImageViewer
        visible={viewerIndex !== null}
        index={viewerIndex ?? 0}
        imageUrls={fileList.map(({ fileId }) => ({ url: fileUrlOf(fileId) }))}
        closeIcon
        onClose={() => setViewerIndex(null)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ grid: { width: '100%', flexDirection: 'row', flexWrap: 'wrap' } });
