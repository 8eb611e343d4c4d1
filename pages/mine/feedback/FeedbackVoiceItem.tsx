/*
 * Shows one voice note as a delete button and a bar that plays it. The panel decides whether the
 * note is shown as playing, and whether it is still uploading is read from its entry in `source`.
 * The bar is faded during the upload but can still be tapped.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp, screenWidth } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

import type { Voice } from './feedback';
import { VoiceWave } from './VoiceWave';

type FeedbackVoiceItemProps = {
  voiceLen: number;
  isPlay: boolean;
  playVoice: () => unknown;
  delVoice: () => unknown;
  /** All voice notes. `index` is the position of this one in the list. */
  source: Voice[];
  /**
   * Must point to an existing note, because its entry is read without a check.
   */
  index: number;
};

const minWidth = px2dp(160);
/**
 * A note of 60 seconds gets minWidth plus the screen width less px2dp(300), so about px2dp(140) of
 * the screen remains beside the bar.
 */
const widthPerSecond = (screenWidth - px2dp(300)) / 60;

/** A recorded voice note. The longer it is, the wider its bar. */
export function FeedbackVoiceItem({ voiceLen, isPlay, source, index, ...props }: FeedbackVoiceItemProps) {
  // Up to one second the bar has its minimum width. From two seconds on, every second counts,
  // including the first.
  const width = voiceLen > 1 ? minWidth + voiceLen * widthPerSecond : minWidth;
  // voiceUrl stays empty until the upload has succeeded.
  const isUploading = !source[index].voiceUrl;
  return (
    <View style={[styles.row, index === source.length - 1 && styles.lastRow]}>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel="删除语音"
        onPress={props.delVoice}
        style={styles.deleteButton}
      >
        <Picture name="iconClearGray" size={px2dp(36)} />
      </Touchable>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel={`播放${voiceLen}秒语音`}
        aria-busy={isUploading}
        onPress={() => void props.playVoice()}
        style={[styles.bar, { width }, isUploading && styles.uploadingBar]}
      >
        {isPlay ? <VoiceWave /> : <Picture name="iconVoiceGray" size={px2dp(40)} />}
        <Text style={styles.duration}>{`${voiceLen} ''`}</Text>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginTop: px2dp(20) },
  lastRow: { marginBottom: px2dp(32) },
  deleteButton: { padding: px2dp(16) },
  bar: {
    height: px2dp(72),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: px2dp(24),
    borderRadius: px2dp(36),
    backgroundColor: Colors.fill4,
  },
  uploadingBar: { opacity: 0.5 },
  duration: { fontSize: px2dp(26), color: Colors.text4 },
});
