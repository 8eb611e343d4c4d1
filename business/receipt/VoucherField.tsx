import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { joinFileIds, toAttachedFiles, Upload } from '@/common';

import { FieldTitle } from './FieldTitle';

type VoucherFieldProps = {
  fileUrl?: string | null;
  onChange: (fileUrl: string) => unknown;
  /** Called before photos are taken, so that the form knows which place the camera's next photos are for. */
  onBeforeAddPhotos: () => unknown;
  required?: boolean;
  title?: string;
  limit?: number;
  /** Whether to allow only photos from the watermark camera. */
  cameraOnly?: boolean;
  /** Shown next to the title. */
  action?: ReactNode;
  /** Content before the photos, for example a sample picture. */
  contentBefore?: ReactNode;
};

/** The photo field for a report's vouchers. */
export const VoucherField = ({ title = '上传凭证', limit = 9, fileUrl, ...props }: VoucherFieldProps) => (
  <View>
    <FieldTitle title={title} required={props.required}>
      {props.action}
    </FieldTitle>
    <View style={styles.photos}>
      {props.contentBefore}
      <Upload
        style={styles.grid}
        fileList={toAttachedFiles(fileUrl)}
        onChange={(files) => props.onChange(joinFileIds(files))}
        onTouchAdd={props.onBeforeAddPhotos}
        selectType={props.cameraOnly ? 'WatermarkCamera' : 'beSelect'}
        action="upload?dirName=appDriver"
        icon="cameraCoffee"
        title="添加图片"
        limit={limit}
        preview
      />
    </View>
  </View>
);

const styles = StyleSheet.create({
  photos: { flexDirection: 'row' },
  grid: { flex: 1, width: 'auto' },
});
