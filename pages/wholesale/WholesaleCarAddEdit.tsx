/*
 * Registers or edits a vehicle together with its driver. Text fields are typed in, while tonnage,
 * compartments and pump come from option pickers that load their choices on demand. Saving
 * validates the form, merges it with the vehicle's current row if there is one, sends the result
 * and announces the saved vehicle, which the pickup form uses to update its selection.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import { goBack, pushPage, type ScreenProps, sendDeviceEvent, tip } from '@/app/navigation';
import { Colors } from '@/app/theme';
import {
  BottomSubmitBar,
  FormInput,
  FormSelect,
  loadCurrentRow,
  mayHaveSucceeded,
  showFailure,
  showOptionPicker,
  useFormRecord,
} from '@/common';

import { loadDictionaryOptions } from './sales';
import { type CarForm, normalizeCar, pumpOptions, toCarRequest, validateCar } from './vehicles';

/**
 * The typed fields start as empty strings for their inputs. The three picked fields are absent
 * until a choice is made, which is why they are read with `?.name`.
 */
const emptyCar: CarForm = { carNo: '', driverName: '', driverMobile: '', idCard: '' };

/**
 * Drives both the rows on the page and `selectOption`, so another picked field starts with an
 * entry here. `load` runs when a row is tapped. The pump choices are fixed but wrapped in an async
 * function, so all three can be awaited alike. `as const` keeps the field names as literal types
 * for indexing the form.
 */
const optionFields = [
  { field: 'tonnage', label: '吨位', load: () => loadDictionaryOptions('TonnageEnum') },
  { field: 'compartment', label: '仓数', load: () => loadDictionaryOptions('CompartmentEnum') },
  { field: 'isPump', label: '泵', load: async () => pumpOptions },
] as const;

/**
 * Used to find the current row of the vehicle being edited. The filters are empty and paging is
 * off, so the row can still turn up after someone has changed its driver or tonnage.
 */
const carSource = {
  ...lists.wholesale.listTransportDriver,
  params: { name: '', tonnages: '', isPumps: '', compartments: '' },
  isPagination: false,
};

/** Registers a vehicle that picks up fuel, and the driver who is allowed into the depot. */
export function WholesaleCarAddEdit({ route }: ScreenProps<'WholesaleCarAddEdit'>) {
  // `type` selects just the success text. Whether a current row is loaded and how a failure is
  // shown depend on `item`.
  const { type, item } = route.params;
  const [form, setForm, , rebase] = useFormRecord<CarForm>(() => ({ ...emptyCar, ...item }));
  const change = (fields: Partial<CarForm>) => setForm((previous) => ({ ...previous, ...fields }));

  // No result from loading ends quietly here, whereas an empty list gets a message. The present
  // choice is matched by name, and the picked option is stored in the form's shape: `{ val: 2,
  // name: 'X' }` becomes `{ code: 2, name: 'X' }`.
  async function selectOption({ field, label, load }: (typeof optionFields)[number]) {
    const options = await load();
    if (!options) return;
    if (!options.length) return tip('暂无可选项');
    showOptionPicker<(typeof options)[number]>(label, options, form[field]?.name, ({ val, name }) =>
      change({ [field]: { code: val, name } }),
    );
  }
  async function save() {
    // Validates the normalised values, not the raw input, because a normalised vehicle is also
    // what gets sent.
    const errorMessage = validateCar(normalizeCar(form));
    if (errorMessage) return tip(errorMessage);
    // A new vehicle has no row on the platform, so the form itself serves as the base for
    // `rebase`.
    const currentCar = item ? await loadCurrentRow(item, carSource) : form;
    if (!currentCar) return;
    // The three driver fields describe one person and are merged as a group, so the name of one
    // driver cannot end up with the phone or ID number of another. Normalising comes after the
    // merge because the loaded row may bring in values that have not been normalised.
    const car = normalizeCar(rebase(currentCar, [['idCard', 'driverName', 'driverMobile']]));
    const reply = await api.wholesale.editTransportDriver(toCarRequest(car));
    // Sends the vehicle in the form's shape, not in that of the request, and does so even when the
    // outcome is uncertain.
    if (mayHaveSucceeded(reply)) sendDeviceEvent('refrashWhoCarList', car);
    const openCars = () => pushPage('WholesaleMyCarList');
    // A failed edit just shows the message. For a new vehicle the user can look in the vehicle
    // list first, since saving again could register it twice.
    if (!reply.success) return item ? tip(reply.msg) : showFailure(reply, openCars, tip, '车辆可能已经保存');
    tip(type === 'add' ? '添加成功' : '编辑成功');
    goBack();
  }

  return (
    <View style={styles.page}>
      <ScrollView keyboardShouldPersistTaps="handled">
        <FormInput
          label="车牌号"
          required
          value={form.carNo}
          onChange={(carNo) => change({ carNo })}
          style={styles.row}
        />
        {optionFields.map((optionField) => (
          <FormSelect
            key={optionField.field}
            label={optionField.label}
            required
            selected={{ value: form[optionField.field]?.name }}
            onPress={() => selectOption(optionField)}
            style={styles.row}
          />
        ))}
        <FormInput
          label="司机姓名"
          required
          maxLength={20}
          value={form.driverName}
          onChange={(driverName) => change({ driverName })}
          style={[styles.row, styles.firstDriverRow]}
        />
        <FormInput
          label="司机手机号"
          labelWidth={styles.label}
          required
          type="tel"
          keyboardType="phone-pad"
          maxLength={11}
          value={form.driverMobile}
          onChange={(driverMobile) => change({ driverMobile })}
          style={styles.row}
        />
        <FormInput
          label="司机身份证号"
          labelWidth={styles.label}
          required
          value={form.idCard}
          onChange={(idCard) => change({ idCard })}
          style={styles.row}
        />
      </ScrollView>
      <BottomSubmitBar title="保存" onSubmit={save} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  row: { paddingHorizontal: 16 },
  firstDriverRow: { marginTop: 10 },
  label: { width: 110 },
});
