import { useLayoutEffect, useRef, useState } from 'react';
import { PixelRatio, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { goToNamed } from '@/app/navigation';
import { Colors, px2dp, splitLineColorLightGray } from '@/app/theme';
import { Picture, type PictureName } from '@/images';

import { Image } from '../base/Image';
import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';
import { type Action, useGuardedPress } from '../buttons/useGuardedPress';
import { afterSheet } from '../layers/afterSheet';
import { QVImageViewer } from '../viewers/QVImageViewer';

import { type AttachedFile, fileAddress } from './files';
import { pickAndUpload } from './pickAndUpload';
import { type UploadSource, UploadSourceSheet } from './UploadSourceSheet';

export type UploadProps = {
  /** The screen owns the list and passes it back after `onChange`. */
  fileList?: AttachedFile[];
  onChange?: (files: AttachedFile[]) => unknown;
  /** Directory of the file service. */
  action?: string;
  limit?: number | null;
  /** What the add tile offers: "image", "video", "WatermarkCamera" or, with "beSelect", a choice of sources. */
  selectType?: string;
  selectTypeMode?: number;
  /** "view" only shows the files. */
  type?: string;
  /** The screen's own route, to which the watermark camera returns. */
  routerFrom?: string;
  title?: string;
  /** "camera", "cameraCoffee" or "video". */
  icon?: string;
  itemStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  addImgStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  /** Before anything is picked. */
  onTouchAdd?: () => unknown;
  onTouchImage?: (file: AttachedFile) => unknown;
  /** The grid itself opens the pressed picture. */
  preview?: boolean;
};

const icons: Record<string, PictureName | undefined> = { cameraCoffee: 'iconCameraCoffee', video: 'iconVideoGray' };

type TileProps = { file: AttachedFile; isVideo: boolean; onPress: () => unknown; onRemove?: () => unknown } & Pick<
  UploadProps,
  'itemStyle'
>;

function Tile({ file: { fileId, imageBase64 }, isVideo, onPress, onRemove, itemStyle }: TileProps) {
  const uri = imageBase64 ? `data:image/png;base64,${imageBase64}` : fileAddress(fileId, 202);
  return (
    <View style={[styles.tile, itemStyle]}>
      <Touchable accessibilityRole="button" accessibilityLabel="查看" onPress={onPress} style={styles.picture}>
        {isVideo ? <Picture name="iconPlayGray" size={32} /> : null}
        {isVideo ? null : <Image source={{ uri }} resizeMode="cover" style={styles.photo} />}
      </Touchable>
      {onRemove ? (
        <Touchable accessibilityRole="button" hitSlop={{ top: 8 }} onPress={onRemove} style={styles.bar}>
          <Text style={styles.barText}>删除</Text>
        </Touchable>
      ) : null}
    </View>
  );
}

type AddTileProps = { onPress: Action } & Pick<
  UploadProps,
  'title' | 'icon' | 'itemStyle' | 'addImgStyle' | 'titleStyle'
>;

function AddTile({ title, icon = '', onPress, ...look }: AddTileProps) {
  const { press } = useGuardedPress(onPress);
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={title || '添加'}
      onPress={press}
      style={[styles.tile, styles.add, look.itemStyle]}
    >
      <Picture name={icons[icon] ?? 'iconCameraGray'} size={px2dp(56)} style={look.addImgStyle} />
      {title ? <Text style={[styles.addText, look.titleStyle]}>{title}</Text> : null}
    </Touchable>
  );
}

/** A grid of attached pictures or videos that takes new ones up to a limit. */
export function Upload({
  fileList = [],
  action = 'upload?dirName=app',
  limit = null,
  selectType = '',
  ...props
}: UploadProps) {
  const [isChoosing, setIsChoosing] = useState(false);
  const [shown, setShown] = useState<number | null>(null);
  // A long upload must not bring back what was removed meanwhile.
  const newest = useRef({ fileList, onChange: props.onChange });
  useLayoutEffect(() => {
    newest.current = { fileList, onChange: props.onChange };
  });

  const isVideo = selectType === 'video';
  const room = limit === null ? Infinity : limit - fileList.length;
  const isEditable = props.type !== 'view';

  const change = (files: AttachedFile[]) => newest.current.onChange?.(files);
  async function upload(options: Parameters<typeof pickAndUpload>[1]) {
    const add = (files: AttachedFile[]) => files.length > 0 && change([...newest.current.fileList, ...files]);
    add(await pickAndUpload(action, { ...options, onLate: add }));
  }
  async function take(source: string) {
    const camera = { routerFrom: props.routerFrom, ...(limit !== null && { imgsLength: room }) };
    if (source === 'WatermarkCamera') return goToNamed('WatermarkCamera', camera);
    if (source === 'WatermarkCameraListView') return goToNamed('WatermarkCameraHistoryRecords', camera);
    if (source === 'video') return upload({ kind: 'video' });
    return upload(source === 'image' ? { source: 'album', most: room } : {});
  }
  function add() {
    props.onTouchAdd?.();
    if (selectType !== 'beSelect') return take(selectType);
    setIsChoosing(true);
  }
  async function choose(source: UploadSource) {
    await afterSheet();
    await take(source);
  }
  function touch(file: AttachedFile, position: number) {
    if (props.preview && !isVideo) setShown(position);
    props.onTouchImage?.(file);
  }

  return (
    <View style={[styles.grid, props.style]}>
      {fileList.map((file, position) => (
        <Tile
          key={`${file.fileId}-${position}`}
          file={file}
          isVideo={isVideo}
          itemStyle={props.itemStyle}
          onPress={() => touch(file, position)}
          onRemove={isEditable ? () => change(fileList.filter((other) => other !== file)) : undefined}
        />
      ))}
      {isEditable && room > 0 ? (
        <AddTile
          title={props.title}
          icon={props.icon}
          itemStyle={props.itemStyle}
          addImgStyle={props.addImgStyle}
          titleStyle={props.titleStyle}
          onPress={add}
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
        imageUrls={fileList.map(({ fileId }) => ({ url: fileAddress(fileId) }))}
        closeIcon
        onClose={() => setShown(null)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { width: '100%', flexDirection: 'row', flexWrap: 'wrap' },
  tile: {
    width: px2dp(202),
    height: px2dp(202),
    marginRight: px2dp(15),
    marginBottom: px2dp(15),
    borderRadius: px2dp(8),
    overflow: 'hidden',
  },
  picture: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#eceff4' },
  photo: { width: '100%', height: '100%' },
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: px2dp(44),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  barText: { fontSize: px2dp(24), color: Colors.text1 },
  add: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#F5F5F5',
    borderWidth: 1 / PixelRatio.get(),
    borderColor: splitLineColorLightGray,
  },
  addText: { marginTop: px2dp(8), fontSize: px2dp(24), color: Colors.text3 },
});
