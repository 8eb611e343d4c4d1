import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { FormSelect, Text, Touchable } from '@/common';
import type { Customer } from '@/common/customers';
import { Picture } from '@/images';

import type { Person } from '../order';

import { ClearKey, formRow } from './formRow';

type CustInfoSectionProps = {
  detail: {
    custId?: string;
    custName?: string;
    businessName?: string;
    businessMobile?: string;
    followerVOList?: Person[] | null;
  };
  clearCustName: () => unknown;
};

const Contact = ({ label, name, mobile }: { label: string } & Person) => (
  <View style={styles.line}>
    <Text style={styles.label}>{label}</Text>
    <Text style={styles.text}>{`${name || '--'} | ${mobile || '--'}`}</Text>
  </View>
);

async function editCustomer(id?: string) {
  const reply = await api.salesman.getOwner<Customer>({ id });
  if (reply.success) goTo('AddOrEditOwner', { detail: reply.data, type: 'edit' });
  else tip(reply.msg);
}

/** For whom something is carried, and whom to call there. */
export function CustInfoSection({ detail, clearCustName }: CustInfoSectionProps) {
  const { custId, custName, businessName, businessMobile, followerVOList } = detail;
  const hasContact = Boolean(businessName || businessMobile);
  return (
    <View>
      <FormSelect
        {...formRow}
        label="客户名"
        required
        placeholder="请选择客户"
        selected={{ value: custName }}
        onPress={() => goTo('ChargePerson', {})}
        renderRight={custName ? () => <ClearKey label="清除客户" onClear={clearCustName} /> : undefined}
      />
      {hasContact || followerVOList?.length ? (
        <View style={styles.contacts}>
          {hasContact ? <Contact label="业务联系人" name={businessName} mobile={businessMobile} /> : null}
          {followerVOList?.map((follower, index) => (
            <Contact key={index} label="运输跟进人" {...follower} />
          ))}
          <View style={styles.line}>
            <Text style={styles.label}>若要添加运输跟进人，请点击</Text>
            <Touchable
              accessibilityRole="button"
              accessibilityLabel="编辑客户"
              hitSlop={12}
              onPress={() => void editCustomer(custId)}
              style={styles.edit}
            >
              <Text style={styles.link}>编辑</Text>
              <Picture name="base-icon-edit-fill" size={px2dp(28)} color={Colors.primary4} />
            </Touchable>
          </View>
        </View>
      ) : null}
    </View>
  );
}

const text = { fontSize: px2dp(28), lineHeight: px2dp(40) };
const styles = StyleSheet.create({
  contacts: { gap: px2dp(12), paddingHorizontal: px2dp(32), paddingVertical: px2dp(20), backgroundColor: Colors.fill2 },
  line: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', gap: px2dp(16) },
  label: { ...text, color: Colors.text3 },
  text: { ...text, color: Colors.text5 },
  edit: { flexDirection: 'row', alignItems: 'center', gap: px2dp(8) },
  link: { ...text, color: Colors.primary4 },
});
