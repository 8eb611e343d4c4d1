/*
 * Shows an order's transport fields and passes each edit to `onChange` as a partial order, without
 * keeping a copy of its own. Tags and dates report directly, whereas vehicles, goods and weight
 * are edited in sheets that report through `applyChange`. The displayed values come from `order`,
 * so an edit shows up only after the parent has merged the fields and rendered again.
 */
import { StyleSheet, View } from 'react-native';

import { px2dp } from '@/app/theme';
import { AmountModal, CarDemandModal, selectShippingDate, useSheets } from '@/business/freight';
import { FormSelect, GradientFoldTitle, joinNames, Row, SelectTag, useUnitLabelGetter } from '@/common';

import { consignorTypes } from '../goodsSource';
import type { OrderForm } from '../orderForm';

import { formRowProps } from './formRowProps';
import { GoodsPackagingModal } from './GoodsPackagingModal';

type CargoSectionProps = { order: OrderForm; onChange: (fields: Partial<OrderForm>) => void };
/**
 * Each name ties a row's `openSheet` call to the `getSheetProps` call of its modal, so both have
 * to use the same one.
 */
type SheetName = 'vehicles' | 'goods' | 'weight';

/**
 * Code 1 also makes the vehicle row required; with code 2 that row is optional.
 */
const orderModes = [
  { name: '不甩挂', code: 1 },
  { name: '甩挂', code: 2 },
];

/** The form section for goods, amount, shipping dates and vehicles. */
export function CargoSection({ order, onChange }: CargoSectionProps) {
  const getUnitLabel = useUnitLabelGetter();
  const { openSheet, getSheetProps, applyChange } = useSheets<SheetName, OrderForm>(onChange);

  // `Number(value)` lets a stored '2' select the option with code 2. An undefined value becomes
  // NaN, which equals no code, so no tag is selected.
  const renderOptions = (
    label: string,
    options: typeof orderModes,
    value: unknown,
    onSelect: (code: number) => void,
  ) => (
    <Row {...formRowProps} label={label}>
      <View style={styles.tags}>
        {options.map(({ name, code }) => (
          <SelectTag key={code} text={name} select={Number(value) === code} onClick={() => onSelect(code)} />
        ))}
      </View>
    </Row>
  );
  const renderSelect = (label: string, value: string | undefined, onPress: () => unknown, required = true) => (
    <FormSelect {...formRowProps} label={label} required={required} selected={{ value }} onPress={onPress} />
  );
  // The row shows only the day, so '2030-05-01 08:00:00' appears as '2030-05-01', but the picker
  // receives the uncut value.
  const renderDate = (label: string, field: 'orderStartTime' | 'orderEndTime') =>
    renderSelect(label, order[field]?.slice(0, 10), () =>
      selectShippingDate(label, order[field], (date) => onChange({ [field]: date })),
    );
  // Each sheet's result is renamed to the order's field names here, for example `carModel` to
  // `vehicleType`. Goods and packaging write id and name together, so that the two can't drift
  // apart. The unit is locked while the order's status is 4, whether that is stored as a number or
  // as a string.
  return (
    <View>
      <GradientFoldTitle title="运输信息" />
      {renderOptions('是否甩挂', orderModes, order.orderMode, (orderMode) => onChange({ orderMode }))}
      {renderSelect(
        '用车需求',
        joinNames(order.vehicleType, order.vehicleLength),
        () => openSheet('vehicles'),
        Number(order.orderMode) === 1,
      )}
      {renderSelect('货物信息', [order.goodsTypeName, order.packagingTypeName].filter(Boolean).join(' | '), () =>
        openSheet('goods'),
      )}
      {renderOptions('发货人类型', consignorTypes, order.consignorType, (consignorType) => onChange({ consignorType }))}
      {renderDate('发货开始日期', 'orderStartTime')}
      {renderDate('发货结束日期', 'orderEndTime')}
      {renderSelect('发货量', order.weight ? `${order.weight}${getUnitLabel(order.weightUnit)}` : '', () =>
        openSheet('weight'),
      )}

      <CarDemandModal
        {...getSheetProps('vehicles')}
        detail={order}
        getData={({ carModel, carLength }) => applyChange({ vehicleType: carModel, vehicleLength: carLength })}
      />
      <GoodsPackagingModal
        {...getSheetProps('goods')}
        detail={order}
        getData={({ goodsType, packageType }) =>
          applyChange({
            goodsTypeId: goodsType.id,
            goodsTypeName: goodsType.name,
            packagingTypeId: packageType.id,
            packagingTypeName: packageType.name,
          })
        }
      />
      <AmountModal
        {...getSheetProps('weight')}
        title="发货量"
        weight={order.weight}
        unit={order.weightUnit}
        isUnitFixed={Number(order.status) === 4}
        getData={({ weight, unit }) => applyChange({ weight, weightUnit: unit })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  tags: { flexDirection: 'row', justifyContent: 'flex-end', gap: px2dp(32) },
});
