import { useState } from 'react';
import { View } from 'react-native';

import { api } from '@/app/api';
import { goTo, runCancellable, tip } from '@/app/navigation';
import { type Amount, cleanNumber } from '@/app/utils';
import { FormInput, FormSelect, GradientFoldTitle, Row, RowValue } from '@/common';

import type { OrderForm } from '../orderForm';

import { AxleCountModal, type Axles } from './AxleCountModal';
import { formRow } from './formRow';

type RoadSectionProps = { order: OrderForm; onChange: (fields: Partial<OrderForm>) => void };

const withUnit = (value: Amount | undefined, unit: string) => (Number(value) ? `${value}${unit}` : '');

/** The form section for the order's route line and the expected cost of a trip on it. */
export function RoadSection({ order, onChange }: RoadSectionProps) {
  const [axlesData, setAxlesData] = useState<Axles[]>();
  const [isPicking, setIsPicking] = useState(false);

  async function pickAxles() {
    if (!axlesData) {
      const reply = await runCancellable(() => api.dispatch.queryAllAxisNumber<Axles[] | null>());
      if (!reply.success) return tip(reply.msg);
      setAxlesData(reply.data ?? []);
    }
    setIsPicking(true);
  }
  const pickPoint = () =>
    order.roadId ? goTo('AssociatedSourceThird', { roadId: order.roadId }) : tip('请先选择路线');

  const value = (label: string, text: string) => (
    <Row {...formRow} label={label}>
      <RowValue value={text} placeholder="-" />
    </Row>
  );
  const mileage = (label: string, field: 'expectedEmptyMileage' | 'expectedLoadMileage') => (
    <FormInput
      {...formRow}
      label={label}
      keyboardType="decimal-pad"
      value={order[field] ?? ''}
      onChange={(typed) => onChange({ [field]: cleanNumber(typed) })}
    />
  );
  return (
    <View>
      <GradientFoldTitle title="路线信息" />
      <FormSelect
        {...formRow}
        label="所属路线"
        selected={{ value: order.roadName }}
        onPress={() => goTo('AssociatedSourceSecond')}
      />
      <FormSelect
        {...formRow}
        label="所属区域点位"
        selected={{ value: order.roadAddressFromToDetail }}
        onPress={pickPoint}
      />
      {value('标准时效', withUnit(order.standardTime, 'h'))}
      {value('标准价格', withUnit(order.operateCost, '元'))}
      <FormSelect
        {...formRow}
        label="车辆轴数"
        selected={{ value: withUnit(order.axisNumber, '轴') }}
        onPress={pickAxles}
      />
      {mileage('预估放空里程(km)', 'expectedEmptyMileage')}
      {mileage('预估装货里程(km)', 'expectedLoadMileage')}
      {value('预估成本', withUnit(order.expectedCost, '元'))}
      <AxleCountModal
        visible={isPicking}
        changeVisible={() => setIsPicking(false)}
        axlesData={axlesData ?? []}
        axisNumber={order.axisNumber}
        getData={({ axisNumber }) => {
          setIsPicking(false);
          onChange({ axisNumber });
        }}
      />
    </View>
  );
}
