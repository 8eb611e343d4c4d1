import { ActionSheet } from '../layers/ActionSheet';
import { afterSheet } from '../layers/afterSheet';

import { type DocumentFile, pickPdf, pickPictures } from './documents';

type DocumentSourceSheetProps = {
  visible: boolean;
  onClose: () => void;
  /** Directory of the file service. */
  directory: string;
  most?: number;
  /** What is told of a file that is no PDF. */
  refusal?: string;
  onArrived: (files: DocumentFile[]) => unknown;
};

/** Asks whether a document is a picture or a PDF, and sends what the user chooses. */
export function DocumentSourceSheet({ visible, onClose, directory, onArrived, ...limits }: DocumentSourceSheetProps) {
  const take = (pick: () => Promise<DocumentFile[]>) => async () => {
    onClose();
    await afterSheet();
    const files = await pick();
    if (files.length) onArrived(files);
  };
  const actions = [
    { text: '拍摄', onClick: take(() => pickPictures(directory, limits.most)) },
    { text: '文件', onClick: take(() => pickPdf(directory, limits.refusal)) },
    { text: '取消', onClick: onClose },
  ];
  return <ActionSheet visible={visible} onClose={onClose} actions={actions} />;
}
