/*
 * Adds, edits or deletes one delivery address. The form starts from the address in the route or
 * from blanks, and the map page fills in the region and the text through a device result. Before
 * an existing address is saved, its current row is loaded and the user's changes are applied on
 * top of it. Saving and deleting end in the same reply handler, which announces the change to
 * other pages before this one closes.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import {
  goBack,
  goTo,
  pushPage,
  type ScreenProps,
  sendDeviceEvent,
  showMessageBox,
  tip,
  useDeviceResult,
} from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import { Colors } from '@/app/theme';
import {
  FormInput,
  FormSelect,
  loadCurrentRow,
  mayHaveSucceeded,
  QVHeader,
  regionFields,
  Row,
  showFailure,
  Toggle,
  useFormRecord,
} from '@/common';

import type { ChangedAddress, WholesaleAddress } from './addresses';
import { ActionBar } from './parts/ActionBar';

/**
 * Gives each field a value, so that an address from the route and one just loaded have the same
 * shape when `rebase` works with them. The default flag shrinks from an object to a number: `{
 * code: 1 }` becomes 1, while a missing flag or another code becomes 2.
 */
const toForm = (item?: WholesaleAddress) => ({
  address: item?.address ?? '',
  addressAlias: item?.addressAlias ?? '',
  province: item?.province ?? '',
  provinceId: item?.provinceId ?? '',
  city: item?.city ?? '',
  cityId: item?.cityId ?? '',
  district: item?.district ?? '',
  districtId: item?.districtId ?? '',
  isDefault: item?.isDefault?.code === 1 ? 1 : 2,
  id: item?.id ?? '',
});

/**
 * These fields describe one place. `rebase` takes them as a group, so that it never mixes two places (see
 * `mergeChanges`).
 */
const placeFields = ['address', 'addressAlias', ...regionFields] as const;
/**
 * All of the company's addresses. The service can only search for a single address by its text, which others may have
 * changed.
 */
const addressSource = {
  ...lists.wholesale.pageCustomerAddress,
  params: { address: '' },
  pageSize: 100,
};

/** Adds or edits a delivery address. The user picks the location on the map, and can edit the text of the address. */
export function WholesaleAddresAddEdit({ route }: ScreenProps<'WholesaleAddresAddEdit'>) {
  // `type` decides the title, the texts and whether the delete button is shown, while `item`
  // decides whether `save` loads the current row. Callers must keep them in step: 'edit' comes
  // with an item, 'add' without one.
  const { type, item } = route.params;
  const isNew = type === 'add';
  const [form, setForm, , rebase] = useFormRecord(() => toForm(item));
  const change = (fields: Partial<typeof form>) => setForm((previous) => ({ ...previous, ...fields }));

  // Just the six region fields and the text are taken from the place; its other properties do not
  // reach the form. The text goes into both `address` and `addressAlias`, so picking a location
  // again replaces what the user typed in the text row.
  useDeviceResult('WholesaleAddOrEdit', ({ addressDetails: address, ...place }) => {
    const { province, provinceId, city, cityId, district, districtId } = place;
    const region = { province, provinceId, city, cityId, district, districtId };
    change({ ...region, address, addressAlias: address });
  });

  function handleReply(reply: ServerReply, successText: string, changedAddress: ChangedAddress) {
    // Also runs for a reply that leaves the outcome open, since the lists may then be out of date
    // although no success was reported.
    if (mayHaveSucceeded(reply)) sendDeviceEvent('refrashWhoAddressList', changedAddress);
    const openAddresses = () => pushPage('WholesaleAddressList');
    // After a failed add, the address may exist without the user knowing, and saving again could
    // create it twice. That is why the user gets a way to the address list. An edit or a deletion
    // names its address by id, so the message is enough.
    if (!reply.success) return isNew ? showFailure(reply, openAddresses, tip, '地址可能已经保存') : tip(reply.msg);
    tip(successText);
    goBack();
  }
  // The checks on the form come first, so incomplete input costs no request.
  async function save() {
    if (!form.province) return tip('请选择省市区');
    if (!form.address) return tip('请输入详细地址');
    const platformAddress = item && (await loadCurrentRow(item, addressSource));
    // Without the current row there is nothing to merge into, so nothing is sent and the form
    // stays open.
    if (item && !platformAddress) return;
    const mergedForm = platformAddress ? rebase(toForm(platformAddress), [placeFields]) : form;
    // The request carries the default flag as a number, but listeners get it as the object that a
    // loaded address has: 1 becomes `{ code: 1 }`.
    const savedAddress = { ...mergedForm, isDefault: { code: mergedForm.isDefault } };
    handleReply(await api.wholesale.editCustomerAddress(mergedForm), isNew ? '添加成功' : '编辑成功', savedAddress);
  }
  const confirmDelete = () =>
    showMessageBox({
      title: '提示',
      text: '确定删除',
      okText: '确定',
      cancelText: '取消',
      isClickBg: false,
      // After a deletion the id is all that is announced, so listeners cannot count on the other
      // address fields.
      okFn: async () => handleReply(await api.wholesale.deleteAddress(form.id), '删除成功', { id: form.id }),
    });

  return (
    <View style={styles.page}>
      <QVHeader title={isNew ? '新增地址' : '编辑地址'} />
      <ScrollView keyboardShouldPersistTaps="handled">
        <FormSelect
          label="省市区"
          required
          selected={{ value: `${form.province}${form.city}${form.district}` }}
          onPress={() => goTo('WholesaleAddressMap')}
          style={styles.row}
        />
        <FormInput
          label="详细地址"
          required
          value={form.addressAlias}
          onChange={(addressAlias) => change({ addressAlias })}
          style={styles.row}
        />
        <Row
          label="设置为默认地址"
          labelWidth={styles.toggleLabel}
          right={
            <Toggle
              label="设置为默认地址"
              value={form.isDefault === 1}
              onValueChange={(isOn) => change({ isDefault: isOn ? 1 : 2 })}
            />
          }
          style={[styles.row, styles.lastRow]}
        />
      </ScrollView>
      <ActionBar
        actions={[
          ...(isNew ? [] : [{ text: '删除', isSecondary: true, onClick: confirmDelete }]),
          { text: '保存', onClick: save },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  row: { paddingHorizontal: 16 },
  lastRow: { height: 52 },
  toggleLabel: { flex: 1 },
});
