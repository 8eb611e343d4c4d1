import { useRef } from 'react';
import { Modal, StyleSheet, type View as PlainView, View } from 'react-native';

import { album, capture } from '@/app/host';
import { tip } from '@/app/navigation';
import { fill1, px2dp } from '@/app/theme';
import { Text } from '@/common';

import { Poster } from './Poster';

type InvitationPosterModalProps = { type: number; qrcode: string; changeVisible?: () => void };

/** Shows the invitation while it is saved to the album, then asks to be closed. */
export function InvitationPosterModal({ type, qrcode, changeVisible }: InvitationPosterModalProps) {
  const poster = useRef<PlainView>(null);

  function fail() {
    tip('图片保存失败');
    changeVisible?.();
  }
  async function save() {
    try {
      await album.save(await capture(poster, { format: 'jpg', quality: 0.9 }));
      tip('下载成功');
      changeVisible?.();
    } catch {
      fail();
    }
  }

  return (
    <Modal transparent animationType="fade" onRequestClose={changeVisible}>
      <View style={styles.veil}>
        <Text style={styles.status}>下载中...</Text>
        <Poster ref={poster} type={type} qrcode={qrcode} brand="top" onReady={save} onError={fail} />
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  veil: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.3)' },
  status: { marginBottom: px2dp(32), fontSize: px2dp(48), color: fill1 },
});
