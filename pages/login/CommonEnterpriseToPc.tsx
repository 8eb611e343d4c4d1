/*
 * Renders a static page that tells company users where to find the web console and what it offers.
 * The address comes from `settings.consoleAddress`: the page shows only its host, but copies the
 * full address to the clipboard. If no address is configured, the text refers users to customer
 * service and the address field is hidden. The page keeps no state and sends no requests.
 */
import { setStringAsync } from 'expo-clipboard';
import { ScrollView, StyleSheet, View } from 'react-native';

import { settings } from '@/app/config';
import { tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { EdgeToEdge, QVHeader, Text, Touchable } from '@/common';
import { iconAssets, imageAssets, Picture } from '@/images';

/**
 * The cards at the bottom of the page, in display order. The title is also the React key of a
 * card, so titles must be unique.
 */
const features = [
  { icon: iconAssets.iconPcManage, title: '更详细的管理', text: '更详细管理/查看车辆、司机资料' },
  { icon: iconAssets.iconPcFunction, title: '更全面的功能', text: '可使用货源平台、申请保险等功能' },
];

/**
 * Shortens an address for display by removing the scheme and then everything from the first
 * remaining slash, so the port stays: `host:8080/login` after a scheme becomes `host:8080`. The
 * scheme has to go first, because otherwise the second replacement would cut at its slashes and
 * leave only `https:`. An empty address stays empty.
 */
const hostOf = (url: string) => url.replace(/^\w+:\/\//, '').replace(/\/.*$/, '');

async function copyConsoleUrl() {
  // Copies the whole setting, not the shortened host on the screen, so that a scheme, port or path
  // isn't lost when the user pastes it.
  await setStringAsync(settings.consoleAddress);
  // Runs only after the clipboard call has finished; if that call throws, the user doesn't see
  // this confirmation.
  tip('地址已复制到剪贴板');
}

/** Shows company users how to open the platform's web console on a computer. */
export const CommonEnterpriseToPc = () => (
  <View style={styles.page}>
    <EdgeToEdge>
      <Picture source={imageAssets.commonPersonHeaderBg} width="100%" height={px2dp(420)} />
    </EdgeToEdge>
    <QVHeader title="电脑端" style={styles.header} />
    <ScrollView contentContainerStyle={styles.content}>
      <Picture source={iconAssets.loginScanPc} width={px2dp(320)} height={px2dp(240)} />
      <Text style={styles.heading}>
        在电脑上登录<Text style={styles.highlightedText}>电脑端</Text>管理企业
      </Text>
      <Text style={styles.text}>
        {settings.consoleAddress ? '使用谷歌浏览器，在地址栏输入:' : '电脑端地址请咨询客服'}
      </Text>
      <Touchable
        accessibilityLabel="复制地址"
        onPress={copyConsoleUrl}
        style={[styles.field, !settings.consoleAddress && styles.hidden]}
      >
        <Picture source={iconAssets.iconBrowser} size={px2dp(44)} />
        <Text numberOfLines={1} style={styles.url}>
          {hostOf(settings.consoleAddress)}
        </Text>
        <View style={styles.copyIcon}>
          <Picture source={iconAssets.iconCopyWhite} size={px2dp(32)} />
        </View>
      </Touchable>
      <View style={styles.sectionHeader}>
        <View style={styles.separator} />
        <Text style={styles.sectionText}>专属功能</Text>
        <View style={styles.separator} />
      </View>
      {features.map(({ icon, title, text }) => (
        <View key={title} style={styles.card}>
          <Picture source={icon} size={px2dp(80)} />
          <View style={styles.textColumn}>
            <Text style={styles.title}>{title}</Text>
            <Text style={styles.text}>{text}</Text>
          </View>
        </View>
      ))}
    </ScrollView>
  </View>
);

/**
 * `hidden` takes the address field out of the layout when there is no address to copy, so it
 * leaves no gap. The copy icon is a circle of 64 in a field of 104, which leaves 20 above and
 * below it. Its margin of -12 reduces the field's right padding of 32 to the same 20, so the
 * circle sits evenly in the rounded end.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  header: { backgroundColor: 'transparent', borderBottomWidth: 0 },
  content: { alignItems: 'center', padding: px2dp(48) },
  heading: { marginTop: px2dp(48), marginBottom: px2dp(20), fontSize: px2dp(36), color: Colors.text6 },
  highlightedText: { fontWeight: '700', color: Colors.primary4 },
  text: { fontSize: px2dp(26), color: Colors.text3 },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(20),
    width: '100%',
    height: px2dp(104),
    marginTop: px2dp(32),
    paddingHorizontal: px2dp(32),
    borderRadius: px2dp(104),
    borderWidth: 1,
    borderColor: Colors.primary2,
    backgroundColor: Colors.fill1,
  },
  hidden: { display: 'none' },
  url: { flex: 1, fontSize: px2dp(32), color: Colors.text6 },
  copyIcon: {
    width: px2dp(64),
    height: px2dp(64),
    marginRight: px2dp(-12),
    borderRadius: px2dp(32),
    backgroundColor: Colors.primary4,
    alignItems: 'center',
    justifyContent: 'center',
  },
  sectionHeader: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(24),
    marginTop: px2dp(80),
    marginBottom: px2dp(16),
  },
  separator: { width: px2dp(80), height: StyleSheet.hairlineWidth, backgroundColor: Colors.border2 },
  sectionText: { fontSize: px2dp(28), color: Colors.text4 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(32),
    width: '100%',
    marginTop: px2dp(24),
    padding: px2dp(36),
    borderRadius: px2dp(24),
    backgroundColor: Colors.fill2,
  },
  textColumn: { flex: 1, gap: px2dp(12) },
  title: { fontSize: px2dp(32), fontWeight: '600', color: Colors.text6 },
});
