/*
 * Collects an amount and an optional remark, and passes them to the `send` function of the page
 * that uses this form. The receiving company is chosen elsewhere: the parent holds it, supplies
 * its name for display and adds its id to the request. After a successful transfer the form
 * announces the change and closes; after a failure it stays open with the input kept.
 * `toTransferDetails` turns a finished transfer into the data for a detail page.
 */
import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { goBack, sendDeviceEvent, tip } from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { _, type Amount } from '@/app/utils';
import { AmountField, ConfirmBar, FormCard, type RecordDetails } from '@/business/oil';
import { FormSelect, QVHeader, QVTextArea, showFailure, Text } from '@/common';

/**
 * Holds only what is typed here. The amount stays text from the field to the request, so it is
 * never converted to a floating-point number on this page.
 */
type Transfer = { transferMoney: string; remark: string };

type EnterpriseTransferPageProps = {
  /** Name of the company that receives the money. */
  receiverName?: string;
  openReceiverSelection: () => unknown;
  /** Additional information about the receiving company. */
  children?: ReactNode;
  send: (transfer: Transfer) => Promise<ServerReply>;
  /** Opens the records on top of the form. */
  openRecords: () => unknown;
};

/** Transfers money from the company's account to another company's account. */
export function EnterpriseTransferPage({
  receiverName,
  openReceiverSelection,
  children,
  ...props
}: EnterpriseTransferPageProps) {
  const [transferMoney, setTransferMoney] = useState('');
  const [remark, setRemark] = useState('');

  // Checks run in the order of the form, and each stops at the first gap with a hint, before
  // anything is sent. The receiver check looks at the name alone, so the parent must set the name
  // together with the id.
  async function submit() {
    if (!receiverName) return tip('请选择配油企业');
    if (!transferMoney) return tip('请输入拨油金额');
    const reply = await props.send({ transferMoney, remark });
    // Returning here keeps the page open. `openRecords` goes along so that the user can be led to
    // the records, for instance to see whether the transfer exists.
    if (!reply.success) return showFailure(reply, props.openRecords);
    tip('拨油成功');
    // Sent before leaving, so that a list which listens can reload. Listeners must use exactly
    // this spelling of the event name.
    sendDeviceEvent('refrashOilAllocationList');
    goBack();
  }
  return (
    <View style={styles.page}>
      <QVHeader title="企业拨油" />
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.form} contentContainerStyle={styles.content}>
        <FormCard title="拨油企业">
          <FormSelect
            label="企业名称"
            required
            selected={{ value: receiverName || <Text style={styles.prompt}>请选择配油企业</Text> }}
            icon={{ picture: 'iconRightBlue' }}
            onPress={openReceiverSelection}
          />
          {children}
        </FormCard>
        <FormCard title="拨油金额" required>
          <AmountField
            label="拨油金额"
            placeholder="0.00"
            value={transferMoney}
            maxLength={12}
            onChange={(text) => setTransferMoney(_.clearNoNum(text))}
          />
        </FormCard>
        <FormCard title="备注" note="(选填)">
          <QVTextArea placeholder="请输入内容" maxLength={50} value={remark} onChangeText={setRemark} />
        </FormCard>
      </ScrollView>
      <ConfirmBar onCancel={goBack} onConfirm={submit} />
    </View>
  );
}

/**
 * Every field is optional. A missing amount leaves a bare "¥" on the detail page.
 */
export type TransferDetail = {
  transferMoney?: Amount;
  /** The company that gets the money. */
  inEntName?: string;
  orderNo?: string;
  updateUserName?: string;
  updateTime?: string;
  remark?: string;
};

/** Describes a transfer for its detail page. */
export const toTransferDetails = (transfer: TransferDetail): RecordDetails => ({
  icon: 'iconOilSuccessGreen',
  state: '已拨油',
  amount: `¥${transfer.transferMoney ?? ''}`,
  caption: '订单金额（元）',
  rows: [
    ['拨油企业', transfer.inEntName],
    ['拨油单号', transfer.orderNo],
    ['拨油操作人', transfer.updateUserName],
    ['拨油时间', transfer.updateTime],
    ['拨油备注', transfer.remark],
  ],
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  form: { flex: 1 },
  content: { gap: px2dp(20), padding: px2dp(24) },
  prompt: { color: Colors.primary4 },
});
