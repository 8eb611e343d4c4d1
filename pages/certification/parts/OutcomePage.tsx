import { StyleSheet, View } from 'react-native';

import { useBackKey } from '@/app/host';
import { Colors, px2dp } from '@/app/theme';
import { PictureMessage, QVHeader, WideButton } from '@/common';
import type { PictureName } from '@/images';

export type Outcome = {
  picture: PictureName;
  title: string;
  text?: string;
  isErrorText?: boolean;
  buttons?: { text: string; onClick: () => unknown }[];
};

/** Shows the result or the state of an application, and what the user can do next. */
export const OutcomeView = ({ picture, title, text, isErrorText, buttons = [] }: Outcome) => (
  <PictureMessage
    picture={picture}
    title={title}
    lines={text}
    lineStyle={isErrorText && styles.reason}
    pictureStyle={{ width: px2dp(226), height: px2dp(226) }}
    style={styles.message}
    footer={buttons.map((button, index) => (
      <WideButton
        key={button.text}
        variant="outlined"
        text={button.text}
        onClick={button.onClick}
        style={[styles.button, index === 0 && styles.firstButton]}
      />
    ))}
  />
);

type OutcomePageProps = Outcome & { header: string; onBack: () => unknown };

/** Shows the outcome as a page. Going back calls `onBack` instead of returning to the form below. */
export function OutcomePage({ header, onBack, ...outcome }: OutcomePageProps) {
  useBackKey(() => void onBack());
  return (
    <View style={styles.page}>
      <QVHeader title={header} onLeftMenuPress={onBack} />
      <OutcomeView {...outcome} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  message: { marginTop: px2dp(120) },
  reason: { color: Colors.danger4 },
  button: { width: px2dp(590), marginTop: px2dp(28) },
  firstButton: { marginTop: px2dp(80) },
});
