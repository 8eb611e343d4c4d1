/*
 * Renders the settlement that the previous page passes in the route parameters, so it makes no
 * settlement request itself. Units are the exception: their names come from `useUnits`. Amounts
 * run from the unit price through the total and the individual costs to what was paid, with dashes
 * for missing values. The same details travel on to the exception records when the driver opens
 * them from the header.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { goTo, type ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { waybillTypeCodes } from '@/business/waybill';
import { hasAmount, HeaderButton, LabelRows, QVHeader, Text, useUnits } from '@/common';

import { formatNetWeight, formatYuanOrDashes } from './freight';
import { Block } from './parts/Block';

/**
 * Red is the default and applies to the cost rows. The total and the paid amount pass `hasFreight`
 * instead, so both lose the red when there is no total freight.
 */
const renderAmount = (text: string, isRed = true) => (
  <Text style={[styles.value, isRed && styles.redText]}>{text}</Text>
);

/** Shows what the driver earns for a finished waybill, item by item, as calculated by the platform. */
export function DriverOrderSettlementDetail({ route }: ScreenProps<'DriverOrderSettlementDetail'>) {
  const { details } = route.params;
  const { unitNameOf } = useUnits();
  const { freightDriverPer, freightUnit, totalFeightFee, payAmount, transports } = details;
  const hasFreight = hasAmount(totalFeightFee);

  // `transportNo` comes after the spread, so the number from the first entry of `transports` takes
  // precedence over one in the details.
  const openExceptionRecords = () =>
    goTo('DriverExceptionReportRecord', { data: { ...details, transportNo: transports?.[0]?.transportNo } });

  // A price of 118 with the unit `ton` reads 118元/吨, and 118元/-- if the unit has no known name.
  // The paid amount is tested for 0 separately, because 0 is a real result and must read 0元, while
  // null, undefined or an empty text gives dashes. A missing `costList` adds no rows.
  return (
    <View style={styles.page}>
      <QVHeader
        title="运费详情"
        renderRight={() =>
          details.waybillType === waybillTypeCodes.ordinary ? (
            <HeaderButton text="上报异常" icon="iconUnusualGray" color={Colors.text4} onClick={openExceptionRecords} />
          ) : null
        }
      />
      <ScrollView contentContainerStyle={styles.content}>
        <Block title="运费信息">
          <LabelRows
            rows={[
              [
                '运费单价',
                hasAmount(freightDriverPer) ? `${freightDriverPer}元/${unitNameOf(freightUnit) || '--'}` : '--',
              ],
              ['卸货净重', formatNetWeight(details, ['0.00', ''])],
              ['运费总价', renderAmount(formatYuanOrDashes(totalFeightFee), hasFreight)],
              ...(details.costList ?? []).map(
                ({ costTypeName = '', amount }) => [costTypeName, renderAmount(formatYuanOrDashes(amount))] as const,
              ),
              ['实付运费', renderAmount(payAmount || payAmount === 0 ? `${payAmount}元` : '--', hasFreight)],
            ]}
          />
        </Block>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { padding: px2dp(24) },
  value: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
  redText: { color: Colors.danger4 },
});
