/*
 * Combines two sources on one page: the application passed in the route parameters, and a detail
 * record requested with that application's id. The passed fields, such as state, amount and video,
 * can be drawn at once, while the identity and bank rows are built from the reply inside Loaded.
 * The refusal reason comes from that same reply but is shown in the second card, which doesn't
 * wait for it.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import type { ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { parseFormatNum } from '@/app/utils';
import { lendivaApi } from '@/business/loan';
import { LabelRows, Loaded, SectionCard, Text, useServerData } from '@/common';

import { applicationStateColorOf } from './applications';
import { VideoTile } from './parts/VideoTile';

/**
 * The company's view of a driver's loan application, with the driver's identity, the receiving account and the video in
 * which the driver consents.
 */
export function ApplyDetailForDriverScreen({ route }: ScreenProps<'ApplyDetailForDriverScreen'>) {
  const { item } = route.params;
  const result = useServerData(lendivaApi.queryLogisticsDriverLendivaApplyDetail, item.id);
  // Optional chaining is needed because this line also runs on renders before the reply has
  // arrived, when data is undefined. While the reason is missing or empty, its entry in the rows
  // below is false instead of a pair of label and value.
  const refusalReason = result.data?.applyInfo?.logisticsOpinion;
  // The badge uses the state from the passed item, not from the reply, so its name and colour
  // don't depend on the request.
  const { appState } = item;
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <SectionCard
        title="司机基本信息"
        right={<Text style={[styles.state, { color: applicationStateColorOf(appState) }]}>{appState?.name}</Text>}
      >
        <Loaded result={result}>
          {({ driverBaseInfo: driver }) => (
            <LabelRows
              placeholder=""
              style={styles.rows}
              rows={[
                ['申请司机', `${driver?.driverName ?? ''}  ${driver?.driverPhone ?? ''}`],
                ['身份证号码', driver?.driverIdNo],
                ['身份证有效期', driver?.driverIdEndTime],
                ['银行户名', driver?.driverAccountName],
                ['收款账号', driver?.driverCardNo],
                ['开户银行', driver?.driverBankName],
                ['开户支行', driver?.driverOpenBankName],
              ]}
            />
          )}
        </Loaded>
      </SectionCard>
      <View style={styles.spacer} />
      <SectionCard title="申请信息">
        <LabelRows
          placeholder=""
          style={styles.rows}
          rows={[
            ['申请编号', item.agencyApplyNo || item.id],
            ['申请金额(元)', parseFormatNum(item.borrowMoney)],
            ['申请期数', `${item.period ?? 0} 期`],
            ['提交申请时间', item.createTime],
            ['影像信息', <VideoTile key="video" fileId={item.applyVideoFileId} />],
            refusalReason ? ['拒绝原因', refusalReason] : false,
          ]}
        />
      </SectionCard>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { padding: px2dp(24) },
  spacer: { height: px2dp(20) },
  state: { fontSize: px2dp(28), fontWeight: 'bold' },
  rows: { paddingHorizontal: px2dp(20), borderRadius: px2dp(12), backgroundColor: Colors.fill2 },
});
