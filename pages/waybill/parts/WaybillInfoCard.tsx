/*
 * Shows a waybill's numbers and type as label rows, followed by three tappable rows for the
 * vehicle, cargo owner and route line. The card keeps no state: a tap only passes a sheet name to
 * `onOpen`, and the parent decides what to show.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { isByRoadAndRail } from '@/business/waybill';
import { FormSelect, LabelRows, QVTag, Text } from '@/common';

import type { WaybillDetail } from '../apiTypes';

import { Card } from './Card';
import { waybillTypeNames } from './record';
import type { SheetName } from './WaybillSheets';

type WaybillInfoCardProps = { title: string; details: WaybillDetail; onOpen: (sheet: SheetName) => void };

/** The numbers and the type of a waybill, with links to its vehicle, cargo owner and route line. */
export function WaybillInfoCard({ title, details, onOpen }: WaybillInfoCardProps) {
  // A missing type becomes 0, which has no entry in `waybillTypeNames`, so the row shows "--".
  const { waybillType = 0, sourceModel, orderNo, carNo, driverName, custName, roadName } = details;
  // The name given here must be a `SheetName`, because it selects the sheet that the tap asks for.
  const renderLink = (label: string, value: string | undefined, sheet: SheetName) => (
    <FormSelect
      label={label}
      selected={{ value }}
      placeholder="--"
      onPress={() => onOpen(sheet)}
      labelStyle={styles.label}
      textStyles={styles.smallText}
      style={styles.link}
    />
  );
  // For road and rail waybills, a `sourceModel` of 1 gives the tag "门到站", and any other value,
  // even a missing one, gives "站到门". The vehicle link drops missing parts before joining, so a
  // plate without a driver gets no trailing space.
  return (
    <Card title={title}>
      <LabelRows
        placeholder="--"
        rows={[
          ['运单编号', details.transportNo],
          orderNo ? ['所属订单', orderNo] : false,
          [
            '运单分类',
            <View key="kind" style={styles.kind}>
              <Text style={styles.smallText}>{waybillTypeNames[waybillType] ?? '--'}</Text>
              {isByRoadAndRail(details) ? <QVTag name={sourceModel === 1 ? '门到站' : '站到门'} type="blue" /> : null}
            </View>,
          ],
        ]}
      />
      {renderLink('运力信息', [carNo, driverName].filter(Boolean).join(' '), 'transport')}
      {renderLink('货主信息', custName, 'owner')}
      {renderLink('所属路线', roadName, 'line')}
    </Card>
  );
}

const styles = StyleSheet.create({
  kind: { flexDirection: 'row', alignItems: 'center', gap: px2dp(12) },
  smallText: { fontSize: px2dp(28), lineHeight: px2dp(40) },
  label: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text3 },
  link: { height: px2dp(80), marginBottom: 0, borderBottomWidth: 0 },
});
