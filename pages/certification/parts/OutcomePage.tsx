import { StyleSheet, View } from 'react-native';

import { useBackKey } from '@/app/host';
import { Colors, px2dp } from '@/app/theme';
import { PictureMessage, QVHeader, WideButton } from '@/common';
import type { PictureName } from '@/images';

export type Outcome = {
  picture: PictureName;
  title: string;
  text?: string;
  /** Whether `text` says what went wrong. */
  isReason?: boolean;
  buttons?: { text: string; onClick: () => unknown }[];
};

/** Shows the result or the state of an application, and what the user can do next. */
export const OutcomeView = ({ picture, title, text, isReason, buttons = [] }: Outcome) => (
  <PictureMessage
    picture={picture}
    title={title}
    lines={text}
    lineStyle={isReason && styles.reason}
    pictureStyle={{ width: px2dp(226), height: px2dp(226) }}
    style={styles.message}
    footer={buttons.map((button, position) => (
      <WideButton
        key={button.text}
        variant="outlined"
        text={button.text}
        onClick={button.onClick}
        style={[styles.button, position === 0 && styles.first]}
      />
    ))}
  />
);

type OutcomePageProps = Outcome & { header: string; leave: () => unknown };

/** Shows the outcome as a page. Going back calls `leave` instead of returning to the form below. */
export function OutcomePage({ header, leave, ...outcome }: OutcomePageProps) {
  useBackKey(() => void leave());
  return (
    <View style={styles.page}>
      <QVHeader title={header} onLeftMenuPress={leave} />
      <OutcomeView {...outcome} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  message: { marginTop: px2dp(120) },
  reason: { color: Colors.danger4 },
  button: { width: px2dp(590), marginTop: px2dp(28) },
  first: { marginTop: px2dp(80) },
});
