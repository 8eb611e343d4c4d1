import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { FormInput, FormSelect, Row, Text, Touchable } from '@/common';
import type { Customer } from '@/common/customers';
import { Picture } from '@/images';

import type { TransportContract } from '../contract';

import { formRow } from './formRow';

type ContractBaseInfoProps = { detail: TransportContract; onChangeDetail: (change: TransportContract) => void };

const Contact = ({ label, name, mobile }: { label: string; name?: string; mobile?: string }) => (
  <View style={styles.line}>
    <Text style={formRow.note}>{label}</Text>
    <Text style={styles.contact}>{`${name || '--'} | ${mobile || '--'}`}</Text>
  </View>
);

/** The contract's title, its customer, and whom to call there. */
export function ContractBaseInfo({ detail, onChangeDetail }: ContractBaseInfoProps) {
  const { businessName, businessMobile, followerVOList } = detail.cargoOwnerVO ?? {};

  async function editCustomer() {
    const reply = await api.salesman.getOwner<Customer>({ id: detail.custId });
    if (reply.success) goTo('AddOrEditOwner', { detail: reply.data, type: 'edit' });
    else tip(reply.msg);
  }
  return (
    <>
      <FormInput
        label="合同标题"
        labelWidth={formRow.label}
        required
        iconVisible
        value={detail.contractName ?? ''}
        onChange={(contractName) => onChangeDetail({ contractName })}
        style={formRow.row}
      />
      <FormSelect
        label="客户名"
        labelWidth={formRow.label}
        required
        placeholder="请选择客户"
        selected={{ value: detail.custName }}
        onPress={() => goTo('ChargePerson', {})}
        style={formRow.row}
      />
      {businessName || businessMobile || followerVOList ? (
        <View style={[formRow.block, styles.contacts]}>
          <Contact label="业务联系人" name={businessName} mobile={businessMobile} />
          {followerVOList?.map(({ name, mobile }, index) => (
            <Contact key={index} label="运输跟进人" name={name} mobile={mobile} />
          ))}
          <View style={styles.line}>
            <Text style={formRow.note}>若要添加运输跟进人，请点击</Text>
            <Touchable accessibilityRole="button" hitSlop={12} onPress={editCustomer} style={styles.edit}>
              <Text style={styles.editText}>编辑</Text>
              <Picture name="iconEditBlack" size={px2dp(28)} color={Colors.primary4} />
            </Touchable>
          </View>
        </View>
      ) : null}
      <Row label="合同附件" labelWidth={formRow.label} style={formRow.row}>
        <Text style={[formRow.note, styles.right]}> 暂不支持合同附件 </Text>
      </Row>
    </>
  );
}

const styles = StyleSheet.create({
  contacts: { gap: px2dp(12), backgroundColor: '#F7F9FC' },
  line: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', gap: px2dp(16) },
  contact: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
  edit: { flexDirection: 'row', alignItems: 'center', gap: px2dp(8) },
  editText: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.primary4 },
  right: { textAlign: 'right' },
});
