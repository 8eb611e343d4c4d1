/*
 * Wraps the poster in a dialog with a dimmed backdrop and a status text. The poster starts its own
 * export once its QR code has loaded, and its `onEnd` closes the dialog whether that succeeded or
 * failed.
 */
import { StyleSheet, View } from 'react-native';

import { fill1, px2dp } from '@/app/theme';
import { AppModal, Text } from '@/common';

import { SelfExportingPoster } from './SelfExportingPoster';

/**
 * `qrcode` is the URI of a picture, not the text to encode. Without `changeVisible`, the end of
 * the export closes nothing.
 */
type InvitationPosterModalProps = { type: number; qrcode: string; changeVisible?: () => void };

/** Shows the invitation while it is saved to the photo library, and then calls `changeVisible` to close itself. */
export const InvitationPosterModal = ({ type, qrcode, changeVisible }: InvitationPosterModalProps) => (
  <AppModal animationType="fade" onRequestClose={changeVisible}>
    <View style={styles.backdrop}>
      <Text style={styles.status}>下载中...</Text>
      <SelfExportingPoster type={type} qrcode={qrcode} brandPosition="top" onEnd={() => changeVisible?.()} />
    </View>
  </AppModal>
);

const styles = StyleSheet.create({
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.3)' },
  status: { marginBottom: px2dp(32), fontSize: px2dp(48), color: fill1 },
});
