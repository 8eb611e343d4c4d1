import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';

import { closeAndGoTo, closePage, isInBackground, type ScreenProps, tip } from '@/app/navigation';
import type { FullReply, ServerReply } from '@/app/request';
import { useStore } from '@/app/stores';
import { LoadFailed, Loading, QVHeader, showFailure, useServerData } from '@/common';

import { type Contract, findContract, leaveSigned } from './contracts';
import { ContractDocumentView } from './parts/ContractDocumentView';
import { ContractGeneratingView } from './parts/ContractGeneratingView';

/** Shows a contract to read or to sign. A contract that does not exist yet is created first. */
export const ContractDetail = observer(function ContractDetail({
  route: { key, params },
}: ScreenProps<'ContractDetail'>) {
  const { mobile, wholeMobile } = useStore().userStore.userBaseInfo;
  const { contractStatus, routerFrom, signedFrom } = params;
  const [found] = useState<{
    about?: object;
    reply?: ServerReply<Contract>;
    drawn?: Promise<FullReply<Contract>>;
  }>({});
  const { data, loading, reload } = useServerData(async () => {
    // Reloading the page must not create a second contract.
    if (found.about === params && found.reply) return found.reply;
    const search = findContract(params, found.drawn, wholeMobile ?? mobile);
    found.drawn = search.drawn;
    const reply = await search.reply;
    if (!(await search.drawn)?.success) found.drawn = undefined;
    // A failure without a code means that no reply arrived. The page then stays open, because trying again may help.
    if (!reply.success && reply.code) {
      closePage(key);
      // A background reload shows no error message by itself, so the user would not know why the page closes.
      if (isInBackground()) tip(reply.msg);
    } else if (!reply.success && !isInBackground() && contractStatus === 1 && !found.drawn) {
      showFailure(reply, () => closeAndGoTo('ContractSYSList', {}), tip, '合同可能已经生成');
    }
    if (reply.success) Object.assign(found, { about: params, reply });
    return reply;
    // Reload when the params change: after signing, the same page is opened again to show the signed contract.
  }, params);

  const isRead = contractStatus === 4;
  const leave = routerFrom === 'contractFeedback' ? () => leaveSigned(signedFrom) : undefined;
  if (loading && contractStatus === 1) return <ContractGeneratingView />;
  if (data) return <ContractDocumentView contract={data} isRead={isRead} routerFrom={routerFrom} onLeave={leave} />;
  return (
    <View style={{ flex: 1 }}>
      <QVHeader title={isRead ? '查看合同' : '签署合同'} />
      {loading ? <Loading /> : <LoadFailed onRetry={reload} />}
    </View>
  );
});
