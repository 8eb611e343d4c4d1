import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';

import { closePage, isUnattended, leaveFor, type ScreenProps, tip } from '@/app/navigation';
import type { FullReply, ServerReply } from '@/app/request';
import { useStore } from '@/app/stores';
import { LoadFailed, Loading, QVHeader, showFailure, useServerData } from '@/common';

import { type Contract, findContract, leaveSigned } from './contracts';
import { ContractDocumentView } from './parts/ContractDocumentView';
import { ContractGeneratingView } from './parts/ContractGeneratingView';

/** A contract, to be read or to be signed; what does not exist yet is drawn up first. */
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
  const { data, loading, run } = useServerData(async () => {
    // A page that is loaded anew must not have a second contract drawn up.
    if (found.about === params && found.reply) return found.reply;
    const search = findContract(params, found.drawn, wholeMobile ?? mobile);
    found.drawn = search.drawn;
    const reply = await search.reply;
    if (!(await search.drawn)?.success) found.drawn = undefined;
    // Without a code there was no reply at all, and another try may help.
    if (!reply.success && reply.code) {
      closePage(key);
      // Nobody hears otherwise why a renewal was refused.
      if (isUnattended()) tip(reply.msg);
    } else if (!reply.success && !isUnattended() && contractStatus === 1 && !found.drawn) {
      showFailure(reply, () => leaveFor('ContractSYSList', {}), tip, '合同可能已经生成');
    }
    if (reply.success) Object.assign(found, { about: params, reply });
    return reply;
    // Signed in the meantime, the contract comes back to this page to be read.
  }, params);

  const isRead = contractStatus === 4;
  const leave = routerFrom === 'contractFeedback' ? () => leaveSigned(signedFrom) : undefined;
  if (loading && contractStatus === 1) return <ContractGeneratingView />;
  if (data) return <ContractDocumentView contract={data} isRead={isRead} routerFrom={routerFrom} onLeave={leave} />;
  return (
    <View style={{ flex: 1 }}>
      <QVHeader title={isRead ? '查看合同' : '签署合同'} />
      {loading ? <Loading /> : <LoadFailed onRetry={run} />}
    </View>
  );
});
