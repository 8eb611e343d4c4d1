import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { api } from '@/app/api';
import { goBack, type ScreenProps, useEvent } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Loading, PictureMessage, QVSafeAreaView, useServerData } from '@/common';
import { SegmentHeader } from '@/common/header/SegmentHeader';

import type { TransportContract } from './contract';
import { ContractTermsSection } from './parts/ContractTermsSection';
import { ContractWaybillList } from './parts/ContractWaybillList';

/** One contract: its terms, and the waybills that are carried under it. */
export function ContractDetailAndWaybill({ route: { params } }: ScreenProps<'ContractDetailAndWaybill'>) {
  const { contractNo, contractId } = params;
  const [cur, setCur] = useState(params.cur ?? 0);
  const { data, loading, run } = useServerData(
    () => api.contract.contractDetail<TransportContract>({ contractNo }),
    contractNo,
  );
  useEvent('rfContractList', run);

  function terms() {
    if (data) return <ContractTermsSection detail={data} />;
    if (loading) return <Loading full />;
    return (
      <PictureMessage
        picture="network_error"
        lines="合同加载失败"
        button={{ text: '重新加载', onClick: run }}
        style={styles.message}
      />
    );
  }
  return (
    <QVSafeAreaView style={styles.page}>
      <SegmentHeader segments={['合同详情', '所属运单']} cur={cur} onChange={setCur} onBack={goBack} />
      {cur ? <ContractWaybillList contractId={contractId} /> : terms()}
    </QVSafeAreaView>
  );
}

const styles = StyleSheet.create({ page: { backgroundColor: Colors.fill4 }, message: { marginTop: px2dp(180) } });
