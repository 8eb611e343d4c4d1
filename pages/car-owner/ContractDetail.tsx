import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';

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
  const { contractStatus, routerFrom, signedFrom } = params;
  const [contractCache] = useState<{
    params?: object;
    reply?: ServerReply<Contract>;
    creationRequest?: Promise<FullReply<Contract>>;
  }>({});
  const { data, loading, reload } = useServerData(async () => {
    // Reloading the page must not create a second contract.
    if (contractCache.params === params && contractCache.reply) return contractCache.reply;
    const result = findOrCreateContract(params, contractCache.creationRequest, wholeMobile ?? mobile);
    contractCache.creationRequest = result.creationRequest;
    const reply = await result.reply;
    if (!(await result.creationRequest)?.success) contractCache.creationRequest = undefined;
    // If no reply arrived, the page stays open, because trying again may help.
    if (!reply.success && !reply.isLost) {
      goBackFrom(key);
      // A background reload shows no error message by itself, so the user would not know why the page closes.
      if (isBackgroundTask()) tip(reply.msg);
    } else if (!reply.success && !isBackgroundTask() && contractStatus === 1 && !contractCache.creationRequest) {
      showFailure(reply, () => closeAndGoTo('ContractSYSList', {}), tip, '合同可能已经生成');
    }
    if (reply.success) Object.assign(contractCache, { params, reply });
    return reply;
    // Reload when the params change: after signing, the same page is opened again to show the signed contract.
  }, params);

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
