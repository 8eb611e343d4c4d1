/*
 * Shows the inputs for a fuel standard, depending on the number in `standardFillWay.value`: 1
 * offers a typed consumption, 2 a route and a typed consumption, 3 a route and a consumption
 * selected on another page. The component holds no state of its own; each edit is sent to
 * `onChange` as a function of the previous fields. Selections made on the other pages come back
 * through the two `useDeviceResult` listeners. With method 3 the route has to be selected first.
 */
import { StyleSheet, View } from 'react-native';

import { showWheelPicker } from '@/app/host';
import { goTo, tip, useDeviceResult } from '@/app/navigation';
import { px2dp } from '@/app/theme';
import { cleanNumber } from '@/app/utils';
import { FoldTitle, FormInput, FormSelect } from '@/common';
import { ClearButton } from '@/common/forms/ClearButton';

import { consumptionInputMethods, createOilStandardFields, type OilStandardFields, withRoad } from './oilStandard';

type OilStandardSectionProps = {
  value: OilStandardFields;
  /** Receives a function that updates the latest fields: `onChange={(change) => setOil(change)}`. */
  onChange: (change: (fields: OilStandardFields) => OilStandardFields) => unknown;
};

const unit = 'L/百公里';

/** The form section for the route and the standard fuel consumption. */
export function OilStandardSection({ value, onChange }: OilStandardSectionProps) {
  const { standardFillWay, roadId, roadName, oilId } = value;
  const method = standardFillWay?.value;
  // A missing value becomes "", which leaves the row for method 3 empty instead of showing a unit
  // alone. A 0 becomes "0" and is still shown with its unit.
  const standardOilConsumption = String(value.standardOilConsumption ?? '');

  // Builds on `previous`, not on `value`, so that a result arriving from another page doesn't
  // overwrite newer edits with the fields of an older render.
  useDeviceResult('road', (road) => onChange((previous) => withRoad(previous, road)));
  useDeviceResult('getStandardOilConsumption', (standard) =>
    onChange((previous) => {
      // A route search may have selected a different route while the list of standards was still open. Ignore a
      // standard that belongs to the previous route.
      if (standard.roadId !== previous.roadId) return previous;
      // The id of the standard arrives as `curOilConsumption` and is kept as `oilId`, which is
      // sent along when the list of standards is opened again.
      return {
        ...previous,
        standardOilConsumption: String(standard.standardOilConsumption ?? ''),
        oilId: String(standard.curOilConsumption ?? ''),
      };
    }),
  );

  const showMethodPicker = () =>
    void showWheelPicker({
      title: '标准设置方式',
      columns: [consumptionInputMethods.map(({ name }) => name)],
      selectedTexts: standardFillWay?.name ? [standardFillWay.name] : [],
      // The wheel has one column, so the first index is the selected row. It can be used on
      // `consumptionInputMethods` directly, because the column was mapped from that array in the
      // same order.
      onConfirm: (_, [index]) =>
        onChange((previous) => ({ ...previous, ...createOilStandardFields(consumptionInputMethods[index]) })),
    });
  const openRoadSelection = () => goTo('ImmediateSendLine', { item: roadId });
  // The standards are requested for a route, so without one the user gets a hint and stays on the
  // form. The same `roadId` is compared when the result returns.
  function openStandardSelection() {
    if (!roadId) return tip('请先选择路线');
    goTo('ImmediateSendOil', { roadId, oilId, standardOilConsumption });
  }

  const renderClearButton = () => (
    <ClearButton
      label="清除标准设置方式"
      onClear={() => onChange((previous) => ({ ...previous, ...createOilStandardFields() }))}
    />
  );
  return (
    <View>
      <FoldTitle title="路线信息" />
      <FormSelect
        {...rowProps}
        label="标准设置方式"
        selected={{ value: standardFillWay?.name }}
        onPress={showMethodPicker}
        renderRight={method ? renderClearButton : undefined}
      />
      {method === 2 || method === 3 ? (
        <FormSelect
          {...rowProps}
          required
          label="所属路线"
          selected={{ value: roadName }}
          onPress={openRoadSelection}
        />
      ) : null}
      {method === 3 ? (
        <FormSelect
          {...rowProps}
          required
          label="标准油耗"
          selected={{ value: standardOilConsumption && `${standardOilConsumption}${unit}` }}
          onPress={openStandardSelection}
        />
      ) : null}
      {method === 1 || method === 2 ? (
        <FormInput
          {...rowProps}
          required={method === 2}
          label="标准油耗"
          keyboardType="decimal-pad"
          value={standardOilConsumption}
          onChange={(text) => onChange((previous) => ({ ...previous, standardOilConsumption: cleanNumber(text) }))}
          unit={unit}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { height: px2dp(104), marginBottom: 0, paddingHorizontal: px2dp(32) },
  labelWidth: { width: px2dp(220) },
});
/**
 * Declared below the component because `styles` must exist first. The component reads it only
 * while rendering, when the module has already been evaluated.
 */
const rowProps = { style: styles.row, labelWidth: styles.labelWidth };
