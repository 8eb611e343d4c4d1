/*
 * Edits a vehicle's business type, kind, body type, length, axles, owner and tags. All changes go
 * through `change` into one form record, which starts from the vehicle in the route params. The
 * selected kind determines which options are loaded and which fields are shown. On submit, the
 * vehicle is loaded again and the form is rebased onto that copy, so the update is built from
 * current data and not from the row that was passed in.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import { goBack, type ScreenProps, sendDeviceEvent, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import type { EnumValue } from '@/app/utils';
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

import { toUpdateFields, validateConfiguration, withTagCodes } from './configuration';
import { type FleetVehicle, listedPlateOf } from './fleet';
import { OwnerSheet } from './parts/OwnerSheet';
import { useVehicleTags, VehicleTagTiles } from './parts/VehicleTagTiles';
import { useVehicleOptions } from './useVehicleOptions';

/**
 * One state value holds the name of the open sheet, so two sheets can't be open at once. Undefined
 * means that all are closed.
 */
type SheetName = 'type' | 'axles' | 'length' | 'owner';
const nameOf = ({ name }: { name: string }) => name;
const businessTypes = [
  { code: 1, name: '自营' },
  { code: 3, name: '加盟' },
];

/**
 * Finds the vehicle again through the same list that the capacity page shows, searching by its
 * plate with the other filters left empty.
 */
const loadCurrentVehicle = (vehicle: FleetVehicle) =>
  loadCurrentRow(vehicle, {
    ...lists.fleet.pageEntOrFleetCar,
    params: { carNo: listedPlateOf(vehicle), coos: [], bizCodes: [], typeList: [], isDelete: null, type: 1 },
  });

