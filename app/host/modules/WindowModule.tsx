import { endTip } from '../connect';
import { Card } from '../dialogs/Card';
import { LoadingCover } from '../dialogs/Covers';
import { addDialog } from '../dialogs/dialogs';

export type WindowOptions = { title?: string; content: string; rightStr?: string; onlyRightBtn?: '1' };

let endLoading: (() => void) | undefined;

export const WindowModule = {
  /** Shows a message in a dialog with one button. The callback gets 1 when the user taps the button. */
  showWindow({ title, content, rightStr }: WindowOptions, callback?: (pressed: 1) => void) {
    // A toast would cover the dialog, which explains the same thing in more detail.
    endTip();
    const press = () => {
      close();
      callback?.(1);
    };
    const close = addDialog(
      <Card title={title} confirm={{ text: rightStr || '确定', onPress: press }}>
        {content}
      </Card>,
    );
  },

  showLoading() {
    endLoading ??= addDialog(<LoadingCover />);
  },
  dismissLoading() {
    endLoading?.();
    endLoading = undefined;
  },
};
