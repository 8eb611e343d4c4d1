import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { RecordVideoHandle } from '@/app/host/views';
import { useInterval } from '@/app/navigation';
import { px2dp } from '@/app/theme';
import { BackImageOn, EdgeToEdge, LightStatusBar, RNRecordVideoView, Text, Touchable } from '@/common';
import { Picture } from '@/images';
import { Circle, Svg } from '@/images/svg';

const tick = 250;
const longest = 75;
const size = px2dp(128);
const stroke = px2dp(8);
const radius = (size - stroke) / 2;
const round = 2 * Math.PI * radius;

/**
 * Records a short video in which a driver reads the consent statement aloud. The page that opened this one receives the
 * file.
 */
export function RecordVideoScreen() {
  const view = useRef<RecordVideoHandle>(null);
  const [isBack, setIsBack] = useState(true);
  const [hasLight, setHasLight] = useState(false);
  /** The time since the recording started, in units of `tick` milliseconds, or undefined when not recording. */
  const [ticks, setTicks] = useState<number>();
  const isRecording = ticks !== undefined;

  useEffect(() => {
    const camera = view.current;
    const start = setTimeout(() => camera?.nativeMethod('onCreate', []), 200);
    return () => {
      clearTimeout(start);
      camera?.nativeMethod('onDestroy', []);
    };
  }, []);

  function stop() {
    view.current?.nativeMethod('stopRecording', []);
    setTicks(undefined);
  }
  function toggle() {
    if (isRecording) return stop();
    view.current?.nativeMethod('startRecording', []);
    setTicks(0);
  }
  useInterval(
    () => {
      if (ticks === undefined) return;
      if (ticks + 1 >= longest) stop();
      else setTicks(ticks + 1);
    },
    isRecording ? tick : null,
  );

  const offset = round * (1 - (ticks ?? 0) / longest);
  return (
    <View style={styles.page}>
      <LightStatusBar />
      <EdgeToEdge style={styles.ground}>
        <RNRecordVideoView
          ref={view}
          isBack={isBack}
          enableTorch={hasLight}
          onFail={() => setTicks(undefined)}
          style={StyleSheet.absoluteFill}
        />
      </EdgeToEdge>
      <View style={styles.back}>
        <BackImageOn icon="white" />
      </View>
      <View style={styles.foot}>
        <Text style={styles.words}>点击拍摄小视频，请司机阅读以下内容并录制 “本人已同意提交本次保理申请”</Text>
        <View style={styles.tools}>
          <Touchable
            accessibilityRole="button"
            accessibilityLabel="切换摄像头"
            disabled={isRecording}
            onPress={() => setIsBack(!isBack)}
          >
            <Picture name="iconChangeCamera" />
          </Touchable>
          <Touchable
            accessibilityRole="button"
            accessibilityLabel={isRecording ? '停止录制' : '开始录制'}
            onPress={toggle}
            style={styles.record}
          >
            <View style={StyleSheet.absoluteFill}>
              <Svg width={size} height={size}>
                <Circle cx={size / 2} cy={size / 2} r={radius} stroke="#FFFFFF66" strokeWidth={stroke} fill="none" />
                {isRecording && (
                  <Circle
                    cx={size / 2}
                    cy={size / 2}
                    r={radius}
                    stroke="#FF4026"
                    strokeWidth={stroke}
                    strokeDasharray={round}
                    strokeDashoffset={offset}
                    strokeLinecap="round"
                    fill="none"
                  />
                )}
              </Svg>
            </View>
            <View style={isRecording ? styles.square : styles.dot} />
          </Touchable>
          <Touchable accessibilityRole="button" accessibilityLabel="补光灯" onPress={() => setHasLight(!hasLight)}>
            <Picture name={hasLight ? 'iconFlashLightSelected' : 'iconFlashLight'} />
          </Touchable>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  ground: { backgroundColor: '#111' },
  back: { position: 'absolute', top: 8, left: 0 },
  foot: { position: 'absolute', right: 0, bottom: 0, left: 0, gap: px2dp(24) },
  words: {
    marginHorizontal: px2dp(40),
    padding: px2dp(24),
    borderRadius: px2dp(12),
    fontSize: px2dp(30),
    lineHeight: px2dp(46),
    color: '#FFFFFF',
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  tools: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-around',
    paddingTop: px2dp(32),
    paddingBottom: px2dp(40),
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  record: { width: size, height: size, alignItems: 'center', justifyContent: 'center' },
  dot: { width: px2dp(88), height: px2dp(88), borderRadius: px2dp(44), backgroundColor: '#FF4026' },
  square: { width: px2dp(48), height: px2dp(48), borderRadius: px2dp(8), backgroundColor: '#FF4026' },
});
