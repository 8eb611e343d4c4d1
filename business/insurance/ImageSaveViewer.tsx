/*
 * Puts a save button and a caption into the footer of a full-screen viewer, both for the picture
 * at the viewer's current index. Saving is split in two: the press hands the URL to the native
 * module, and the outcome arrives later as an event. The parent owns the visibility.
 */
import { StyleSheet, View } from 'react-native';

import { DataModule, useNativeEventEmitter } from '@/app/host';
import { tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { QVImageViewer, Text } from '@/common';
import { Submit } from '@/common/buttons/Submit';

/**
 * The caption joins `type` and `adress` with two spaces and skips whichever is missing or empty,
 * so no stray separator appears.
 */
type ViewerPicture = { url: string; type?: string; adress?: string }; // sic

type ImageSaveViewerProps = {
  previewModal: boolean;
  /** Closes the viewer. */
  showViewModal: () => unknown;
  images?: readonly ViewerPicture[];
  index?: number;
};

const SaveButton = ({ url }: ViewerPicture) => {
  // Status 1 is reported as success and any other value as failure.
  useNativeEventEmitter('SAVE_IMAGE_BACK', ({ status }) => tip(status === 1 ? '下载成功' : '下载失败'));
  return <Submit text="保存图片" onClick={() => DataModule.savaImgToPhoto(url)} boxStyle={styles.button} />;
};

/** Shows pictures full-screen, each with a caption. The user can save them to the phone's photo library. */
export const ImageSaveViewer = ({ previewModal, showViewModal, images = [], index }: ImageSaveViewerProps) => (
  <QVImageViewer
    visible={previewModal}
    imageUrls={images}
    index={index}
    onClose={showViewModal}
    renderFooter={(currentIndex) => (
      <View style={styles.footer}>
        <Text style={styles.text}>
          {[images[currentIndex]?.type, images[currentIndex]?.adress].filter(Boolean).join('  ')}
        </Text>
        {images[currentIndex] ? <SaveButton {...images[currentIndex]} /> : null}
      </View>
    )}
  />
);

const styles = StyleSheet.create({
  footer: { flexDirection: 'row', alignItems: 'center', padding: px2dp(24), backgroundColor: 'rgba(0,0,0,0.4)' },
  text: { flex: 1, fontSize: px2dp(28), color: Colors.text1 },
  button: { width: px2dp(180), height: px2dp(64), borderRadius: px2dp(32) },
});
