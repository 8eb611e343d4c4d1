import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { px2dp } from '@/app/theme';
import { Picture } from '@/images';

type DocumentPhotoProps = { uri: string; fit?: 'cover' | 'contain'; onError?: () => unknown };

/** A photo of a personal document. It is cached in memory only, so no copy stays on the phone. */
export function DocumentPhoto({ uri, fit = 'cover', onError }: DocumentPhotoProps) {
  const [failedUri, setFailedUri] = useState('');
  function handleError() {
    setFailedUri(uri);
    onError?.();
  }
  return (
    <View style={styles.box}>
      {/* Keep the image mounted after an error: some phones reload the photo automatically when the network is back.
       */}
      <Image
        source={{ uri }}
        // The tile around the photo has a name.
        accessibilityLabel=""
        cachePolicy="memory"
        contentFit={fit}
        onLoad={() => setFailedUri('')}
        onError={handleError}
        style={StyleSheet.absoluteFill}
      />
      {failedUri === uri ? <Picture name="pic_error" size={px2dp(80)} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: '100%', height: '100%', alignItems: 'center', justifyContent: 'center' },
});
