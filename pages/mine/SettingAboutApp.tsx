/*
 * Builds the page from three sources: the installed version from `useAppVersion`, the agreements
 * from `basicStore`, and the download address and footer lines from the settings. As an observer
 * it renders again when the agreements change in the store. Parts without data are left out, such
 * as the QR code and its hint when there is no download address.
 */
import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet, View } from 'react-native';
import QRCode from 'react-native-qrcode-svg';

import { settings } from '@/app/config';
import { goTo } from '@/app/navigation';
import { type Agreement, useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { bizComponents, Text } from '@/common';
import { Picture } from '@/images';

import { useAppVersion } from './parts/useAppVersion';

const { ListItem } = bizComponents;
/**
 * A system that is not listed is shown under its own `os` value.
 */
const phoneNames: Record<string, string> = { android: 'Android', ios: 'iPhone' };

/** Shows the app's version, a QR code for downloading the app, and the agreements that its users have accepted. */
export const SettingAboutApp = observer(function SettingAboutApp() {
  // `checkVersion` is taken off the store, so it must work without `basicStore` as its `this`. A
  // tap on the version row calls it with true.
  const { agreements, checkVersion } = useStore().basicStore;
  const { os, version } = useAppVersion();
  // Empty entries are dropped before the rows are built, because the last row is found by its
  // index. With two agreements and a gap between them, the second gets index 1 of length 2 and
  // loses its bottom border. Titles also serve as React keys, so they must differ.
  const availableAgreements = agreements.filter((agreement): agreement is Agreement => Boolean(agreement));

  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Picture name="logo" size={px2dp(160)} style={styles.logo} />
      <Text style={styles.version}>{version && `For ${phoneNames[os] ?? os} ${version}`}</Text>
      {settings.downloadPage ? (
        <>
          <View style={styles.code}>
            <QRCode value={settings.downloadPage} size={100} color="#191919" />
          </View>
          <Text style={styles.hint}>扫描二维码，您的朋友也可以下载Tarnvik客户端</Text>
        </>
      ) : null}
      <View style={styles.spacer} />
      {availableAgreements.map(({ title = '', content = '' }, index) => (
        <ListItem
          key={title}
          title={title}
          onClick={() => goTo('CustAgreement', { title, content })}
          rightBoxStyle={index === availableAgreements.length - 1 && styles.lastRow}
        />
      ))}
      <View style={styles.gap} />
      <ListItem
        title="版本号"
        extra={version}
        arrow="empty"
        onClick={() => checkVersion(true)}
        rightBoxStyle={styles.lastRow}
      />
      <View style={styles.footer}>
        {settings.aboutLines.filter(Boolean).map((line) => (
          <Text key={line} style={styles.footerLine}>
            {line}
          </Text>
        ))}
      </View>
    </ScrollView>
  );
});

/**
 * `flexGrow` on the content and the automatic margin on the footer work together: on a tall screen
 * the footer sits at the bottom, and on a short one it follows the rows and scrolls with them.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { flexGrow: 1, alignItems: 'center' },
  logo: { marginTop: px2dp(64) },
  version: { marginTop: px2dp(24), fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text4 },
  code: { marginTop: px2dp(40), padding: px2dp(20), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  hint: { marginTop: px2dp(24), fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
  spacer: { height: px2dp(48) },
  gap: { height: px2dp(24) },
  lastRow: { borderBottomWidth: 0 },
  footer: { marginTop: 'auto', paddingTop: px2dp(48), paddingBottom: px2dp(48), alignItems: 'center' },
  footerLine: { fontSize: px2dp(22), lineHeight: px2dp(34), color: Colors.text3 },
});
