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

import { dictionary } from './sales';
import { asWritten, carBody, carFault, type CarForm, pumps } from './vehicles';

const newCar: CarForm = { carNo: '', driverName: '', driverMobile: '', idCard: '' };

const choices = [
  { field: 'tonnage', label: '吨位', load: () => dictionary('TonnageEnum') },
  { field: 'compartment', label: '仓数', load: () => dictionary('CompartmentEnum') },
  { field: 'isPump', label: '泵', load: async () => pumps },
] as const;

const cars = {
  ...lists.wholesale.listTransportDriver,
  params: { name: '', tonnages: '', isPumps: '', compartments: '' },
  isPagination: false,
};

/** Registers a vehicle that picks up fuel, and the driver who is allowed into the depot. */
export function WholesaleCarAddEdit({ route }: ScreenProps<'WholesaleCarAddEdit'>) {
  const { type, item } = route.params;
  const [form, setForm, , rebase] = useFormRecord<CarForm>(() => ({ ...newCar, ...item }));
  const change = (part: Partial<CarForm>) => setForm((previous) => ({ ...previous, ...part }));

  async function choose({ field, label, load }: (typeof choices)[number]) {
    const options = await load();
    if (!options) return;
    if (!options.length) return tip('暂无可选项');
    showOptionPicker<(typeof options)[number]>(label, options, form[field]?.name, ({ val, name }) =>
      change({ [field]: { code: val, name } }),
    );
  }
  async function save() {
    const fault = carFault(asWritten(form));
    if (fault) return tip(fault);
    const now = item ? await loadCurrentRow(item, cars) : form;
    if (!now) return;
    const car = asWritten(rebase(now, [['idCard', 'driverName', 'driverMobile']]));
    const reply = await api.wholesale.editTransportDriver(carBody(car));
    if (mayHaveSucceeded(reply)) sendDeviceEvent('refrashWhoCarList', car);
    const seeCars = () => pushPage('WholesaleMyCarList');
    if (!reply.success) return item ? tip(reply.msg) : showFailure(reply, seeCars, tip, '车辆可能已经保存');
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
        {choices.map((choice) => (
          <FormSelect
            key={choice.field}
            label={choice.label}
            required
            selected={{ value: form[choice.field]?.name }}
            onPress={() => choose(choice)}
            style={styles.row}
          />
        ))}
        <FormInput
          label="司机姓名"
          required
          maxLength={20}
          value={form.driverName}
          onChange={(driverName) => change({ driverName })}
          style={[styles.row, styles.driver]}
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
  driver: { marginTop: 10 },
  label: { width: 110 },
});
