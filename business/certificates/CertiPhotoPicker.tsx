/*
 * Shows a bottom sheet with an optional example, advice and three buttons. It keeps no state: the
 * parent owns the visibility and must set it to false when asked through onChange. Both photo
 * buttons first ask to close the sheet, then wait for its animation, and only then open the camera
 * or the library. The photo itself does not pass through here.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { goToByName } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { SlideLayer, Text, Touchable, waitForSheetAnimation } from '@/common';

import { ExamplePicture, type ExamplePictureName } from './ExamplePicture';

/** The camera frame to use: for a driving licence, a vehicle licence, any other document, or a part of a truck. */
export type CameraType = 'jsz' | 'xsz' | 'default' | 'truck';

type CertiPhotoPickerProps = {
  visible: boolean;
  /** Replaces the default advice on how to take the photo. */
  tips?: ReactNode;
  /**
   * Without a name, the sheet shows no example above the buttons.
   */
  exempleImg?: ExamplePictureName; // sic
  /**
   * Passed on to the camera screen. It also selects the default advice: "truck" warns about the
   * valuation of the vehicle, the others about unreadable documents.
   */
  cameraType: CameraType;
  /**
   * Takes a field name and a value, so a form's general change handler can be passed in directly.
   */
  onChange: (field: 'certiCameraVisible', visible: false) => unknown;
  /**
   * Runs after the sheet has closed, not at the moment of the tap.
   */
  chooseImage: () => unknown;
};

/**
 * Lets the user take a photo of a page with the certificate camera, which sends it in a "certiCameraMsg" event, or
 * choose one from the photo library.
 */
export function CertiPhotoPicker({ visible, tips, exempleImg, cameraType, onChange, ...props }: CertiPhotoPickerProps) {
  const close = () => void onChange('certiCameraVisible', false);
  const renderButton = (text: string, onPress: () => unknown, style?: object) => (
    <Touchable accessibilityRole="button" onPress={onPress} style={[styles.button, style]}>
      <Text style={styles.buttonText}>{text}</Text>
    </Touchable>
  );
  // Wraps an action so that it runs once per opening. The first tap makes the parent set visible
  // to false; after that render, further taps return early. If the parent left visible true, a
  // second tap would start the action again.
  const createClosingHandler = (action: () => unknown) => () => {
    // The sheet can still be tapped while it slides away.
    if (!visible) return;
    close();
    void waitForSheetAnimation().then(action);
  };
  // The sheet's container uses "box-none" and the example "none", so taps beside the buttons or on
  // the example fall through to the backdrop and close the sheet. A height of 0 makes
  // ExamplePicture leave out the resize parameter, so the large example is not scaled down.
  return (
    <SlideLayer visible={visible} onBackdropPress={close} backdropColor="rgba(0,0,0,0.6)" insetColor="transparent">
      <View pointerEvents="box-none" style={styles.sheet}>
        {exempleImg ? (
          <View pointerEvents="none" style={styles.exampleBox}>
            <Text style={styles.caption}>示例</Text>
            <View style={styles.example}>
              <ExamplePicture name={exempleImg} height={0} />
            </View>
          </View>
        ) : null}
        <View style={styles.group}>
          <View style={styles.advice}>
            {tips ?? (
              <>
                <Text style={styles.adviceTitle}>请按照示例上传</Text>
                <Text style={styles.adviceText}>
                  {cameraType === 'truck' ? '模糊、遮挡会影响车辆估价' : '模糊、遮挡会导致证件无法识别，认证不通过'}
                </Text>
              </>
            )}
          </View>
          {renderButton(
            '拍照',
            createClosingHandler(() => goToByName('CommonCertiCamera', { cameraType })),
          )}
          {renderButton('从手机相册选择', createClosingHandler(props.chooseImage))}
        </View>
        {renderButton('取消', close, styles.cancelButton)}
      </View>
    </SlideLayer>
  );
}

const styles = StyleSheet.create({
  sheet: { paddingHorizontal: px2dp(30), paddingBottom: px2dp(24) },
  exampleBox: { alignItems: 'center', marginBottom: px2dp(40) },
  caption: { marginBottom: px2dp(16), fontSize: px2dp(32), fontWeight: 'bold', color: Colors.text1 },
  example: { width: px2dp(560), height: px2dp(350) },
  group: { borderRadius: px2dp(24), overflow: 'hidden', backgroundColor: Colors.fill1 },
  advice: { alignItems: 'center', paddingVertical: px2dp(24), paddingHorizontal: px2dp(24) },
  adviceTitle: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
  adviceText: { fontSize: px2dp(24), lineHeight: px2dp(36), color: Colors.text3, textAlign: 'center' },
  button: {
    height: px2dp(100),
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
    backgroundColor: Colors.fill1,
  },
  buttonText: { fontSize: px2dp(32), color: Colors.primary4 },
  cancelButton: { marginTop: px2dp(20), borderTopWidth: 0, borderRadius: px2dp(24) },
});
