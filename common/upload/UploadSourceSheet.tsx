import { ActionSheet } from '../layers/ActionSheet';

export type UploadSource = 'WatermarkCamera' | 'WatermarkCameraListView' | 'image';

type UploadSourceSheetProps = {
  /** 2 offers the album of the watermark camera in place of the camera. */
  selectTypeMode?: number;
  /** The opener's setter; the sheet only closes itself with it. */
  onChange: (key: 'isShowTypeSelect', value: false) => unknown;
  selectImg: (source: UploadSource) => unknown;
};

/** Asks where pictures shall come from; shown as long as it exists. */
export function UploadSourceSheet({ selectTypeMode = 1, onChange, selectImg }: UploadSourceSheetProps) {
  const close = () => onChange('isShowTypeSelect', false);
  const choose = (source: UploadSource) => () => {
    close();
    return selectImg(source);
  };
  const watermark =
    selectTypeMode === 2
      ? { text: '水印相册', onClick: choose('WatermarkCameraListView') }
      : { text: '水印相机', onClick: choose('WatermarkCamera') };
  return <ActionSheet visible onClose={close} actions={[watermark, { text: '本地相册', onClick: choose('image') }]} />;
}
