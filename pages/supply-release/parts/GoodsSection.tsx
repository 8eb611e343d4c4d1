/*
 * Edits the goods part of the release form: the goods, the way of pricing, the price with its
 * unit, and the loading dates. The form is held by the caller, and each edit is sent to it as a
 * partial `change`. Goods are chosen in `GoodsInfoPicker` and confirmed there as one set, while
 * dates come from the host's date dialog. Local state covers the open sheet, the counter for
 * remounting the picker and the packaging types last offered.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { DataModule } from '@/app/host';
import { tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { _, FormInput, FormSelect, GradientFoldTitle, OptionSheet, Row, Text, Touchable, useUnits } from '@/common';

import type { ReleaseForm } from '../useReleaseForm';
import { reversedDaysMessage } from '../validateSourceForm';

import { fieldStyles } from './fieldStyles';
import type { PackagingType } from './GoodsDetails';
import { GoodsInfoPicker } from './GoodsInfoPicker';
import { OptionField } from './OptionField';

/**
 * These are names of form fields: they serve as keys both for reading the form and for building a
 * change.
 */
type DayField = 'orderStartTime' | 'orderEndTime';

/**
 * The goods, their price and their loading dates. After an attempt to submit the form (`showsErrors`), missing dates
 * are shown in red.
 */
