/*
 * Runs the form for adding or editing a customer. `createFormValues` turns the route's record into
 * form values, each input merges its change into them, and `toCustomerRecord` turns them back for
 * saving. An existing customer is read again just before the save, so the edits are applied to the
 * current record. After a save the page closes and events tell other pages to refresh.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goBack, pushPage, type ScreenProps, sendDeviceEvent, tip } from '@/app/navigation';
import { createSuccessReply, requireData } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import type { Customer } from '@/business/customers';
import {
  BottomSubmitBar,
  FormInput,
  GradientFoldTitle,
  QVHeader,
  QVTextArea,
  Row,
  SelectTag,
  showFailure,
  toAttachedFiles,
  Upload,
  useFormRecord,
} from '@/common';

import { createFormValues, maxRemarkLength, toCustomerRecord, validateCustomer } from './customerForm';
import { FollowerRows } from './parts/FollowerRows';

/**
 * Limits `renderField` to keys that hold text. The last part takes the second item of each
 * `invoiceFields` pair, which works because `as const` keeps the literal names; without it the
 * type would widen to any string.
 */
type TextFieldName = 'name' | 'businessName' | 'businessMobile' | (typeof invoiceFields)[number][1];
/**
 * Each pair is a label and the customer field it edits, shown in this order. The details page
 * reads the same field names, so a renamed key must change there too.
 */
const invoiceFields = [
  ['发票抬头', 'invoice'],
  ['纳税人识别号', 'taxpayerNum'],
  ['开户行', 'openBrank'],
  ['开户账号', 'bankNo'],
  ['单位地址', 'address'],
  ['单位联系电话', 'contactMobile'],
] as const;
/**
 * The position determines the stored value: `ownerType` is the index plus 1, so 个人 is 1 and 企业 is
 * 2. Reordering the list would change the meaning of saved customers.
 */
const customerTypes = ['个人', '企业'];

/** The form for adding or editing a customer. After saving, an event updates the forms that show this customer. */
export function AddOrEditOwner({ route }: ScreenProps<'AddOrEditOwner'>) {
  const isNew = route.params.type === 'add';
  const [customer, setCustomer, , rebase] = useFormRecord(() => createFormValues(route.params.detail, isNew));
  const change = (fields: Customer) => setCustomer((previous) => ({ ...previous, ...fields }));

  async function submit() {
    const errorMessage = validateCustomer(customer);
    if (errorMessage) return tip(errorMessage);
    // A new customer has nothing to read, so the form's own values are wrapped as a successful
    // reply. Both cases can then share the failure check and the merge below.
    const currentReply = isNew
      ? createSuccessReply(customer)
      : await requireData(api.salesman.getOwner({ id: customer.id }));
    if (!currentReply.success) return tip(currentReply.msg);
    // The conversion comes after `rebase`, because the form values and the fresh record must be
    // merged before the result is put into the shape that is saved.
    const mergedCustomer = toCustomerRecord(rebase(currentReply.data));
    const reply = await api.salesman.addOrUpdateOwner(mergedCustomer);
    if (!reply.success) {
      // Mode 1 is the customers tab of `LinaMain`, where the user can see whether the customer was
      // added despite the failure.
      const openCustomers = () => pushPage('LinaMain', { mode: 1 });
      return isNew ? showFailure(reply, openCustomers, tip, '客户可能已经添加') : tip(reply.msg);
    }
    tip(isNew ? '添加成功' : '编辑成功');
    goBack();
    // Makes an open `OwnerDetail` load the customer again.
    sendDeviceEvent('refrashOwnerDetail');
    // The 1 matches the mode of the customers tab. `LineDetail` sends the same event with 3, the
    // mode of the routes tab.
    sendDeviceEvent('refrashList', 1);
    // Open forms compare this id with their customer's. A new customer has no id yet, so no form can be showing it.
    if (mergedCustomer.id)
      sendDeviceEvent('setOrderAndContractFollowerVOList', { ...mergedCustomer, id: mergedCustomer.id });
  }
  // `name` is also the React key, so it must be unique among the fields. `inputProps` is spread
  // last and can therefore override the defaults above it.
  const renderField = (
    label: string,
    name: TextFieldName,
    inputProps?: { required?: boolean; keyboardType?: 'phone-pad' },
  ) => (
    <FormInput
      key={name}
      label={label}
      labelWidth={styles.label}
      value={customer[name] ?? ''}
      onChange={(text) => change({ [name]: text })}
      style={styles.row}
      {...inputProps}
    />
  );

  // `Number` lets the customer type match whether it is stored as 1 or "1", and a missing type
  // selects neither tag. The license field holds a single file id, taken from the last file in the
  // list, and removing the file clears it.
  return (
    <View style={styles.page}>
      <QVHeader title={isNew ? '新增客户' : '编辑客户'} />
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.form}>
        <GradientFoldTitle title="基本信息" />
        {renderField('客户名', 'name', { required: true })}
        <Row label="客户类型" labelWidth={styles.label} style={styles.row}>
          <View style={styles.customerTypes}>
            {customerTypes.map((text, index) => (
              <SelectTag
                key={text}
                text={text}
                select={Number(customer.ownerType) === index + 1}
                onClick={() => change({ ownerType: index + 1 })}
              />
            ))}
          </View>
        </Row>
        {renderField('业务联系人', 'businessName', { required: true })}
        {renderField('业务联系电话', 'businessMobile', { required: true, keyboardType: 'phone-pad' })}

        <GradientFoldTitle title="运输跟进人" />
        <FollowerRows
          followers={customer.followerVOList ?? []}
          onChange={(followerVOList) => change({ followerVOList })}
        />

        <GradientFoldTitle title="备注" />
        <View style={styles.block}>
          <QVTextArea
            placeholder="请输入备注"
            value={customer.remarks ?? ''}
            maxLength={maxRemarkLength}
            showsRemaining
            onChangeText={(remarks) => change({ remarks })}
          />
        </View>

        <GradientFoldTitle title="营业执照" />
        <View style={styles.block}>
          <Upload
            fileList={toAttachedFiles(customer.license)}
            onChange={(files) => change({ license: files.at(-1)?.fileId ?? '' })}
            action="upload?dirName=salesman"
            limit={1}
            title="上传照片"
            preview
          />
        </View>

        <GradientFoldTitle title="客户开票信息" />
        {invoiceFields.map(([label, name]) => renderField(label, name))}
      </ScrollView>
      <BottomSubmitBar title="提交" onSubmit={submit} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  form: { flex: 1, backgroundColor: Colors.fill4 },
  row: { height: px2dp(104), marginBottom: 0, paddingHorizontal: px2dp(32) },
  label: { width: px2dp(220) },
  customerTypes: { flexDirection: 'row', justifyContent: 'flex-end', gap: px2dp(48) },
  block: { padding: px2dp(32), paddingBottom: px2dp(20), backgroundColor: Colors.fill1 },
});
