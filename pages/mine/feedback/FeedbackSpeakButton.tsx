import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { VoiceWave } from './VoiceWave';

type FeedbackSpeakButtonProps = {
  speaking: boolean;
  /** Seconds recorded so far. */
  voiceTime: number;
  startSpeaking: () => unknown;
  stopSpeaking: () => unknown;
};

// The thumb may slide off the button while the user speaks. The recording then continues.
const retentionOffset = { top: 2000, right: 2000, bottom: 2000, left: 2000 };

/** A button that records a voice note for as long as it is held. */
export const FeedbackSpeakButton = ({ speaking, voiceTime, ...handlers }: FeedbackSpeakButtonProps) => (
  <View style={styles.box}>
    {speaking ? (
      <View style={styles.header}>
        <VoiceWave />
        <Text style={styles.title}>{`${voiceTime} ''`}</Text>
        <VoiceWave />
      </View>
    ) : (
      <View style={styles.header}>
        <Text style={styles.title}>按住说话</Text>
      </View>
    )}
    <Touchable
      accessibilityRole="button"
      accessibilityLabel="按住说话"
      activeOpacity={1}
      onPressIn={handlers.startSpeaking}
      onPressOut={handlers.stopSpeaking}
      // Without this handler, browsers open a menu, which ends the recording.
      onLongPress={() => {}}
      pressRetentionOffset={retentionOffset}
      style={[styles.button, speaking && styles.recordingButton]}
    >
      <Picture name="iconMicrophoneBlue" color={Colors.fill1} size={px2dp(72)} />
    </Touchable>
    <Text style={styles.hint}>{speaking ? '单段语音最长 60 秒' : '“按住说话”可录制您的语音意见或建议'}</Text>
  </View>
);

const styles = StyleSheet.create({
  box: { alignItems: 'center', paddingVertical: px2dp(32) },
  header: { height: px2dp(44), flexDirection: 'row', alignItems: 'center', gap: px2dp(24) },
  title: { fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text6 },
  button: {
    width: px2dp(172),
    height: px2dp(172),
    marginVertical: px2dp(24),
    borderRadius: px2dp(86),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#A5825B',
  },
  recordingButton: { backgroundColor: Colors.border2 },
  hint: { fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text3 },
});
