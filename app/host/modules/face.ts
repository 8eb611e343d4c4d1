import { tip } from '../connect';

export const faceOptions = {
  quality: {
    minFaceSize: 200,
    cropFaceSizeWidth: 400,
    occluThreshold: 0.5, // sic
    illumThreshold: 40,
    blurThreshold: 0.7,
    EulurAngleThrPitch: 10, // sic
    EulurAngleThrYaw: 10, // sic
    EulurAngleThrRoll: 10, // sic
    isCheckQuality: true,
    conditionTimeout: 10,
    notFaceThreshold: 0.6,
    maxCropImageNum: 1,
  },
  liveActionArray: [1],
  order: false,
  sound: true,
};
type FaceOptions = typeof faceOptions;

/**
 * Checks that a live person is holding the phone, and sends the picture as the event "FaceCheckHelper". This needs a
 * vendor's SDK. Without it there is no event, because a plain photo would prove nothing.
 */
export const PushFaceViewControllerModule = {
  openPushFaceViewController(_options: FaceOptions) {
    tip('当前设备不支持人脸识别');
  },
};
export const RNIOSExportJsToReact = PushFaceViewControllerModule;
