import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { Loaded, QVHeader, useServerData } from '@/common';

import type { TransportContract } from './contract';
import { newContract } from './contractForm';
import { ContractForm } from './parts/ContractForm';

function StoredContract({ contractNo }: { contractNo: string }) {
  const answer = useServerData(() => api.contract.contractDetail<TransportContract>({ contractNo }), contractNo);
  return (
    <Loaded answer={answer}>{(first) => <ContractForm first={first} contractNo={contractNo} isNew={false} />}</Loaded>
  );
}

/** The form for adding or editing a contract with a customer. */
export function AddOrEditContract({ route: { params } }: ScreenProps<'AddOrEditContract'>) {
  const isNew = params.type === 'add';
  const { contractNo } = params;
  return (
    <View style={styles.page}>
      <QVHeader title={isNew ? '添加合同' : '编辑合同'} />
      {!isNew && contractNo ? (
        <StoredContract contractNo={contractNo} />
      ) : (
        <ContractForm first={{ ...newContract(), ...(!isNew && params.detail) }} isNew={isNew} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill1 } });
