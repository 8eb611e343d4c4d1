import { CertiImageItem } from './CertiImageItem';
import { CertiSampleImageItem } from './CertiSampleImageItem';
import { PhotoSection } from './PhotoSection';
import {
  type VehicleDocumentField,
  vehicleDocumentInfo,
  type VehicleKind,
  type VehiclePhotoKey,
  vehiclePhotoKeyOf,
  type VehiclePhotos,
} from './vehicleDocuments';

/** The captions for the photos of one certificate, keyed by page. */
export type PhotoCaptions = Partial<Record<VehicleDocumentField, string>>;

export const licenceCaptions: PhotoCaptions = {
  licensefrontPhotoId: '上传行驶证主页正面',
  licenseBackPhotoId: '上传行驶证主页背面',
  licenseSecondFrontPhotoId: '上传行驶证副页正面',
  licenseSecondBackPhotoId: '上传行驶证副页背面',
};

type VehiclePhotoBlockProps = {
  title: string;
  note?: string;
  captions: PhotoCaptions;
  vehicleKind: VehicleKind;
  photos: VehiclePhotos;
  selectImg: (key: VehiclePhotoKey) => unknown;
  addType?: string;
  /** Whether the certificate has expired. */
  isOutDate?: boolean;
  /**
   * The layout: only the photos ("plain"), photos with captions ("titled"), or each photo next to its example
   * ("sample").
   */
  variant?: 'plain' | 'titled' | 'sample';
};

/** The photos of one vehicle certificate. */
export const VehiclePhotoBlock = ({ title, note, variant = 'plain', ...props }: VehiclePhotoBlockProps) => (
  <PhotoSection title={title} note={note}>
    {(Object.keys(props.captions) as VehicleDocumentField[]).map((field) => {
      const key = vehiclePhotoKeyOf(field, props.vehicleKind);
      const photoProps = {
        title: props.captions[field] ?? '',
        type: props.photos[key],
        exempleImg: vehicleDocumentInfo[field][0],
        addType: props.addType,
        isOutDate: props.isOutDate,
        selectImg: () => props.selectImg(key),
      };
      return variant === 'sample' ? (
        <CertiSampleImageItem key={key} {...photoProps} />
      ) : (
        <CertiImageItem key={key} {...photoProps} isTitled={variant === 'titled'} />
      );
    })}
  </PhotoSection>
);
