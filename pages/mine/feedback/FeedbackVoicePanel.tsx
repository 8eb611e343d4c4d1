import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { player, recorder } from '@/app/host';
import { tip, useInterval } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';

import type { Voice } from './feedback';
import { FeedbackSpeakButton } from './FeedbackSpeakButton';
import { FeedbackVoiceItem } from './FeedbackVoiceItem';

/** The recorder ends by itself then. */
const longest = 60;

type FeedbackVoicePanelProps = {
  voiceList: Voice[];
  addVoice: (path: string, seconds: number) => unknown;
  delVoice: (index: number) => unknown;
  /** While the key is held, the page must not scroll: that would take the touch away from the key. */
  onHold: (isHeld: boolean) => unknown;
};

/** Opinions that are easier said than typed: records them, plays them, takes them back. */
export function FeedbackVoicePanel({ voiceList, addVoice, delVoice, onHold }: FeedbackVoicePanelProps) {
  const isHeld = useRef(false);
  const [speaking, setSpeaking] = useState(false);
  const [voiceTime, setVoiceTime] = useState(0);
  const [played, setPlayed] = useState<string>();

  useEffect(
    () => () => {
      player.stop();
      void recorder.stop();
    },
    [],
  );

  async function startSpeaking() {
    isHeld.current = true;
    onHold(true);
    player.stop();
    const records = await recorder.start();
    // The finger may have lifted while the phone asked for the microphone.
    if (!records || !isHeld.current) return;
    setVoiceTime(0);
    setSpeaking(true);
  }
  async function stopSpeaking() {
    if (!isHeld.current) return;
    isHeld.current = false;
    onHold(false);
    setSpeaking(false);
    const voice = await recorder.stop();
    if (voice?.seconds) addVoice(voice.path, voice.seconds);
    else if (voice) tip('说话时间太短');
  }
  useInterval(
    () => {
      setVoiceTime(voiceTime + 1);
      if (voiceTime + 1 >= longest) void stopSpeaking();
    },
    speaking ? 1000 : null,
  );

  async function play(path: string) {
    if (path === played) return player.stop();
    setPlayed(path);
    try {
      await player.play(path);
    } catch {
      tip('语音播放失败');
    } finally {
      setPlayed((now) => (now === path ? undefined : now));
    }
  }
  function remove(index: number) {
    if (voiceList[index].localVoice === played) player.stop();
    delVoice(index);
  }

  return (
    <View style={styles.panel}>
      {voiceList.map(({ localVoice, voiceLen }, index) => (
        <FeedbackVoiceItem
          key={localVoice}
          voiceLen={voiceLen}
          isPlay={played === localVoice}
          playVoice={() => play(localVoice)}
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
