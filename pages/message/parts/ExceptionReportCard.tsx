/*
 * Lays out one exception report from top to bottom: a coloured banner with the type, the plate and
 * driver, the comparison, the detail rows and the files. Most parts cope with absent data
 * themselves or are skipped here. For fuel exceptions that carry waybill groups, a further row
 * opens a modal with the waybills; whether that modal is open is the card's only state.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import type { ExceptionReport } from '@/business/waybill/apiTypes';
import { LabelRows, Text, Touchable } from '@/common';
import { Picture } from '@/images';
import { Icon } from '@/ui-kit';

import { Card } from './Card';
import { ExceptionCompareBlock } from './ExceptionCompareBlock';
import { fuelExceptionTypeId, getDetailRows } from './exceptions';
import { ReportFiles } from './ReportFiles';
import { WaybillGroupModal } from './WaybillGroupModal';

/** Shows what happened, the vehicle and the driver, and the pictures and videos of the exception. */
export function ExceptionReportCard({ report }: { report: ExceptionReport }) {
  // The file lists are optional in the report and are replaced by empty arrays when passed on,
  // because ReportFiles reads their length directly.
  const { abnormalId, abnormalType, carNo, driverName, driverMobile, groupAndWaybillVO, waybillNo } = report;
  // Kept here rather than in the modal, because the row that opens it and the modal that closes it
  // are siblings.
  const [isGroupOpen, setIsGroupOpen] = useState(false);
  // Both conditions must hold. A fuel exception with an empty group list has length 0 and gives
  // false, and so does another type that has groups. The modal then receives the waybills of the
  // first group, or an empty array if that group has none.
  const showsGroup = abnormalId === fuelExceptionTypeId && Boolean(groupAndWaybillVO?.length);
  return (
    <Card>
      <View style={styles.banner}>
        <Icon name="base-icon-alert-triangle-fill" size={34} color={Colors.danger4} />
        <Text style={styles.type}>{abnormalType}</Text>
      </View>
      <Text style={styles.plate}>{carNo}</Text>
      {driverName ? <Text style={styles.driver}>{`${driverName}（${driverMobile ?? ''}）`}</Text> : null}
      <ExceptionCompareBlock report={report} style={styles.block} />
      <LabelRows rows={getDetailRows(report)} style={styles.details} />
      <ReportFiles pictureIds={report.pictures ?? []} videoIds={report.videos ?? []} />
      {showsGroup ? (
        <>
          <Touchable accessibilityRole="button" onPress={() => setIsGroupOpen(true)} style={styles.group}>
            <Text style={styles.groupLabel}>运单组</Text>
            <Text style={styles.groupNumber}>{waybillNo}</Text>
            <Picture name="iconRightGray" size={px2dp(28)} />
          </Touchable>
          <WaybillGroupModal
            title="运单组信息"
            waybillList={groupAndWaybillVO?.[0]?.waybillList ?? []}
            visible={isGroupOpen}
            changeVisible={() => setIsGroupOpen(false)}
          />
        </>
      ) : null}
    </Card>
  );
}

/**
 * The banner's negative margin cancels the padding of Card, so its background runs to the card's
 * edges. The separate marginBottom of 0 takes precedence over the general margin; without it, the
 * plate below would be pulled up under the banner.
 */
const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    margin: -px2dp(28),
    marginBottom: 0,
    paddingHorizontal: px2dp(28),
    paddingVertical: px2dp(18),
    backgroundColor: Colors.danger1,
  },
  type: { marginLeft: px2dp(12), fontSize: px2dp(28), color: Colors.danger4 },
  plate: { marginTop: px2dp(28), fontSize: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
  driver: { marginTop: px2dp(8), fontSize: px2dp(28), color: Colors.text4 },
  block: { marginTop: px2dp(20) },
  details: { marginTop: px2dp(12) },
  group: { flexDirection: 'row', alignItems: 'center', paddingVertical: px2dp(16) },
  groupLabel: { fontSize: px2dp(28), color: Colors.text3 },
  groupNumber: { flex: 1, marginHorizontal: px2dp(8), fontSize: px2dp(28), color: Colors.text5, textAlign: 'right' },
});
