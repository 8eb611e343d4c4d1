import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { useBackKey } from '@/app/host';
import { PdfView } from '@/app/host/views';
import { goBack } from '@/app/navigation';
import { successReply } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { LoadFailed, Loading, QVHeader, useServerData, WideButton } from '@/common';

import type { Contract, Origin } from '../contracts';

import { ContractSignAuthSheet } from './ContractSignAuthSheet';

type ContractDocumentViewProps = {
  contract: Contract;
  isRead: boolean;
  routerFrom?: Origin;
  /** Called when the user goes back. The default is `goBack`. */
  onLeave?: () => void;
};

/** Shows the text of a contract and, below it, the button to sign it. */
export function ContractDocumentView({ contract, isRead, routerFrom, onLeave = goBack }: ContractDocumentViewProps) {
  const [contractSignIsShow, setContractSignIsShow] = useState(false);
  const [drawn, setDrawn] = useState('');
  const { contractNo = '', contractUrl } = contract;
  const {
    data: address,
    loading,
    failureReason,
    reload,
  } = useServerData(
    async () => (contractUrl ? successReply(contractUrl) : api.contract.viewContract<string>(contractNo)),
    [contractNo, contractUrl],
  );
  useBackKey(onLeave);

  return (
    <View style={styles.page}>
      <QVHeader title={isRead ? '查看合同' : '签署合同'} onLeftMenuPress={onLeave} />
      <View style={styles.text}>
        {address ? <PdfView url={address} showsWebPages onDrawn={() => setDrawn(address)} style={styles.text} /> : null}
        {!address && loading ? <Loading /> : null}
        {!address && !loading ? <LoadFailed reason={failureReason ?? '合同内容暂时无法显示'} onRetry={reload} /> : null}
      </View>
      {/* The contract can be signed only after it has been displayed. */}
      {isRead || !address ? null : (
        <View style={styles.foot}>
          <WideButton text="同意并签署" disabled={drawn !== address} onClick={() => setContractSignIsShow(true)} />
        </View>
      )}
      <ContractSignAuthSheet
        visible={contractSignIsShow}
        contractData={contract}
        routerFrom={routerFrom}
        onClose={() => setContractSignIsShow(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  text: { flex: 1 },
  foot: { padding: px2dp(24), paddingHorizontal: px2dp(40) },
});
