export { AgreementCheck } from './AgreementCheck';
export { CertiEnterpriseTip, CertiExpiredTip, CertiRejectTip } from './bars';
export { CertiImageItem } from './CertiImageItem';
export { type CameraType, CertiPhotoPicker } from './CertiPhotoPicker';
export { CertiSampleImageItem } from './CertiSampleImageItem';
export {
  DriverLicenceUpload,
  type DriverPhotoKey,
  type DriverPhotos,
  FaceInfoUpload,
  QualificationCertUpload,
} from './driverDocuments';
export { ExamplePicture, type ExamplePictureName } from './ExamplePicture';
export { FileImageTile } from './FileImageTile';
export { photoSourceOfKey, recogniseDocument } from './photoSources';
export { DocumentPhoto } from './DocumentPhoto';
export { PhotoSection } from './PhotoSection';
export { uploadAndDeletePrivatePicture } from './uploadAndDeletePrivatePicture';
export { useCertificatePhotos } from './useCertificatePhotos';
export { licenceCaptions, type PhotoCaptions, VehiclePhotoBlock } from './VehiclePhotoBlock';
export {
  getNewPhotoFields,
  type PlatformVehiclePhotos,
  recognitionParamsOf,
  toFormPhotos,
  toPlatformPhotos,
  type VehicleDocumentField,
  vehicleDocumentInfo,
  type VehicleKind,
  type VehiclePhotoKey,
  vehiclePhotoKeyOf,
  type VehiclePhotos,
} from './vehicleDocuments';
