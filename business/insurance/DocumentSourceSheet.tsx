import { ActionSheet } from '@/common';
import { waitForSheetRemovalOnIos } from '@/common/layers/waitForSheet';

import { type DocumentFile, selectAndUploadPdf, selectAndUploadPictures } from './documents';

type DocumentSourceSheetProps = {
  visible: boolean;
  onClose: () => void;
  /** The upload directory on the file service. */
  uploadPath: string;
  maxCount?: number;
  /** The message for a file that is not a PDF. */
  wrongTypeMessage?: string;
  onUploaded: (files: DocumentFile[]) => unknown;
};

/** Asks whether to add pictures or a PDF, and uploads what the user chooses. */
export function DocumentSourceSheet({
  visible,
  onClose,
  uploadPath,
  onUploaded,
  ...options
}: DocumentSourceSheetProps) {
  const createClosingHandler = (upload: () => Promise<unknown>) => async () => {
    onClose();
    await waitForSheetRemovalOnIos();
    await upload();
  };
  const actions = [
    {
      text: '拍摄',
      onClick: createClosingHandler(() => selectAndUploadPictures(uploadPath, onUploaded, options.maxCount)),
    },
    {
      text: '文件',
      onClick: createClosingHandler(() => selectAndUploadPdf(uploadPath, onUploaded, options.wrongTypeMessage)),
    },
    { text: '取消', onClick: onClose },
  ];
  return <ActionSheet visible={visible} onClose={onClose} actions={actions} />;
}
