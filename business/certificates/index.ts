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
} from './driverPapers';
export { type ExamplePage, ExamplePicture } from './ExamplePicture';
export { FileImageTile } from './FileImageTile';
export { readPage, wayOfPage } from './pages';
export { PaperPhoto } from './PaperPhoto';
export { PhotoSection } from './PhotoSection';
export { uploadPaper } from './uploadPaper';
export { useCertificatePhotos } from './useCertificatePhotos';
export { type Captions, licenceCaptions, VehiclePhotoBlock } from './VehiclePhotoBlock';
export {
  photosOf,
  picturesOf,
  recognitionOf,
  renewedPages,
  type Vehicle,
  vehicleKey,
  vehiclePages,
  type VehiclePaperPage,
  type VehiclePhotoKey,
  type VehiclePhotos,
  type VehiclePictures,
} from './vehiclePapers';
