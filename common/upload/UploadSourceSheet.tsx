import { ActionSheet } from '../layers/ActionSheet';

export type UploadSource = 'WatermarkCamera' | 'WatermarkCameraListView' | 'image';

type UploadSourceSheetProps = {
  /** 2 offers the watermark camera's album instead of the camera. */
  selectTypeMode?: number;
  /** The caller's setter. The sheet only uses it to close itself. */
  onChange: (key: 'isShowTypeSelect', value: false) => unknown;
  selectImg: (source: UploadSource) => unknown;
};

/** A sheet that asks where the pictures should come from. It is open as long as it is mounted. */
export function UploadSourceSheet({ selectTypeMode = 1, onChange, selectImg }: UploadSourceSheetProps) {
  const close = () => onChange('isShowTypeSelect', false);
  const createSelectHandler = (source: UploadSource) => () => {
    close();
    return selectImg(source);
  };
  const watermarkAction =
    selectTypeMode === 2
      ? { text: '水印相册', onClick: createSelectHandler('WatermarkCameraListView') }
      : { text: '水印相机', onClick: createSelectHandler('WatermarkCamera') };
  return (
    <ActionSheet
      visible
      onClose={close}
      actions={[watermarkAction, { text: '本地相册', onClick: createSelectHandler('image') }]}
    />
  );
}
