import type { CameraView } from 'expo-camera';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { tip } from '../../connect';
import { PermissionDeniedError } from '../../device/permissions';
import { sendHostEvent } from '../../events';
import type { RecordVideoProps } from '../types';
import { type CommandProps, useCommands } from '../useCommands';

import { CameraPreview } from './CameraPreview';
import { requestMicrophone, startVideoRecording, type VideoRecording } from './videoRecording';

/** Only shows the camera preview. The page around it decides when to record. */
export function RecordVideoView(props: RecordVideoProps & CommandProps) {
  const { style, isBack = true, enableTorch = false, onFail } = props;
  const camera = useRef<CameraView>(null);
  const place = useRef<View>(null);
  const isMounted = useRef(true);
  const [isReady, setReady] = useState(false);
  /** Id of the command that requested the current recording, or 0 if there is none. */
  const [take, setTake] = useState(0);
  const running = isReady ? take : 0;

  useCommands(props, ({ id, name }) => {
    if (name === 'startRecording') setTake((previous) => previous || id);
    if (name === 'stopRecording') setTake(0);
  });

  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);

  const onFailed = useEffectEvent(() => onFail?.());
  /**
   * Ends a recording, unless the camera has already stopped because the app went to the background. Such a video is
   * incomplete, and `stop` would mark it as complete.
   */
  const end = useEffectEvent((film: Promise<VideoRecording>) => {
    if (isReady) film.then(({ stop }) => stop()).catch(() => undefined);
  });
  useEffect(() => {
    if (!running) return;
    const film = startVideoRecording(camera.current, place.current);
    film
      .then(({ path }) => path)
      .then(
        (path) => isMounted.current && sendHostEvent('CAMERA_RECORD_RESULT', path),
        (error) => {
          if (!isMounted.current) return;
          tip(error instanceof PermissionDeniedError ? error.message : '录制失败，请重试');
          onFailed();
        },
      )
      .finally(() => setTake((previous) => (previous === running ? 0 : previous)));
    return () => end(film);
  }, [running]);

  function leave() {
    setReady(false);
    if (running) setTake(0);
  }

  return (
    <View ref={place} style={[styles.page, style]}>
      <CameraPreview
        ref={camera}
        mode="video"
        // Good enough to see and hear a person speak, with a few megabytes to upload instead of a hundred.
        videoQuality="720p"
        videoBitrate={2_000_000}
        facing={isBack ? 'back' : 'front'}
        enableTorch={enableTorch}
        // The permission dialog must not appear while the user is speaking.
        beforeOpen={async () => void (await requestMicrophone())}
        onCameraReady={() => setReady(true)}
        onCameraStop={leave}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { overflow: 'hidden', backgroundColor: '#111' } });
