import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import { goBack, type ScreenProps, sendDeviceEvent, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import {
  BottomSubmitBar,
  FormSelect,
  loadCurrentRow,
  OptionSheet,
  RetryButton,
  Row,
  SelectTag,
  useFormRecord,
  withProgress,
} from '@/common';

import { configured, missingIn, updateOf } from './configuration';
import { type Coded, type FleetVehicle, listedPlateOf } from './fleet';
import { MarkTiles, useMarks } from './parts/MarkTiles';
import { OwnerSheet } from './parts/OwnerSheet';
import { useVehicleLists } from './useVehicleLists';

type Sheet = 'type' | 'axles' | 'length' | 'owner';
const nameOf = ({ name }: { name: string }) => name;
const businessTypes = [
  { code: 1, name: '自营' },
  { code: 3, name: '加盟' },
];

const vehicleNow = (vehicle: FleetVehicle) =>
  loadCurrentRow(vehicle, {
    ...lists.fleet.pageEntOrFleetCar,
    params: { carNo: listedPlateOf(vehicle), coos: [], bizCodes: [], typeList: [], isDelete: null, type: 1 },
  });

/** The page for a vehicle's parameters, such as its business type, kind, owner and tags. */
export function CarManagerCarConfiguration({ route }: ScreenProps<'CarManagerCarConfiguration'>) {
  const { detail } = route.params;
  const [vehicle, setVehicle, , rebase] = useFormRecord(() => configured(detail));
  const change = (fields: Partial<typeof vehicle>) => setVehicle((previous) => ({ ...previous, ...fields }));
  const [sheet, setSheet] = useState<Sheet>();
  const type = vehicle.carTypes?.code;

  const { kinds, lengths, types, axles } = useVehicleLists(type);
  const marks = useMarks();

  async function submit() {
    const missing = missingIn(vehicle);
    if (missing) return tip(missing);
    const reply = await withProgress('提交中...', async () => {
      const now = await vehicleNow(detail);
      if (!now) return;
      const whole = rebase(configured(now), [['carTypes', 'trailerType']]);
      return api.fleet.updateArchivesCarInfo(updateOf(whole, marks.data ?? [], whole.chosen));
    });
    if (!reply) return;
    if (!reply.success) return tip(reply.msg);
    sendDeviceEvent('rCarlist');
    tip('提交成功');
    goBack();
  }
  const tags = (options: readonly Coded[], now: number | undefined, choose: (option: Coded) => void) => (
    <View style={styles.tags}>
      {options.map((option) => (
        <SelectTag
          key={option.code}
          text={option.name ?? ''}
          select={option.code === now}
          onClick={() => choose(option)}
        />
      ))}
    </View>
  );
  const row = (
    label: string,
    value: string | undefined,
    opens: Sheet,
    more: { placeholder: string; required?: true; onRetry?: () => unknown },
  ) => (
    <FormSelect
      {...more}
      label={label}
      labelWidth={styles.label}
      selected={{ value }}
      onPress={() => setSheet(opens)}
    />
  );
  const axis = axles.rows.find((other) => [other.value, other.label].includes(vehicle.axisNumber ?? ''))?.label;
  const sheets = [
    {
      opens: 'type',
      title: '运输类型',
      names: types.rows.map(nameOf),
      field: 'trailerType',
      now: vehicle.trailerType,
    },
    {
      opens: 'length',
      title: '车长',
      names: lengths.rows.map(nameOf),
      field: 'vehicleLength',
      now: vehicle.vehicleLength,
    },
    { opens: 'axles', title: '轴数', names: axles.rows.map(({ label }) => label), field: 'axisNumber', now: axis },
  ] as const;

  return (
    <View style={styles.page}>
      <ScrollView>
        <View style={styles.card}>
          <Row label="经营类型" required labelWidth={styles.label} style={styles.row}>
            {tags(businessTypes, vehicle.coo?.code, (coo) => change({ coo }))}
          </Row>
          <Row
            label="车辆分类"
            required
            labelWidth={styles.label}
            right={kinds.retry && <RetryButton onRetry={kinds.retry} />}
            style={styles.row}
          >
            {tags(kinds.rows, type, (kind) => change({ carType: '', trailerType: '', carTypes: kind }))}
          </Row>
        </View>
        <View style={styles.card}>
          {type === 2 || type === 3 ? (
            <>
              {row('车辆运输类型', vehicle.trailerType, 'type', {
                placeholder: '请选择类型',
                required: true,
                onRetry: types.retry,
              })}
              {row('车长', vehicle.vehicleLength, 'length', {
                placeholder: '请选择车长',
                required: true,
                onRetry: lengths.retry,
              })}
            </>
          ) : null}
          {row('轴数', vehicle.axisNumber, 'axles', { placeholder: '请选择轴数', onRetry: axles.retry })}
          {row('车主', vehicle.ownerName, 'owner', { placeholder: '请选择车主' })}
        </View>
        <MarkTiles marks={marks} chosen={vehicle.chosen} onChange={(chosen) => change({ chosen })} />
      </ScrollView>
      <BottomSubmitBar title="提交" onSubmit={submit} />
      {sheets.map(({ opens, title, names, field, now }) => (
        <OptionSheet
          key={opens}
          visible={sheet === opens}
          onClose={() => setSheet(undefined)}
          title={title}
          height="60%"
          options={names}
          textOf={(name) => name}
          keyOf={(name) => name}
          selected={now}
          onSelect={(name) => change({ [field]: name })}
        />
      ))}
      <OwnerSheet visible={sheet === 'owner'} onClose={() => setSheet(undefined)} onPick={change} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  card: { marginTop: px2dp(20), paddingHorizontal: px2dp(32), backgroundColor: Colors.fill1 },
  row: { minHeight: px2dp(104) },
  label: { width: px2dp(220) },
  tags: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: px2dp(24) },
});
