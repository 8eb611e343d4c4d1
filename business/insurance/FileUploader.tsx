import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { goToByName } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture, type PictureName } from '@/images';

import { DocumentPhoto } from '../certificates/DocumentPhoto';

import { type DocumentFile, documentUrlOf, isPdf, selectAndUploadPictures } from './documents';
import { DocumentSourceSheet } from './DocumentSourceSheet';
import { ImageSaveViewer } from './ImageSaveViewer';

type FileUploaderProps = {
  /** What the box is for; screen readers read it aloud. */
  label: string;
  /** The page stores the file: it receives the file from `onSuccess` and passes it back here. */
  sourceFile?: Partial<DocumentFile>;
  /**
   * The upload directory on the file service, such as "upload?dirName=pellwyn". If omitted, the box only shows its
   * file.
   */
  upLoadPath?: string;
  onSuccess?: (file: DocumentFile) => unknown;
  onlyImage?: boolean;
  disabled?: boolean;
  /** An example that is shown while there is no file. */
  background?: PictureName;
  renderPlaceholder?: () => ReactNode;
  /** Shown on top of the box. Receives a function that lets the user choose another file. */
  renderChildren?: (selectFile: () => unknown) => ReactNode;
  pdfRoute?: 'ContractPdf' | 'FactoringInsurancePolicyPdf';
  style?: StyleProp<ViewStyle>;
};

/** A bar along the bottom edge of a box, with an action for the box's file. */
export const BottomAction = ({ text, onPress }: { text: string; onPress: () => unknown }) => (
  <Touchable accessibilityRole="button" hitSlop={{ bottom: 8 }} onPress={onPress} style={styles.strip}>
    <Text style={styles.stripText}>{text}</Text>
  </Touchable>
);

/**
 * A box for one document, which is a picture or a PDF. Shows the document, or lets the user add one if the box is
 * empty.
 */
export function FileUploader({ label, sourceFile, upLoadPath = '', onSuccess, ...props }: FileUploaderProps) {
  const [isSourceSheetVisible, setIsSourceSheetVisible] = useState(false);
  const [isViewerVisible, setIsViewerVisible] = useState(false);
  const { localId = '', localFileName = '' } = sourceFile ?? {};
  const isPdfFile = isPdf({ localFileName });

  const handleUpload = ([file]: DocumentFile[]) => onSuccess?.(file);
  const selectFile = () =>
    props.onlyImage ? selectAndUploadPictures(upLoadPath, handleUpload) : setIsSourceSheetVisible(true);
  function handlePress() {
    if (!localId) return selectFile();
    if (isPdfFile) goToByName(props.pdfRoute ?? 'ContractPdf', { pdfUrl: documentUrlOf(localId) });
    else setIsViewerVisible(true);
  }
  const isDisabled = props.disabled || (!localId && !upLoadPath);

  const overlay = props.renderChildren?.(selectFile);

  function renderContent() {
    if (localId && !isPdfFile) return <DocumentPhoto uri={documentUrlOf(localId, 300)} fit="contain" />;
    if (localId) {
      return (
        <View style={[styles.centered, Boolean(overlay) && styles.aboveStrip]}>
          <Picture name="iconPdfGray" size={px2dp(64)} />
          <Text numberOfLines={1} style={styles.text}>
            {localFileName}
          </Text>
        </View>
      );
    }
    return (
      <>
        {props.background ? <Picture name={props.background} width="100%" height="100%" /> : null}
        <View style={[StyleSheet.absoluteFill, styles.centered]}>
          {isDisabled ? (
            <Text style={styles.text}>未上传</Text>
          ) : (
            (props.renderPlaceholder?.() ?? <CameraPlaceholder />)
          )}
        </View>
      </>
    );
  }

  return (
    <View style={[styles.box, props.style]}>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel={label}
        disabled={isDisabled}
        dismissesKeyboard
        onPress={handlePress}
        style={styles.touchArea}
      >
        {renderContent()}
      </Touchable>
      {overlay}
      <DocumentSourceSheet
        visible={isSourceSheetVisible}
        onClose={() => setIsSourceSheetVisible(false)}
        uploadPath={upLoadPath}
        onUploaded={handleUpload}
      />
      <ImageSaveViewer
        previewModal={isViewerVisible}
        showViewModal={() => setIsViewerVisible(false)}
        images={[{ url: documentUrlOf(localId) }]}
      />
    </View>
  );
}

const CameraPlaceholder = () => (
  <View style={styles.cameraCircle}>
    <Picture name="iconCameraGray" color={Colors.text1} size={px2dp(48)} />
  </View>
);

const stripHeight = px2dp(44);
const styles = StyleSheet.create({
  box: {
    width: px2dp(150),
    height: px2dp(150),
    borderRadius: px2dp(12),
    overflow: 'hidden',
    backgroundColor: '#F8F8F8',
  },
  touchArea: { flex: 1 },
  centered: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: px2dp(8) },
  aboveStrip: { paddingBottom: stripHeight },
  text: { maxWidth: '100%', fontSize: px2dp(22), lineHeight: px2dp(30), color: Colors.text3 },
  cameraCircle: {
    width: px2dp(88),
    height: px2dp(88),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: px2dp(44),
    backgroundColor: Colors.primary3,
  },
  strip: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: stripHeight,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  stripText: { fontSize: px2dp(24), color: Colors.text1 },
});
