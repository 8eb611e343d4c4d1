/*
 * Renders the photo sections of a driver's form: licence, qualification certificate and face. The
 * blocks keep no state: the parent passes in the photo ids, and a tile reports back through
 * `selectImg` with the key of its page. The parent then stores the new id under that key, which
 * brings it back as the tile's `type`.
 */
import { CertiImageItem } from './CertiImageItem';
import { CertiSampleImageItem } from './CertiSampleImageItem';
import { PhotoSection } from './PhotoSection';

/** The photos of a driver's certificates by the names under which the platform takes them. */
export type DriverPhotoKey =
  'driverLicencePhotoFrontId' | 'frontPhotoId' | 'qualificationPhotoFrontId' | 'qualificationPhotoBackId' | 'faceImgId';
/**
 * A key may be absent, and `useCertificatePhotos` sets it to an empty string when a page can't be
 * read, so treat both as no photo.
 */
export type DriverPhotos = Partial<Record<DriverPhotoKey, string>>;

type BlockProps = {
  /**
   * The key also decides how the photo is taken: `photoSourceOfKey` returns "album" for
   * `faceImgId` and the certificate sheet for the other keys.
   */
  selectImg: (key: DriverPhotoKey) => unknown;
  addType?: string;
  /** Draws over each example what is to be photographed. */
  isTitled?: boolean;
};

/**
 * One flag covers the whole licence, so both pages are marked together.
 */
type DriverLicenceUploadProps = BlockProps &
  Pick<DriverPhotos, 'driverLicencePhotoFrontId' | 'frontPhotoId'> & { isOutDateDriverLicence?: boolean };

/**
 * `frontPhotoId` is the second page here, not the main one. Each tile must read and report the
 * same key, or a new photo would appear under the other page.
 */
export const DriverLicenceUpload = ({ selectImg, addType, ...licence }: DriverLicenceUploadProps) => (
  <PhotoSection title="驾驶证" note="(必填)">
    <CertiImageItem
      title="上传驾驶证主页"
      type={licence.driverLicencePhotoFrontId}
      exempleImg="paperDriverLicence"
      addType={addType}
      isOutDate={licence.isOutDateDriverLicence}
      isTitled={licence.isTitled}
      selectImg={() => selectImg('driverLicencePhotoFrontId')}
    />
    <CertiImageItem
      title="点击上传驾驶证副页"
      type={licence.frontPhotoId}
      exempleImg="paperDriverLicenceSecond"
      addType={addType}
      isOutDate={licence.isOutDateDriverLicence}
      isTitled={licence.isTitled}
      selectImg={() => selectImg('frontPhotoId')}
    />
  </PhotoSection>
);

type QualificationCertUploadProps = BlockProps &
  Pick<DriverPhotos, 'qualificationPhotoFrontId' | 'qualificationPhotoBackId'> & { isOutDateQualification?: boolean };

/**
 * "非必填" is only a label; nothing here enforces it. `recogniseDocument` reads the main page and
 * returns undefined for `qualificationPhotoBackId`.
 */
export const QualificationCertUpload = ({ selectImg, addType, ...certificate }: QualificationCertUploadProps) => (
  <PhotoSection title="从业资格证" note="(非必填)">
    <CertiImageItem
      title="点击上传从业资格证主页"
      type={certificate.qualificationPhotoFrontId}
      exempleImg="paperQualification"
      addType={addType}
      isOutDate={certificate.isOutDateQualification}
      isTitled={certificate.isTitled}
      selectImg={() => selectImg('qualificationPhotoFrontId')}
    />
    <CertiImageItem
      title="点击上传从业资格证副页"
      type={certificate.qualificationPhotoBackId}
      exempleImg="paperQualificationSecond"
      addType={addType}
      isOutDate={certificate.isOutDateQualification}
      isTitled={certificate.isTitled}
      selectImg={() => selectImg('qualificationPhotoBackId')}
    />
  </PhotoSection>
);

export const FaceInfoUpload = ({ selectImg, addType, faceImgId }: BlockProps & Pick<DriverPhotos, 'faceImgId'>) => (
  <PhotoSection title="人脸信息" note="(非必填，请上传自拍照片)">
    <CertiSampleImageItem
      title="点击上传人脸信息"
      type={faceImgId}
      exempleImg="paperFace"
      addType={addType}
      selectImg={() => selectImg('faceImgId')}
    />
  </PhotoSection>
);
