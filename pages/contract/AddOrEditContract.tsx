/*
 * Decides where the contract in the form comes from and how the form can load it again. When
 * editing with a `contractNo`, the contract is loaded before the form appears. Otherwise, the form
 * opens at once with the contract from the route or with default values.
 */
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { createSuccessReply, requireData } from '@/app/request';
import { Colors } from '@/app/theme';
import type { TransportContract } from '@/business/contracts/apiTypes';
import { Loaded, QVHeader, useServerData } from '@/common';

import { createDefaultContract } from './contractForm';
import { ContractForm } from './parts/ContractForm';

function StoredContractForm({ contractNo }: { contractNo: string }) {
  const result = useServerData(api.contract.contractDetail, { contractNo });
  return (
    <Loaded result={result}>
      {(contract) => (
        <ContractForm
          initialContract={contract}
          loadCurrentContract={() => requireData(api.contract.contractDetail({ contractNo }))}
          isNew={false}
        />
      )}
    </Loaded>
  );
}

/**
 * The contract's own fields win, and the defaults fill in only the keys it lacks. Without a
 * contract, the result is just the defaults.
 */
const withDefaults = (contract?: TransportContract) => ({ ...createDefaultContract(), ...contract });

/** Reloads a contract of the `contractOffline` service. */
async function reloadContract(id: string) {
  // A failed reply is passed on unchanged, so the caller still gets its message.
  const reply = await requireData(api.salesman.queryContractById({ id }));
  return reply.success ? createSuccessReply(withDefaults(reply.data)) : reply;
}

/** The form for adding or editing a contract with a customer. */
export function AddOrEditContract({ route: { params } }: ScreenProps<'AddOrEditContract'>) {
  const isNew = params.type === 'add';
  // `contractNo` takes precedence when editing. With only a `contractId`, the form starts from
  // `params.detail` and reloads by that ID; with neither, it has no reload function.
  const { contractNo, contractId } = params;
  return (
    <View style={styles.page}>
      <QVHeader title={isNew ? '添加合同' : '编辑合同'} />
      {!isNew && contractNo ? (
        <StoredContractForm contractNo={contractNo} />
      ) : (
        <ContractForm
          initialContract={withDefaults(isNew ? undefined : params.detail)}
          loadCurrentContract={contractId ? () => reloadContract(contractId) : undefined}
          isNew={isNew}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill1 } });
