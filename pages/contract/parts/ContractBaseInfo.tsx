/*
 * Displays the first section of the contract form and hands edits to its parent. The title is
 * edited in place, whereas pressing the customer row opens the page `ChargePerson`; the choice
 * comes back through the `custName` event, which `ContractForm` handles, and not through
 * `onChangeDetail`.
 */
import { StyleSheet } from 'react-native';

import { goTo } from '@/app/navigation';
import type { TransportContract } from '@/business/contracts/apiTypes';
import { CustomerContacts } from '@/business/customers';
import { FormInput, FormSelect, Row, Text } from '@/common';

import { formStyles } from './formStyles';

/**
 * `onChangeDetail` receives just the changed fields, which the parent merges into the contract.
 */
type ContractBaseInfoProps = { detail: TransportContract; onChangeDetail: (fields: TransportContract) => void };

/** The contract's title, its customer, and the customer's contacts. */
export function ContractBaseInfo({ detail, onChangeDetail }: ContractBaseInfoProps) {
  // For the contacts, `id` follows the spread, so `custId` overrides an `id` inside
  // `cargoOwnerVO`.
  return (
    <>
      <FormInput
        label="合同标题"
        labelWidth={formStyles.labelWidth}
        required
        iconVisible
        value={detail.contractName ?? ''}
        onChange={(contractName) => onChangeDetail({ contractName })}
        style={formStyles.row}
      />
      <FormSelect
        label="客户名"
        labelWidth={formStyles.labelWidth}
        required
        placeholder="请选择客户"
        selected={{ value: detail.custName }}
        onPress={() => goTo('ChargePerson', {})}
        style={formStyles.row}
      />
      <CustomerContacts {...detail.cargoOwnerVO} id={detail.custId} />
      <Row label="合同附件" labelWidth={formStyles.labelWidth} style={formStyles.row}>
        <Text style={[formStyles.secondaryText, styles.rightAlignedText]}> 暂不支持合同附件 </Text>
      </Row>
    </>
  );
}

const styles = StyleSheet.create({ rightAlignedText: { textAlign: 'right' } });
