import { endTip } from '../connect';
import { Card } from '../dialogs/Card';
import { LoadingCover } from '../dialogs/Covers';
import { addDialog } from '../dialogs/dialogs';

export type WindowOptions = { title?: string; content: string; rightStr?: string; onlyRightBtn?: '1' };

let endLoading: (() => void) | undefined;

export const WindowModule = {
  /** Tells something in a box with one button; the callback gets 1 when it is pressed. */
  showWindow({ title, content, rightStr }: WindowOptions, callback?: (pressed: 1) => void) {
    // It says more of what the notice has just told, which would lie above it.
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
