export { AddImageFrame } from './AddImageFrame';
export { InsuranceApplicationCard } from './InsuranceApplicationCard';
export { ExhibitionCell, InputCell, Radio, SearchInput, SelectCell, Tag } from './cells';
export { Collapse } from './Collapse';
export {
  type DocumentFile,
  documentUrlOf,
  emptyDocument,
  isPdf,
  selectAndUploadPdf,
  selectAndUploadPictures,
} from './documents';
export { DocumentSourceSheet } from './DocumentSourceSheet';
export { BottomAction, FileUploader, FileUploader as Uploader } from './FileUploader';
export { ImageSaveViewer } from './ImageSaveViewer';
export { DocumentCard, type DocumentPhotoField } from './DocumentCard';
export { RecordFilter } from './RecordFilter';
