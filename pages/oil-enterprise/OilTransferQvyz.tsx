/*
 * Holds the form for one allocation: driver, number plate, two amounts, purpose, fuel price and
 * optional pictures. Changes to the fields go through `updateForm`, while the attached files have
 * their own state and join the form only on submission. The driver can come from the route or
 * later from a selection page through `useDeviceResult`. Submitting validates first, then sends,
 * and returns to `routeFrom` only after a success.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { pushPage, remountAndGoTo, type ScreenProps, tip, useDeviceResult } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { cleanAmount } from '@/app/utils';
import { AmountField, FormCard } from '@/business/oil';
import {
  _,
  type AttachedFile,
  BottomSubmitBar,
  FormInput,
  FormSelect,
  joinFileIds,
  OptionSheet,
  QVHeader,
  showFailure,
  Text,
  Upload,
  useServerData,
} from '@/common';

import { DriverField } from './parts/DriverField';
import {
  loadPlatformStationPurposes,
  type PlatformStationAllocationForm,
  toDriver,
  toRequestFields,
  totalOf,
  validateAllocationForm,
} from './platformStationCards';

/** Allocates money to a driver for the platform's own stations. The allocation takes effect once it is approved. */
export function OilTransferQvyz({ route }: ScreenProps<'OilTransferQvyz'>) {
  const { card, routeFrom } = route.params;
  // The initialiser runs once, on mounting, so a later change of `card` does not reset what the
  // user has entered. Without a card the driver is undefined and has to be selected.
  const [form, setForm] = useState<PlatformStationAllocationForm>(() => ({
    driver: card && toDriver(card),
    carNo: card?.carNo ?? '',
    baseAmount: '',
    discountAmount: '',
    oilPrice: '',
    picUrl: '',
  }));
  // Kept apart from the form because the upload field works with a list, whereas the request needs
  // a single string. `form.picUrl` stays empty until `submit` fills it in a copy.
  const [files, setFiles] = useState<AttachedFile[]>([]);
  const [isSelectingPurpose, setIsSelectingPurpose] = useState(false);
  // Asks for a single page of up to 1000 purposes. No further page is requested, so the sheet can
  // offer only what this reply contains.
  const { data, loading, failed, reload } = useServerData(loadPlatformStationPurposes, {
    pageNo: 1,
    pageSize: 1000,
    del: 1,
  });
  // Empty while loading, after a failure and when none are configured. Pressing the field opens
  // the sheet only if there is something to select, and otherwise shows a message.
  const purposes = data?.records ?? [];
  // Merges into the previous state, not into the `form` of this render, so that two changes in
  // quick succession do not undo each other.
  const updateForm = (changes: Partial<PlatformStationAllocationForm>) =>
    setForm((previous) => ({ ...previous, ...changes }));
  // A new driver also replaces the number plate, even one typed by hand. If the driver has none,
  // the field is cleared so that the old driver's plate does not remain.
  useDeviceResult('selectedDriver', (driver) => updateForm({ driver, carNo: driver.carNo ?? '' }));

  async function submit() {
    const errorMessage = validateAllocationForm(form);
    // The first problem stops the submission before anything is sent, and the form stays as it is.
    if (errorMessage) return tip(errorMessage);
    const reply = await api.energy.insert(toRequestFields({ ...form, picUrl: joinFileIds(files) }));
    // A failed reply does not prove that nothing was created, so the message says the request may
    // already have been submitted and the record page is offered for checking. The form stays
    // open.
    if (!reply.success)
      return showFailure(reply, () => pushPage('OilDisplacementRecordQvyh'), tip, '拨油申请可能已经提交');
    tip('拨油成功');
    // Runs only after a success. The origin page is mounted anew, so it does not keep the state it
    // had before the allocation.
    remountAndGoTo(routeFrom);
  }
  // Both amounts share this layout; `field` selects the form entry that is read and written. The
  // text is cleaned on every change, so the total shown below is computed from cleaned amounts.
  const renderAmountField = (title: string, field: 'baseAmount' | 'discountAmount') => (
    <View style={styles.column}>
      <Text style={styles.label}>
        <Text style={styles.star}>* </Text>
        {title}
      </Text>
      <AmountField
        label={title}
        placeholder="0.00"
        value={form[field]}
        onChange={(text) => updateForm({ [field]: cleanAmount(text) })}
      />
    </View>
  );

  return (
    <View style={styles.page}>
      <QVHeader title="拨油" />
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.form} contentContainerStyle={styles.content}>
        <FormCard title="拨油对象" required>
          <DriverField label="司机" driver={form.driver} />
          <FormInput
            label="车牌号"
            required
            placeholder="请输入车牌号"
            value={form.carNo}
            onChange={(carNo) => updateForm({ carNo })}
            iconVisible
          />
        </FormCard>
        <FormCard title="拨油金额" required>
          <View style={styles.columns}>
            {renderAmountField('基础金额', 'baseAmount')}
            {renderAmountField('优惠金额', 'discountAmount')}
          </View>
          <View style={styles.total}>
            <Text style={styles.label}>拨油总金额</Text>
            <Text style={styles.sum}>{`${totalOf(form)} 元`}</Text>
          </View>
        </FormCard>
        <View style={styles.card}>
          <FormSelect
            label="拨油用途"
            required
            selected={{ value: form.purpose?.name }}
            onPress={() =>
              purposes.length ? setIsSelectingPurpose(true) : tip(loading ? '正在加载，请稍后再选' : '请配置拨油用途')
            }
            onRetry={failed ? reload : undefined}
          />
          <FormInput
            label="当前油价"
            keyboardType="decimal-pad"
            value={form.oilPrice}
            onChange={(text) => updateForm({ oilPrice: _.clearNoNum(text) })}
            unit="元/升"
          />
          <Text style={styles.heading}>
            拨油凭证<Text style={styles.label}> (选填)</Text>
          </Text>
          <Upload
            selectType="image"
            preview
            limit={3}
            action="upload?dirName=appDriver"
            fileList={files}
            onChange={setFiles}
          />
        </View>
      </ScrollView>
      <BottomSubmitBar title="确定" onSubmit={submit} />
      <OptionSheet
        visible={isSelectingPurpose}
        onClose={() => setIsSelectingPurpose(false)}
        title="拨油用途"
        options={purposes}
        textOf={({ name }) => name}
        keyOf={({ id }) => id}
        selectedKey={form.purpose?.id}
        onSelect={(purpose) => updateForm({ purpose })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  form: { flex: 1 },
  content: { gap: px2dp(20), padding: px2dp(24) },
  card: { padding: px2dp(28), paddingTop: px2dp(8), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  columns: { flexDirection: 'row', gap: px2dp(32), marginTop: px2dp(12) },
  column: { flex: 1 },
  label: { fontSize: px2dp(28), lineHeight: px2dp(40), fontWeight: 'normal', color: Colors.text4 },
  star: { color: Colors.danger4 },
  total: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginTop: px2dp(24) },
  sum: { fontSize: px2dp(36), lineHeight: px2dp(48), fontWeight: 'bold', color: Colors.warning4 },
  heading: { marginVertical: px2dp(24), fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text6 },
});
