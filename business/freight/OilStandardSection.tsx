import { StyleSheet, View } from 'react-native';

import { showWheelPicker } from '@/app/host';
import { goTo, tip, useDeviceResult } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { cleanNumber } from '@/app/utils';
import { FoldTitle, FormInput, FormSelect, Text } from '@/common';
import { ClearButton } from '@/common/forms/ClearButton';

import { fillMethods, type OilStandardFields, withFillMethod, withRoad } from './oilStandard';

type OilStandardSectionProps = {
  value: OilStandardFields;
  /** Receives a function that updates the latest choice: `onChange={(change) => setOil(change)}`. */
  onChange: (change: (choice: OilStandardFields) => OilStandardFields) => unknown;
};

const unit = 'L/百公里';

/** The form section for the route and the standard fuel consumption. */
export function OilStandardSection({ value, onChange }: OilStandardSectionProps) {
  const { standardFillWay, roadId, roadName, oilId } = value;
  const way = standardFillWay?.value;
  const standardOilConsumption = String(value.standardOilConsumption ?? '');

  useDeviceResult('road', (road) => onChange((now) => withRoad(now, road)));
  useDeviceResult('getStandardOilConsumption', (standard) =>
    onChange((now) => {
      // A route search may have selected a different route while the list of standards was still open. Ignore a
      // standard that belongs to the previous route.
      if (standard.roadId !== now.roadId) return now;
      return {
        ...now,
        standardOilConsumption: String(standard.standardOilConsumption ?? ''),
        oilId: String(standard.curOilConsumption ?? ''),
      };
    }),
  );

  const pickWay = () =>
    void showWheelPicker({
      title: '标准设置方式',
      columns: [fillMethods.map(({ name }) => name)],
      selected: standardFillWay?.name ? [standardFillWay.name] : [],
      onConfirm: (_, [position]) => onChange((now) => ({ ...now, ...withFillMethod(fillMethods[position]) })),
    });
  const pickRoad = () => goTo('ImmediateSendLine', { item: roadId });
  function pickStandard() {
    if (!roadId) return tip('请先选择路线');
    goTo('ImmediateSendOil', { roadId, oilId, standardOilConsumption });
  }

  const clearWay = () => (
    <ClearButton label="清除标准设置方式" onClear={() => onChange((now) => ({ ...now, ...withFillMethod() }))} />
  );
  return (
    <View>
      <FoldTitle title="路线信息" />
      <FormSelect
        {...row}
        label="标准设置方式"
        selected={{ value: standardFillWay?.name }}
        onPress={pickWay}
        renderRight={way ? clearWay : undefined}
      />
      {way === 2 || way === 3 ? (
        <FormSelect {...row} required label="所属路线" selected={{ value: roadName }} onPress={pickRoad} />
      ) : null}
      {way === 3 ? (
        <FormSelect
          {...row}
          required
          label="标准油耗"
          selected={{ value: standardOilConsumption && `${standardOilConsumption}${unit}` }}
          onPress={pickStandard}
        />
      ) : null}
      {way === 1 || way === 2 ? (
        <FormInput
          {...row}
          required={way === 2}
          label="标准油耗"
          keyboardType="decimal-pad"
          value={standardOilConsumption}
          onChange={(typed) => onChange((now) => ({ ...now, standardOilConsumption: cleanNumber(typed) }))}
          iconVisible
          renderRight={() => <Text style={styles.unit}>{unit}</Text>}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { height: px2dp(104), marginBottom: 0, paddingHorizontal: px2dp(32) },
  labelWidth: { width: px2dp(220) },
  unit: { marginLeft: px2dp(12), fontSize: px2dp(28), lineHeight: px2dp(42), color: Colors.text4 },
});
const row = { style: styles.row, labelWidth: styles.labelWidth };
