import { StyleSheet, View } from 'react-native';

import { useDeviceEvent } from '@/app/navigation';
import { Colors } from '@/app/theme';

import { PictureMessage } from './PictureMessage';

type FallBackProps = { error: unknown; resetErrorBoundary: () => void };

/**
 * Returns the error's message only if it is in Chinese: programming errors have English messages, which are meant for
 * developers.
 */
function getErrorText(error: unknown) {
  const { message = '' } = (error ?? {}) as Partial<Error>;
  return /[\u4e00-\u9fff]/.test(message) ? message : '页面加载出错啦';
}

/** Replaces a page that failed to render. */
export function FallBackComponent({ error, resetErrorBoundary }: FallBackProps) {
  // In a browser, the page's code may have failed to load, so retry when the network is back. Don't use
  // `useNativeEventEmitter` here, because `startDataReloads` would then no longer get this event.
  useDeviceEvent('APP_NET_CONNECT_STATE_CHANGE', ({ isConnect }) => isConnect === '1' && resetErrorBoundary());
  return (
    <View style={styles.page}>
      <PictureMessage
        picture="empty03"
        lines={getErrorText(error)}
        button={{ text: '重新加载', onClick: resetErrorBoundary }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.fill4, padding: 24 },
});
