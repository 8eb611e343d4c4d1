import { LinearGradient } from 'expo-linear-gradient';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { album, capture, wechat } from '@/app/host';
import { tip } from '@/app/navigation';
import { store } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { Image, Text } from '@/common';
import { imageAssets, Picture } from '@/images';

type SelfExportingPosterProps = {
  /** 1 invites a driver. Any other value invites a staff member. */
  type: number;
  qrcode: string;
  /** Where the app's name is shown. */
  brandPosition: 'top' | 'bottom';
  /** Shares the picture instead of saving it. */
  isToShare?: boolean;
  /**
   * Called with `true` once the picture is saved or passed on for sharing. If that fails, called with `false`, after an
   * error message.
   */
  onEnd: (succeeded: boolean) => void;
};

const variants = {
  driver: {
    colors: ['#4A83F7', '#4A83F7'],
    invitation: '邀请你加入企业，便于接收运单',
    roleName: '司机',
    color: 'rgba(255, 225, 0, 1)',
  },
  staff: {
    colors: ['#FA642A', '#FC891F'],
    invitation: '邀请你加入企业，便于参与企业管理',
    roleName: '员工',
    color: Colors.primary4,
  },
} as const;

/**
 * Waits for two frames, because the QR code may load before an iPhone shows the dialog with the invitation. A view that
 * is not on the screen can't be captured there.
 */
const afterRender = (callback: () => void) => () => requestAnimationFrame(() => requestAnimationFrame(callback));

/**
 * The invitation to the current company, with the code to scan. Once it is rendered, it is saved or shared as a
 * picture.
 */
export function SelfExportingPoster({ type, qrcode, brandPosition, isToShare, onEnd }: SelfExportingPosterProps) {
  const posterRef = useRef<View>(null);
  const { colors, invitation, roleName, color } = type === 1 ? variants.driver : variants.staff;
  const isBrandOnTop = brandPosition === 'top';

  function handleEnd(succeeded: boolean) {
    if (!succeeded) tip('图片保存失败');
    // If the user has already closed the poster, `onEnd` would close another page.
    if (posterRef.current) onEnd(succeeded);
  }
  async function exportPicture() {
    try {
      const path = await capture(posterRef, { format: 'jpg', quality: 0.9 });
      if (isToShare) void wechat.shareLocalImage({ imageUrl: path });
      else await album.save(path);
    } catch {
      return handleEnd(false);
    }
    if (!isToShare) tip('下载成功');
    handleEnd(true);
  }

  const brandBlock = (
    <View style={isBrandOnTop ? styles.topBrand : styles.bottomBrand}>
      <Picture source={imageAssets.logo} width={px2dp(56)} height={px2dp(56)} />
      <Text style={[styles.brand, { fontSize: px2dp(isBrandOnTop ? 48 : 42) }]}>Tarnvik</Text>
    </View>
  );
  return (
    <View ref={posterRef} collapsable={false} style={!isBrandOnTop && styles.frame}>
      <LinearGradient
        colors={colors}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={[styles.poster, isBrandOnTop ? styles.widePoster : styles.narrowPoster]}
      >
        {isBrandOnTop && brandBlock}
        <Text style={styles.enterprise}>{store.userStore.enterpriseInfo.entName}</Text>
        <Text style={styles.invitation}>{invitation}</Text>
        <Image
          source={{ uri: qrcode }}
          style={styles.code}
          onLoad={afterRender(exportPicture)}
          onError={() => handleEnd(false)}
        />
        <View style={styles.pill}>
          <Text style={styles.pillText}>
            扫描二维码作为-<Text style={{ color }}>{roleName}</Text>-加入企业
          </Text>
        </View>
        {!isBrandOnTop && brandBlock}
      </LinearGradient>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { backgroundColor: Colors.fill1, paddingTop: px2dp(32) },
  // Don't round the corners, because the saved picture would be blank there.
  poster: { alignItems: 'center' },
  widePoster: { width: px2dp(690) },
  narrowPoster: { width: px2dp(660), paddingTop: px2dp(60) },
  topBrand: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: px2dp(16),
    width: px2dp(400),
    height: px2dp(104),
    backgroundColor: Colors.fill1,
    borderBottomLeftRadius: px2dp(48),
    borderBottomRightRadius: px2dp(48),
  },
  bottomBrand: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: px2dp(16),
    width: px2dp(660),
    height: px2dp(130),
    backgroundColor: Colors.fill1,
  },
  brand: { fontWeight: '700', color: Colors.text6 },
  enterprise: {
    marginTop: px2dp(60),
    paddingHorizontal: px2dp(40),
    fontSize: px2dp(48),
    fontWeight: '700',
    color: Colors.fill1,
    textAlign: 'center',
  },
  invitation: { marginTop: px2dp(20), fontSize: px2dp(32), color: Colors.fill1 },
  code: { width: px2dp(380), height: px2dp(380), marginTop: px2dp(48), borderRadius: px2dp(22) },
  pill: {
    marginVertical: px2dp(48),
    paddingHorizontal: px2dp(40),
    height: px2dp(88),
    borderRadius: px2dp(44),
    justifyContent: 'center',
    backgroundColor: 'rgba(255,255,255,0.3)',
  },
  pillText: { fontSize: px2dp(32), color: Colors.fill1 },
});
