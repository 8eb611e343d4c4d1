import { hideTip } from '../connect';
import { AlertDialog } from '../dialogs/AlertDialog';
import { addDialog } from '../dialogs/dialogs';
import { LoadingOverlay } from '../dialogs/LoadingOverlay';

export type WindowOptions = { title?: string; content: string; rightStr?: string; onlyRightBtn?: '1' };

let hideLoading: (() => void) | undefined;

export const WindowModule = {
  /** Shows a message in a dialog with one button. The callback gets 1 when the user taps the button. */
  showWindow({ title, content, rightStr }: WindowOptions, callback?: (buttonNumber: 1) => void) {
    // A toast would cover the dialog, which explains the same thing in more detail.
    hideTip();
    const onPress = () => {
      close();
      callback?.(1);
    };
    const close = addDialog(
      <AlertDialog title={title} confirmButton={{ text: rightStr || '确定', onPress }}>
        {content}
      </AlertDialog>,
    );
  },

  showLoading() {
    hideLoading ??= addDialog(<LoadingOverlay />);
  },
  dismissLoading() {
    hideLoading?.();
    hideLoading = undefined;
  },
};
