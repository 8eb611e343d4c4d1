/*
 * Loads one application by its number and shows it read-only. InsuranceApplyMy makes the request
 * and leaves the waiting and failure states to Loaded, which calls its child function with the
 * record. ApplicationPage then derives everything that depends on the state from auditState: the
 * reason for a rejection, the badge and the stamp.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { LabelRows, Loaded, Text, useServerData } from '@/common';
import { Picture } from '@/images';

import type { ApplicationDetail } from './apiTypes';
import { StateBadge } from './parts/StateBadge';
import { applicantStateStyleOf } from './states';

/** Shows one of the user's insurance applications: its state, the reason for a rejection, and the submitted data. */
export function InsuranceApplyMy({ route }: ScreenProps<'InsuranceApplyMy'>) {
  const { applyTransactionNo } = route.params;
  // The function and its argument are passed separately, so that useServerData can make the call
  // itself.
  const result = useServerData(api.insurance.applicationInsuranceDetail, applyTransactionNo);
  return <Loaded result={result}>{(detail) => <ApplicationPage {...detail} />}</Loaded>;
}

function ApplicationPage(detail: ApplicationDetail) {
  // Without an auditState, this is that missing value instead of a picture name. The check below
  // covers this case as well as a state whose style has no stamp.
  const stamp = detail.auditState && applicantStateStyleOf(detail.auditState.code).stamp;
  // The reason needs both an opinion and code 3, so an opinion stored with another state isn't
  // shown as a rejection. The conditions end in null because React Native can't render a bare
  // string, such as an empty opinion, outside a Text. The stamp lies over the rows and ignores
  // touches, so they reach what is below it.
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      {detail.opinion && detail.auditState?.code === 3 ? (
        <Text style={styles.rejection}>{`拒绝原因：${detail.opinion}`}</Text>
      ) : null}
      <View style={[styles.section, styles.header]}>
        <LabelRows
          style={styles.details}
          labelStyle={styles.headerLabel}
          valueStyle={styles.value}
          rows={[
            ['车 牌 号：', detail.platNumber],
            ['提交时间：', detail.createTime],
          ]}
        />
        <StateBadge state={detail.auditState} />
      </View>
      <View style={styles.section}>
        <LabelRows
          labelStyle={styles.label}
          valueStyle={styles.value}
          rows={[
            ['车架号', detail.vehicleNo],
            ['车辆类型', detail.carType?.name],
            ['申请人', detail.applyUserName],
            ['联系方式', detail.applyUserPhone],
            ['所属物流公司', detail.enterpriseName],
            ['车主类型', detail.ownerType?.name],
            ['车主名称', detail.ownerUserName],
          ]}
        />
        {stamp ? (
          <View pointerEvents="none" style={styles.stamp}>
            <Picture name={stamp} size={px2dp(130)} />
          </View>
        ) : null}
      </View>
    </ScrollView>
  );
}

/**
 * The stamp is positioned relative to the section that contains it and takes no room in the
 * layout, so the rows stay in place whether or not there is one.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { paddingBottom: px2dp(80) },
  rejection: {
    minHeight: px2dp(80),
    paddingHorizontal: px2dp(32),
    paddingVertical: px2dp(20),
    fontSize: px2dp(26),
    lineHeight: px2dp(40),
    fontWeight: 'bold',
    color: Colors.danger3,
    backgroundColor: '#FFF5F5',
  },
  section: {
    marginBottom: px2dp(24),
    paddingHorizontal: px2dp(32),
    paddingVertical: px2dp(20),
    backgroundColor: Colors.fill1,
  },
  header: { flexDirection: 'row', alignItems: 'center', gap: px2dp(24) },
  details: { flex: 1 },
  headerLabel: { width: px2dp(150) },
  label: { width: px2dp(240) },
  value: { fontWeight: 'bold', textAlign: 'left' },
  // Placed below the row with the VIN, which is the longest and would otherwise be covered by the stamp.
  stamp: { position: 'absolute', top: px2dp(104), right: px2dp(50) },
});
