/*
 * Loads the address of a contract's document, shows the document, and opens the sheet that
 * confirms the signer by code. Control runs in one direction: the URL has to be known before
 * `PdfView` appears, and `PdfView` has to report that it has drawn before the sign button works.
 * Loading and failure are shown only while there is no URL.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { useBackKey } from '@/app/host';
import { PdfView } from '@/app/host/views';
import { goBack } from '@/app/navigation';
import { createSuccessReply } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { LoadFailed, Loading, QVHeader, useServerData, WideButton } from '@/common';

import type { Contract, ContractOrigin } from '../contracts';

import { ContractSignAuthSheet } from './ContractSignAuthSheet';

type ContractDocumentViewProps = {
  contract: Contract;
  /**
   * Changes the title and removes the sign button.
   */
  isReadOnly: boolean;
  routerFrom?: ContractOrigin;
  /** Called when the user goes back. The default is `goBack`. */
  onBack?: () => void;
};

/**
 * Asks the platform for the URL only if the contract does not already contain one.
 */
const loadDocumentUrl = async (contractNo: string, contractUrl?: string) =>
  contractUrl ? createSuccessReply(contractUrl) : api.contract.viewContract(contractNo);

/** Shows the text of a contract and, below it, the button to sign it. */
export function ContractDocumentView({ contract, isReadOnly, routerFrom, onBack = goBack }: ContractDocumentViewProps) {
  const [contractSignIsShow, setContractSignIsShow] = useState(false);
  // Stores the URL that was drawn, not just a flag. If the contract's URL changes from A to B, the
  // button is disabled again until B has been drawn.
  const [displayedUrl, setDisplayedUrl] = useState('');
  const { contractNo = '', contractUrl } = contract;
  const { data: documentUrl, loading, failureReason, reload } = useServerData(loadDocumentUrl, contractNo, contractUrl);
  // The phone's back key and the header's back button thus do the same.
  useBackKey(onBack);

  return (
    <View style={styles.page}>
      <QVHeader title={isReadOnly ? '查看合同' : '签署合同'} onLeftMenuPress={onBack} />
      <View style={styles.content}>
        {documentUrl ? (
          <PdfView
            url={documentUrl}
            showsWebPages
            onDrawn={() => setDisplayedUrl(documentUrl)}
            style={styles.content}
          />
        ) : null}
        {!documentUrl && loading ? <Loading /> : null}
        {!documentUrl && !loading ? (
          <LoadFailed reason={failureReason ?? '合同内容暂时无法显示'} onRetry={reload} />
        ) : null}
      </View>
      {/* The contract can be signed only after it has been displayed. */}
      {isReadOnly || !documentUrl ? null : (
        <View style={styles.footer}>
          <WideButton
            text="同意并签署"
            disabled={displayedUrl !== documentUrl}
            onClick={() => setContractSignIsShow(true)}
          />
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

/**
 * In `footer`, `paddingHorizontal` overrides `padding` at the sides: 40 left and right, 24 above
 * and below.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  content: { flex: 1 },
  footer: { padding: px2dp(24), paddingHorizontal: px2dp(40) },
});
