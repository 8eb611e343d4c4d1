import { StyleSheet, View } from 'react-native';

import { DataModule } from '@/app/host';
import { tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { cleanNumber } from '@/app/utils';
import { FormInput, FormSelect, Row, SelectTag, Text, Touchable } from '@/common';

import type { TransportContract } from '../contract';

import { formRow } from './formRow';
import { UnitButton } from './UnitButton';

type ContractGoodsInfoProps = {
  detail: TransportContract;
  onChangeDetail: (change: TransportContract) => void;
  chooseGoods: () => void;
  editRemark: () => void;
};

const ways = [
  { way: 1, text: '限量' },
  { way: 2, text: '不限量' },
];
const ends = [
  ['transportStartTime', '开始日期'],
  ['transportEndTime', '结束日期'],
] as const;

/** The goods that are transported under a contract, their quantity, and the period of the contract. */
export function ContractGoodsInfo({ detail, onChangeDetail, chooseGoods, editRemark }: ContractGoodsInfoProps) {
  const hasTotal = Number(detail.totalWeightWay) === 1;

  async function pickDay([field, title]: (typeof ends)[number]) {
    const defaultTime = detail[field] ?? '';
    const day = await DataModule.selectDate({ format: 'yyyy-MM-dd', title, themeColor: Colors.primary4, defaultTime });
    if (!day) return;
    const { transportStartTime: start, transportEndTime: end }: TransportContract = { ...detail, [field]: day };
    // The platform may return dates with a time, so compare only the days.
    if (start && end && end.slice(0, 10) < start.slice(0, 10)) return tip('结束日期不能早于开始日期');
    onChangeDetail({ [field]: day });
  }
  return (
    <>
      <FormSelect
        label="货物"
        labelWidth={formRow.label}
        required
        selected={{ value: detail.goodsName }}
        onPress={chooseGoods}
        style={formRow.row}
      />
      <Row label="总货量" labelWidth={formRow.label} required style={formRow.row}>
        <View style={styles.ways}>
          {ways.map(({ way, text }) => (
            <SelectTag
              key={way}
              text={text}
              select={Number(detail.totalWeightWay) === way}
              onClick={() =>
                Number(detail.totalWeightWay) !== way && onChangeDetail({ totalWeightWay: way, weightTotal: '' })
              }
            />
          ))}
        </View>
      </Row>
      {hasTotal ? (
        <FormInput
          label="合同货量"
          labelWidth={formRow.label}
          required
          keyboardType="decimal-pad"
          value={String(detail.weightTotal ?? '')}
          onChange={(text) => onChangeDetail({ weightTotal: cleanNumber(text) })}
          iconVisible
          renderRight={() => (
            <UnitButton
              title="选择货量单位"
              unit={detail.weightTotalUnit}
              onChange={(weightTotalUnit) => onChangeDetail({ weightTotalUnit })}
            />
          )}
          style={formRow.row}
        />
      ) : null}
      <Row label="合同期限" labelWidth={styles.short} style={formRow.row}>
        <View style={styles.period}>
          {ends.map((end, index) => (
            <View key={end[0]} style={styles.period}>
              {index ? <Text style={formRow.note}>至</Text> : null}
              <Touchable
                accessibilityRole="button"
                accessibilityLabel={end[1]}
                onPress={() => pickDay(end)}
                style={styles.day}
              >
                <Text style={detail[end[0]] ? styles.dayText : formRow.note}>
                  {detail[end[0]]?.slice(0, 10) || end[1]}
                </Text>
              </Touchable>
            </View>
          ))}
        </View>
      </Row>
      <FormSelect
        label="备注"
        labelWidth={formRow.label}
        placeholder="选填"
        selected={{ value: detail.remark }}
        onPress={editRemark}
        style={formRow.row}
      />
    </>
  );
}

const styles = StyleSheet.create({
  ways: { flexDirection: 'row', justifyContent: 'flex-end', gap: px2dp(48) },
  short: { width: px2dp(150) },
  period: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: px2dp(12) },
  day: {
    minWidth: px2dp(204),
    alignItems: 'center',
    paddingVertical: px2dp(12),
    borderRadius: px2dp(8),
    backgroundColor: Colors.fill4,
  },
  dayText: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
});
