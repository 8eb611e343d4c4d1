/*
 * Shows the route line, axle number, mileages and expected cost of an order. Axles and mileages go
 * to the parent as partial changes, whereas the route line is chosen on another screen and the
 * cost is only displayed. A route has to be set before the axles, because the axle choices are
 * loaded for that route.
 */
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { showWheelPicker } from '@/app/host';
import { goTo, tip } from '@/app/navigation';
import { px2dp } from '@/app/theme';
import { cleanNumber } from '@/app/utils';
import { FoldTitle, FormInput, FormSelect, Row, RowValue } from '@/common';

import type { OrderForm } from '../orderForm';

type RoadCostSectionProps = { order: OrderForm; onChange: (change: Partial<OrderForm>) => void };

/** The form section for the order's route line and the expected cost of a trip on it. */
export function RoadCostSection({ order, onChange }: RoadCostSectionProps) {
  const { roadId, roadName, axisNumber, expectedCost } = order;
  // Ends with a message if no route is set, the request fails or the route has no axle numbers, so
  // the picker never opens empty.
  async function selectAxles() {
    if (!roadId) return tip('请先选择路线');
    const reply = await api.dispatch.getAxisNumberByRoadId({ roadId });
    if (!reply.success) return tip(reply.msg);
    const options = reply.data ?? [];
    if (!options.length) return tip('该路线未设置轴数');
    // Both codes are compared as text, so 6 and '6' match. Without a match, nothing is
    // preselected.
    const currentOption = options.find(({ code }) => String(code) === String(axisNumber));
    showWheelPicker({
      title: '轴数',
      columns: [options.map(({ allAxisNumber }) => allAxisNumber)],
      selectedTexts: currentOption && [currentOption.allAxisNumber],
      // The picker reports a position for its single column. It leads back to the option, whose
      // `code` is stored, not the displayed `allAxisNumber`.
      onConfirm(_, [index]) {
        onChange({ axisNumber: options[index].code });
      },
    });
  }
  const renderMileageField = (label: string, field: 'expectedEmptyMileage' | 'expectedLoadMileage') => (
    <FormInput
      {...rowProps}
      label={label}
      keyboardType="decimal-pad"
      value={order[field] ?? ''}
      onChange={(text) => onChange({ [field]: cleanNumber(text) })}
    />
  );
  return (
    <View>
      <FoldTitle title="路线信息" />
      <FormSelect
        {...rowProps}
        label="所属路线"
        selected={{ value: roadName }}
        onPress={() => goTo('ImmediateSendLine', { item: roadId })}
      />
      <FormSelect
        {...rowProps}
        label="轴数"
        selected={{ value: axisNumber && `${axisNumber}轴` }}
        onPress={selectAxles}
      />
      {renderMileageField('空驶里程(km)', 'expectedEmptyMileage')}
      {renderMileageField('重载里程(km)', 'expectedLoadMileage')}
      <Row {...rowProps} label="预计成本">
        <RowValue value={expectedCost && expectedCost !== '-' ? `${expectedCost}元` : '-'} />
      </Row>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { height: px2dp(104), marginBottom: 0, paddingHorizontal: px2dp(32) },
  labelWidth: { width: px2dp(240) },
});
/**
 * Has to come after `styles`, which it reads while the module loads.
 */
const rowProps = { style: styles.row, labelWidth: styles.labelWidth };
