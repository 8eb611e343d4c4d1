export { AddImageFrame } from './AddImageFrame';
export { ExhibitionCell, InputCell, Radio, SearchInput, SelectCell, Tag } from './cells';
export { Collapse } from './Collapse';
export { type DocumentFile, documentAddress, isPdf, noDocument, pickPdf, pickPictures } from './documents';
export { DocumentSourceSheet } from './DocumentSourceSheet';
export { BoxStrip, FileUploader, FileUploader as Uploader } from './FileUploader';
export { ImageSaveViewer } from './ImageSaveViewer';
export { type Paper, PaperCard } from './PaperCard';
export { RecordFilter } from './RecordFilter';
