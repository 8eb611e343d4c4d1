/*
 * Renders the goods part of a contract form as a controlled component: it keeps no state and shows
 * what `detail` holds. Each edit goes out through `onChangeDetail` with just the fields that
 * changed, and shows up once the parent passes a new `detail`. The goods and remark rows only
 * report a press, so their editors belong to the parent. The quantity mode decides whether the
 * weight input with its unit button is shown.
 */
import { StyleSheet, View } from 'react-native';

import { DataModule } from '@/app/host';
import { tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { cleanNumber } from '@/app/utils';
import type { TransportContract } from '@/business/contracts/apiTypes';
import { FormInput, FormSelect, Row, SelectTag, Text, Touchable } from '@/common';

import { formStyles } from './formStyles';
import { UnitButton } from './UnitButton';

/**
 * `onChangeDetail` gets a partial object, such as `{ weightTotal: '12.5' }`, so the receiver has
 * to merge it into the current detail rather than replace it.
 */
type ContractGoodsInfoProps = {
  detail: TransportContract;
  onChangeDetail: (fields: TransportContract) => void;
  onGoodsPress: () => void;
  onRemarkPress: () => void;
};

/**
 * `mode` is the value stored in `totalWeightWay`. Mode 1 reveals the weight input, and a switch to
 * either mode also empties `weightTotal`, so an old weight does not stay behind a hidden input.
 */
const quantityModes = [
  { mode: 1, text: '限量' },
  { mode: 2, text: '不限量' },
];
/**
 * Start comes before end, because the row puts 至 in front of the second entry. `as const` keeps
 * the literal field names, which lets `detail[field]` type-check.
 */
const dateFields = [
  ['transportStartTime', '开始日期'],
  ['transportEndTime', '结束日期'],
] as const;

/** The goods that are transported under a contract, their quantity, and the period of the contract. */
export function ContractGoodsInfo({ detail, onChangeDetail, onGoodsPress, onRemarkPress }: ContractGoodsInfoProps) {
  // `Number` accepts the mode as a string or a number. A missing mode becomes NaN, so no tag is
  // selected and the weight input stays hidden.
  const hasQuantityLimit = Number(detail.totalWeightWay) === 1;

  async function selectDate([field, title]: (typeof dateFields)[number]) {
    const defaultTime = detail[field] ?? '';
    const date = await DataModule.selectDate({ format: 'yyyy-MM-dd', title, themeColor: Colors.primary4, defaultTime });
    if (!date) return;
    // The new date is merged over the current detail first, so one check covers both fields. With
    // a start of 2024-05-10, picking 2024-05-09 as the end is refused, while 2024-05-10 passes as
    // a contract of one day. Zero-padded year-month-day strings sort in date order, so comparing
    // text is enough.
    const { transportStartTime: start, transportEndTime: end }: TransportContract = { ...detail, [field]: date };
    // The platform may return dates with a time, so compare only the days.
    if (start && end && end.slice(0, 10) < start.slice(0, 10)) return tip('结束日期不能早于开始日期');
    onChangeDetail({ [field]: date });
  }
  return (
    <>
      <FormSelect
        label="货物"
        labelWidth={formStyles.labelWidth}
        required
        selected={{ value: detail.goodsName }}
        onPress={onGoodsPress}
        style={formStyles.row}
      />
      <Row label="总货量" labelWidth={formStyles.labelWidth} required style={formStyles.row}>
        <View style={styles.quantityModes}>
          {quantityModes.map(({ mode, text }) => (
            <SelectTag
              key={mode}
              text={text}
              select={Number(detail.totalWeightWay) === mode}
              onClick={() =>
                Number(detail.totalWeightWay) !== mode && onChangeDetail({ totalWeightWay: mode, weightTotal: '' })
              }
            />
          ))}
        </View>
      </Row>
      {hasQuantityLimit ? (
        <FormInput
          label="合同货量"
          labelWidth={formStyles.labelWidth}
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
          style={formStyles.row}
        />
      ) : null}
      <Row label="合同期限" labelWidth={styles.periodLabelWidth} style={formStyles.row}>
        <View style={styles.dateRow}>
          {dateFields.map((dateField, index) => (
            <View key={dateField[0]} style={styles.dateRow}>
              {index ? <Text style={formStyles.secondaryText}>至</Text> : null}
              <Touchable
                accessibilityRole="button"
                accessibilityLabel={dateField[1]}
                onPress={() => selectDate(dateField)}
                style={styles.dateButton}
              >
                <Text style={detail[dateField[0]] ? styles.dateText : formStyles.secondaryText}>
                  {detail[dateField[0]]?.slice(0, 10) || dateField[1]}
                </Text>
              </Touchable>
            </View>
          ))}
        </View>
      </Row>
      <FormSelect
        label="备注"
        labelWidth={formStyles.labelWidth}
        placeholder="选填"
        selected={{ value: detail.remark }}
        onPress={onRemarkPress}
        style={formStyles.row}
      />
    </>
  );
}

const styles = StyleSheet.create({
  quantityModes: { flexDirection: 'row', justifyContent: 'flex-end', gap: px2dp(48) },
  periodLabelWidth: { width: px2dp(150) },
  dateRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: px2dp(12) },
  dateButton: {
    minWidth: px2dp(204),
    alignItems: 'center',
    paddingVertical: px2dp(12),
    borderRadius: px2dp(8),
    backgroundColor: Colors.fill4,
  },
  dateText: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
});
