import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { api } from '@/app/api';
import { pushPage } from '@/app/navigation';
import { successReply } from '@/app/request';
import { px2dp } from '@/app/theme';
import { BottomSheet, Row, RowValue, WideButton } from '@/common';

import { EnterpriseChoice, type Receiver, receiverId } from './parts/EnterpriseChoice';
import { EnterpriseTransferPage } from './parts/EnterpriseTransferPage';
import { useHandedOver } from './useHandedOver';

const load = async (entName: string) =>
  entName
    ? api.fuel.queryEntAccountOther<Receiver[] | null>({ entName, state: 1 })
    : // Lists nothing until the user types a name, because the platform has too many companies.
      successReply([]);

/** Transfers money from the company's PetroChina account to another company. */
export function OilAllocationEnterpriseAdd() {
  const [receiver, setReceiver] = useState<Receiver>();
  const [marked, setMarked] = useState<Receiver>();
  const [isOpen, setIsOpen] = useState(false);
  /** A new value resets the search but keeps the selected company. */
  const [resets, setResets] = useState(0);
  const { balanceMoney } = useHandedOver(receiver, ({ entName = '' }) => load(entName), receiverId) ?? {};

  function confirm() {
    setReceiver(marked);
    setIsOpen(false);
  }
  return (
    <>
      <EnterpriseTransferPage
        receiver={receiver?.entName}
        chooseReceiver={() => {
          setMarked(receiver);
          setIsOpen(true);
        }}
        send={(transfer) => api.fuel.entTransferAdd({ ...transfer, inEntAccountId: receiver?.enterpriseAccountId })}
        seeRecords={() => pushPage('OilAllocationRecordEnterprise')}
      >
        <Row
          label="企业账户余额"
          labelWidth={{}}
          style={{ height: 50 }}
          right={<RowValue value={(balanceMoney ?? '') === '' ? '--' : `${balanceMoney}元`} />}
        />
      </EnterpriseTransferPage>
      <BottomSheet
        visible={isOpen}
        onClose={() => setIsOpen(false)}
        height="70%"
        title="选择拨油企业"
        confirmButton={{ onClick: confirm }}
      >
        <EnterpriseChoice key={resets} placeholder="请输入企业名称" load={load} chosen={marked} onChoose={setMarked} />
        <WideButton text="重置" variant="outlined" onClick={() => setResets(resets + 1)} style={styles.reset} />
      </BottomSheet>
    </>
  );
}

const styles = StyleSheet.create({ reset: { width: 'auto', margin: px2dp(24) } });
