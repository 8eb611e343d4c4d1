import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { View } from 'react-native';

import { useLatest } from '@/app/host';
import { closeAndGoTo, goBackFrom, isBackgroundTask, type ScreenProps, tip } from '@/app/navigation';
import type { FullReply, ServerReply } from '@/app/request';
import { useStore } from '@/app/stores';
import { LoadFailed, Loading, QVHeader, showFailure, useServerData } from '@/common';

import { type Contract, findOrCreateContract, leaveSignedContract } from './contracts';
import { ContractDocumentView } from './parts/ContractDocumentView';
import { ContractGeneratingView } from './parts/ContractGeneratingView';

/** Shows a contract to read or to sign. A contract that does not exist yet is created first. */
export const ContractDetail = observer(function ContractDetail({
  route: { key, params },
}: ScreenProps<'ContractDetail'>) {
  const { mobile, wholeMobile } = useStore().userStore.userBaseInfo;
  // Not an input of the request, because a corrected number must not create the contract again.
  const mobileRef = useLatest(wholeMobile ?? mobile);
  const { contractStatus, routerFrom, signedFrom } = params;
  const cacheRef = useRef<{
    params?: object;
    reply?: ServerReply<Contract>;
    creationRequest?: Promise<FullReply<Contract>>;
  }>({});
  // Loads again when the params change: after signing, the same page is opened again to show the signed contract.
  const { data, loading, reload } = useServerData(
    async (pageKey: string, contractParams: typeof params) => {
      const cache = cacheRef.current;
      // Reloading the page must not create a second contract.
      if (cache.params === contractParams && cache.reply) return cache.reply;
      const result = findOrCreateContract(contractParams, cache.creationRequest, mobileRef.current);
      cache.creationRequest = result.creationRequest;
      const reply = await result.reply;
      if (!(await result.creationRequest)?.success) cache.creationRequest = undefined;
      // If no reply arrived, the page stays open, because trying again may help.
      if (!reply.success && !reply.isLost) {
        goBackFrom(pageKey);
        // A background reload shows no error message by itself, so the user would not know why the page closes.
        if (isBackgroundTask()) tip(reply.msg);
      } else if (
        !reply.success &&
        !isBackgroundTask() &&
        contractParams.contractStatus === 1 &&
        !cache.creationRequest
      ) {
        showFailure(reply, () => closeAndGoTo('ContractSYSList', {}), tip, '合同可能已经生成');
      }
      if (reply.success) Object.assign(cache, { params: contractParams, reply });
      return reply;
    },
    key,
    params,
  );

  const isReadOnly = contractStatus === 4;
  const handleBack = routerFrom === 'contractFeedback' ? () => leaveSignedContract(signedFrom) : undefined;
  if (loading && contractStatus === 1) return <ContractGeneratingView />;
  if (data)
    return <ContractDocumentView contract={data} isReadOnly={isReadOnly} routerFrom={routerFrom} onBack={handleBack} />;
  return (
    <View style={{ flex: 1 }}>
      <QVHeader title={isReadOnly ? '查看合同' : '签署合同'} />
      {loading ? <Loading /> : <LoadFailed onRetry={reload} />}
    </View>
  );
});
