/*
 * Covers the page with a consent dialog: a title, a scrolling text with links to the agreements,
 * and two buttons. The caller supplies codes and titles but no content, so a pressed link passes
 * its code to `openArticle`, which loads the text before it navigates. Both buttons report through
 * `onDisappear`; the dialog holds no state and stays until its parent stops rendering it.
 */
import { PixelRatio, ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { settings } from '@/app/config';
import { useBackKey } from '@/app/host';
import { Colors, px2dp, screenHeight } from '@/app/theme';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';
import type { Action } from '../buttons/useGuardedPress';
import { EdgeToEdge } from '../page/safeArea';

import { AgreementLinks } from './AgreementLinks';
import { openArticle } from './openArticle';

type AgreementEntry = { contentCode: string; contentTitle: string };

type PrivacyAgreementPopProps = {
  /**
   * Titles should be distinct, because `AgreementLinks` uses them as React keys.
   */
  articlesList: readonly AgreementEntry[];
  /**
   * Receives true for "同意并继续" and false for "不同意". Without it, both buttons do nothing.
   */
  onDisappear?: (hasAgreed: boolean) => unknown;
  style?: StyleProp<ViewStyle>;
};

/**
 * Starts with a full stop because it continues the sentence that ends with the last agreement
 * link.
 */
const permissionText =
  '。您点击“同意并继续”，即表示您已阅读并同意上述协议及以下条款。为向您提供浏览、互动、注册以及账号安全等服务，' +
  '我们可能会申请通讯录、短信、通话记录、相机、位置等系统权限。';

/**
 * Evaluated once, when the module loads. An empty phone number selects the customer service
 * wording.
 */
const contactText = settings.privacyPhone ? `您可以拨打${settings.privacyPhone}与我们联系` : '您可以通过客服与我们联系';
/**
 * Rendering adds the numbers from the index, so the first entry gets "1、" and moving an entry
 * renumbers the list.
 */
const points = [
  '为了您能够浏览和搜索内容，我们会收集和使用必要的个人信息；',
  '签字时，我们会调用设备的传感器，用于将屏幕切换为横屏；',
  '登录时，我们会使用第三方登录SDK，并读取SD卡数据，用于展示已登录用户的数据；',
  '为了向您推送消息，我们会收集Android ID、IMSI、IMEI、位置和MAC信息；消息以应用内消息的形式展示，阅读后即消失；',
  '我们使用的日志组件会读取SD卡数据，用于调试和开发；我们会不断提升信息安全水平；',
  `如您对本政策或个人信息的处理有任何疑问，${contactText}，我们有专门的团队为您解答；情况严重时，我们可能会请您提供更多信息。`,
];

/**
 * `primary` also draws a divider on the left edge, so the primary button has to come second in the
 * row.
 */
function ConsentButton({ text, primary, onClick }: { text: string; primary?: boolean; onClick: Action }) {
  return (
    <Touchable accessibilityRole="button" onPress={onClick} style={[styles.button, primary && styles.withDivider]}>
      <Text style={[styles.buttonText, primary && styles.primary]}>{text}</Text>
    </Touchable>
  );
}

/** Asks a new user for consent. The page that renders this dialog also hides it, and decides what happens next. */
export function PrivacyAgreementPop({ articlesList, onDisappear, style }: PrivacyAgreementPopProps) {
  // The back button does not close this dialog, but it still closes an agreement that was opened on top of it.
  useBackKey(() => {});

  return (
    <View style={[styles.layer, style]}>
      <EdgeToEdge style={styles.backdrop} />
      <View accessibilityViewIsModal style={styles.card}>
        <Text accessibilityRole="header" style={styles.title}>
          用户协议和隐私条款
        </Text>
        <ScrollView style={styles.body}>
          <Text style={styles.text}>
            为保障您的个人权益，请充分阅读
            <AgreementLinks
              articles={articlesList.map(({ contentCode, contentTitle }) => ({
                code: contentCode,
                title: contentTitle,
              }))}
              lastSeparator="及"
              onOpen={({ code }) => openArticle(code)}
            />
            {`${permissionText}\n主要集中在以下几点：\n`}
            {points.map((point, index) => `${index + 1}、${point}\n`)}
            如您同意以上内容，请点击“同意并继续”开始使用我们的产品和服务。
          </Text>
        </ScrollView>
        <View style={styles.buttons}>
          <ConsentButton text="不同意" onClick={() => onDisappear?.(false)} />
          <ConsentButton primary text="同意并继续" onClick={() => onDisappear?.(true)} />
        </View>
      </View>
    </View>
  );
}

/**
 * One physical pixel in layout units: 1/3 at a pixel ratio of 3.
 */
const hairline = 1 / PixelRatio.get();
/**
 * `body` takes the height that the title and buttons leave in the card, so a long text scrolls
 * while the buttons stay visible.
 */
const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    zIndex: 999,
    alignItems: 'center',
    justifyContent: 'center',
  },
  backdrop: { backgroundColor: 'rgba(0,0,0,0.45)' },
  card: {
    width: px2dp(680),
    height: screenHeight - px2dp(200),
    maxHeight: '92%',
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: Colors.fill1,
  },
  title: {
    paddingVertical: 20,
    fontSize: 17,
    lineHeight: 24,
    fontWeight: 'bold',
    color: Colors.text6,
    textAlign: 'center',
  },
  body: { flex: 1, paddingHorizontal: 20 },
  text: { paddingBottom: 16, fontSize: 14, lineHeight: 24, color: Colors.text5 },
  buttons: { flexDirection: 'row', borderTopWidth: hairline, borderTopColor: Colors.border1 },
  button: { flex: 1, height: 52, alignItems: 'center', justifyContent: 'center' },
  withDivider: { borderLeftWidth: hairline, borderLeftColor: Colors.border1 },
  buttonText: { fontSize: 16, color: Colors.text3 },
  primary: { fontWeight: 'bold', color: Colors.primary4 },
});
