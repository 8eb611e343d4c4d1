/*
 * Shows a customer's basic data, invoice data and business license. The record is loaded by id and
 * drawn by `CustomerSections`, and a `refrashOwnerDetail` event loads it again after an edit.
 * Opening the edit form makes a separate request, so the form doesn't start from the data on
 * screen.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, type ScreenProps, tip, useDeviceEvent } from '@/app/navigation';
import { requireData } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import type { Customer } from '@/business/customers';
import {
  EditButton,
  GradientFoldTitle,
  type LabelRow,
  LabelRows,
  Loaded,
  QVHeader,
  toAttachedFiles,
  Upload,
  useServerData,
} from '@/common';

import { LastEditInfo } from './parts/LastEditInfo';
import { ValidityBadge } from './parts/ValidityBadge';

/**
 * `Number` accepts both 1 and "1" as 个人, and any other value that is set counts as 企业. A missing
 * type or 0 gives the dash.
 */
const formatCustomerType = ({ ownerType }: Customer) =>
  ownerType ? (Number(ownerType) === 1 ? '个人' : '企业') : '  -  ';

function CustomerSections({ customer }: { customer: Customer }) {
  // Each follower gets a row of its own under the same label, and no followers means no rows.
  // Filtering before the join avoids a stray separator: a name without a number is shown alone,
  // not as "name | ". The `LabelRow` return type keeps each pair a tuple, where TypeScript would
  // otherwise infer an array of strings.
  const followerRows = (customer.followerVOList ?? []).map(({ name, mobile }): LabelRow => [
    '运输跟进人',
    [name, mobile].filter(Boolean).join(' | '),
  ]);
  // The license section, title included, is left out when there is no file. `type="view"` shows
  // the file without offering an upload.
  return (
    <ScrollView>
      <GradientFoldTitle title="基本信息" />
      <View style={styles.card}>
        <LabelRows
          placeholder=""
          rows={[
            ['生效状态', <ValidityBadge key="state" record={customer} />],
            ['客户名', customer.name],
            ['客户类型', formatCustomerType(customer)],
            ['业务联系人', customer.businessName],
            ['业务联系电话', customer.businessMobile],
            ...followerRows,
            ['备注', customer.remarks],
          ]}
        />
        <LastEditInfo record={customer} />
      </View>
      <GradientFoldTitle title="客户开票信息" />
      <View style={styles.card}>
        <LabelRows
          placeholder=""
          rows={[
            ['发票抬头', customer.invoice],
            ['纳税人识别号', customer.taxpayerNum],
            ['开户行', customer.openBrank],
            ['开户账号', customer.bankNo],
            ['单位地址', customer.address],
            ['单位联系电话', customer.contactMobile],
          ]}
        />
      </View>
      {customer.license ? (
        <>
          <GradientFoldTitle title="营业执照" />
          <View style={styles.card}>
            <Upload type="view" fileList={toAttachedFiles(customer.license)} preview />
          </View>
        </>
      ) : null}
    </ScrollView>
  );
}

/** The details of a customer. */
export function OwnerDetail({ route }: ScreenProps<'OwnerDetail'>) {
  const { id } = route.params;
  const result = useServerData(api.salesman.getOwner, { id });
  // `AddOrEditOwner` sends this event after each successful save.
  useDeviceEvent('refrashOwnerDetail', result.reload);

  // Reads the customer again because the page may have been open for a while, and the form should
  // start from the current record. If the request fails, the user sees the message and stays here.
  // As it doesn't use `result`, the edit button can be shown before the page has loaded.
  async function openEditForm() {
    const reply = await requireData(api.salesman.getOwner({ id }));
    if (!reply.success) return tip(reply.msg);
    goTo('AddOrEditOwner', { detail: reply.data, type: 'edit' });
  }
  return (
    <View style={styles.page}>
      <QVHeader title="客户信息" renderRight={() => <EditButton onClick={openEditForm} />} />
      <Loaded result={result}>{(customer) => <CustomerSections customer={customer} />}</Loaded>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  card: { paddingHorizontal: px2dp(32), paddingVertical: px2dp(16), backgroundColor: Colors.fill1 },
});
