/*
 * Mounts a poster that exports itself, and waits for its `onEnd` callback to decide when to leave.
 * After sharing, the page closes at once. After saving, it stays for a moment before it closes.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { goBack, type ScreenProps, useInterval } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { QVHeader, Text } from '@/common';
import { useIsPageFocused } from '@/common/page/useIsPageFocused';

import { SelfExportingPoster } from './parts/SelfExportingPoster';

/**
 * The time that the page stays open after the picture has been saved.
 */
const readingTimeMs = 1000;

/** Turns the invitation into a picture, shares or saves it, and then closes automatically. */
export function InvitationPoster({ route }: ScreenProps<'InvitationPoster'>) {
  const { type, qrcode, isToShare } = route.params;
  const [isSaved, setSaved] = useState(false);
  // A message may have opened another page on top of this one. `goBack` would close that page instead.
  const isFocused = useIsPageFocused();
  // The delay is null until the picture is saved, and again while another page covers this one.
  // The wait starts when both conditions hold.
  useInterval(goBack, isSaved && isFocused ? readingTimeMs : null);

  function handleEnd(succeeded: boolean) {
    // After a failure the page stays open, and the user leaves it by hand.
    if (!succeeded) return;
    if (isToShare) goBack();
    else setSaved(true);
  }

  return (
    <View style={styles.page}>
      <QVHeader title={type === 1 ? '司机加入二维码' : '员工加入二维码'} style={styles.header} />
      <ScrollView contentContainerStyle={styles.content}>
        <SelfExportingPoster
          type={type}
          qrcode={qrcode}
          brandPosition="bottom"
          isToShare={isToShare}
          onEnd={handleEnd}
        />
        <Text style={styles.status}>{isToShare ? '分享图片生成中...' : '下载中...'}</Text>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  header: { borderBottomWidth: 0 },
  content: { alignItems: 'center', paddingBottom: 40 },
  status: { marginTop: px2dp(40), fontSize: px2dp(48), color: Colors.text4 },
});
