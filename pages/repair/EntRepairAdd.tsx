import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goBack, goTo, type ScreenProps, tip, useOnFocus } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { _ } from '@/app/utils';
import {
  fileIds,
  FormSelect,
  QVHeader,
  QVSafeAreaView,
  QVTextArea,
  Text,
  TextInput,
  Touchable,
  Upload,
  usePickedPhotos,
  withProgress,
} from '@/common';
import { HeaderKey, tellRefusal } from '@/common/oil';
import { Picture } from '@/images';

import { newOrder, type OrderForm, orderOf, type RepairItem, type RepairOrder } from './orders';
import { FormBar } from './parts/FormBar';
import { FormSection } from './parts/FormSection';
import { ItemTags } from './parts/ItemTags';
import { RepairVehiclePicker } from './parts/RepairVehiclePicker';
import type { Vehicle } from './vehicles';

const noVehicle = newOrder.vehicle;

const formOf = ({ amount, purposeList, remark, carNo, carId, repairProof }: RepairOrder): OrderForm => ({
  amount: String(amount ?? ''),
  chosen: (purposeList ?? []).map(({ repairPurposeId }) => repairPurposeId),
  remark: remark ?? '',
  vehicle: { carNo: carNo ?? '', carId: carId ?? '' },
  proof: fileIds(repairProof),
});

/** What a driver is to pay for at a repair station; written anew, or changed before he is asked. */
export function EntRepairAdd({ route }: ScreenProps<'EntRepairAdd'>) {
  const { verificationRecordId } = route.params;
  const [form, setForm] = useState(newOrder);
  const [items, setItems] = useState<RepairItem[]>([]);
  const [vehicles, setVehicles] = useState<Vehicle[]>([]);
  const [isPicking, setIsPicking] = useState(false);
  const change = (fields: Partial<OrderForm>) => setForm((now) => ({ ...now, ...fields }));

  useEffect(() => {
    void api.fleet.listArchives<Vehicle[] | null>({ carNo: '' }).then((reply) => {
      if (reply.success) setVehicles(reply.data ?? []);
    });
    if (!verificationRecordId) return;
    void api.repair.orderDetail<RepairOrder>({ verificationRecordId }).then((reply) => {
      if (reply.success) setForm(formOf(reply.data));
      else tip(reply.msg);
    });
  }, [verificationRecordId]);
  // Items may have been added or changed meanwhile.
  useOnFocus(async () => {
    const reply = await api.repair.queryPurposeList<RepairItem[] | null>({});
    if (reply.success) setItems(reply.data ?? []);
    else tip(reply.msg);
  });
  const { arm } = usePickedPhotos<void>('EntRepairAdd', (ids) =>
    setForm((now) => ({ ...now, proof: [...now.proof, ...ids] })),
  );

  const toggle = (id: string) =>
    setForm((now) => ({
      ...now,
      chosen: now.chosen.includes(id) ? now.chosen.filter((other) => other !== id) : [...now.chosen, id],
    }));

  async function save() {
    const order = orderOf(form, items);
    if (typeof order === 'string') return tip(order);
    const reply = await withProgress('提交中...', () =>
      verificationRecordId ? api.repair.editOrder({ ...order, verificationRecordId }) : api.repair.createOrder(order),
    );
    // The list loads anew when it is in front again.
    if (reply.success) goBack();
    else tellRefusal(reply, goBack, tip, '检修单可能已经保存');
  }

  return (
    <QVSafeAreaView style={styles.page}>
      <QVHeader title={verificationRecordId ? '编辑检修单' : '创建检修单'} />
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.form}>
        <FormSection
          title="检修项"
          note="（可多选）"
          required
          right={<HeaderKey icon="icon_edit_gray" text="编辑" onClick={() => goTo('PurposeLList')} />}
        >
          <ItemTags items={items} chosen={form.chosen} onToggle={toggle} />
        </FormSection>
        <FormSection title="检修金额" required>
          <View style={styles.amount}>
            <TextInput
              accessibilityLabel="检修金额"
              value={form.amount}
              placeholder="0.00"
              keyboardType="decimal-pad"
              onChangeText={(text) => change({ amount: _.clearNoNum(text) })}
              style={styles.amountInput}
            />
            <Text style={styles.unit}>元</Text>
          </View>
        </FormSection>
        <FormSelect
          label="检修车辆"
          placeholder="选择车辆"
          selected={{ value: form.vehicle.carNo }}
          onPress={() => setIsPicking(true)}
          renderRight={
            form.vehicle.carNo
              ? () => (
                  <Touchable accessibilityLabel="清除车辆" hitSlop={12} onPress={() => change({ vehicle: noVehicle })}>
                    <Picture name="iconClearGray" style={styles.clear} />
                  </Touchable>
                )
              : undefined
          }
          style={styles.vehicle}
        />
        <FormSection title="检修说明" note="（选填）">
          <QVTextArea
            maxLength={50}
            placeholder="请输入内容"
            value={form.remark}
            onChangeText={(remark) => change({ remark })}
            containerStyle={styles.remark}
          />
        </FormSection>
        <FormSection title="上传凭证" note="（选填）">
          <Upload
            fileList={form.proof.map((fileId) => ({ fileId }))}
            onChange={(files) => change({ proof: files.map(({ fileId }) => fileId) })}
            action="upload?dirName=appDriver"
            limit={10}
            selectType="WatermarkCamera"
            routerFrom="EntRepairAdd"
            title="添加图片"
            preview
            onTouchAdd={arm}
            style={styles.proof}
          />
        </FormSection>
      </ScrollView>
      <FormBar onSubmit={save} />
      <RepairVehiclePicker
        visible={isPicking}
        changeVisible={() => setIsPicking(false)}
        list={vehicles}
        getCarNo={({ carNo, id }) => change({ vehicle: { carNo, carId: id } })}
      />
    </QVSafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.fill4 },
  form: { flex: 1 },
  amount: { flexDirection: 'row', alignItems: 'center', gap: px2dp(16), marginTop: px2dp(12) },
  amountInput: {
    flex: 1,
    minWidth: 0,
    height: px2dp(100),
    fontSize: px2dp(56),
    fontWeight: 'bold',
    color: Colors.text6,
  },
  unit: { fontSize: px2dp(30), color: Colors.text5 },
  vehicle: { height: px2dp(104), marginBottom: px2dp(20), paddingHorizontal: px2dp(32), backgroundColor: Colors.fill1 },
  clear: { marginLeft: px2dp(12) },
  remark: { marginTop: px2dp(16) },
  proof: { marginTop: px2dp(20) },
});