/** The page for a vehicle's parameters, such as its business type, kind, owner and tags. */
export function CarManagerCarConfiguration({ route }: ScreenProps<'CarManagerCarConfiguration'>) {
  const { detail } = route.params;
  // The record is the vehicle plus its tag codes. `rebase` is needed only in `submit`, where the
  // reloaded vehicle is put through `withTagCodes` as well so that both have the same shape.
  const [vehicle, setVehicle, , rebase] = useFormRecord(() => withTagCodes(detail));
  // Merges into the previous state rather than the rendered `vehicle`, so two changes before the
  // next render don't overwrite each other.
  const change = (fields: Partial<typeof vehicle>) => setVehicle((previous) => ({ ...previous, ...fields }));
  const [sheet, setSheet] = useState<SheetName>();
  const kindCode = vehicle.carTypes?.code;

  const { kinds, lengths, bodyTypes, axles } = useVehicleOptions(kindCode);
  const tagsResult = useVehicleTags();

  async function submit() {
    const errorMessage = validateConfiguration(vehicle);
    if (errorMessage) return tip(errorMessage);
    const reply = await withProgress('提交中...', async () => {
      const platformVehicle = await loadCurrentVehicle(detail);
      // Without a current copy there is nothing to build the update on. The undefined result ends
      // `submit` below, with the page still open.
      if (!platformVehicle) return;
      // The pair names two fields that depend on each other: choosing another kind clears
      // `trailerType`, as a body type is only meaningful together with its kind.
      const mergedVehicle = rebase(withTagCodes(platformVehicle), [['carTypes', 'trailerType']]);
      return api.fleet.updateArchivesCarInfo(
        toUpdateFields(mergedVehicle, tagsResult.data ?? [], mergedVehicle.tagCodes),
      );
    });
    if (!reply) return;
    // A refused update leaves the page open with the entered values, and the list isn't told to
    // reload.
    if (!reply.success) return tip(reply.msg);
    sendDeviceEvent('rCarlist');
    tip('提交成功');
    goBack();
  }
  const renderOptionTags = (
    options: readonly EnumValue[],
    selectedCode: number | undefined,
    onSelect: (option: EnumValue) => void,
  ) => (
    <View style={styles.tags}>
      {options.map((option) => (
        <SelectTag
          key={option.code}
          text={option.name ?? ''}
          select={option.code === selectedCode}
          onClick={() => onSelect(option)}
        />
      ))}
    </View>
  );
  // The shared props come after the spread, so `fieldProps` can't replace them. Pressing a field
  // only records which sheet to open, and the sheets themselves are rendered at the end of the
  // page.
  const renderField = (
    label: string,
    value: string | undefined,
    sheetName: SheetName,
    fieldProps: { placeholder: string; required?: true; onRetry?: () => unknown },
  ) => (
    <FormSelect
      {...fieldProps}
      label={label}
      labelWidth={styles.label}
      selected={{ value }}
      onPress={() => setSheet(sheetName)}
    />
  );
  // `axisNumber` can hold an option's value or its label, because the sheet below stores the label
  // that was picked. Matching either one lets the sheet mark the current option in both cases.
  const axlesLabel = axles.rows.find((option) =>
    [option.value, option.label].includes(vehicle.axisNumber ?? ''),
  )?.label;
  // Describes the sheets that work alike: each offers plain names and writes the picked name to
  // `field`. `as const` keeps the field names as literals. The owner sheet is separate because it
  // passes a set of fields straight to `change`.
  const sheets = [
    {
      sheetName: 'type',
      title: '运输类型',
      names: bodyTypes.rows.map(nameOf),
      field: 'trailerType',
      selectedName: vehicle.trailerType,
    },
    {
      sheetName: 'length',
      title: '车长',
      names: lengths.rows.map(nameOf),
      field: 'vehicleLength',
      selectedName: vehicle.vehicleLength,
    },
    {
      sheetName: 'axles',
      title: '轴数',
      names: axles.rows.map(({ label }) => label),
      field: 'axisNumber',
      selectedName: axlesLabel,
    },
  ] as const;

  // Choosing a kind clears `carType` and `trailerType` but keeps the length. Body type and length
  // are shown only for the kind codes 2 and 3, whereas axles and owner are shown for every kind.
  return (
    <View style={styles.page}>
      <ScrollView>
        <View style={styles.card}>
          <Row label="经营类型" required labelWidth={styles.label} style={styles.row}>
            {renderOptionTags(businessTypes, vehicle.coo?.code, (coo) => change({ coo }))}
          </Row>
          <Row
            label="车辆分类"
            required
            labelWidth={styles.label}
            right={kinds.retry && <RetryButton onRetry={kinds.retry} />}
            style={styles.row}
          >
            {renderOptionTags(kinds.rows, kindCode, (kind) => change({ carType: '', trailerType: '', carTypes: kind }))}
          </Row>
        </View>
        <View style={styles.card}>
          {kindCode === 2 || kindCode === 3 ? (
            <>
              {renderField('车辆运输类型', vehicle.trailerType, 'type', {
                placeholder: '请选择类型',
                required: true,
                onRetry: bodyTypes.retry,
              })}
              {renderField('车长', vehicle.vehicleLength, 'length', {
                placeholder: '请选择车长',
                required: true,
                onRetry: lengths.retry,
              })}
            </>
          ) : null}
          {renderField('轴数', vehicle.axisNumber, 'axles', { placeholder: '请选择轴数', onRetry: axles.retry })}
          {renderField('车主', vehicle.ownerName, 'owner', { placeholder: '请选择车主' })}
        </View>
        <VehicleTagTiles
          tagsResult={tagsResult}
          selectedCodes={vehicle.tagCodes}
          onChange={(tagCodes) => change({ tagCodes })}
        />
      </ScrollView>
      <BottomSubmitBar title="提交" onSubmit={submit} />
      {sheets.map(({ sheetName, title, names, field, selectedName }) => (
        <OptionSheet
          key={sheetName}
          visible={sheet === sheetName}
          onClose={() => setSheet(undefined)}
          title={title}
          height="60%"
          options={names}
          textOf={(name) => name}
          keyOf={(name) => name}
          selectedKey={selectedName}
          onSelect={(name) => change({ [field]: name })}
        />
      ))}
      <OwnerSheet visible={sheet === 'owner'} onClose={() => setSheet(undefined)} onSelect={change} />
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
