import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goBack, messageBox, openAbove, type ScreenProps, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { _ } from '@/app/utils';
import { FormInput, QVHeader, QVTextArea, tellRefusal, Text, Touchable, withProgress } from '@/common';

import { FormBar } from './parts/FormBar';

/** One thing that a station repairs. */
export function PurposeAdd({ route: { params } }: ScreenProps<'PurposeAdd'>) {
  const item = params.type === 'edit' ? params : undefined;
  const [purposeName, setName] = useState(item?.purposeName ?? '');
  const [sort, setSort] = useState(String(item?.sort ?? ''));
  const [remark, setRemark] = useState(item?.remark ?? '');

  async function save() {
    if (!purposeName.trim()) return tip('项目名称不能为空');
    if (!sort) return tip('排序不能为空');
    const reply = await withProgress('提交中...', () =>
      api.repair.editPurpose({ purposeName, remark, repairPurposeId: item?.repairPurposeId, sort }),
    );
    if (!reply.success)
      return item ? tip(reply.msg) : tellRefusal(reply, () => openAbove('PurposeLList'), tip, '项目可能已经保存');
    tip('提交成功');
    goBack();
  }
  async function remove() {
    const reply = await api.repair.removePurpose({ repairPurposeId: item?.repairPurposeId });
    if (reply.success) goBack();
    else tip(reply.msg);
  }
  const askRemove = () =>
    messageBox({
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
            <Touchable accessibilityRole="button" onPress={askRemove} style={styles.remove}>
              <Text style={styles.removeText}>删除</Text>
            </Touchable>
          ))
        }
      />
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.form}>
        <FormInput label="项目名称" required maxLength={50} value={purposeName} onChange={setName} style={styles.row} />
        <FormInput
          label="排序"
          required
          maxLength={5}
          keyboardType="decimal-pad"
          placeholder="数字越大排序越靠前"
          value={sort}
          onChange={(text) => setSort(_.clearNoNum(text))}
          style={styles.row}
        />
        <View style={styles.remark}>
          <Text style={styles.label}>备注</Text>
          <QVTextArea maxLength={200} countsDown placeholder="选填，输入备注" value={remark} onChangeText={setRemark} />
        </View>
      </ScrollView>
      <FormBar onSubmit={save} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  remove: { height: '100%', justifyContent: 'center', paddingHorizontal: px2dp(28) },
  removeText: { fontSize: px2dp(30), color: Colors.danger4 },
  form: { flex: 1 },
  row: { paddingHorizontal: px2dp(32), backgroundColor: Colors.fill1 },
  remark: { marginTop: px2dp(20), padding: px2dp(32), backgroundColor: Colors.fill1 },
  label: { marginBottom: px2dp(16), fontSize: px2dp(30), color: Colors.text6 },
});
