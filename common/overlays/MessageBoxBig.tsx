/*
 * Shows a card with a picture, a text and two buttons in a modal window for as long as it is
 * mounted. It holds no state of its own: the close icon, both buttons and the back key all go
 * through `close`, which only emits an event. The dialog disappears once whoever renders it reacts
 * to that event.
 */
import { Modal, StyleSheet, View } from 'react-native';

import { useLayerBackKey } from '@/app/host';
import { type MessageBoxBigProps, msg } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { iconAssets, imageAssets, Picture, type PictureSource } from '@/images';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';
import { Submit } from '../buttons/Submit';

const close = () => msg.emit('app:messageBoxBig', { isVisible: false });

/** A dialog with a picture that tells users what they still have to do, for example verify their identity. */
export function MessageBoxBig({ text, okText, okFn, okBtnImg, cancelText, cancelFn, imgSource }: MessageBoxBigProps) {
  // Without this, the browser's back button would act on the page below.
  useLayerBackKey(true, close);
  // Closing has to come first. The event names no particular dialog, so if `action` opened another
  // one of this kind, a later `close` would hide that one instead.
  const createButtonHandler = (action?: () => unknown) => () => {
    close();
    // Passes on the action's result, which may be a promise. Without an action, the button just
    // closes the dialog.
    return action?.();
  };
  // `visible` is left out because it defaults to true. The backdrop has no press handler, so a tap
  // beside the card doesn't close the dialog.
  return (
    <Modal transparent statusBarTranslucent navigationBarTranslucent animationType="slide" onRequestClose={close}>
      <View style={styles.backdrop}>
        <View style={styles.card}>
          <Touchable accessibilityLabel="关闭" onPress={close} style={styles.close}>
            <Picture source={iconAssets.iconCloseBlack} width={14} height={14} />
          </Touchable>
          <Picture
            source={(imgSource as PictureSource) ?? imageAssets.empty09}
            width={px2dp(280)}
            height={px2dp(280)}
          />
          <Text style={styles.text}>{text}</Text>
          <Submit
            text={okText}
            icon={okBtnImg as PictureSource}
            onClick={createButtonHandler(okFn)}
            boxStyle={styles.button}
            btnTextStyle={styles.buttonText}
          />
          <Submit
            text={cancelText}
            onClick={createButtonHandler(cancelFn)}
            boxStyle={[styles.button, styles.secondButton]}
            btnTextStyle={[styles.buttonText, styles.secondButtonText]}
          />
        </View>
      </View>
    </Modal>
  );
}

/**
 * `secondButton` comes after `button` in the style array, so its fill, the same as the card's,
 * wins and the second button looks like plain text.
 */
const styles = StyleSheet.create({
  backdrop: { flex: 1, backgroundColor: 'rgba(0,0,0,0.45)', alignItems: 'center', justifyContent: 'center' },
  card: {
    width: px2dp(620),
    borderRadius: 16,
    backgroundColor: Colors.fill1,
    alignItems: 'center',
    padding: 24,
    paddingTop: 32,
  },
  close: {
    position: 'absolute',
    top: 4,
    left: 4,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: { marginVertical: 20, fontSize: 16, lineHeight: 24, color: Colors.text5, textAlign: 'center' },
  button: { width: '100%', height: 44, borderRadius: 22 },
  secondButton: { marginTop: 8, backgroundColor: Colors.fill1 },
  buttonText: { fontSize: 16 },
  secondButtonText: { color: Colors.text4 },
});
