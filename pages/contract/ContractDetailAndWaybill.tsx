/*
 * Switches between two tabs: the terms, loaded here by `contractNo`, and the waybills, which a
 * separate list finds by `contractId`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goBack, type ScreenProps, useDeviceEvent } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { Loaded, SegmentHeader, useServerData } from '@/common';

import { ContractTermsSection } from './parts/ContractTermsSection';
import { ContractWaybillList } from './parts/ContractWaybillList';

/** Shows the terms of a contract and its waybills. */
export function ContractDetailAndWaybill({ route: { params } }: ScreenProps<'ContractDetailAndWaybill'>) {
  const { contractNo, contractId } = params;
  // 0 shows the terms, any other number the waybills. The route sets only the tab that opens
  // first.
  const [cur, setCur] = useState(params.cur ?? 0);
  // Loaded here rather than inside the tab, so the terms stay loaded while the user looks at the
  // waybills.
  const result = useServerData(api.contract.contractDetail, { contractNo });
  useDeviceEvent('rfContractList', result.reload);
  return (
    <View style={styles.page}>
      <SegmentHeader segments={['合同详情', '所属运单']} cur={cur} onChange={setCur} onBack={goBack} />
      {cur ? (
        <ContractWaybillList contractId={contractId} />
      ) : (
        <Loaded result={result}>{(detail) => <ContractTermsSection detail={detail} />}</Loaded>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill4 } });
