/*
 * Controls a native camera view through commands sent over its ref, and lays the camera switch,
 * the record button and the torch switch over the picture. `ticks` is the single source for the
 * recording state: it selects the button's shape and label, draws the progress ring, locks the
 * camera switch and turns the interval on. A press starts or stops the recording, and the interval
 * stops it at the limit. The recorded file does not pass through this component.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { RecordVideoHandle } from '@/app/host/views';
import { useInterval } from '@/app/navigation';
import { px2dp } from '@/app/theme';
import { BackImageOn, EdgeToEdge, LightContentStatusBar, RNRecordVideoView, Text, Touchable } from '@/common';
import { Picture } from '@/images';
import { Circle, Svg } from '@/images/svg';

const tickMs = 250;
/**
 * 75 ticks of 250 ms limit a recording to about 18.75 seconds. Changing either constant changes
 * that limit.
 */
const maxTicks = 75;
const buttonSize = px2dp(128);
const strokeWidth = px2dp(8);
/**
 * SVG centres a stroke on its path, so half of the stroke lies outside the radius. Before scaling,
 * (128 - 8) / 2 = 60, and the outer edge is at 60 + 4 = 64, exactly half the button. A larger
 * radius would be clipped.
 */
const radius = (buttonSize - strokeWidth) / 2;
const circumference = 2 * Math.PI * radius;

/**
 * Records a short video in which a driver reads the consent statement aloud. The page that opened this one receives the
 * file.
 */
export function RecordVideoScreen() {
  const viewRef = useRef<RecordVideoHandle>(null);
  const [usesBackCamera, setUsesBackCamera] = useState(true);
  const [isTorchOn, setIsTorchOn] = useState(false);
  /** The time since the recording started, in units of `tickMs` milliseconds, or undefined when not recording. */
  const [ticks, setTicks] = useState<number>();
  // The comparison must be with undefined, because 0 is a valid value during the first tick. A
  // truthiness test would treat a recording that has just started as idle.
  const isRecording = ticks !== undefined;

  useEffect(() => {
    // React clears the ref before this cleanup runs on unmount, so the handle is kept in a local
    // variable. Reading `viewRef.current` in the cleanup would find null and skip `onDestroy`.
    const camera = viewRef.current;
    const timer = setTimeout(() => camera?.nativeMethod('onCreate', []), 200);
    return () => {
      // If the user leaves within 200 ms, this stops `onCreate` from being sent after `onDestroy`.
      clearTimeout(timer);
      camera?.nativeMethod('onDestroy', []);
    };
  }, []);

  // Used by both the button and the time limit. Clearing `ticks` also sets the interval's delay to
  // null and hides the ring. `onFail` clears `ticks` directly, without sending a stop command.
  function stopRecording() {
    viewRef.current?.nativeMethod('stopRecording', []);
    setTicks(undefined);
  }
  function toggleRecording() {
    if (isRecording) return stopRecording();
    viewRef.current?.nativeMethod('startRecording', []);
    setTicks(0);
  }
  useInterval(
    () => {
      if (ticks === undefined) return;
      // The count is checked before it is stored: at 74, 74 + 1 reaches 75 and the recording
      // stops, so `ticks` never holds 75.
      if (ticks + 1 >= maxTicks) stopRecording();
      else setTicks(ticks + 1);
    },
    isRecording ? tickMs : null,
  );

  // One dash as long as the whole circle is shifted back by the part that is still to come. At 30
  // ticks, the offset is 1 - 30 / 75 = 0.6 of the circumference, so 40% of the ring is visible.
  const dashOffset = circumference * (1 - (ticks ?? 0) / maxTicks);
  return (
    <View style={styles.page}>
      <LightContentStatusBar />
      <EdgeToEdge style={styles.background}>
        <RNRecordVideoView
          ref={viewRef}
          isBack={usesBackCamera}
          enableTorch={isTorchOn}
          onFail={() => setTicks(undefined)}
          style={StyleSheet.absoluteFill}
        />
      </EdgeToEdge>
      <View style={styles.backButton}>
        <BackImageOn icon="white" />
      </View>
      <View style={styles.footer}>
        <Text style={styles.statement}>点击拍摄小视频，请司机阅读以下内容并录制 “本人已同意提交本次保理申请”</Text>
        <View style={styles.tools}>
          <Touchable
            accessibilityRole="button"
            accessibilityLabel="切换摄像头"
            disabled={isRecording}
            onPress={() => setUsesBackCamera(!usesBackCamera)}
          >
            <Picture name="iconChangeCamera" />
          </Touchable>
          <Touchable
            accessibilityRole="button"
            accessibilityLabel={isRecording ? '停止录制' : '开始录制'}
            onPress={toggleRecording}
            style={styles.recordButton}
          >
            <View style={StyleSheet.absoluteFill}>
              <Svg width={buttonSize} height={buttonSize}>
                <Circle
                  cx={buttonSize / 2}
                  cy={buttonSize / 2}
                  r={radius}
                  stroke="#FFFFFF66"
                  strokeWidth={strokeWidth}
                  fill="none"
                />
                {isRecording && (
                  <Circle
                    cx={buttonSize / 2}
                    cy={buttonSize / 2}
                    r={radius}
                    stroke="#FF4026"
                    strokeWidth={strokeWidth}
                    strokeDasharray={circumference}
                    strokeDashoffset={dashOffset}
                    strokeLinecap="round"
                    fill="none"
                  />
                )}
              </Svg>
            </View>
            <View style={isRecording ? styles.square : styles.dot} />
          </Touchable>
          <Touchable accessibilityRole="button" accessibilityLabel="补光灯" onPress={() => setIsTorchOn(!isTorchOn)}>
            <Picture name={isTorchOn ? 'iconFlashLightSelected' : 'iconFlashLight'} />
          </Touchable>
        </View>
      </View>
    </View>
  );
}

/**
 * `dot` and `square` must fit inside the ring, whose inner diameter is 128 - 2 * 8 = 112 before
 * scaling. They measure 88 and 48.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  background: { backgroundColor: '#111' },
  backButton: { position: 'absolute', top: 8, left: 0 },
  footer: { position: 'absolute', right: 0, bottom: 0, left: 0, gap: px2dp(24) },
  statement: {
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
  recordButton: { width: buttonSize, height: buttonSize, alignItems: 'center', justifyContent: 'center' },
  dot: { width: px2dp(88), height: px2dp(88), borderRadius: px2dp(44), backgroundColor: '#FF4026' },
  square: { width: px2dp(48), height: px2dp(48), borderRadius: px2dp(8), backgroundColor: '#FF4026' },
});
