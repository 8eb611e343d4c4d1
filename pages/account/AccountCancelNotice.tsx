/*
 * Shows a page of fixed terms for cancelling an account, with a consent box and a link to a notice
 * that is fetched from the server. The same fetched notice feeds the link and the next page, so
 * both use the same title and content. Ticking the box enables the button, which runs
 * `checkAndContinue`. That function first makes sure that the notice has loaded, then asks the
 * server whether the account may be cancelled, and only then opens `AccountCancelPhone`.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, showMessageBox, tip } from '@/app/navigation';
import { requireData } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { Check, Text, useServerData, WideButton } from '@/common';

import type { CancelNotice } from './routes';

/**
 * Stands in until there is a notice, so that rendering can read its fields without null checks.
 */
const emptyNotice: CancelNotice = { title: '', content: '', versionNum: '', appCode: '' };

/**
 * Each title is split in three so that the middle part can be red: "注销后，您将" + "放弃" + "以下权益".
 * `highlightedText` and the lines also serve as React keys, so they must differ from their
 * siblings.
 */
const sections = [
  {
    textBefore: '注销后，您将',
    highlightedText: '放弃',
    textAfter: '以下权益',
    lines: [
      '1.您的身份信息、账号信息将被清空且无法恢复，若用户有所属企业，注销后会退出所属企业',
      '2.将无法使用此账号登录TarnvikAPP使用以下服务（如保险、货源大厅、Velmor油惠、物流数字化等)',
    ],
  },
  {
    textBefore: '注销，您需要',
    highlightedText: '满足',
    textAfter: '以下条件',
    lines: [
      '1.若用户是企业的授权代表，提示用户先进行转让授权代表或解散企业，再进行注销账号 ',
      '2.若用户开通了支付服务，请先关闭相应服务再注销账号',
    ],
  },
];

/**
 * Lists what users lose when they cancel their account, and what they must do first. They have to agree before they can
 * continue.
 */
export function AccountCancelNotice() {
  const noticesResult = useServerData(api.file.getContentInfoListByCode, ['cancellation']);
  const notice = noticesResult.data?.[0] ?? emptyNotice;
  // Users can't agree to a notice that they were unable to read.
  const isNoticeNotLoaded = noticesResult.loading || noticesResult.failed;
  // Controls only the button. The box can be ticked while the notice is still loading, so
  // `checkAndContinue` checks that separately.
  const [hasAgreed, setHasAgreed] = useState(false);

  async function checkAndContinue() {
    // Requests the notice again and stops here. The user has to press the button once more after
    // it has arrived.
    if (isNoticeNotLoaded) {
      tip('正在获取注销须知，请阅读后再试');
      return noticesResult.reload();
    }
    const reply = await requireData(api.user.verificationLogout());
    // There are two kinds of refusal. Without `success` there is no decision to read, so a brief
    // tip shows the message. If `isLogout` is false, the server did answer, and its reason stays
    // in a dialog with a button.
    if (!reply.success) return tip(reply.msg);
    if (!reply.data.isLogout) return showMessageBox({ title: '标题', text: reply.data.reason, okText: '确定' });
    const { title, content, versionNum, appCode } = notice;
    goTo('AccountCancelPhone', { title, content, versionNum, appCode });
  }

  // Until the notice has loaded, pressing its link requests it again instead of opening an empty
  // agreement page.
  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        <Text style={styles.heading}>注销前，请确认以下事项：</Text>
        {sections.map(({ textBefore, highlightedText, textAfter, lines }) => (
          <View key={highlightedText}>
            <View style={styles.title}>
              <View style={styles.dot} />
              <Text style={styles.titleText}>
                {textBefore}
                <Text style={styles.dangerText}>{highlightedText}</Text>
                {textAfter}
              </Text>
            </View>
            {lines.map((line) => (
              <Text key={line} style={styles.paragraph}>
                {line}
              </Text>
            ))}
          </View>
        ))}
      </ScrollView>
      <View style={styles.bottom}>
        <View style={styles.consent}>
          <Check label="我已阅读并同意" checked={hasAgreed} onCheck={setHasAgreed} />
          <Text style={styles.consentText}>
            我已阅读并同意
            <Text
              style={styles.link}
              onPress={() =>
                isNoticeNotLoaded
                  ? noticesResult.reload()
                  : goTo('CustAgreement', { title: notice.title, content: notice.content })
              }
            >
              《Tarnvik账号注销须知》
            </Text>
          </Text>
        </View>
        <WideButton text="同意注销" disabled={!hasAgreed} onClick={checkAndContinue} style={styles.button} />
      </View>
    </View>
  );
}

// Rounded to whole points. Otherwise, one dot looks larger than the other.
const dotSize = Math.round(px2dp(16));

/**
 * The dot's radius equals its full width, more than the half that a circle needs.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  content: { padding: px2dp(48) },
  heading: { fontSize: px2dp(40), fontWeight: '600', color: Colors.text6 },
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(16),
    marginTop: px2dp(56),
    marginBottom: px2dp(16),
  },
  dot: { width: dotSize, height: dotSize, borderRadius: dotSize, backgroundColor: Colors.danger3 },
  titleText: { fontSize: px2dp(32), fontWeight: '600', color: Colors.text6 },
  dangerText: { color: Colors.danger3 },
  paragraph: { marginTop: px2dp(16), fontSize: px2dp(28), lineHeight: px2dp(46), color: Colors.text4 },
  bottom: { paddingHorizontal: px2dp(48), paddingTop: px2dp(8), paddingBottom: px2dp(56) },
  consent: { flexDirection: 'row', alignItems: 'center', marginLeft: -10 },
  consentText: { flex: 1, fontSize: px2dp(26), color: Colors.text4 },
  link: { color: Colors.primary4 },
  button: { marginTop: px2dp(16) },
});
