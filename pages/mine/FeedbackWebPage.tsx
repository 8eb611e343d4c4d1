/*
 * Loads the configured address in a web view, under an opaque cover with a loading sign until the
 * first load ends. Without an address it shows an empty state instead.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { config } from '@/app/config';
import { WebView } from '@/app/host/views';
import { Colors, px2dp } from '@/app/theme';
import { Loading, QVEmpty } from '@/common';

/** Shows the web page for help and feedback that is set in the build settings. */
export function FeedbackWebPage() {
  // Never set back to true, so following links inside the web page doesn't bring the cover back.
  const [isLoading, setLoading] = useState(true);
  const uri = config.tecentTuXiaoChao;
  if (!uri) return <QVEmpty emptyImg="empty03" desc="暂时无法打开" boxStyle={styles.empty} />;
  return (
    <View style={styles.page}>
      <WebView source={{ uri }} onLoadEnd={() => setLoading(false)} />
      {isLoading && (
        <View style={styles.cover}>
          <Loading />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: Colors.fill1 },
  empty: { marginTop: px2dp(200) },
});
