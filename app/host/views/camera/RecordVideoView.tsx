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
  const cameraRef = useRef<CameraView>(null);
  const viewRef = useRef<View>(null);
  const isMountedRef = useRef(true);
  const [isReady, setReady] = useState(false);
  /** Id of the command that requested the current recording, or 0 if there is none. */
  const [recordingId, setRecordingId] = useState(0);
  const activeRecordingId = isReady ? recordingId : 0;

  useCommands(props, ({ id, name }) => {
    if (name === 'startRecording') setRecordingId((previous) => previous || id);
    if (name === 'stopRecording') setRecordingId(0);
  });

  useEffect(() => {
    isMountedRef.current = true;
    return () => {
      isMountedRef.current = false;
    };
  }, []);

  const handleFailure = useEffectEvent(() => onFail?.());
  /**
   * Ends a recording, unless the camera has already stopped because the app went to the background. Such a video is
   * incomplete, and `stop` would mark it as complete.
   */
  const stopRecording = useEffectEvent((recordingPromise: Promise<VideoRecording>) => {
    if (isReady) recordingPromise.then(({ stop }) => stop()).catch(() => undefined);
  });
  useEffect(() => {
    if (!activeRecordingId) return;
    const recordingPromise = startVideoRecording(cameraRef.current, viewRef.current);
    recordingPromise
      .then(({ pathPromise }) => pathPromise)
      .then(
        (path) => isMountedRef.current && sendHostEvent('CAMERA_RECORD_RESULT', path),
        (error) => {
          if (!isMountedRef.current) return;
          tip(error instanceof PermissionDeniedError ? error.message : '录制失败，请重试');
          handleFailure();
        },
      )
      .finally(() => setRecordingId((previous) => (previous === activeRecordingId ? 0 : previous)));
    return () => stopRecording(recordingPromise);
  }, [activeRecordingId]);

  function handleCameraStop() {
    setReady(false);
    if (activeRecordingId) setRecordingId(0);
  }

  return (
    <View ref={viewRef} style={[styles.view, style]}>
      <CameraPreview
        ref={cameraRef}
        mode="video"
        // Good enough to see and hear a person speak, with a few megabytes to upload instead of a hundred.
        videoQuality="720p"
        videoBitrate={2_000_000}
        facing={isBack ? 'back' : 'front'}
        enableTorch={enableTorch}
        // The permission dialog must not appear while the user is speaking.
        beforeOpen={async () => void (await requestMicrophone())}
        onCameraReady={() => setReady(true)}
        onCameraStop={handleCameraStop}
      />
    </View>
  );
}

const styles = StyleSheet.create({ view: { overflow: 'hidden', backgroundColor: '#111' } });
