import { useRef } from 'react';
import { ScrollView, StyleSheet, type View } from 'react-native';

import { album, capture, wechat } from '@/app/host';
import { goBack, type ScreenProps, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { QVHeader, QVSafeAreaView, Text } from '@/common';

import { Poster } from './parts/Poster';

const readingTime = 1000;

/** Turns the invitation into a picture, shares or saves it, and leaves by itself. */
export function InvitationPoster({ route }: ScreenProps<'InvitationPoster'>) {
  const { type, qrcode, isToShare } = route.params;
  const poster = useRef<View>(null);
  const fail = () => tip('图片保存失败');

  async function handOn() {
    try {
      const path = await capture(poster, { format: 'jpg', quality: 0.9 });
      if (isToShare) {
        wechat.shareLocalImage({ imageUrl: path });
        return goBack();
      }
      await album.save(path);
      tip('下载成功');
      setTimeout(goBack, readingTime);
    } catch {
      fail();
    }
  }

  return (
    <QVSafeAreaView style={styles.page}>
      <QVHeader title={type === 1 ? '司机加入二维码' : '员工加入二维码'} style={styles.header} />
      <ScrollView contentContainerStyle={styles.content}>
        <Poster ref={poster} type={type} qrcode={qrcode} brand="bottom" onReady={handOn} onError={fail} />
        <Text style={styles.status}>{isToShare ? '分享图片生成中...' : '下载中...'}</Text>
      </ScrollView>
    </QVSafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  header: { borderBottomWidth: 0 },
  content: { alignItems: 'center', paddingBottom: 40 },
  status: { marginTop: px2dp(40), fontSize: px2dp(48), color: Colors.text4 },
});
