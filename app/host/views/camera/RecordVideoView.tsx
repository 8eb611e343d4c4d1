import type { CameraView } from 'expo-camera';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { tip } from '../../connect';
import { sendHostEvent } from '../../events';
import type { RecordVideoProps } from '../types';
import { type CommandProps, useCommands } from '../useCommands';

import { askForSound, openFilm } from './film';
import { Preview } from './Preview';

/** The camera's picture alone; the screen around it says when to record. */
export function RecordVideoView(props: RecordVideoProps & CommandProps) {
  const { style, isBack = true, enableTorch = false } = props;
  const camera = useRef<CameraView>(null);
  const place = useRef<View>(null);
  const isMounted = useRef(true);
  /** Unknown until the camera is open. */
  const [hasSound, setHasSound] = useState<boolean>();
  /** Number of the recording that is wanted; 0 for none. */
  const [take, setTake] = useState(0);
  const running = hasSound === undefined ? 0 : take;

  useCommands(props, ({ id, name }) => {
    if (name === 'startRecording') setTake((current) => current || id);
    if (name === 'stopRecording') setTake(0);
  });

  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);

  useEffect(() => {
    if (!running) return;
    const film = openFilm(camera.current, place.current);
    film
      .then(({ path }) => path)
      .then(
        (path) => isMounted.current && sendHostEvent('CAMERA_RECORD_RESULT', path),
        () => isMounted.current && tip('录制失败，请重试'),
      )
      .finally(() => setTake((current) => (current === running ? 0 : current)));
    return () => {
      film.then(({ stop }) => stop()).catch(() => undefined);
    };
  }, [running]);

  return (
    <View ref={place} style={[styles.page, style]}>
      <Preview
        ref={camera}
        mode="video"
        mute={!hasSound}
        facing={isBack ? 'back' : 'front'}
        enableTorch={enableTorch}
        onCameraReady={() => askForSound().then(setHasSound)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { overflow: 'hidden', backgroundColor: '#111' } });
