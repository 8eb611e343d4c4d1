/*
 * Renders the prices and terms of the order form without keeping a copy of them: values are read
 * from `order`, and edits leave through `onChange` as partial sets of fields. Text fields and
 * toggles send their own field directly. The two prices and the loss terms are edited in sheets
 * that share one `useSheets` state, and their results go through `applyChange`. The oil card type
 * decides the label of the amount field, and switching to another type empties that amount.
 */
import { StyleSheet, View } from 'react-native';

import { showWheelPicker } from '@/app/host';
import { px2dp } from '@/app/theme';
import { cleanNumber } from '@/app/utils';
import { AmountModal, formatLossTerms, getPriceChanges, LossSettingModal, useSheets } from '@/business/freight';
import { FormInput, FormSelect, GradientFoldTitle, QVTextArea, Row, Toggle, useUnitLabelGetter } from '@/common';

import { oilCardAmountTypes, type OrderForm } from '../orderForm';

import { formRowProps } from './formRowProps';

/**
 * `onChange` receives just the fields that change, so the owner of the form has to merge them into
 * the order.
 */
type FreightSectionProps = { order: OrderForm; onChange: (fields: Partial<OrderForm>) => void };
type PriceField = 'freightConsignorPer' | 'freightDriverPer';

/** The form section for the cargo owner's price, the driver's price and the other terms. */
export function FreightSection({ order, onChange }: FreightSectionProps) {
  const getUnitLabel = useUnitLabelGetter();
  // A row and its sheet are tied together by the key, which is the price's field name or 'loss'.
  // `openSheet` and `getSheetProps` must get the same key for a press to open the right sheet.
  const { openSheet, getSheetProps, applyChange } = useSheets<PriceField | 'loss', OrderForm>(onChange);
  // An order without a type is displayed with the first one. This default is not written to the
  // order here.
  const selectedType = order.oilCardAmountType ?? oilCardAmountTypes[0];
  // Look up the name by the code, because the platform may return a different name for the type, or none.
  const amountType = oilCardAmountTypes.find(({ code }) => code === selectedType.code) ?? selectedType;
  const selectAmountType = () =>
    void showWheelPicker({
      title: '油卡金额类型',
      columns: [oilCardAmountTypes.map(({ name }) => name)],
      selectedTexts: amountType.name ? [amountType.name] : [],
      // The picker works with names, so the choice is mapped back by its position. The column and
      // this lookup must therefore use the same array in the same order.
      onConfirm(_, [index]) {
        const oilCardAmountType = oilCardAmountTypes[index];
        // One type is in yuan, the other in percent, so the amount is cleared.
        if (oilCardAmountType.code !== amountType.code) onChange({ oilCardAmountType, oilCardMoney: '' });
      },
    });

  // Pairs the row with the sheet that edits it. A price of 120 with the unit label 吨 reads 120元/吨,
  // and without a price the text is empty, so no bare unit appears.
  const renderPrice = (label: string, field: PriceField) => (
    <>
      <FormSelect
        {...formRowProps}
        required
        label={label}
        selected={{ value: order[field] ? `${order[field]}元/${getUnitLabel(order.freightUnit)}` : '' }}
        onPress={() => openSheet(field)}
      />
      <AmountModal
        {...getSheetProps(field)}
        isPrice
        title={label}
        weight={order[field]}
        unit={order.freightUnit}
        getData={(price) => applyChange(getPriceChanges(order, field, price))}
      />
    </>
  );
  // The keyboard type does not stop pasted text, so the input goes through `cleanNumber` before it
  // is stored.
  const renderAmount = (label: string, field: 'oilCardMoney' | 'goodsCostMoney' | 'messageCost') => (
    <FormInput
      {...formRowProps}
      label={label}
      keyboardType="decimal-pad"
      value={order[field] ?? ''}
      onChange={(text) => onChange({ [field]: cleanNumber(text) })}
    />
  );
  // The order stores 1 for on and 2 for off, not a boolean. `Number` lets the text '1' count as on
  // too, and a missing value shows as off.
  const renderToggle = (label: string, field: 'isTax' | 'isDaijie') => (
    <Row
      {...formRowProps}
      label={label}
      right={
        <Toggle
          label={label}
          value={Number(order[field]) === 1}
          onValueChange={(isOn) => onChange({ [field]: isOn ? 1 : 2 })}
        />
      }
    />
  );
  // Type code 2 labels the oil card amount in percent, and any other code labels it in yuan.
  return (
    <View>
      <GradientFoldTitle title="运费信息" />
      {renderPrice('运费（货主）', 'freightConsignorPer')}
      {renderPrice('运费（司机）', 'freightDriverPer')}
      {renderToggle('是否含税', 'isTax')}
      <FormSelect
        {...formRowProps}
        required
        label="损耗费"
        selected={{ value: formatLossTerms(order, getUnitLabel) }}
        onPress={() => openSheet('loss')}
      />
      <FormSelect
        {...formRowProps}
        label="油卡金额类型"
        selected={{ value: amountType.name }}
        onPress={selectAmountType}
      />
      {renderAmount(amountType.code === 2 ? '应收油卡(%)' : '应收油卡(元)', 'oilCardMoney')}
      {renderAmount('提/送货费(元)', 'goodsCostMoney')}
      {renderAmount('信息费(元)', 'messageCost')}
      {renderToggle('司机代结运费', 'isDaijie')}
      <GradientFoldTitle title="备注" />
      <QVTextArea
        accessibilityLabel="备注"
        placeholder="选填，输入备注"
        value={order.remark ?? ''}
        onChangeText={(remark) => onChange({ remark })}
        containerStyle={styles.remark}
      />
      <LossSettingModal {...getSheetProps('loss')} detail={order} getData={applyChange} />
    </View>
  );
}

const styles = StyleSheet.create({ remark: { paddingHorizontal: px2dp(28), paddingVertical: px2dp(16) } });
