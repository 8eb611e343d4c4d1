import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { ignoreEarlyTaps, useLayerBackKey } from '@/app/host';
import { closeMessageBox, type MessageBoxProps } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { Picture, type PictureSource } from '@/images';

import { Text } from '../base/Text';

import { DialogCard } from './DialogCard';
import { TopLayer } from './TopLayer';

const isPlainText = (value: unknown) => typeof value === 'string' || typeof value === 'number';

/** A dialog with a question or a message. Every button closes it. */
export function MessageBox(props: MessageBoxProps & { visible?: boolean }) {
  const {
    visible = true,
    title,
    subject,
    text,
    secText,
    content,
    okText = '确定',
    cancelText,
    isClickBg = true,
  } = props;
  useLayerBackKey(visible, isClickBg ? closeMessageBox : undefined);

  // The handler may open the next dialog, so this one has to close first.
  const createButtonHandler = (action?: () => unknown) => () => {
    closeMessageBox();
    return action?.();
  };

  if (!visible) return null;
  const cancelButtons = cancelText ? [{ text: cancelText, onClick: createButtonHandler(props.cancelFn) }] : [];
  return (
    <TopLayer>
      <Pressable
        accessible={false}
        tabIndex={-1}
        onPress={isClickBg ? ignoreEarlyTaps(closeMessageBox) : undefined}
        style={styles.backdrop}
      />
      {/* Not inside the `Pressable`, which would take the touches that are needed to scroll long text. */}
      <View pointerEvents="box-none" style={styles.centered}>
        {/* Android leaves out views that draw nothing, unless `collapsable` is false. TalkBack needs this one to read
            the message. */}
        <View accessibilityRole="alert" accessibilityLiveRegion="assertive" collapsable={false}>
          <DialogCard
            isMessage
            title={title}
            onClose={props.headerCancel ? closeMessageBox : undefined}
            buttons={[...cancelButtons, { text: okText, onClick: createButtonHandler(props.okFn), primary: true }]}
          >
            <ScrollView contentContainerStyle={styles.content}>
              {props.imgSource ? <Picture source={props.imgSource as PictureSource} width={96} height={96} /> : null}
              {subject ? <Text style={[styles.text, styles.subject]}>{subject}</Text> : null}
              {content ?? (isPlainText(text) ? <Text style={styles.text}>{text}</Text> : text)}
              {secText ? <Text style={styles.secondText}>{secText}</Text> : null}
            </ScrollView>
          </DialogCard>
        </View>
      </View>
    </TopLayer>
  );
}

const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.45)' },
  centered: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  content: { alignItems: 'center', gap: 12 },
  text: { fontSize: 15, lineHeight: 23, color: Colors.text5, textAlign: 'center' },
  subject: { fontSize: 16, color: Colors.warning3 },
  secondText: { fontSize: 13, lineHeight: 20, color: Colors.text3, textAlign: 'center' },
});
