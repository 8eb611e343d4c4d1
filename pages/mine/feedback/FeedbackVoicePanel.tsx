import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { player, recorder } from '@/app/host';
import { tip, useInterval } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';

import type { Voice } from './feedback';
import { FeedbackSpeakButton } from './FeedbackSpeakButton';
import { FeedbackVoiceItem } from './FeedbackVoiceItem';

/** Seconds after which the recorder stops automatically. */
const maxSeconds = 60;

type FeedbackVoicePanelProps = {
  voiceList: Voice[];
  addVoice: (path: string, seconds: number) => unknown;
  delVoice: (index: number) => unknown;
  /** While the button is held, the page must not scroll, because that would take the touch away from the button. */
  onHoldChange: (isHeld: boolean) => unknown;
};

/** For feedback that is easier to say than to type: records, plays and deletes voice notes. */
export function FeedbackVoicePanel({ voiceList, addVoice, delVoice, onHoldChange }: FeedbackVoicePanelProps) {
  const isHeldRef = useRef(false);
  const [speaking, setSpeaking] = useState(false);
  const [voiceTime, setVoiceTime] = useState(0);
  const [playingPath, setPlayingPath] = useState<string>();

  useEffect(
    () => () => {
      player.stop();
      void recorder.stop();
    },
    [],
  );

  async function startSpeaking() {
    isHeldRef.current = true;
    onHoldChange(true);
    player.stop();
    const hasStarted = await recorder.start();
    // The user may have released the button while the phone asked for permission to use the microphone.
    if (!hasStarted || !isHeldRef.current) return;
    setVoiceTime(0);
    setSpeaking(true);
  }
  async function stopSpeaking() {
    if (!isHeldRef.current) return;
    isHeldRef.current = false;
    onHoldChange(false);
    setSpeaking(false);
    const recording = await recorder.stop();
    if (recording?.seconds) addVoice(recording.path, recording.seconds);
    else if (recording) tip('说话时间太短');
  }
  useInterval(
    () => {
      setVoiceTime(voiceTime + 1);
      if (voiceTime + 1 >= maxSeconds) void stopSpeaking();
    },
    speaking ? 1000 : null,
  );

  async function togglePlayback(path: string) {
    if (path === playingPath) return player.stop();
    setPlayingPath(path);
    try {
      await player.play(path);
    } catch {
      tip('语音播放失败');
    } finally {
      setPlayingPath((previous) => (previous === path ? undefined : previous));
    }
  }
  function remove(index: number) {
    if (voiceList[index].localVoice === playingPath) player.stop();
    delVoice(index);
  }

  return (
    <View style={styles.panel}>
      {voiceList.map(({ localVoice, voiceLen }, index) => (
        <FeedbackVoiceItem
          key={localVoice}
          voiceLen={voiceLen}
          isPlay={playingPath === localVoice}
          playVoice={() => togglePlayback(localVoice)}
          delVoice={() => remove(index)}
          source={voiceList}
          index={index}
        />
      ))}
      <FeedbackSpeakButton {...{ speaking, voiceTime, startSpeaking, stopSpeaking }} />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { marginBottom: px2dp(24), paddingHorizontal: px2dp(16), backgroundColor: Colors.fill1 },
});
