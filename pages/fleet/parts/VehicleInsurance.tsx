/*
 * Lists insurance policies as cards below a bar that links to the operating guide. The policies
 * come in as a prop, and an empty list shows a placeholder under the bar. Pressing a card's panel
 * opens the policy's detail page, while a separate button starts the renewal through
 * `openRenewalForm`.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { config, settings } from '@/app/config';
import { goTo, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { CardActions, LabelRows, QVEmpty, Text, Touchable } from '@/common';

import { isFarFromExpiry, openRenewalForm, type Policy, policyStateOf } from '../insurance';

import { DocumentSection } from './DocumentSection';

/**
 * Without a configured base address the user gets a tip and stays on the page. Otherwise the
 * address, `/faqs/` and the guide's id form the URL of the web page.
 */
function openGuide() {
  if (!config.tecentTuXiaoChao) return tip('暂无操作指引'); // sic
  const url = `${config.tecentTuXiaoChao}/faqs/${settings.insuranceGuideId}`;
  goTo('H5Page', { url, hasGoBack: false, title: '帮助与反馈' });
}

/**
 * The renewal button lies outside the `Touchable`, so pressing it does not also open the details.
 * It needs two things: a status that is neither missing nor 0, and an expiry that is not far away.
 * A missing date leaves its side of `至` blank instead of printing "undefined".
 */
function InsurancePolicyCard({ policy }: { policy: Policy }) {
  // The text and all three colours come from one call, so the badge cannot mix two states.
  const { text, textColor, backgroundColor, borderColor } = policyStateOf(policy);
  const badge = <Text style={[styles.badge, { color: textColor, backgroundColor, borderColor }]}>{text}</Text>;
  return (
    <DocumentSection title={policy.type?.name} headerRight={badge}>
      <Touchable
        accessibilityLabel={`保单${policy.insuranceCompanyNo ?? ''}`}
        onPress={() => goTo('CarManagerInsuranceDetail', { params: policy })}
        style={styles.panel}
      >
        <LabelRows
          placeholder=""
          rows={[
            ['保单号：', policy.insuranceCompanyNo],
            ['保险公司：', policy.insuranceCompany],
            ['有效期限：', `${policy.startDate ?? ''}至${policy.endDate ?? ''}`],
          ]}
        />
      </Touchable>
      {policy.status && !isFarFromExpiry(policy) ? (
        <View style={styles.renewalActions}>
          <CardActions actions={[{ text: '保险申请', variant: 'soft', onClick: () => openRenewalForm(policy) }]} />
        </View>
      ) : null}
    </DocumentSection>
  );
}

/** Lists a vehicle's insurance policies. The user can renew those that have expired or are about to. */
export const VehicleInsurance = ({ policies }: { policies: readonly Policy[] }) => (
  <ScrollView>
    <View style={styles.guide}>
      <Text style={styles.guideText}>若要编辑保险信息，请点击</Text>
      <Touchable accessibilityRole="link" onPress={openGuide}>
        <Text style={styles.link}>{'操作指引 >'}</Text>
      </Touchable>
    </View>
    {policies.length ? null : <QVEmpty emptyImg="empty07" desc="暂无保险信息" boxStyle={styles.empty} />}
    {policies.map((policy) => (
      <InsurancePolicyCard key={policy.id} policy={policy} />
    ))}
  </ScrollView>
);

/**
 * `badge` has a border width but no colours, because those depend on the policy's state and are
 * added inline.
 */
const styles = StyleSheet.create({
  empty: { marginTop: px2dp(120) },
  guide: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    paddingHorizontal: px2dp(30),
    paddingVertical: px2dp(20),
    backgroundColor: '#ECF3FE',
  },
  guideText: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text4 },
  link: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.primary4 },
  panel: {
    width: '100%',
    paddingHorizontal: px2dp(24),
    paddingVertical: px2dp(12),
    borderRadius: px2dp(12),
    backgroundColor: '#F7F9FB',
  },
  badge: {
    paddingHorizontal: px2dp(16),
    borderWidth: 1,
    borderRadius: px2dp(8),
    fontSize: px2dp(24),
    lineHeight: px2dp(40),
  },
  renewalActions: { width: '100%' },
});
