/*
 * Draws the controls and the summary of one track: a play button, a slider, both endpoints and the
 * mileage. It holds no state of its own. Taps and drags go to the `playback` object, which passes
 * commands to the map, and the progress that comes back from the map moves the slider.
 */
import Slider from '@react-native-community/slider';
import dayjs from 'dayjs';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp, viewShadow } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

import type { TrackRecord } from './apiTypes';
import type { Playback } from './usePlayback';

type PlaybackPanelProps = {
  track: TrackRecord;
  playback: Playback;
  /** Further details of the track, or options for it. */
  children?: ReactNode;
};

/**
 * A missing address becomes "-", but a missing time leaves the text out. Without that check,
 * `dayjs(undefined)` would display the current time as if it belonged to the track.
 */
const TrackEndpoint = ({ color, address, time }: { color: string; address?: string; time?: string }) => (
  <View style={styles.row}>
    <View style={[styles.dot, { backgroundColor: color }]} />
    <Text numberOfLines={1} style={styles.address}>
      {address || '-'}
    </Text>
    {time ? <Text style={styles.detail}>{dayjs(time).format('MM-DD HH:mm')}</Text> : null}
  </View>
);

/** The buttons to play a track, and its details. */
export function PlaybackPanel({ track, playback, children }: PlaybackPanelProps) {
  // `seek` sends a position to the map but doesn't change `progress` itself; that follows from the
  // map's progress events. Releasing the slider starts playback even if the vehicle was paused
  // before the drag, unless the track has fewer than two points.
  const { progress, isPlaying, togglePlaying, seek, seekAndPlay } = playback;
  // The list can be null or missing. With an empty array both endpoint times are undefined, so the
  // rows show only their addresses. With a single point, both rows show the same time.
  const points = track.trajectoryInfo ?? [];
  return (
    <View style={styles.panel}>
      <View style={styles.row}>
        <Text style={styles.plate}>{track.carNo || '-'}</Text>
        <Touchable accessibilityRole="button" accessibilityLabel={isPlaying ? '暂停' : '播放'} onPress={togglePlaying}>
          <Picture name={isPlaying ? 'iconPauseBlue' : 'iconPlayBlue'} size={px2dp(72)} />
        </Touchable>
        <Slider
          accessibilityLabel="轨迹进度"
          minimumValue={0}
          maximumValue={1}
          value={progress}
          onSlidingStart={seek}
          onValueChange={seek}
          onSlidingComplete={seekAndPlay}
          thumbTintColor={Colors.primary4}
          minimumTrackTintColor={Colors.primary4}
          maximumTrackTintColor="#E5E5E5"
          style={styles.slider}
        />
      </View>
      <TrackEndpoint color={Colors.success4} address={track.startAddress} time={points[0]?.acquisitionTime} />
      <TrackEndpoint color={Colors.danger4} address={track.endAddress} time={points.at(-1)?.acquisitionTime} />
      <Text style={styles.detail}>{`总里程： ${track.mileage ?? '-'}KM`}</Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { padding: px2dp(28), borderRadius: px2dp(20), backgroundColor: Colors.fill1, ...viewShadow },
  row: { minHeight: px2dp(60), flexDirection: 'row', alignItems: 'center', gap: px2dp(16) },
  plate: { fontSize: px2dp(32), fontWeight: 'bold', color: Colors.text6 },
  slider: { flex: 1, height: px2dp(60) },
  dot: { width: px2dp(16), height: px2dp(16), borderRadius: px2dp(8) },
  address: { flex: 1, fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text6 },
  detail: { fontSize: px2dp(26), lineHeight: px2dp(40), color: Colors.text3 },
});
