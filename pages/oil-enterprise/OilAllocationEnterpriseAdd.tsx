/*
 * Lets the user pick another company in a bottom sheet and send it money from the company's
 * account. The sheet works on a draft, `selectedReceiver`, which becomes `receiver` only on
 * confirmation; the transfer and the balance row use `receiver` alone. `EnterpriseTransferPage`
 * collects the rest of the transfer, to which `send` adds the receiver's account id.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { api } from '@/app/api';
import { pushPage } from '@/app/navigation';
import { createSuccessReply } from '@/app/request';
import { px2dp } from '@/app/theme';
import { BottomSheet, Row, RowValue, WideButton } from '@/common';

import type { Receiver } from './apiTypes';
import { EnterprisePicker, receiverIdOf } from './parts/EnterprisePicker';
import { EnterpriseTransferPage } from './parts/EnterpriseTransferPage';
import { useUpdatedRecord } from './useUpdatedRecord';

/**
 * The empty result is wrapped as a successful reply so that callers can treat it like a real
 * search that found nothing.
 */
const loadReceivers = async (entName: string) =>
  entName
    ? api.fuel.queryEntAccountOther({ entName, state: 1 })
    : // Lists nothing until the user types a name, because the platform has too many companies.
      createSuccessReply([]);

/** Transfers money from the company's PetroChina account to another company. */
export function OilAllocationEnterpriseAdd() {
  const [receiver, setReceiver] = useState<Receiver>();
  const [selectedReceiver, setSelectedReceiver] = useState<Receiver>();
  const [isPickerOpen, setIsPickerOpen] = useState(false);
  /** A new value resets the search but keeps the selected company. */
  const [resetCount, setResetCount] = useState(0);
  // Searches for the confirmed company by name again and recognises it by its id, to get its
  // balance. The empty object covers the time before there is a record. The row below shows -- for
  // a missing or empty balance, but a balance of 0 as 0元.
  const { balanceMoney } = useUpdatedRecord(receiver, ({ entName = '' }) => loadReceivers(entName), receiverIdOf) ?? {};

  // Closing the sheet any other way skips this step, so the previous receiver stays in place.
  function confirm() {
    setReceiver(selectedReceiver);
    setIsPickerOpen(false);
  }
  return (
    <>
      <EnterpriseTransferPage
        receiverName={receiver?.entName}
        openReceiverSelection={() => {
          // Starts the draft from the confirmed company, which drops a choice that was left
          // unconfirmed the last time the sheet was open.
          setSelectedReceiver(receiver);
          setIsPickerOpen(true);
        }}
        send={(transfer) => api.fuel.entTransferAdd({ ...transfer, inEntAccountId: receiver?.enterpriseAccountId })}
        openRecords={() => pushPage('OilAllocationRecordEnterprise')}
      >
        <Row
          label="企业账户余额"
          labelWidth={{}}
          style={{ height: 50 }}
          right={<RowValue value={(balanceMoney ?? '') === '' ? '--' : `${balanceMoney}元`} />}
        />
      </EnterpriseTransferPage>
      <BottomSheet
        visible={isPickerOpen}
        onClose={() => setIsPickerOpen(false)}
        height="70%"
        title="选择拨油企业"
        confirmButton={{ onClick: confirm }}
      >
        <EnterprisePicker
          key={resetCount}
          placeholder="请输入企业名称"
          load={loadReceivers}
          selectedReceiver={selectedReceiver}
          onSelect={setSelectedReceiver}
        />
        <WideButton
          text="重置"
          variant="outlined"
          onClick={() => setResetCount(resetCount + 1)}
          style={styles.resetButton}
        />
      </BottomSheet>
    </>
  );
}

const styles = StyleSheet.create({ resetButton: { width: 'auto', margin: px2dp(24) } });
