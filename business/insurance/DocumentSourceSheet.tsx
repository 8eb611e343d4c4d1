import { ActionSheet } from '@/common';
import { waitForSheetRemoval } from '@/common/layers/waitForSheet';

import { type DocumentFile, uploadPdf, uploadPictures } from './documents';

type DocumentSourceSheetProps = {
  visible: boolean;
  onClose: () => void;
  /** The upload directory on the file service. */
  directory: string;
  maxCount?: number;
  /** The message for a file that is not a PDF. */
  wrongTypeMessage?: string;
  onUploaded: (files: DocumentFile[]) => unknown;
};

/** Asks whether to add pictures or a PDF, and uploads what the user chooses. */
export function DocumentSourceSheet({ visible, onClose, directory, onUploaded, ...limits }: DocumentSourceSheetProps) {
  const after = (pick: () => Promise<unknown>) => async () => {
    onClose();
    await waitForSheetRemoval();
    await pick();
  };
  const actions = [
    { text: '拍摄', onClick: after(() => uploadPictures(directory, onUploaded, limits.maxCount)) },
    { text: '文件', onClick: after(() => uploadPdf(directory, onUploaded, limits.wrongTypeMessage)) },
    { text: '取消', onClick: onClose },
  ];
  return <ActionSheet visible={visible} onClose={onClose} actions={actions} />;
}
