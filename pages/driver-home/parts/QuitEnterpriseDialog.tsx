/*
 * Asks for confirmation before a driver leaves a company and reports the answer as 0 or 1. The
 * frame comes from ChoiceDialog, and the request to leave is not sent here but is left to the
 * caller. Going back reports 0 like the 取消 button, so the driver can leave only by pressing 确定退出.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Button, Text } from '@/common';
import { Picture } from '@/images';

import { ChoiceDialog } from './ChoiceDialog';

/**
 * The numbers differ from the 2 and 3 of CertificationResumeDialog, so a handler shared by both
 * dialogs could still tell the answers apart.
 */
type QuitEnterpriseDialogProps = {
  visible: boolean;
  entName?: string;
  /** Called with the driver's choice: 0 = stay, 1 = leave. Despite the name, nothing is paid. */
  payConfirm: (choice: 0 | 1) => unknown;
};

/** Asks a driver whether they really want to leave their company. */
export const QuitEnterpriseDialog = ({ visible, entName, payConfirm }: QuitEnterpriseDialogProps) => (
  <ChoiceDialog visible={visible} onBack={() => payConfirm(0)}>
    <Picture name="iconWaringCircle" size={px2dp(96)} />
    <Text style={styles.title}>确定退出以下企业</Text>
    <Text style={styles.enterprise}>{entName}</Text>
    <Text style={styles.text}>退出后不能参与抢单，也会解绑绑定的驾驶车辆</Text>
    <View style={styles.buttons}>
      <Button.Submit
        text="取消"
        onClick={() => payConfirm(0)}
        boxStyle={styles.button}
        btnTextStyle={styles.cancelText}
      />
      <View style={styles.divider} />
      <Button.Submit
        text="确定退出"
        onClick={() => payConfirm(1)}
        boxStyle={styles.button}
        btnTextStyle={styles.quitText}
      />
    </View>
  </ChoiceDialog>
);

const buttonText = { fontSize: px2dp(32) };
/**
 * ChoiceDialog centres its children, so the name and the button row need `alignSelf: 'stretch'` to
 * use the full width. The buttons share that width equally through `flex: 1`. The divider sets no
 * height because a row stretches its children by default.
 */
const styles = StyleSheet.create({
  title: {
    marginTop: px2dp(24),
    fontSize: px2dp(34),
    lineHeight: px2dp(48),
    fontWeight: 'bold',
    color: Colors.text6,
  },
  enterprise: {
    alignSelf: 'stretch',
    marginHorizontal: px2dp(40),
    marginTop: px2dp(28),
    padding: px2dp(20),
    borderRadius: px2dp(12),
    overflow: 'hidden',
    fontSize: px2dp(30),
    lineHeight: px2dp(42),
    textAlign: 'center',
    color: Colors.danger4,
    backgroundColor: Colors.danger1,
  },
  text: {
    marginHorizontal: px2dp(40),
    marginVertical: px2dp(28),
    fontSize: px2dp(28),
    lineHeight: px2dp(42),
    textAlign: 'center',
    color: Colors.text4,
  },
  buttons: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
  },
  button: { flex: 1, width: 'auto', height: px2dp(104), backgroundColor: Colors.fill1 },
  divider: { width: StyleSheet.hairlineWidth, backgroundColor: Colors.border1 },
  cancelText: { ...buttonText, color: Colors.text5 },
  quitText: { ...buttonText, color: Colors.danger4 },
});
