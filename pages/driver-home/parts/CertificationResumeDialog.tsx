/*
 * Asks one question about an unfinished company certification and passes the driver's answer to
 * the caller as a number. ChoiceDialog supplies the box, the backdrop and the handling of a back
 * request, while the text and the two buttons are added here. Going back counts as cancelling, so
 * it reports 3 just as the 取消 button does, and only 继续 reports 2.
 */
import { StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Button, Text } from '@/common';

import { ChoiceDialog } from './ChoiceDialog';

/**
 * No state is kept here: a choice is only reported, and it is up to the caller to set `visible` to
 * false afterwards.
 */
type CertificationResumeDialogProps = {
  visible: boolean;
  /** The company at which the certification is unfinished. */
  entName?: string;
  /** Called with the driver's choice: 2 = continue the certification, 3 = cancel. Despite the name, nothing is paid. */
  payConfirm: (choice: 2 | 3) => unknown;
};

/** Reminds drivers to finish their certification at the company they have joined. */
export const CertificationResumeDialog = ({ visible, entName, payConfirm }: CertificationResumeDialogProps) => (
  <ChoiceDialog visible={visible} onBack={() => payConfirm(3)}>
    <Text style={styles.title}>您上次加入的企业</Text>
    <Text style={styles.enterprise}>{entName}</Text>
    <Text style={styles.text}>认证流程未完成，是否继续操作？</Text>
    <Button.Submit
      text="继续"
      onClick={() => payConfirm(2)}
      boxStyle={styles.button}
      btnTextStyle={styles.continueText}
    />
    <Button.Submit
      text="取消"
      onClick={() => payConfirm(3)}
      boxStyle={[styles.button, styles.secondButton]}
      btnTextStyle={styles.cancelText}
    />
  </ChoiceDialog>
);

/**
 * Shared by both button labels, which spread it and add their own colour.
 */
const buttonText = { fontSize: px2dp(32) };
const styles = StyleSheet.create({
  title: { fontSize: px2dp(34), lineHeight: px2dp(48), fontWeight: 'bold', color: Colors.text6 },
  enterprise: {
    marginHorizontal: px2dp(40),
    marginTop: px2dp(20),
    fontSize: px2dp(32),
    lineHeight: px2dp(46),
    fontWeight: 'bold',
    textAlign: 'center',
    color: Colors.primary4,
  },
  text: {
    marginTop: px2dp(12),
    marginBottom: px2dp(40),
    fontSize: px2dp(28),
    lineHeight: px2dp(42),
    color: Colors.text4,
  },
  button: { width: px2dp(520), height: px2dp(88), borderRadius: px2dp(44) },
  secondButton: { marginTop: px2dp(24), marginBottom: px2dp(48), backgroundColor: Colors.primary1 },
  continueText: { ...buttonText, color: Colors.text1 },
  cancelText: { ...buttonText, color: Colors.primary4 },
});
