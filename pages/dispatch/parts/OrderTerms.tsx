/*
 * Shows the terms of an order as a column of fields, each of which opens a sheet or a date picker.
 * The order belongs to the parent: results go back as partial changes, directly through `onChange`
 * for dates and through `applyChange` for the sheets. A new value therefore appears once the
 * parent passes an updated order down. The name given to `openSheet` must match the one given to
 * `getSheetProps`.
 */
import { StyleSheet, View } from 'react-native';

import { px2dp } from '@/app/theme';
import {
  AmountModal,
  CarDemandModal,
  formatLossTerms,
  getPriceChanges,
  GoodsInfoModal,
  LossSettingModal,
  selectShippingDate,
  useSheets,
} from '@/business/freight';
import { FoldTitle, FormSelect, joinNames, useUnitLabelGetter } from '@/common';

import type { OrderForm } from '../orderForm';

type OrderTermsProps = { order: OrderForm; onChange: (change: Partial<OrderForm>) => void };
/**
 * Serves both as the choices in the goods sheet and as the lookup for the text in the goods field,
 * so the two stay in step.
 */
const consignorTypes = [
  { name: '货主', code: 1 },
  { name: '信息部', code: 2 },
];
/**
 * Takes the code as a number or as text: '2' and 2 both give 信息部. A missing type becomes NaN,
 * which equals no code, so the result is undefined and `joinParts` drops it.
 */
const consignorTypeNameOf = (type?: number | string) => consignorTypes.find(({ code }) => code === Number(type))?.name;

type SheetName = 'vehicles' | 'goods' | 'weight' | 'consignor' | 'carowner' | 'loss';

/**
 * Skips missing and empty parts, so no stray separator appears: '水泥', undefined and '货主' give '水泥
 * | 货主'.
 */
const joinParts = (...parts: (string | undefined)[]) => parts.filter(Boolean).join(' | ');

/** The form fields for vehicles, goods, shipping dates, quantity and prices. */
export function OrderTerms({ order, onChange }: OrderTermsProps) {
  const getUnitLabel = useUnitLabelGetter();
  const { openSheet, getSheetProps, applyChange } = useSheets<SheetName, OrderForm>(onChange);
  // Fields are required by default; the vehicle field passes its own value and is required only if
  // `orderMode` is 1.
  const renderSelect = (label: string, value: string | undefined, onPress: () => unknown, required = true) => (
    <FormSelect
      required={required}
      label={label}
      labelWidth={styles.labelWidth}
      selected={{ value }}
      onPress={onPress}
      style={styles.row}
    />
  );
  // A missing, empty or zero amount gives an empty text. Otherwise 126 with the unit label 吨 gives
  // '126元/吨'.
  const formatPrice = (amount: OrderForm['weight']) => (amount ? `${amount}元/${getUnitLabel(order.freightUnit)}` : '');
  // The field shows the first ten characters, so '2026-12-23 08:00:00' appears as '2026-12-23',
  // while the picker receives the stored value in full.
  const renderDateField = (label: string, field: 'orderStartTime' | 'orderEndTime') =>
    renderSelect(label, order[field]?.slice(0, 10), () =>
      selectShippingDate(label, order[field], (date) => onChange({ [field]: date })),
    );
  return (
    <View>
      <FoldTitle title="订单信息" />
      {renderSelect(
        '用车需求',
        joinParts(joinNames(order.vehicleType), joinNames(order.vehicleLength)),
        () => openSheet('vehicles'),
        order.orderMode === 1,
      )}
      {renderSelect(
        '货物信息',
        joinParts(order.goodsTypeName, order.packagingTypeName, consignorTypeNameOf(order.consignorType)),
        () => openSheet('goods'),
      )}
      {renderDateField('发货开始日期', 'orderStartTime')}
      {renderDateField('发货结束日期', 'orderEndTime')}
      {renderSelect('发货量', order.weight ? `${order.weight}${getUnitLabel(order.weightUnit)}` : '', () =>
        openSheet('weight'),
      )}
      {renderSelect('运费(货主)', formatPrice(order.freightConsignorPer), () => openSheet('consignor'))}
      {renderSelect('运费(车主)', formatPrice(order.freightCarownerPer), () => openSheet('carowner'))}
      {renderSelect('损耗费', formatLossTerms(order, getUnitLabel), () => openSheet('loss'))}

      <CarDemandModal
        {...getSheetProps('vehicles')}
        detail={order}
        getData={({ carModel, carLength }) => applyChange({ vehicleType: carModel, vehicleLength: carLength })}
      />
      <GoodsInfoModal
        {...getSheetProps('goods')}
        consignorTypes={consignorTypes}
        detail={order}
        getData={applyChange}
      />
      <AmountModal
        {...getSheetProps('weight')}
        title="发货量"
        weight={order.weight}
        unit={order.weightUnit}
        isUnitFixed={Number(order.status) === 4}
        getData={({ weight, unit }) => applyChange({ weight, weightUnit: unit })}
      />
      <AmountModal
        {...getSheetProps('consignor')}
        isPrice
        title="运费(货主)"
        weight={order.freightConsignorPer}
        unit={order.freightUnit}
        getData={(amount) => applyChange(getPriceChanges(order, 'freightConsignorPer', amount))}
      />
      <AmountModal
        {...getSheetProps('carowner')}
        isPrice
        title="运费(车主)"
        weight={order.freightCarownerPer}
        unit={order.freightUnit}
        getData={(amount) => applyChange(getPriceChanges(order, 'freightCarownerPer', amount))}
      />
      <LossSettingModal {...getSheetProps('loss')} detail={order} getData={applyChange} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { height: px2dp(104), marginBottom: 0, paddingHorizontal: px2dp(32) },
  labelWidth: { width: px2dp(220) },
});
