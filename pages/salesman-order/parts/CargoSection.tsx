import { StyleSheet, View } from 'react-native';

import { px2dp } from '@/app/theme';
import { AmountModal, CarDemandModal, selectShippingDate, useSheets } from '@/business/freight';
import { FormSelect, GradientFoldTitle, joinNames, Row, SelectTag, useUnitLabel } from '@/common';

import { consignors } from '../goodsSource';
import type { OrderForm } from '../orderForm';

import { formRow } from './formRow';
import { GoodsPackagingModal } from './GoodsPackagingModal';

type CargoSectionProps = { order: OrderForm; onChange: (fields: Partial<OrderForm>) => void };
type Sheet = 'vehicles' | 'goods' | 'weight';

const modes = [
  { name: '不甩挂', code: 1 },
  { name: '甩挂', code: 2 },
];

/** The form section for goods, amount, shipping dates and vehicles. */
export function CargoSection({ order, onChange }: CargoSectionProps) {
  const unitLabel = useUnitLabel();
  const { openSheet, sheetProps, applyChange } = useSheets<Sheet, OrderForm>(onChange);

  const choice = (label: string, options: typeof modes, value: unknown, take: (code: number) => void) => (
    <Row {...formRow} label={label}>
      <View style={styles.tags}>
        {options.map(({ name, code }) => (
          <SelectTag key={code} text={name} select={Number(value) === code} onClick={() => take(code)} />
        ))}
      </View>
    </Row>
  );
  const select = (label: string, value: string | undefined, onPress: () => unknown, required = true) => (
    <FormSelect {...formRow} label={label} required={required} selected={{ value }} onPress={onPress} />
  );
  const day = (label: string, field: 'orderStartTime' | 'orderEndTime') =>
    select(label, order[field]?.slice(0, 10), () =>
      selectShippingDate(label, order[field], (picked) => onChange({ [field]: picked })),
    );
  return (
    <View>
      <GradientFoldTitle title="运输信息" />
      {choice('是否甩挂', modes, order.orderMode, (orderMode) => onChange({ orderMode }))}
      {select(
        '用车需求',
        joinNames(order.vehicleType, order.vehicleLength),
        () => openSheet('vehicles'),
        Number(order.orderMode) === 1,
      )}
      {select('货物信息', [order.goodsTypeName, order.packagingTypeName].filter(Boolean).join(' | '), () =>
        openSheet('goods'),
      )}
      {choice('发货人类型', consignors, order.consignorType, (consignorType) => onChange({ consignorType }))}
      {day('发货开始日期', 'orderStartTime')}
      {day('发货结束日期', 'orderEndTime')}
      {select('发货量', order.weight ? `${order.weight}${unitLabel(order.weightUnit)}` : '', () => openSheet('weight'))}

      <CarDemandModal
        {...sheetProps('vehicles')}
        detail={order}
        getData={({ carModel, carLength }) => applyChange({ vehicleType: carModel, vehicleLength: carLength })}
      />
      <GoodsPackagingModal
        {...sheetProps('goods')}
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
        {...sheetProps('weight')}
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
