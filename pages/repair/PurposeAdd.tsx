/*
 * Edits a form of strings that starts empty or from the item in the route params, depending on the
 * type param. Saving checks the required fields, then sends a new item directly, while an edit
 * first reloads the station's items and bases its submission on the current one. A successful save
 * or deletion leaves the page, and a failure keeps the form open with its input.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goBack, pushPage, type ScreenProps, showMessageBox, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { _ } from '@/app/utils';
import { FormInput, QVHeader, QVTextArea, showFailure, Text, Touchable, useFormRecord, withProgress } from '@/common';

import type { RepairItem } from './orders';
import { FormBar } from './parts/FormBar';
import { loadRepairItems } from './useRepairItems';

/**
 * Uses ?? so that a sort of 0 becomes '0', which passes the required check in save, while a
 * missing sort becomes '' and is refused.
 */
const toForm = (item?: Partial<RepairItem>) => ({
  purposeName: item?.purposeName ?? '',
  sort: String(item?.sort ?? ''),
  remark: item?.remark ?? '',
});

/** Adds, edits or deletes one of the station's repair items. */
export function PurposeAdd({ route: { params } }: ScreenProps<'PurposeAdd'>) {
  const item = params.type === 'edit' ? params : undefined;
  const [form, setForm, , rebase] = useFormRecord(() => toForm(item));
  // Merges into the previous form rather than the rendered one, so two changes made before the
  // next render are both kept.
  const changeFields = (fields: Partial<typeof form>) => setForm((previous) => ({ ...previous, ...fields }));

  async function save() {
    if (!form.purposeName.trim()) return tip('项目名称不能为空');
    if (!form.sort) return tip('排序不能为空');
    const reply = await withProgress('提交中...', async () => {
      if (!item) return api.repair.editPurpose(form);
      const { repairPurposeId } = item;
      // The route params may be older than the server's item. If this load fails, its reply is
      // returned and nothing is submitted; if the item is no longer in the list, the route params
      // take its place.
      const itemsReply = await loadRepairItems();
      if (!itemsReply.success) return itemsReply;
      const currentItem = itemsReply.data.find((other) => other.repairPurposeId === repairPurposeId) ?? item;
      return api.repair.editPurpose({ ...rebase(toForm(currentItem)), repairPurposeId });
    });
    if (!reply.success)
      return item ? tip(reply.msg) : showFailure(reply, () => pushPage('PurposeLList'), tip, '项目可能已经保存');
    tip('提交成功');
    goBack();
  }
  async function remove() {
    const reply = await api.repair.removePurpose({ repairPurposeId: item?.repairPurposeId });
    if (reply.success) goBack();
    else tip(reply.msg);
  }
  const confirmRemove = () =>
    showMessageBox({
      title: '提示',
      text: '确定删除?',
      okText: '确定',
      cancelText: '取消',
      isClickBg: false,
      okFn: remove,
    });

  return (
    <View style={styles.page}>
      <QVHeader
        title={item ? '修改项目' : '添加项目'}
        renderRight={
          item &&
          (() => (
            <Touchable accessibilityRole="button" onPress={confirmRemove} style={styles.removeButton}>
              <Text style={styles.removeText}>删除</Text>
            </Touchable>
          ))
        }
      />
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.form}>
        <FormInput
          label="项目名称"
          required
          maxLength={50}
          value={form.purposeName}
          onChange={(purposeName) => changeFields({ purposeName })}
          style={styles.row}
        />
        <FormInput
          label="排序"
          required
          maxLength={5}
          keyboardType="decimal-pad"
          placeholder="数字越大排序越靠前"
          value={form.sort}
          onChange={(text) => changeFields({ sort: _.clearNoNum(text) })}
          style={styles.row}
        />
        <View style={styles.remark}>
          <Text style={styles.label}>备注</Text>
          <QVTextArea
            maxLength={200}
            showsRemaining
            placeholder="选填，输入备注"
            value={form.remark}
            onChangeText={(remark) => changeFields({ remark })}
          />
        </View>
      </ScrollView>
      <FormBar onSubmit={save} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  removeButton: { height: '100%', justifyContent: 'center', paddingHorizontal: px2dp(28) },
  removeText: { fontSize: px2dp(30), color: Colors.danger4 },
  form: { flex: 1 },
  row: { paddingHorizontal: px2dp(32), backgroundColor: Colors.fill1 },
  remark: { marginTop: px2dp(20), padding: px2dp(32), backgroundColor: Colors.fill1 },
  label: { marginBottom: px2dp(16), fontSize: px2dp(30), color: Colors.text6 },
});
