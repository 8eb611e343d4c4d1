import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useBackKey } from '@/app/host';
import { Colors, px2dp } from '@/app/theme';
import type { PictureName, PictureSource } from '@/images';

import { Submit } from '../buttons/Submit';
import type { Action } from '../buttons/useGuardedPress';
import { QVHeader } from '../header/QVHeader';
import { PictureMessage } from '../messages/PictureMessage';

type ResultButton = { text: string; onClick: Action };

type ResultPageProps = {
  /** The title in the page's header. */
  headerTitle?: string;
  picture: PictureSource | PictureName;
  title: string;
  text?: ReactNode | ReactNode[];
  /** The first button leaves this page. The back button does the same. */
  buttons: readonly [ResultButton, ...ResultButton[]];
  /** Only the buttons leave this page: the back button does nothing. */
  isBackDisabled?: boolean;
  children?: ReactNode;
};

/** Shows the result of a task and leads to the next page. Users can't go back to a task that they have finished. */
export function ResultPage({ headerTitle, picture, title, text, buttons, isBackDisabled, children }: ResultPageProps) {
  const [{ onClick: leavePage }] = buttons;
  useBackKey(() => void (isBackDisabled || leavePage()));
  return (
    <View style={styles.page}>
      <QVHeader title={headerTitle} onLeftMenuPress={leavePage} renderLeft={isBackDisabled ? () => null : undefined} />
      <PictureMessage picture={picture} title={title} lines={text} footer={children} style={styles.message} />
      <View style={styles.buttons}>
        {buttons.map((button, index) => (
          <Submit
            key={button.text}
            text={button.text}
            onClick={button.onClick}
            boxStyle={[styles.button, index > 0 && styles.secondary]}
            btnTextStyle={[styles.buttonText, index > 0 && styles.secondaryText]}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  message: { marginTop: px2dp(120) },
  buttons: { marginTop: px2dp(64), paddingHorizontal: px2dp(64), gap: px2dp(24) },
  button: { width: '100%', height: Math.max(44, px2dp(92)), borderRadius: px2dp(92) },
  secondary: { backgroundColor: Colors.fill1, borderWidth: 1, borderColor: Colors.border1 },
  buttonText: { fontSize: px2dp(32) },
  secondaryText: { color: Colors.text4 },
});
