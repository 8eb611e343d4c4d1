/*
 * Builds the upload sections for a driver's certificates. Each section passes its photos and a
 * fixed list of fields to a shared component, which looks up title and example per field and
 * renders one tile each. A press reports the field's key to selectImg, so the form knows which
 * photo to replace. The face photo has its own layout beside an example.
 */
import { CertiImageItem } from './CertiImageItem';
import { CertiSampleImageItem } from './CertiSampleImageItem';
import { PhotoSection } from './PhotoSection';
import { type DriverDocumentField, driverDocumentInfo } from './photoSources';

/** The platform's field names for the photos of a driver's certificates. */
export type DriverPhotoKey = DriverDocumentField | 'faceImgId';
/**
 * Values are file ids; a missing or empty one means that there is no photo yet.
 */
export type DriverPhotos = Partial<Record<DriverPhotoKey, string>>;

type UploadProps = {
  /**
   * Gets the key of the page, not the file id that the tile itself passes.
   */
  selectImg: (key: DriverPhotoKey) => unknown;
  addType?: string;
  /** Whether to show a caption over each example that says what to photograph. */
  isTitled?: boolean;
};

type DriverCertificatePhotosProps = UploadProps &
  DriverPhotos & { fields: readonly DriverDocumentField[]; isOutDate?: boolean };

/**
 * Everything that is not named here ends up in photos and is looked up by field, so a new option
 * must be destructured by name to stay out of it.
 */
const DriverCertificatePhotos = ({
  fields,
  selectImg,
  addType,
  isOutDate,
  isTitled,
  ...photos
}: DriverCertificatePhotosProps) =>
  fields.map((field) => (
    <CertiImageItem
      key={field}
      title={driverDocumentInfo[field][1]}
      type={photos[field]}
      exempleImg={driverDocumentInfo[field][0]}
      addType={addType}
      isOutDate={isOutDate}
      isTitled={isTitled}
      selectImg={() => selectImg(field)}
    />
  ));

type DriverLicenceUploadProps = UploadProps &
  Pick<DriverPhotos, 'driverLicencePhotoFrontId' | 'frontPhotoId'> & { isOutDateDriverLicence?: boolean };

/**
 * The expiry flag is named after its certificate, so an expired licence does not mark the
 * qualification photos, and vice versa.
 */
export const DriverLicenceUpload = ({ isOutDateDriverLicence, ...props }: DriverLicenceUploadProps) => (
  <PhotoSection title="驾驶证" note="(必填)">
    <DriverCertificatePhotos
      {...props}
      fields={['driverLicencePhotoFrontId', 'frontPhotoId']}
      isOutDate={isOutDateDriverLicence}
    />
  </PhotoSection>
);

type QualificationCertUploadProps = UploadProps &
  Pick<DriverPhotos, 'qualificationPhotoFrontId' | 'qualificationPhotoBackId'> & { isOutDateQualification?: boolean };

export const QualificationCertUpload = ({ isOutDateQualification, ...props }: QualificationCertUploadProps) => (
  <PhotoSection title="从业资格证" note="(非必填)">
    <DriverCertificatePhotos
      {...props}
      fields={['qualificationPhotoFrontId', 'qualificationPhotoBackId']}
      isOutDate={isOutDateQualification}
    />
  </PhotoSection>
);

/**
 * Uses a fixed title and example instead of driverDocumentInfo. The title disappears from the card
 * once there is a photo, and there is no expiry mark.
 */
export const FaceInfoUpload = ({ selectImg, addType, faceImgId }: UploadProps & Pick<DriverPhotos, 'faceImgId'>) => (
  <PhotoSection title="人脸信息" note="(非必填，请上传自拍照片)">
    <CertiSampleImageItem
      title="点击上传人脸信息"
      type={faceImgId}
      exempleImg="documentFace"
      addType={addType}
      selectImg={() => selectImg('faceImgId')}
    />
  </PhotoSection>
);