export function GoodsSection({ form, change, showsErrors }: ReleaseForm & { showsErrors: boolean }) {
  const { units } = useUnits();
  // One value for both sheets, so opening one can't leave the other open.
  const [visibleSheet, setVisibleSheet] = useState<'goods' | 'unit'>();
  // The React key for the goods sheet, so that it starts with the confirmed goods each time it opens.
  const [openCount, setOpenCount] = useState(0);
  /** Undefined until the user selects goods. Until then, only the packaging of the existing source is offered. */
  const [packagingTypes, setPackagingTypes] = useState<PackagingType[]>();
  const { goodsTypeName, packagingTypeName, weight, weightUnit, pricingType, freightUnit } = form;
  // For packaging in the user's own words the id is empty and the name is the description.
  const packageType = { id: form.packagingTypeId, name: packagingTypeName };

  // The new key discards whatever was entered in an earlier opening and not confirmed. Counting on
  // opening, not on closing, keeps the same picker mounted while it is being hidden.
  function openGoodsSheet() {
    setOpenCount(openCount + 1);
    setVisibleSheet('goods');
  }
  async function pickDay(field: DayField) {
    const today = dayjs().format('YYYY-MM-DD');
    // The dialog starts at the field's own day, else at the start day, else at today. An empty end
    // date thus begins at the start that was already chosen.
    const day = await DataModule.selectDate({
      format: 'yyyy-MM-dd',
      title: field === 'orderStartTime' ? '装货开始时间' : '装货结束时间',
      themeColor: Colors.primary4,
      showFocusDateInfo: 0,
      defaultTime: form[field] || form.orderStartTime || today,
    });
    // No day came back, so the form keeps its present value.
    if (!day) return;
    // Combines the new day with the other one as the form would hold them, so that one comparison
    // serves both fields.
    const days = { orderStartTime: form.orderStartTime, orderEndTime: form.orderEndTime, [field]: day };
    // Year-month-day text with leading zeros sorts in date order, so comparing strings is enough.
    // Equal days are allowed, and the check is skipped while one of the days is empty.
    const isReversed = days.orderStartTime && days.orderEndTime && days.orderStartTime > days.orderEndTime;
    if (isReversed) tip(reversedDaysMessage);
    // For a reversed range just the picked field is emptied and the other day stays. With a start
    // on the 12th, picking the 10th of that month as the end shows the message and stores '' as
    // the end.
    change({ [field]: isReversed ? '' : day });
  }
  const renderDay = (field: DayField, placeholder: string) => (
    <Touchable accessibilityRole="button" onPress={() => pickDay(field)} style={styles.day}>
      <Text style={[styles.text, !form[field] && (showsErrors ? styles.invalid : styles.mutedText)]}>
        {form[field] || placeholder}
      </Text>
    </Touchable>
  );

  // An empty `goodsTypeName` means that there are no goods yet: the summary is empty and the
  // picker, without initial goods, opens with its search. Otherwise goods 钢材 in 捆 with a weight of
  // 20 and the unit 吨 read '钢材 | 捆 | 20吨'. The price row is shown for pricing type 1 only;
  // switching to 2 hides it, and the change sent holds just `pricingType`.
  return (
    <View>
      <GradientFoldTitle title="货物与运费" />
      <FormSelect
        label="货物信息"
        required
        placeholder="请选择货物、包装和货量"
        selected={{
          value: goodsTypeName && `${goodsTypeName} | ${packagingTypeName} | ${weight}${weightUnit?.name ?? ''}`,
        }}
        onPress={openGoodsSheet}
        style={fieldStyles.row}
      />
      <OptionField
        title="计价方式"
        required
        options={[
          { value: 1, label: '填写运费', desc: '按单价结算' },
          { value: 2, label: '电话议价', desc: '与承运方电话商定' },
        ]}
        value={pricingType}
        onChange={(value) => change({ pricingType: value })}
      />
      {pricingType === 1 ? (
        <FormInput
          label="运费单价"
          required
          value={form.freightConsignorPer}
          onChange={(text) => change({ freightConsignorPer: _.clearNoNum(text) })}
          keyboardType="decimal-pad"
          iconVisible
          renderRight={() => (
            <Touchable accessibilityRole="button" hitSlop={10} onPress={() => setVisibleSheet('unit')}>
              <Text style={styles.unit}>{`元/${freightUnit?.name ?? ''}`}</Text>
            </Touchable>
          )}
          style={fieldStyles.row}
        />
      ) : null}
      <Row label="装货日期" required style={fieldStyles.row}>
        <View style={styles.days}>
          {renderDay('orderStartTime', '开始日期')}
          <Text style={styles.mutedText}>至</Text>
          {renderDay('orderEndTime', '结束日期')}
        </View>
      </Row>
      <GoodsInfoPicker
        key={openCount}
        initialGoods={
          goodsTypeName
            ? {
                goodsType: { id: form.goodsTypeId, name: goodsTypeName },
                packageType,
                packagingTypes: packagingTypes ?? [packageType],
                weight: String(weight),
                weightInfo: weightUnit,
              }
            : undefined
        }
        visible={visibleSheet === 'goods'}
        changeVisible={() => setVisibleSheet(undefined)}
        getData={(goods) => {
          // The picker doesn't close itself on confirmation, so it is closed here.
          setVisibleSheet(undefined);
          // Kept next to the form's values so that the next opening offers the whole list again
          // and not just the chosen packaging.
          setPackagingTypes(goods.packagingTypes);
          // Sent as one change, so that the goods, packaging and weight in the form belong
          // together.
          change({
            goodsTypeId: goods.goodsType.id,
            goodsTypeName: goods.goodsType.name,
            packagingTypeId: goods.packageType.id,
            packagingTypeName: goods.packageType.name,
            weight: goods.weight,
            weightUnit: goods.weightInfo,
          });
        }}
      />
      <OptionSheet
        visible={visibleSheet === 'unit'}
        onClose={() => setVisibleSheet(undefined)}
        title="运费单位"
        options={units}
        textOf={({ name }) => `元/${name}`}
        keyOf={({ code }) => code}
        selectedKey={freightUnit?.code}
        onSelect={(unit) => change({ freightUnit: unit })}
      />
    </View>
  );
}

/**
 * In `renderDay`, `invalid` and `mutedText` set just the colour and have to come after `text` in
 * the style array to override its colour.
 */
const styles = StyleSheet.create({
  days: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  day: { height: px2dp(100), paddingHorizontal: px2dp(16), justifyContent: 'center' },
  text: { fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text6 },
  mutedText: { color: Colors.text2 },
  invalid: { color: Colors.danger4 },
  unit: { marginLeft: px2dp(12), fontSize: px2dp(28), color: Colors.primary4 },
});
