/*
 * Assembles the label rows of a waybill and marks short-haul waybills with a tag beside the title.
 * Two rows have a second source: `creteTime` is preferred to `createTime`, and the number of the
 * first transport to the waybill's own `transportNo`.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { codeOf } from '@/app/utils';
import { isByRoadAndRail, isShortHaulWaybill } from '@/business/waybill';
import type { WaybillDetails } from '@/business/waybill/waybillDetails';
import { LabelRows, QVTag, Text, useUnits } from '@/common';

import { Block } from './Block';

type DriverWaybillInfoBlockProps = { title: string; details: WaybillDetails };

/** Shows the number, goods and type of a waybill. */
export function DriverWaybillInfoBlock({ title, details }: DriverWaybillInfoBlockProps) {
  const { unitNameOf } = useUnits();
  const { goodsName, goodsTypeName, packageName, weight, weightUnit, transports, transportNo } = details;
  const isShortHaul = isShortHaulWaybill(details);
  // A numeric weight of 0 counts as missing. With goods "煤", no package and 30 in "吨", the goods
  // row reads "煤 | -- | 30吨"; for short haul the whole row is "--".
  const amount = weight ? `${weight}${unitNameOf(codeOf(weightUnit))}` : '--';
  // The value of a row can be an element or plain text. Any `sourceModel` other than 1, even a
  // missing one, is shown as "站到门".
  const kind = isByRoadAndRail(details) ? (
    <View style={styles.kind}>
      <Text style={styles.text}>货源-公铁联运</Text>
      <QVTag name={details.sourceModel === 1 ? '门到站' : '站到门'} type="blue" />
    </View>
  ) : (
    '货源-普通货运'
  );
  return (
    <Block title={title} headerRight={isShortHaul ? <QVTag name="短驳" type="orange" size="small" /> : null}>
      <LabelRows
        placeholder="--"
        rows={[
          ['创建时间：', details.creteTime ?? details.createTime],
          ['运单编号：', transports?.[0]?.transportNo ?? transportNo],
          [
            '货物信息：',
            isShortHaul ? '--' : [goodsName || goodsTypeName || '--', packageName || '--', amount].join(' | '),
          ],
          ['运单分类：', kind],
        ]}
      />
    </Block>
  );
}

const styles = StyleSheet.create({
  kind: { flexDirection: 'row', alignItems: 'center', gap: px2dp(12) },
  text: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
});
