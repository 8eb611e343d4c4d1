import { showMessageBox } from '@/app/navigation';
import { px2dp } from '@/app/theme';
import { Touchable } from '@/common';
import { Picture } from '@/images';

/** A button that explains how an amount is calculated. */
export const AmountHelpButton = ({ text }: { text: string }) => (
  <Touchable
    accessibilityRole="button"
    accessibilityLabel="说明"
    hitSlop={8}
    onPress={() => showMessageBox({ text, okText: '确定' })}
  >
    <Picture name="iconQuestionGray" size={px2dp(30)} />
  </Touchable>
);
