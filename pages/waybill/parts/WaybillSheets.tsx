import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { InfoSheet, type LabelRow, LabelRows, QVTag, Text } from '@/common';

import type { WaybillDetail } from './record';

export type SheetName = 'transport' | 'owner' | 'line';
type Sheet = { title: string; headline?: string; tag?: string; below?: string; rows: (LabelRow | false)[] };

const driver = (name?: string, mobile?: string) => (name ? `${name} ${mobile || '-'}` : '');
const withUnit = (value: number | string | null | undefined, unit: string) => (value ? `${value}${unit}` : '');

const sheets: Record<SheetName, (detail: WaybillDetail) => Sheet> = {
  transport: (detail) => ({
    title: '运力信息',
    headline: detail.carNo,
    below: `挂车：${detail.trailerCarNo || '--'}`,
    rows: [
      ['车型', detail.trailerCarType],
      ['车长', detail.trailercarLength],
      [
        '司机',
        [driver(detail.driverName, detail.driverMobile), driver(detail.copilotName, detail.copilotMobile)]
          .filter(Boolean)
          .join('\n'),
      ],
    ],
  }),
  owner: (detail) => ({
    title: '货主信息',
    headline: detail.custName,
    tag: detail.custType ? (detail.custType === 2 ? '企业' : '个人') : undefined,
    rows: [
      ['业务联系人', detail.businessName],
      ['联系方式', detail.businessMobile],
    ],
  }),
  line: (detail) => ({
    title: '路线信息',
    headline: detail.roadName,
    rows: [
      ['标准油耗', withUnit(detail.standardOilConsumption, 'L/百公里')],
      ['标准时效', withUnit(detail.standardTimeInterval, 'h')],
    ],
  }),
};

type WaybillSheetsProps = { shown: SheetName | null; detail: WaybillDetail; onClose: () => void };

/** More about the vehicle with its drivers, the cargo owner or the route of a waybill. */
export function WaybillSheets({ shown, detail, onClose }: WaybillSheetsProps) {
  return (Object.keys(sheets) as SheetName[]).map((name) => {
    const { title, headline, tag, below, rows } = sheets[name](detail);
    return (
      <InfoSheet key={name} visible={shown === name} onClose={onClose} title={title}>
        <View style={styles.head}>
          <Text selectable style={styles.headline}>
            {headline || '--'}
          </Text>
          {tag ? <QVTag name={tag} type="blue" /> : null}
        </View>
        {below ? <Text style={styles.below}>{below}</Text> : null}
        <LabelRows rows={rows} missing="--" />
      </InfoSheet>
    );
  });
}

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: px2dp(12),
    paddingVertical: px2dp(20),
  },
  headline: { fontSize: px2dp(40), lineHeight: px2dp(56), fontWeight: 'bold', color: Colors.text6 },
  below: { marginBottom: px2dp(20), fontSize: px2dp(28), color: Colors.text4, textAlign: 'center' },
});
