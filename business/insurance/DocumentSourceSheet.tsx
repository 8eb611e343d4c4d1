import { ActionSheet } from '@/common';
import { afterSheet } from '@/common/layers/afterSheet';

import { type DocumentFile, pickPdf, pickPictures } from './documents';

type DocumentSourceSheetProps = {
  visible: boolean;
  onClose: () => void;
  /** The upload directory on the file service. */
  directory: string;
  most?: number;
  /** The message for a file that is not a PDF. */
  refusal?: string;
  onArrived: (files: DocumentFile[]) => unknown;
};

/** Asks whether to add pictures or a PDF, and uploads what the user chooses. */
export function DocumentSourceSheet({ visible, onClose, directory, onArrived, ...limits }: DocumentSourceSheetProps) {
  const after = (pick: () => Promise<unknown>) => async () => {
    onClose();
    await afterSheet();
    await pick();
  };
  const actions = [
    { text: '拍摄', onClick: after(() => pickPictures(directory, onArrived, limits.most)) },
    { text: '文件', onClick: after(() => pickPdf(directory, onArrived, limits.refusal)) },
    { text: '取消', onClick: onClose },
  ];
  return <ActionSheet visible={visible} onClose={onClose} actions={actions} />;
}
