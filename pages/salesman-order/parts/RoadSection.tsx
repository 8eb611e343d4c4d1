/*
 * Renders the route part of the order form: rows that open pages for the route and its points,
 * figures that are just displayed, two editable mileages and a sheet for the number of axles.
 * Mileages and axles go back through `onChange`, while a choice made on an opened page does not
 * pass through this component. Local state covers just the axle options and whether their sheet is
 * open.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { api } from '@/app/api';
import { goTo, runCancellable, tip } from '@/app/navigation';
import { type Amount, cleanNumber } from '@/app/utils';
import type { AxleOption } from '@/business/freight';
import { FormInput, FormSelect, GradientFoldTitle, Row, RowValue } from '@/common';

import type { OrderForm } from '../orderForm';

import { AxleCountModal } from './AxleCountModal';
import { formRowProps } from './formRowProps';

type RoadSectionProps = { order: OrderForm; onChange: (fields: Partial<OrderForm>) => void };

/**
 * A missing, zero or non-numeric value gives an empty text, so no bare unit appears. The value
 * itself is printed, not the converted number: '12.50' with '元' gives '12.50元'.
 */
const formatWithUnit = (value: Amount | undefined, unit: string) => (Number(value) ? `${value}${unit}` : '');

/** The form section for the order's route line and the expected cost of a trip on it. */
export function RoadSection({ order, onChange }: RoadSectionProps) {
  // `undefined` means not loaded yet. An empty array is a finished load and is not requested
  // again.
  const [axlesData, setAxlesData] = useState<AxleOption[]>();
  const [isAxleSheetOpen, setIsAxleSheetOpen] = useState(false);

  async function openAxleSheet() {
    // The options are requested on the first press and then kept while the section is mounted.
    // After a failure they stay `undefined` and the sheet stays closed, so the next press tries
    // again.
    if (!axlesData) {
      const reply = await runCancellable(() => api.dispatch.queryAllAxisNumber());
      if (!reply.success) return tip(reply.msg);
      setAxlesData(reply.data ?? []);
    }
    setIsAxleSheetOpen(true);
  }
  // The page lists the points of one route, so it needs `roadId` and a route has to be selected
  // first.
  const openPointList = () =>
    order.roadId ? goTo('AssociatedSourceThird', { roadId: order.roadId }) : tip('请先选择路线');

  const renderValue = (label: string, text: string) => (
    <Row {...formRowProps} label={label}>
      <RowValue value={text} placeholder="-" />
    </Row>
  );
  // Unlike the figures formatted by `formatWithUnit`, a mileage of 0 stays visible, because `??`
  // replaces just null and undefined.
  const renderMileage = (label: string, field: 'expectedEmptyMileage' | 'expectedLoadMileage') => (
    <FormInput
      {...formRowProps}
      label={label}
      keyboardType="decimal-pad"
      value={order[field] ?? ''}
      onChange={(text) => onChange({ [field]: cleanNumber(text) })}
    />
  );
  return (
    <View>
      <GradientFoldTitle title="路线信息" />
      <FormSelect
        {...formRowProps}
        label="所属路线"
        selected={{ value: order.roadName }}
        onPress={() => goTo('AssociatedSourceSecond')}
      />
      <FormSelect
        {...formRowProps}
        label="所属区域点位"
        selected={{ value: order.roadAddressFromToDetail }}
        onPress={openPointList}
      />
      {renderValue('标准时效', formatWithUnit(order.standardTime, 'h'))}
      {renderValue('标准价格', formatWithUnit(order.operateCost, '元'))}
      <FormSelect
        {...formRowProps}
        label="车辆轴数"
        selected={{ value: formatWithUnit(order.axisNumber, '轴') }}
        onPress={openAxleSheet}
      />
      {renderMileage('预估放空里程(km)', 'expectedEmptyMileage')}
      {renderMileage('预估装货里程(km)', 'expectedLoadMileage')}
      {renderValue('预估成本', formatWithUnit(order.expectedCost, '元'))}
      <AxleCountModal
        visible={isAxleSheetOpen}
        changeVisible={() => setIsAxleSheetOpen(false)}
        axlesData={axlesData ?? []}
        axisNumber={order.axisNumber}
        getData={({ axisNumber }) => {
          setIsAxleSheetOpen(false);
          // Sends the axle count alone; `expectedCost` is displayed in this section but not worked
          // out here.
          onChange({ axisNumber });
        }}
      />
    </View>
  );
}
