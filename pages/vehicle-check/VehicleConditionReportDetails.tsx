/*
 * Shows one vehicle report by combining the record passed from the list with the details loaded by
 * its id. The header and the basic rows appear at once, while the attachments wait for the reply.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { toAnnexRows } from '@/business/receipt';
import { LabelRows, Loaded, QVTag, SectionCard, Text, useServerData } from '@/common';

import { resultTagTypeOf } from './checks';

/** Shows the report of a vehicle check, with its attachments. */
export function VehicleConditionReportDetails({ route }: ScreenProps<'VehicleConditionReportDetails'>) {
  const { id, item } = route.params;
  // The record from the list is spread last below, so its values win over the loaded ones, and the
  // reply only adds fields that the record lacks. Before the reply, `result.data` is undefined,
  // and spreading that adds nothing.
  const result = useServerData(api.vehicleConditionReport.vehicleDetail, { id });
  // Show the values from the list without waiting for the reply.
  const check = { ...result.data, ...item };
  // Only the attachments are inside `Loaded`, so the rest stays readable while they load or if
  // they fail to.
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <View style={styles.header}>
        <Text style={styles.plate}>{check.carNo}</Text>
        <QVTag name={check.reportResult?.name} type={resultTagTypeOf({ id, ...check })} size="small" />
      </View>
      <SectionCard title={check.configName ?? '上报项目'}>
        <LabelRows
          rows={[
            ['提交人', check.createUserName],
            ['创建时间', check.createTime],
            ['备注', check.remark],
          ]}
        />
        <Loaded result={result}>
          {({ annexBusinessRelationList }) => <LabelRows rows={toAnnexRows(annexBusinessRelationList)} />}
        </Loaded>
      </SectionCard>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { gap: px2dp(20), padding: px2dp(24) },
  header: { flexDirection: 'row', alignItems: 'center', gap: px2dp(16), paddingVertical: px2dp(8) },
  plate: { fontSize: px2dp(40), fontWeight: 'bold', color: Colors.text6 },
});
