import { showDialog } from '../dialogs/dialogs';
import { OptionDialog } from '../dialogs/OptionDialog';

import type { PickerSource } from './picker';

const sourceOptions: [PickerSource, string][] = [
  ['camera', '拍照'],
  ['album', '从相册选择'],
];

/** Asks the user whether to take a picture or to choose one from the photo library. */
export const askForPictureSource = () =>
  showDialog<PickerSource>((onClose) => <OptionDialog options={sourceOptions} onClose={onClose} />);
