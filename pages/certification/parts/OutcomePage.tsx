import { StyleSheet, View } from 'react-native';

import { useBackKey } from '@/app/host';
import { Colors, px2dp } from '@/app/theme';
import { PictureMessage, QVHeader, WideButton } from '@/common';
import type { PictureName } from '@/images';

export type Outcome = {
  picture: PictureName;
  title: string;
  text?: string;
  /** The text tells what went wrong. */
  isReason?: boolean;
  buttons?: { text: string; onClick: () => unknown }[];
};

/** How an application went or stands, and what can be done about it. */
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
        look="outlined"
        text={button.text}
        onClick={button.onClick}
        style={[styles.button, position === 0 && styles.first]}
      />
    ))}
  />
);

type OutcomePageProps = Outcome & { header: string; leave: () => unknown };

/** The same as a page that is left for another one than the form below it. */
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
