/*
 * Draws a form whose state lives in `useOrderForm`: values come down from `form`, and edits go
 * back as partial changes through `changeFields`, or through `toggleItem` for the repair items.
 * The vehicle takes a longer path: pressing its field opens the picker, which hands back a vehicle
 * that is stored as `carNo` and `carId`. `FormBar` sits outside the scroll view, so it does not
 * scroll with the fields, and it starts `save`.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { cleanAmount } from '@/app/utils';
import { AmountField } from '@/business/oil';
import { FormSelect, HeaderButton, Loading, QVTextArea, RetryButton, Text, Upload } from '@/common';
import { ClearButton } from '@/common/forms/ClearButton';

import { emptyOrderForm, type RepairOrderForm } from '../orders';
import { useOrderForm } from '../useOrderForm';

import { FormBar } from './FormBar';
import { FormSection } from './FormSection';
import { ItemTags } from './ItemTags';
import { RepairVehiclePicker } from './RepairVehiclePicker';

/** The fields of a repair order and the buttons to save it. With an `id`, they change that order. */
export function RepairOrderEditor({ initialForm, id }: { initialForm: RepairOrderForm; id?: string }) {
  // The items section tests `itemsResult.data` before `failed`, so items that are present stay on
  // screen even if `failed` is set as well.
  const { form, itemsResult, vehicles, loadVehicles, changeFields, toggleItem, expectPhotos, save } = useOrderForm(
    initialForm,
    id,
  );
  // The picker stays mounted while it is hidden, so its search text outlives a close without a
  // selection.
  const [isPickerVisible, setIsPickerVisible] = useState(false);

  function openVehiclePicker() {
    setIsPickerVisible(true);
    // The vehicles are requested when the picker opens, not with the page. As long as there is no
    // list, each opening asks again, so reopening also serves as the retry after a failed load. An
    // empty list is truthy and is not requested again.
    if (!vehicles) void loadVehicles();
  }
  // Clearing the vehicle puts back the whole empty vehicle, so no id stays behind without its
  // number. The proof is kept as plain file ids, which are wrapped in objects for `Upload` and
  // unwrapped again on each change.
  return (
    <>
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.form}>
        <FormSection
          title="检修项"
          note="（可多选）"
          required
          right={<HeaderButton icon="icon_edit_gray" text="编辑" onClick={() => goTo('PurposeLList')} />}
        >
          {itemsResult.data ? (
            <ItemTags items={itemsResult.data} selectedIds={form.selectedItemIds} onToggle={toggleItem} />
          ) : itemsResult.failed ? (
            <View style={styles.retryRow}>
              <Text style={styles.errorText}>检修项加载失败</Text>
              <RetryButton onRetry={itemsResult.reload} />
            </View>
          ) : (
            <Loading />
          )}
        </FormSection>
        <FormSection title="检修金额" required>
          <AmountField
            label="检修金额"
            placeholder="0.00"
            maxLength={10}
            value={form.amount}
            onChange={(text) => changeFields({ amount: cleanAmount(text) })}
          />
        </FormSection>
        <FormSelect
          label="检修车辆"
          placeholder="选择车辆"
          selected={{ value: form.vehicle.carNo }}
          onPress={openVehiclePicker}
          renderRight={
            form.vehicle.carNo
              ? () => <ClearButton label="清除车辆" onClear={() => changeFields({ vehicle: emptyOrderForm.vehicle })} />
              : undefined
          }
          style={styles.vehicle}
        />
        <FormSection title="检修说明" note="（选填）">
          <QVTextArea
            maxLength={50}
            showsRemaining
            placeholder="请输入内容"
            value={form.remark}
            onChangeText={(remark) => changeFields({ remark })}
            containerStyle={styles.remark}
          />
        </FormSection>
        <FormSection title="上传凭证" note="（选填）">
          <Upload
            fileList={form.proof.map((fileId) => ({ fileId }))}
            onChange={(files) => changeFields({ proof: files.map(({ fileId }) => fileId) })}
            action="upload?dirName=appDriver"
            limit={10}
            selectType="WatermarkCamera"
            title="添加图片"
            preview
            onTouchAdd={expectPhotos}
            style={styles.proof}
          />
        </FormSection>
      </ScrollView>
      <FormBar onSubmit={save} />
      <RepairVehiclePicker
        visible={isPickerVisible}
        changeVisible={() => setIsPickerVisible(false)}
        list={vehicles}
        getCarNo={({ carNo, id: carId }) => changeFields({ vehicle: { carNo, carId } })}
      />
    </>
  );
}

const styles = StyleSheet.create({
  form: { flex: 1 },
  errorText: { fontSize: px2dp(30), color: Colors.text5 },
  vehicle: { height: px2dp(104), marginBottom: px2dp(20), paddingHorizontal: px2dp(32), backgroundColor: Colors.fill1 },
  retryRow: { flexDirection: 'row', gap: px2dp(20), marginTop: px2dp(20) },
  remark: { marginTop: px2dp(16) },
  proof: { marginTop: px2dp(20) },
});
