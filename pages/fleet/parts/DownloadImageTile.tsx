/*
 * Shows a document photo as a tile with a small preview, an enlarged view and a download. All
 * three start from one URL derived from the file id, and only the preview may ask for a reduced
 * size. Without a file the tile shows a placeholder, can't be tapped and has no download button.
 * If only the preview fails to load, the placeholder appears too, but the viewer and the download
 * stay available.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { DocumentPhoto } from '@/business/certificates';
import { _, fileUrlOf, QVImageViewer, Text, Touchable, useGuardedPress } from '@/common';
import { Picture } from '@/images';

type DownloadImageTileProps = {
  title: string;
  /** The picture's file id, or its full URL. */
  fileId?: string | null;
  /**
   * Only changes the look: the picture gets a red frame and the download button a red background.
   * Both still work.
   */
  isOutDate?: boolean;
  /** Hides the download button. */
  isViewOnly?: boolean;
};

/**
 * Asks the storage service for a copy scaled to a width of 100. It starts with `&`, so it can only
 * follow a URL that already has a query string.
 */
const thumbnailQuery = '&x-oss-process=image/resize,w_100';

/**
 * The time in the file name keeps photos apart that are saved at different moments. The outcome
 * arrives through the callbacks, and each shows the user a message.
 */
const saveToAlbum = (url: string) =>
  _.saveUrlImageOrVideoToPhotoAlbum({
    url,
    fileName: `${Date.now()}文件名.png`,
    success: () => tip('图片保存至相册'),
    error: () => tip('图片保存失败'),
  });

/** A photo of a document. Tapping the photo enlarges it; "下载" saves it to the phone's photo library. */
export function DownloadImageTile({ title, fileId, isOutDate, isViewOnly }: DownloadImageTileProps) {
  const [isViewerOpen, setIsViewerOpen] = useState(false);
  // Holds the URL that failed instead of a flag. When `fileId` changes, the new URL no longer
  // matches, so its preview is tried without a reset.
  const [failedUrl, setFailedUrl] = useState('');
  // An id that contains `http` counts as a full URL. It is used as it stands, and its preview is
  // loaded without the query for the reduced size.
  const isUrl = fileId?.includes('http');
  const url = fileId ? (isUrl ? fileId : fileUrlOf(fileId)) : '';
  const { press: download } = useGuardedPress(() => saveToAlbum(url));
  return (
    <View style={styles.tile}>
      <Touchable
        accessibilityRole="imagebutton"
        accessibilityLabel={title}
        disabled={!url}
        onPress={() => setIsViewerOpen(true)}
        style={[styles.picture, isOutDate && styles.outdatedPicture]}
      >
        {url && failedUrl !== url ? (
          <DocumentPhoto uri={isUrl ? url : url + thumbnailQuery} onError={() => setFailedUrl(url)} />
        ) : (
          <Text style={styles.emptyText}>暂无资料</Text>
        )}
      </Touchable>
      {url && !isViewOnly ? (
        <Touchable
          accessibilityRole="button"
          accessibilityLabel={`下载${title}`}
          hitSlop={8}
          onPress={() => void download()}
          style={[styles.download, isOutDate && styles.outdatedDownloadButton]}
        >
          <Picture name="iconDownloadWhite" size={px2dp(24)} />
          <Text style={styles.downloadText}>下载</Text>
        </Touchable>
      ) : null}
      <Text style={styles.title}>{title}</Text>
      <QVImageViewer visible={isViewerOpen} imageUrls={[{ url }]} closeIcon onClose={() => setIsViewerOpen(false)} />
    </View>
  );
}

/**
 * Shared by the picture and the download button. The button is placed from the top of the tile, at
 * 204 − 48 = 156 before scaling, so it ends at the picture's lower edge and doesn't cover the
 * title. A change to the height moves both.
 */
const height = px2dp(204);
const styles = StyleSheet.create({
  tile: { width: px2dp(330) },
  picture: {
    height,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill4,
  },
  outdatedPicture: { borderWidth: px2dp(4), borderColor: Colors.danger4 },
  emptyText: { fontSize: px2dp(26), color: Colors.text3 },
  download: {
    position: 'absolute',
    right: 0,
    top: height - px2dp(48),
    height: px2dp(48),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(6),
    paddingHorizontal: px2dp(16),
    borderTopLeftRadius: px2dp(12),
    borderBottomRightRadius: px2dp(12),
    backgroundColor: 'rgba(51,51,51,0.6)',
  },
  outdatedDownloadButton: { backgroundColor: Colors.danger4 },
  downloadText: { fontSize: px2dp(24), color: Colors.text1 },
  title: { marginTop: px2dp(12), fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text4, textAlign: 'center' },
});
